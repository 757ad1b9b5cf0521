using Velmora.Server.Tests;

namespace Velmora.Play.Tests;

/// <summary>What befalls the monkey: the server goes and comes, and the calendar leaps.</summary>
sealed class Mishaps(Runner player, Random dice, Diary diary)
{
    /// <summary>When the server comes back, in the game's real time; null while it runs.</summary>
    double? backAt;

    /// <summary>Frames for which the next request may travel before the server goes; null = it stays.</summary>
    int? fuse;

    /// <summary>The account and the enabled controls before the move whose request is to be lost.</summary>
    (List<string> Rows, List<Widget> Enabled)? before;

    static ClientSession Session => ClientSession.Instance;

    /// <summary>Prepares a mishap. Call it before each move of a player who has signed in.</summary>
    public void Brew()
    {
        if (dice.Next(80) == 0) Leap();
        if (backAt is not null) return;
        if (before is not null && fuse is null) AssertButtonsComeBack();
        if (dice.Next(120) == 0) StopServer(dice.Next(1, 6));
        else if (dice.Next(40) == 0) fuse ??= dice.Next(3);
        before = fuse is not null && Session.IsAtRest && player.IsInLobby ? (Rows, EnabledControls) : null;
    }

    /// <summary>Lets mishaps happen. Call it before each frame.</summary>
    public void Act()
    {
        if (Clock.RealTime >= backAt) StartServer();
        if (fuse is not null && !Session.IsAtRest && fuse-- == 0) StopServer(0.2);
    }

    /// <summary>Ends all mishaps: the server runs and stays.</summary>
    public void Cease()
    {
        fuse = null;
        before = null;
        if (backAt is not null) StartServer();
    }

    void StopServer(double seconds)
    {
        diary.Note("the server goes");
        player.Server.Stop();
        backAt = Clock.RealTime + seconds;
        fuse = null;
    }

    void StartServer()
    {
        diary.Note("the server is back");
        player.Server.Start();
        backAt = null;
    }

    static List<string> Rows => AccountRows.Of(Runner.Game.data);
    static List<Widget> EnabledControls => Scenes.FindAll<Widget>().FindAll(widget => widget.Interactable);

    /// <summary>Tests that a lost request which has changed nothing leaves every control as it was.</summary>
    void AssertButtonsComeBack()
    {
        var (rows, enabled) = before!.Value;
        player.Until(() => Session.IsAtRest);
        player.Wait(1);
        if (!Session.IsAtRest || !player.IsInLobby || !rows.SequenceEqual(Rows)) return;
        var locked = enabled.Where(control => control && control is { IsOn: true, Interactable: false });
        Assert.Empty(locked.Select(control => control.Object.Path));
    }

    void Leap()
    {
        var now = player.Now;
        var midnight = Runner.Midnight.AddSeconds(1);
        var nextMonth = new DateTime(now.Year, now.Month, 1, 0, 0, 1, DateTimeKind.Utc).AddMonths(1);
        var then = dice.Next(8) switch
        {
            0 => now.Next00_00(DayOfWeek.Monday).AddSeconds(1),
            1 => nextMonth,
            2 => nextMonth.AddMinutes(-30),
            3 or 4 => midnight,
            _ => now.AddMinutes(dice.Next(240)),
        };
        if (then <= now) return;
        diary.Note($"the calendar leaps to {then:ddd yyyy-MM-dd HH:mm}");
        player.SetClocks(then);
        before = null;
    }
}
