using Velmora.Bots;
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>
/// Presses, pulls and types at random on whatever the game shows. In battle a bot plays meanwhile, and fate fells
/// foes and hero at any moment. The same seed makes the same choices, but the server's thread keeps its own time.
/// </summary>
sealed class Monkey
{
    /// <summary>
    /// Seconds of game time that the way home may take: longer than
    /// the sign-in, or a run in which foes fall by themselves.
    /// </summary>
    const double LongestWayHome = 600;

    /// <summary>The moves in which all windows over the lobby must be closed.</summary>
    const int MovesOutOfWindows = 100;

    readonly Runner player;
    readonly Random dice;
    readonly Diary diary;
    readonly Paws paws;
    readonly Mishaps mishaps;
    readonly Bot bot;

    public Monkey(Runner player, Random dice, Diary diary)
    {
        (this.player, this.dice, this.diary) = (player, dice, diary);
        paws = new(player, dice, diary);
        mishaps = new(player, dice, diary);
        bot = new(new WalkingFighter(dice.Next()));
        player.Hands = BeforeFrame;
    }

    /// <summary>Seconds of game time that were played, over all starts of the program.</summary>
    public double Played { get; private set; }

    static bool IsSignedIn => ClientSession.HasInstance() && ClientSession.Instance.IsReadyForStart;
    static bool IsAnyWindowOpen => Diary.OpenWindows.Count > 0;

    static bool IsFighting =>
        Diary.OpenWindows is [Velmora_HUD { merchnat.IsOpen: false, abilitySelect.IsOpen: false }];

    bool IsHome =>
        player.IsInLobby && ClientSession.Instance.IsAtRest && !IsAnyWindowOpen
        && Velmora_Lobby.Instance is { battle: { IsOn: true } tab } && Paws.IsUncovered(tab)
        && UIGuideFocus.Instance is not { HasKeys: true };

    static string Obstacle =>
        $"presses go to '{Gestures.ElementAt(Screen.Size / 2)?.Path}', the guide is '{UIGuideFocus.Running}'";

    public void Romp(double seconds)
    {
        for (double end = Played + seconds; Played < end;)
        {
            if (IsSignedIn) mishaps.Brew();
            if (dice.Next(1500) == 0) StartAgain();
            Move();
        }
        mishaps.Cease();
    }

    /// <summary>
    /// Goes home to the lobby, by Esc and the visible buttons
    /// alone. Nothing may be left waiting, stopped or locked then.
    /// </summary>
    public void GoHome()
    {
        diary.Note("going home");
        double end = Played + LongestWayHome;
        for (int moves = 0; !IsHomeForGood(); moves = player.IsInLobby ? moves + 1 : 0)
        {
            if (Played > end || moves > MovesOutOfWindows) Assert.Fail($"No way leads back to the lobby: {Obstacle}");
            if (!player.IsInLobby) Move();
            else if (IsAnyWindowOpen && moves % 10 < 9) paws.Press(Key.Escape);
            else if (ClientSession.Instance.IsAtRest) paws.PressAControl();
            Pause(0.3);
            // The check of a password takes real time.
            if (moves > MovesOutOfWindows / 2) Thread.Sleep(player.Patience / MovesOutOfWindows * 2);
        }
        Assert.Equal(1, Clock.TimeFactor);
        Assert.True(Gestures.Enabled);
        Assert.Empty(OpenRequests.OfWindows());
    }

    /// <summary>
    /// Whether the monkey stays in the lobby. News and guides come a moment after the last window has gone.
    /// </summary>
    bool IsHomeForGood()
    {
        if (IsHome) Pause(1.5);
        return IsHome;
    }

    void Move()
    {
        if (dice.Next(IsAnyWindowOpen ? 25 : 80) == 0) paws.Press(Key.Escape);
        else if (IsAskedToLeave && dice.Next(4) > 0) paws.Press(Key.Escape);
        else paws.Fiddle();
        Pause(dice.Pick([0.05, 0.2, 0.3, 0.4, IsFighting ? 2 : 0.6]));
    }

    /// <summary>
    /// Whether a window asks the monkey to leave. Left alone, it would
    /// end most runs in their first stage, and quit the game often.
    /// </summary>
    static bool IsAskedToLeave => Diary.OpenWindows.LastOrDefault() switch
    {
        Velmora_HUD_Pause => true,
        UIMessageBox_YesNo box => box.textDesc.Content == "MsgBox:AppQuit".FromTable(),
        _ => false,
    };

    void Pause(double seconds)
    {
        double end = Played + seconds;
        player.Until(() => Played >= end || Runtime.QuitAsked);
        if (Runtime.QuitAsked) StartAgain();
    }

    void StartAgain()
    {
        diary.Note("the program starts again");
        mishaps.Cease();
        player.Restart(signsIn: false);
    }

    void BeforeFrame()
    {
        Played += Visitor.UsualFrameTime;
        mishaps.Act();
        // The bot would turn down every offer before the monkey has tried it.
        bool isOffered = Instance is { IsPlayerAlive: false } || Velmora_HUD.Instance is { merchnat.IsOpen: true };
        if (!isOffered) bot.Act();

        if (Instance is not { IsPlayerAlive: true, battleState: BattleState.ePlayGame }) return;
        if (BattleScene.IsBossCamTime || Clock.TimeFactor == 0) return;
        if (dice.Next(8) == 0 && Foes is [var foe, ..]) Fell(foe);
        if (dice.Next(900) == 0) FellHero();
    }
}
