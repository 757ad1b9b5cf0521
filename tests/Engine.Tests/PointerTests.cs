/*
 * Checks how the presses, moves and releases of a finger turn into callbacks on components and
 * clicks on buttons. The tests build a Pointers world, place widgets on its canvas and drive the
 * finger with Press, Move, Release or Tap, which feed the input and then step a frame, so that the
 * gesture has been handled by the next assertion. What arrived is read from small listening
 * components, by count or by order, or from the state of a Button.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class PointerTests
{
    sealed class Plate : Component, IClicked
    {
        public int Clicks;
        public void OnClicked(PointerData data) => Clicks++;
    }

    /// <summary>Writes down everything that a finger does to it.</summary>
    sealed class Recorder : Component, IPressed, IClicked, IDragged, IDropped
    {
        public readonly List<string> Seen = [];
        public void OnPressed(PointerData data) => Seen.Add("down");
        public void OnReleased(PointerData data) => Seen.Add("up");
        public void OnCancelled(PointerData data) => Seen.Add("cancelled");
        public void OnClicked(PointerData data) => Seen.Add("click");
        public void OnDragPossible(PointerData data) => Seen.Add("possible");
        public void OnDragBegun(PointerData data) => Seen.Add("begin");
        public void OnDragged(PointerData data) => Seen.Add("drag");
        public void OnDragEnded(PointerData data) => Seen.Add("end");
        public void OnDragCancelled(PointerData data) => Seen.Add("drag cancelled");
        public void OnDropped(PointerData data) => Seen.Add("drop");
    }

    [Fact]
    public void A_finger_is_told_of_in_order()
    {
        using var ui = new Pointers();
        var plate = ui.Place<Recorder>("plate", new(0, 0, 200, 200));
        ui.Press(50, 50);
        ui.Move(55, 50);
        ui.Move(60, 50);
        ui.Release();
        // The plate is pressed, dragged and dropped on at once, so the endings of all three roles
        // land in one list and their order can be compared. Of the two moves just one is told as a
        // drag.
        Assert.Equal("down possible begin drag up click drop end", string.Join(' ', plate.Seen));
    }

    [Fact]
    public void What_has_shrunk_to_nothing_catches_no_click()
    {
        using var ui = new Pointers();
        var plate = ui.Place<Plate>("plate", new(0, 0, 200, 200));
        var shrunk = ui.Place<Plate>("shrunk", new(400, 400, 100, 100));
        // At scale zero the four corners fall on one point, where a hit test by the sides of the
        // edges could say yes to any place. Being placed later, the shrunk plate lies in front and
        // would then take the click.
        shrunk.Object.Placement.LocalScale = Vector3.Zero;
        ui.Press(50, 50);
        ui.Release();
        Assert.Equal((1, 0), (plate.Clicks, shrunk.Clicks));
    }

    // What a finger presses or drags goes off, and may be back before the finger is lifted.
    [Theory]
    [InlineData("component")]
    [InlineData("object")]
    [InlineData("parent")]
    [InlineData("canvas")]
    [InlineData("destroyed")]
    [InlineData("window")]
    public void A_gesture_ends_once_with_what_it_is_done_to(string what)
    {
        foreach (bool isBack in (bool[])[false, true])
        {
            using var ui = new Pointers();
            var parent = ui.Place("parent", new(0, 0, 300, 300));
            var plate = ui.Place<Recorder>("plate", new(0, 0, 200, 200), parent);
            // For "destroyed" and "window" the argument is not looked at, so Switch(true) does the
            // same thing a second time, which must add no entry either.
            void Switch(bool on)
            {
                if (what == "component") plate.Enabled = on;
                if (what == "object") plate.Object.Active = on;
                if (what == "parent") parent.Active = on;
                if (what == "canvas") ui.Canvas.Enabled = on;
                if (what == "destroyed") plate.Object.DestroyNow();
                if (what == "window") PointerPart.LetGo();
            }
            ui.Press(50, 50);
            // Ten pixels are enough to begin the drag, so that both a press and a drag are open
            // when the target goes off.
            ui.Move(60, 50);
            plate.Seen.Clear();
            Switch(false);
            // No frame is stepped since the switch, so both callbacks have to come from within the
            // switching call itself.
            Assert.Equal(["cancelled", "drag cancelled"], plate.Seen);

            if (isBack) Switch(true);
            // The gesture is over even if the target is back below the finger: the count stays at
            // 2, with no up, click or end.
            ui.Move(70, 50);
            ui.Release();
            Assert.Equal(2, plate.Seen.Count);
        }
    }

    // A list is left and comes back with other rows, one of them below the finger.
    [Fact]
    public void A_press_is_no_click_on_what_takes_the_place_of_the_pressed()
    {
        using var ui = new Pointers();
        var row = ui.Place<Button>("row", new(0, 0, 200, 200));
        int clicks = 0;
        row.Click.Listen(() => clicks++);
        ui.Press(50, 50);
        // Off and on without a frame between them: the same button is below the finger again, but
        // its press has been given up.
        row.Object.Active = false;
        row.Object.Active = true;
        Assert.Equal(WidgetState.Normal, row.State);
        ui.Release();
        Assert.Equal(0, clicks);
        ui.Tap(50, 50);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// With a way of 2 the finger moves 4 pixels in all and the press survives. With 40 the first
    /// move starts the drag and takes the press from the button; the second moves the content by
    /// 40, not 80, as the drag counts from where it began.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(40, 0)]
    public void A_press_in_a_list_is_a_click_unless_the_list_takes_the_finger_over(float way, int clicks)
    {
        using var ui = new Pointers();
        var list = ui.List(new(0, 0, 300, 300), new(300, 1000));
        // The content is 1000 high and hangs from the top of a 300 high list, so its lower end is
        // at -700. The button at 750 is thus seen from 50 to 150, below the press at 100.
        var button = ui.Place<Button>("button", new(20, 750, 200, 100), list.content!.Object);
        int heard = 0;
        button.Click.Listen(() => heard++);

        ui.Press(100, 100);
        Assert.Equal(WidgetState.Pressed, button.State);
        ui.Move(100, 100 + way);
        Assert.Equal(way < 8 ? WidgetState.Pressed : WidgetState.Normal, button.State);
        ui.Move(100, 100 + 2 * way);
        Assert.Equal(clicks == 0 ? way : 0, list.content.AnchoredPosition.Y, 0.5);
        ui.Release();
        Assert.Equal(clicks, heard);
    }

    // Before a plate that hears clicks stands another one, on it a button that can't be pressed.
    [Theory]
    [InlineData("switched off", 1, 0)]
    [InlineData("not interactable", 0, 0)]
    [InlineData("inactive", 0, 1)]
    public void A_click_goes_up_is_swallowed_or_reaches_what_lies_behind(string how, int onFront, int onBack)
    {
        using var ui = new Pointers();
        var back = ui.Place<Plate>("back", new(0, 0, 300, 300));
        // The front plate gets no picture of its own, so a finger can find it just through the
        // picture of its button.
        var front = ui.Place("front", new(0, 0, 300, 300)).Add<Plate>();
        var button = ui.Place<Button>("button", new(0, 0, 300, 300), front.Object);
        // A disabled button leaves its picture in place and the click climbs to the front plate.
        // One that is not interactable still takes the click and keeps it from both plates. An
        // inactive one has no picture to hit, so the back plate is found.
        if (how == "switched off") button.Enabled = false;
        if (how == "not interactable") button.Interactable = false;
        if (how == "inactive") button.Object.Active = false;

        ui.Tap(100, 100);

        Assert.Equal(onFront, front.Clicks);
        Assert.Equal(onBack, back.Clicks);
    }

    [Fact]
    public void Of_two_top_canvases_the_later_one_lies_above()
    {
        using var ui = new Pointers();
        var other = RectPlacement.Create("other").Object.Add<Canvas>();
        var first = ui.Canvas.Object.Add<Image>();
        var last = other.Object.Add<Image>();
        ui.Step();
        Assert.Equal(last, Canvases.GraphicAt(new(100)));
        // No step follows, so the new order has to count for the very next query.
        first.Object.MoveToLast();
        Assert.Equal(first, Canvases.GraphicAt(new(100)));
    }

    [Fact]
    public void Clearing_the_pressed_object_cancels_the_click()
    {
        using var ui = new Pointers();
        var events = ui.Place<PointerEvents>("card", new(0, 0, 300, 300));
        var button = events.Object.Add<Button>();
        // Events and button share one object, and a drag on the pressed object alone would not
        // prevent its click. Setting Pressed to null does.
        events.Drag.Listen(data => data.Pressed = null);
        int heard = 0;
        button.Click.Listen(() => heard++);
        ui.Press(100, 100);
        ui.Move(130, 100);
        Assert.Equal(WidgetState.Normal, button.State);
        ui.Release();
        ui.Tap(100, 100);
        // The one click comes from the tap; the release after the drag adds none.
        Assert.Equal(1, heard);
    }
}
