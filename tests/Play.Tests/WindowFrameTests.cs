/*
 * Drives the game's windows with simulated input on a headless run. The constructor enters the
 * lobby, a test opens a window or a yes/no box through UISystem, and the visitor then clicks,
 * taps, types and lets time pass. Time is part of what is tested: Open and some tests wait until a
 * window has finished opening, while others act during that time on purpose. Results are read from
 * callbacks, from the windows still open, from the Selection and from the text of the fields.
 */
using Velmora.Startup;
using EType = Velmora.Ui.UISystem.UIDef.EType;

namespace Velmora.Play.Tests;

/// <summary>What all windows get from their frame: how they take presses, the dim, Esc, Tab and Enter.</summary>
public sealed class WindowFrameTests : IDisposable
{
    static readonly Vector2 onTheDim = new(8, 8);

    readonly Visitor visitor = new() { Presses = [] };

    public WindowFrameTests() => RichAccount.EnterLobby(Parts.Headless());

    public void Dispose() => visitor.Dispose();

    static UISystem Ui => UISystem.Instance;

    /// <summary>
    /// Waits half a second so that the window is past its opening, when it takes no presses. Tests
    /// that need the opening itself call Ui.Show directly.
    /// </summary>
    void Open(string name)
    {
        Ui.Show(name);
        visitor.Wait(0.5f);
    }

    /// <summary>
    /// Returns at once with an empty list that the box's callbacks fill later, so a caller keeps
    /// the list and looks at it after pressing. It does not wait for the box to finish opening.
    /// </summary>
    List<string> Ask()
    {
        List<string> answers = [];
        var box = Ui.ShowMsgBox<UIMessageBox_YesNo>()!;
        box.SetData(new("MsgBox:AppQuit"), () => answers.Add("yes"), () => answers.Add("no"));
        return answers;
    }

    [Fact]
    public void An_opening_window_takes_no_presses_and_lets_none_through()
    {
        Open("UIPopup_OptionSelect");
        var answers = Ask();
        // No wait comes after Ask, so the button, the dim and Enter are all tried while the box is
        // still opening.
        visitor.Click(Visitor.MiddleOf(visitor.Find("btnYes")!));
        visitor.Click(onTheDim);
        visitor.Tap(Key.Enter);
        visitor.Wait(0.5f);
        Assert.Empty(answers);
        // The popup is counted too: a press that went through the box to the popup's dim could
        // have closed it.
        Assert.Equal(1, Ui.GetChildCount(EType.Popup));
        Assert.Equal(1, Ui.GetChildCount(EType.MessageBox));

        // The same button answers once the wait is over, so the empty list above comes from the
        // opening and not from a button that does nothing.
        visitor.Press("btnYes");
        Assert.Equal(["yes"], answers);
    }

    [Theory]
    [InlineData("dim")]
    [InlineData("esc")]
    public void Going_back_closes_an_open_list_first_and_then_the_window(string how)
    {
        void GoBack()
        {
            if (how == "dim") visitor.Click(onTheDim); else visitor.Press(Key.Escape);
        }

        Open("UIPopup_Option");
        visitor.Press(Scenes.Find<Velmora_OptionTab>()!.Object.Find("Panel/Title")!.Get<Image>()!);
        visitor.Press("languageSelect");
        Assert.NotNull(DropDown.Opened);

        // One step back may close only the list. If it closed the window as well, the check of
        // IsOpen between the two steps would fail.
        GoBack();
        Assert.Null(DropDown.Opened);
        Assert.True(Ui.IsOpen("UIPopup_Option"));
        GoBack();
        Assert.False(Ui.IsOpen("UIPopup_Option"));
    }

    // A list takes the height that is left, and a form is only as high as what it holds.
    [Fact]
    public void Lists_have_room_in_a_form_too()
    {
        Open("UIPopup_OptionSelect");
        var sheet = Scenes.Find<UIPopup_OptionSelect>()!.Object.Find("Panel/Sheet")!;
        Assert.All(["itemgrid", "rows", "scroll"], word =>
        {
            var list = Assets.Load<SceneObject>($"Resources/Words/{word}")!.Copy(sheet);
            visitor.Wait(0.1f);
            Expect.AtLeast(100, ((RectPlacement)list.Placement).Size.Y);
            // Each list goes before the next is made, so that it is measured without another one
            // taking a share of the sheet's height.
            list.DestroyNow();
        });
    }

    /// <summary>
    /// Tab goes round the two buttons: no Tab leaves yes, one gives no, two come back to yes and
    /// three give no again.
    /// </summary>
    [Theory]
    [InlineData("Enter", "yes")]
    [InlineData("Tab Enter", "no")]
    [InlineData("Tab Tab Enter", "yes")]
    [InlineData("Tab Tab Tab PadEnter", "no")]
    public void A_box_is_answered_by_keys(string keys, string answer)
    {
        // Gives the lobby a selection first, so that the box has to draw the keys away from
        // something already selected beneath it.
        visitor.Press(Key.Tab);
        Assert.NotNull(Selection.Current);      // on the lobby, below the box
        var answers = Ask();
        visitor.Wait(0.5f);
        foreach (var key in keys.Split(' ')) visitor.Press(Enum.Parse<Key>(key));
        Assert.Equal([answer], answers);
    }

    [Fact]
    public void A_form_is_filled_in_and_sent_by_keys_alone()
    {
        Open("UIPopup_Email_Login");
        var form = Scenes.Find<UIPopup_Email_Login>()!;
        int sent = 0;
        // Takes away what the button does by itself, so that sending only raises the counter.
        form.btnLogin!.Click.Clear();
        form.btnLogin.Click.Listen(() => sent++);

        visitor.Type("anna@example.com");
        visitor.Press(Key.Enter);
        visitor.Type("sec");

        // A box comes between; afterwards typing goes on where it was.
        Ask();
        // The box gets "lost" and is closed by Escape. The password field must get only "sec" and
        // "ret", which make "secret".
        visitor.Wait(0.5f);
        visitor.Type("lost");
        visitor.Press(Key.Escape);
        visitor.Wait(0.5f);
        visitor.Type("ret");
        Assert.Equal(0, sent);

        visitor.Press(Key.Enter);
        Assert.Equal("anna@example.com", form.email!.Text);
        Assert.Equal("secret", form.password!.Text);
        Assert.Equal(1, sent);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Tab)]
    public void Who_types_as_soon_as_the_form_opens_gets_on_to_the_next_field(Key next)
    {
        Ui.Show("UIPopup_Email_Login");
        // The first letter comes 0.2 seconds after Show, without the wait in Open. The key is A
        // for all four letters; what reaches the field is the text given to Type.
        foreach (char letter in "anna")
        {
            visitor.Wait(0.2f);
            InputFeed.Press(Key.A);
            InputFeed.Type(letter.ToString());
            InputFeed.Release(Key.A);
        }
        visitor.Wait(0.2f);
        visitor.Tap(next);
        visitor.Type("secret");

        var form = Scenes.Find<UIPopup_Email_Login>()!;
        Assert.Equal("anna", form.email!.Text);
        Assert.Equal("secret", form.password!.Text);
    }

    [Fact]
    public void Tab_moves_on_in_a_window_that_has_just_opened()
    {
        Ui.Show("UIPopup_Option");
        for (int i = 0; i < 4; i++)
        {
            visitor.Wait(0.2f);
            visitor.Tap(Key.Tab);
        }
        // With nothing selected the expression is null, which fails the check as well, so Tab must
        // have selected something inside the window.
        Assert.True(Selection.Current?.IsBelow(KeyNavigation.Scope!));
    }
}
