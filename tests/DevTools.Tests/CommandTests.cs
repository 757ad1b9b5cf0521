/*
 * Runs cheat lines through Main.DoCommand and through the form of the scene CheatExample, then
 * compares the parameters left in the command object and the message of the failure. The commands
 * stand in the static list Main.cheats: Main.Register fills it and Dispose empties it, so that no
 * test finds those of another.
 */
using Brindle.CheatSystem;

namespace Velmora.DevTools.Tests;

/// <summary>Tests how a command's line is read, and the form that writes it.</summary>
public sealed class CommandTests : IDisposable
{
    public void Dispose() => Main.cheats.Clear();

    /// <summary>
    /// Parameters that are left out or refused keep their defaults, 1 and 0, while valid ones
    /// beside a mistake are still stored: "itemtype 3 itemid 7" fails, yet leaves 7. Names match in
    /// either case, and an unknown one is skipped. Splitting at single blanks explains the last
    /// row: the double blank makes an empty name that takes "itemid" as its value, so 7 is left as
    /// a name alone.
    /// </summary>
    [Theory]
    [InlineData("additem itemid 7 itemtype type3", 7, 2, "")]
    [InlineData(" AddItem itemtype 1 other 5 ", 1, 1, "")]
    [InlineData("AddItem ItemID 7", 1, 0, "")]
    [InlineData("AddItems", 1, 0, "cheat not found AddItems")]
    [InlineData("AddItem itemid 11", 1, 0, "item id not found!! : 11")]
    [InlineData("AddItem itemid x", 1, 0, "\"x\" is no value for itemid")]
    [InlineData("AddItem itemid 99999999999", 1, 0, "\"99999999999\" is no value for itemid")]
    [InlineData("AddItem itemtype 3 itemid 7", 7, 0, "\"3\" is no value for itemtype")]
    [InlineData("AddItem itemid 7 itemid 8", 1, 0, "\"itemid\" is given twice")]
    [InlineData("AddItem  itemid 7", 1, 0, "\"7\" has no value")]
    public void A_line_fills_its_command(string line, int itemid, int itemtype, string failure)
    {
        var command = new AddItem();
        Main.Register(new AddHero(), command);
        Assert.Equal(failure, Record.Exception(() => Main.DoCommand(line))?.Message ?? "");
        Assert.Equal($$"""{"itemid":{{itemid}},"itemtype":{{itemtype}}}""", Json.Write(command));
    }

    [Fact]
    public void Without_a_player_only_the_commands_of_the_client_run()
    {
        using var developer = new Developer();
        var notices = new Notices();
        LocalNotifications.Service = notices;
        Main.Register(new Velmora_LocalPushTest(), new AllOpen());

        Assert.Throws<InvalidOperationException>(() => Main.DoCommand("AllOpen"));
        var before = DateTime.Now;
        Main.DoCommand("Velmora_LocalPushTest");
        // The notice is due one minute after the command, so its time less a minute lies between
        // the two clock readings.
        Assert.InRange(Assert.Single(notices).DeliveryTime.AddMinutes(-1), before, DateTime.Now);
    }

    sealed class Notices : List<LocalNotification>, INotificationService
    {
        public void Schedule(LocalNotification notice) => Add(notice);
        public void Cancel(int id) { }
        public void CancelAll() { }
        public void DismissAll() { }
    }

    [Fact]
    public void The_form_keeps_values_and_tells_mistakes_in_a_line()
    {
        using var developer = new Developer("CheatExample");
        var form = Developer.The<CheatForm>();
        var command = (AddItem)Main.cheats[0];

        // The click from the name into a row must not take the row away.
        developer.Press("input");
        developer.Press("itemid");
        // The field shows the default 1, so the typed digit makes 11.
        developer.Type("1");
        developer.Press("submit");
        Assert.Equal("item id not found!! : 11", form.error.Content);

        // Blank text keeps the parameter's last value, so the second pass finds 4 again.
        foreach (string text in new[] { "4", "  " })
        {
            developer.Find<InputField>("itemid")!.Text = text;
            developer.Find<DropDown>("itemtype")!.Index = 2;
            developer.Press("submit");
            Assert.Equal(4, command.itemid);
            Assert.Equal(AddItem.ETest.type3, command.itemtype);
            Assert.Equal("", form.error.Content);
        }

        form.OnInputSubmit("nonsense");
        developer.Press("submit");
        Assert.Equal(0, form.paramRoot.ChildCount);
        Assert.Equal("cheat not found nonsense", form.error.Content);

        Main.Register(new Velmora_AddItem());
        developer.ReturnToMenu();
        developer.Press("CheatExample");
        developer.UntilScene("CheatExample");
        Assert.Equal(["AddItem", "AddHero"], Developer.The<CheatForm>().dropDown.Options);
    }
}
