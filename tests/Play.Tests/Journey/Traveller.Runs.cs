using Velmora.Bots;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

// His runs: he finds the way into them and out of them, and the dodging bot has his hands in between.
sealed partial class Traveller
{
    /// <summary>Seconds after which he gives up a stage in which he gets nowhere.</summary>
    const float LongestStage = 400;

    static readonly string[] waysOut = ["btnYes", "btnOK", "closeArea", "exitButton", "btnClose"];

    /// <param name="LeastHealth">The hero's health at its lowest, from 0 to 1.</param>
    public sealed record Adventure(
        DungeonType Dungeon, string Chapter, bool IsWon, int Stage, float LeastHealth, double Seconds, string? Stuck)
    {
        public bool IsIn(Chapter chapter) => Dungeon == DungeonType.WORLD && Chapter == chapter.Label;
    }

    public List<Adventure> Adventures { get; } = [];

    /// <summary>
    /// Whether foes fall as they come, as a short cut. Cards, coins, angel and gate are still the bot's work.
    /// </summary>
    public bool FoesFallAtSight { get; set; }

    /// <summary>All chapters of normal difficulty.</summary>
    public static List<Chapter> Chapters => [.. Chapter.AllAt(EDifficulty.eNormal)];

    public static bool HasTickets => Velmora_StageSelect_World.IsTicketEnough(charTicketOnly: false);

    // ---- the ways in ----

    public void Play(Chapter chapter, string button = "Start")
    {
        Tap("play");
        var panel = Velmora_StageSelect_World.Instance!;
        for (ReadGuide(); panel.selectedWorld != chapter.World; ReadGuide())
            Press(panel.selectedWorld < chapter.World ? Key.Right : Key.Left);
        for (; panel.selectChapter != chapter.No; ReadGuide())
            Press(panel.selectChapter < chapter.No ? Key.Down : Key.Up);
        SetOut(button);
    }

    public void AskForRematch(Chapter chapter) => Play(chapter, "infiniteBattle");

    /// <summary>Reads a guide that only explains, and leaves him where he is.</summary>
    void ReadGuide()
    {
        for (Look(); Guide.goFocus.Object.IsActive; Look()) FollowGuideStep();
    }

    public static bool MayEnter(DungeonType dungeon) =>
        UIGuideFocus.IsSystemOpen("Achieve", out _) && Owned(DungeonGuest.Dungeon(dungeon).TicketID) > 0;

    public void Enter(DungeonType dungeon, params EHeroType[] party)
    {
        Tap("Events tab");
        Tap(DungeonGuest.Card(dungeon).btnPlay);
        foreach (var face in party.Select(DungeonGuest.Portrait))
            if (!face.toggle.Value) Tap(face.toggle);
        SetOut("play");
    }

    void SetOut(string button)
    {
        Press(button);
        PlayRun();
        GoHome();
    }

    // ---- the run ----

    /// <summary>Plays a run from its loading to the lobby. The calendar moves on by its length.</summary>
    void PlayRun()
    {
        Until(() => Instance is { battleState: not BattleState.eLoading });
        var start = Run.startData;
        double began = Clock.RealTime;
        var adventure = new Adventure(start.DungeonType, start.Chapter.Label, false, 1, 1, 0, null);
        if (Scenes.Find<Velmora_Tutorial>() is not null) this.LearnAll();

        FrameTime = FoesFallAtSight ? UsualFrameTime : Clock.PhysicsStep;      // as in the balance figures
        var bot = new Bot(new DodgingFighter(Adventures.Count));
        Hands = () =>
        {
            adventure = Watch(adventure);
            Presses = Run.IsValid() && !MessageBoxes.IsAnyOpen ? [] : waysOut;
            if (FoesFallAtSight && Instance?.battleState == BattleState.ePlayGame && !BattleScene.IsBossCamTime)
                Foes.ForEach(Fell);
            if (!Run.IsValid()) TurnCards();
            if (adventure.Stuck is null) bot.Act();
        };
        while (!IsInLobby)
        {
            if (PlayStage()) continue;
            adventure = adventure with { Stuck = $"{Run.lastStageName}, {Scene.battleState}, at {Hero.Position:0.0}" };
            GiveUp();
        }
        Hands = null;
        Presses = [];
        FrameTime = UsualFrameTime;
        Adventures.Add(adventure with { Seconds = Clock.RealTime - began });
        PassTime(TimeSpan.FromSeconds(Adventures[^1].Seconds));
    }

    /// <summary>
    /// Turns the cards by one key, which takes the free card and then the one for tickets, which hides the boss's gear.
    /// </summary>
    static void TurnCards()
    {
        const int TicketsToSpare = 15;
        if (Bag.Ticket < TicketsToSpare || Scenes.Find<UIPopup_BattleResultCardSelect>() is not { } table) return;
        if (InputLock.Above(table.Object) is null) new Controls().Tap(Key.Digit1);
    }

    static Adventure Watch(Adventure soFar)
    {
        if (Instance is not { myUnit: { bInit: true, statManager: var stats } } stage) return soFar;
        float health = Math.Max(0, (float)stats.hp / stats.MaxHP);
        return soFar with
        {
            IsWon = stage.battleState == BattleState.eWorldClear,
            Stage = Math.Max(soFar.Stage, Run.stage),
            LeastHealth = Math.Min(soFar.LeastHealth, health),
        };
    }

    /// <returns>False if it does not end.</returns>
    bool PlayStage()
    {
        const float Slice = 10;
        var stage = Instance;

        // In slices, because one wait may not take more than a minute, however slow the machine is.
        for (float played = 0; played < LongestStage; played += Slice)
        {
            double end = Clock.RealTime + Slice;
            Until(() => IsOver() || Clock.RealTime > end);
            if (IsOver()) return true;
        }
        return stage is null;

        bool IsOver() => IsInLobby || !ReferenceEquals(Instance, stage);
    }

    void GiveUp()
    {
        foreach (var key in (Key[])[Key.W, Key.A, Key.S, Key.D]) InputFeed.Release(key);
        Press(Key.Escape);
        Press("btnHome");
    }
}
