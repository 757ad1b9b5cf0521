/*
 * Drives toggles, sliders, text fields, buttons and a joystick the way a player would, and checks
 * what their listeners hear. Each test builds its own Pointers, places widgets on its canvas, and
 * then sets values in code or feeds touches, keys and text. Fed input takes effect when a frame is
 * stepped, so a key press needs one step while it is down and another after its release. Most
 * expectations are lists of events, in which order and number both count.
 */
namespace Velmora.Engine.Tests;

public class WidgetTests
{
    [Fact]
    public void In_a_group_the_toggle_that_goes_on_is_heard_first_and_each_change_once()
    {
        using var ui = new Pointers();
        var group = ui.Canvas.Object.Add<ToggleGroup>();
        var seen = new List<string>();
        Toggle New(string name)
        {
            var toggle = ui.Place<Toggle>(name, new(0, 0, 100, 100));
            toggle.Group = group;
            toggle.Changed.Listen(on => seen.Add($"{name} {(on ? "on" : "off")}"));
            return toggle;
        }
        var a = New("a");
        var b = New("b");
        var hidden = New("hidden");
        // An inactive toggle that is on takes no part in the group's choice: it is neither heard
        // nor chosen below. What the setup itself reports is cleared.
        hidden.Object.Active = false;
        hidden.Value = true;
        a.Value = true;
        seen.Clear();

        // Already on, so nothing is heard. The next line is refused by the group and is silent
        // too, which leaves only the two events of b taking over from a.
        a.Value = true;
        a.Value = false;        // one stays on
        b.Value = true;

        Assert.Equal(["b on", "a off"], seen);
        Assert.Equal(b, group.Chosen);
    }

    /// <summary>
    /// From a value of 2 with a maximum of 10 in whole steps: 5 is taken, 2 is no change and stays
    /// silent, 99 is cut to 10, NaN becomes 0 and 3.4 is rounded to 3.
    /// </summary>
    [Theory]
    [InlineData(5, 5, true)]
    [InlineData(2, 2, false)]
    [InlineData(99, 10, true)]
    [InlineData(float.NaN, 0, true)]
    [InlineData(3.4f, 3, true)]
    public void A_slider_takes_only_what_lies_in_its_range_and_tells_real_changes(float wanted, float taken, bool told)
    {
        using var ui = new Pointers();
        var slider = ui.Place<Slider>("slider", new(0, 0, 200, 40));
        // The maximum comes first because a value is cut to the range that holds when it is set.
        // The listener is added last, so the setup is not counted.
        slider.Maximum = 10;
        slider.Whole = true;
        slider.Value = 2;
        int heard = 0;
        slider.Changed.Listen(_ => heard++);
        slider.Value = wanted;
        Assert.Equal(taken, slider.Value);
        Assert.Equal(told ? 1 : 0, heard);
    }

    /// <summary>
    /// From 2, one press of an arrow moves a whole slider by 1, and the other by 0.5 at a maximum
    /// of 10.
    /// </summary>
    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 2.5f)]
    public void The_arrows_move_the_slider_that_was_chosen_by_keys(bool whole, float afterOneStep)
    {
        using var ui = new Pointers();
        var slider = ui.Place<Slider>("slider", new(0, 0, 200, 40));
        slider.Maximum = 10;
        slider.Whole = whole;
        slider.Value = 2;
        float Press(Key key)
        {
            InputFeed.Press(key);
            ui.Step();
            InputFeed.Release(key);
            ui.Step();
            return slider.Value;
        }
        // Nothing is chosen yet, so the arrow leaves the slider at 2. After SelectNext, Right goes
        // one step up and Left comes back; the list is evaluated from left to right.
        Assert.Equal(2, Press(Key.Right));
        KeyNavigation.SelectNext(back: false);
        Assert.Equal([afterOneStep, 2], [Press(Key.Right), Press(Key.Left)]);
    }

    [Fact]
    public void Typing_keeps_letters_whole_and_a_listener_may_rewrite_the_text()
    {
        using var ui = new Pointers();
        var field = ui.Place<InputField>("field", new(0, 0, 300, 60));
        field.limit = 8;
        var seen = new List<string>();
        // The listener sets the text while it is being told of a change. That inner change is not
        // reported again, so "ab 한" appears in the list without an "AB 한" right after it.
        field.Changed.Listen(text => { seen.Add(text); field.Text = text.Trim().ToUpperInvariant(); });
        field.Ended.Listen(text => seen.Add("ended " + text));

        ui.Tap(10, 10);
        Type("ab 한");
        // "AB 한" has 4 units, so the first thumb fills the limit of 8 and the second is dropped
        // whole. Backspace then removes all 4 units of the first at once.
        Type("👍🏽👍🏽");       // four code units each: one is too many
        // The local function Key hides the type of the same name in expressions, hence the longer
        // name.
        Key(Engine.Key.Backspace);
        // Far outside the field, so typing ends and the "x" goes nowhere.
        ui.Tap(10, 500);
        Type("x");

        Assert.Equal(["ab 한", "AB 한👍🏽", "AB 한", "ended AB 한"], seen);
        // "seven ☺" takes 7 units and the thumb would make it 11, so it is left out. The listener
        // hears texts set by code too, hence the capitals.
        field.Text = "seven ☺👍🏽";
        Assert.Equal("SEVEN ☺", field.Text);

        // Who gets to a text that was filled in for him types on at its end.
        var filled = ui.Place<InputField>("filled", new(0, 100, 300, 60));
        filled.Text = "kong";
        filled.Focus();
        Type("3");
        Assert.Equal("kong3", filled.Text);

        void Type(string text) { InputFeed.Type(text); ui.Step(); }
        void Key(Key key) { InputFeed.Press(key); ui.Step(); InputFeed.Release(key); ui.Step(); }
    }

    [Fact]
    public void A_field_that_is_locked_while_the_player_types_takes_no_keys_until_it_is_free_again()
    {
        using var ui = new Pointers();
        var field = ui.Place<InputField>("field", new(0, 0, 300, 60));
        ui.Tap(10, 10);
        // There is only the one tap, before the loop: the locked field drops "b", and once
        // unlocked it takes the second "a" without being tapped again.
        foreach (bool isFree in (bool[])[true, false, true])
        {
            field.Interactable = isFree;
            InputFeed.Type(isFree ? "a" : "b");
            ui.Step();
            Assert.Equal(isFree, Input.IsTyping);
        }
        Assert.Equal("aa", field.Text);
    }

    [Fact]
    public void Keys_visit_widgets_as_one_reads_and_press_only_what_a_finger_could()
    {
        using var ui = new Pointers();
        var pressed = new List<string>();
        Button New(string name, float x, float y)
        {
            var button = ui.Place<Button>(name, new(x, y, 100, 60));
            button.Click.Listen(() => pressed.Add(name));
            return button;
        }
        // Larger y is higher up. Left and right overlap in height and count as one row although
        // right lies 10 higher, so the order is left, right, below, and then round again. The
        // covered button and the one off the screen are skipped.
        var below = New("below", 0, 100);
        var right = New("right", 200, 310);
        var left = New("left", 0, 300);
        var covered = New("covered", 100, 200);
        New("off the screen", -200, 300);
        ui.Place<LayoutElement>("cover", new(100, 200, 100, 60));
        SceneObject? Tab(bool back = false)
        {
            KeyNavigation.SelectNext(back);
            return Selection.Current;
        }
        Assert.Equal([left.Object, right.Object, below.Object, left.Object], [Tab(), Tab(), Tab(), Tab()]);
        Assert.Equal([below.Object, right.Object], [Tab(back: true), Tab(back: true)]);

        // With nothing chosen, Enter presses the main button.
        right.isMain = true;
        // Below is pressed as the chosen one, covered is chosen but cannot be pressed, and with
        // null the main button gets the key.
        foreach (var button in new[] { below, covered, null })
        {
            Selection.Select(button?.Object);
            InputFeed.Press(Key.Enter);
            ui.Step();
            InputFeed.Release(Key.Enter);
            ui.Step();
        }
        Assert.Equal(["below", "right"], pressed);

        // One that must not be pressed by accident has to be framed.
        right.Object.Add<Danger>();
        // Right is still the main button, but with Danger on it Enter does nothing until it is
        // chosen itself.
        foreach (var framed in new[] { null, right })
        {
            pressed.Clear();
            Selection.Select(framed?.Object);
            InputFeed.Press(Key.Enter);
            ui.Step();
            InputFeed.Release(Key.Enter);
            ui.Step();
            Assert.Equal(framed is null ? [] : ["right"], pressed);
        }
    }

    sealed class Danger : Component, INeedsFrame
    {
        public bool NeedsFrame => true;
    }

    // Switched off while it is deflected: by its own object, or by the canvas that holds it.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_joystick_that_is_switched_off_ends_its_move_at_once_and_waits_for_a_new_press(bool byCanvas)
    {
        using var ui = new Pointers();
        var stick = ui.Place<Joystick>("stick", new(0, 0, 300, 300));
        var seen = new List<string>();
        stick.MoveStarted += () => seen.Add("start");
        stick.Moved += axes => seen.Add($"{axes.X:0.0}");
        stick.MoveEnded += () => seen.Add("end");
        int touches = 0;
        Gestures.Touched += _ => touches++;
        // Either way the stick must end its move inside this call, since the list is checked
        // before another frame is stepped.
        void Switch(bool on) { if (byCanvas) ui.Canvas.Enabled = on; else stick.Object.Active = on; }

        // A nudge of 2, a pull to 134 and a frame without movement give one start and two reports
        // of 0.5: a held stick reports again in the next frame.
        ui.Press(100, 100);
        ui.Move(102, 100);
        ui.Move(134, 100);
        ui.Step();
        Switch(false);
        Assert.Equal(["start", "0.5", "0.5", "end"], seen);
        touches = 0;
        ui.Step(2);
        Switch(true);
        ui.Move(160, 100);
        Assert.Equal(4, seen.Count);
        // The finger stayed down: two frames from Step and one from Move still reach Gestures,
        // while the stick adds nothing to its four events.
        Assert.Equal(3, touches);
    }
}
