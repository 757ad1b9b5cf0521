using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Velmora.Server;
using Velmora.Server.Tests;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>
/// A visitor who plays runs against the real server and takes short cuts: he strikes foes down without a fight and
/// jumps to spots and gates. Any error that the game logs fails the test.
/// </summary>
class Runner : Visitor
{
    const float FatalBlow = -1e9f;

    readonly Func<EnginePart[]> parts;
    readonly int? seed;
    readonly bool allowsCheats = true;
    string? error;
    int starts;
    volatile bool isServerHeld;

    /// <summary>How far the game's calendar is ahead of the real one.</summary>
    TimeSpan skipped;

    /// <summary>Enters the lobby as a new player.</summary>
    /// <param name="parts">The parts of the engine; none = without a window.</param>
    public Runner(Func<EnginePart[]>? parts = null, bool followsGuides = false)
    {
        FollowsGuides = followsGuides;
        this.parts = parts ?? (() => Parts.Headless());
        Enter();
    }

    /// <summary>Enters as players do: guides begin, and the server takes no cheats unless asked to.</summary>
    /// <param name="seed">Seeds the chance of client and server.</param>
    /// <param name="firstStart">When the game is first started, in UTC.</param>
    /// <param name="signsIn">False leaves him at the first frame of the program.</param>
    public Runner(int seed, DateTime firstStart, bool allowsCheats = false, bool signsIn = true)
    {
        (this.seed, this.allowsCheats, FollowsGuides) = (seed, allowsCheats, true);
        skipped = firstStart - DateTime.UtcNow;
        parts = () => Parts.Headless();
        ZManagedRandom.SeedThisThread(seed);
        Enter(signsIn);
    }

    /// <summary>Logged errors that contain one of these don't fail the test.</summary>
    public List<string> ExpectedErrors { get; } = [];

    /// <summary>Whether guides begin. False keeps new ones from beginning.</summary>
    public bool FollowsGuides { get; set; }

    public LocalServer Server { get; private set; } = null!;

    /// <summary>Called before each frame, as for a bot that plays meanwhile.</summary>
    public Action? Hands { get; set; }

    public static GameDataManager Game => GameDataManager.Instance;
    public static StagePlayData Run => Game.data.playData;
    public static Velmora_BattleScene Scene => Instance ?? throw new InvalidOperationException("No stage is running");
    public static Unit Hero => Scene.myUnit ?? throw new InvalidOperationException("The hero is gone");

    public static List<Entity> Foes =>
        Entity.activeEntities.FindAll(unit => unit.IsMonster && unit.bInit && !unit.IsDead);

    void Enter(bool signsIn = true)
    {
        Folders.Persistent = Folder;
        // Another seed for each start, or every day would bring the same drops.
        Server = new() { AllowCheats = allowsCheats, Seed = seed + 1000 * starts++, Clock = ServerTime };
        Launcher.Start.Game([.. parts(), Server]);
        Log.Written += Note;
        Presses = ["btnAgree", "btnGuest"];
        if (signsIn) Until(() => IsInLobby && !ClientSession.IsWaiting);
        Presses = [];
    }

    DateTime ServerTime()
    {
        while (isServerHeld) Thread.Sleep(1);
        return Now;
    }

    /// <summary>Does something while the server is held up: it answers nothing until that has been done.</summary>
    public void WhileServerIsSlow(Action what)
    {
        Until(() => ClientSession.Instance.IsAtRest);
        isServerHeld = true;
        try { what(); }
        finally { isServerHeld = false; }
        UntilAnswered();
    }

    void Note(LogEntry entry)
    {
        if (entry.Kind < LogKind.Error || ExpectedErrors.Exists(entry.Message.Contains)) return;
        var ownFrames = entry.Stack.Split('\n').Where(line => line.Contains("Velmora")).Take(8);
        error ??= string.Join('\n', ownFrames.Prepend(entry.Message));
    }

    protected override void Step()
    {
        Hands?.Invoke();
        base.Step();
        UIGuideFocus.newGuideEnable &= FollowsGuides;
        if (error is not null) Assert.Fail(error);
    }

    /// <summary>Ends the program without a goodbye, and starts it again in the lobby.</summary>
    /// <param name="at">When the game starts again, in UTC; none = at once.</param>
    public void Restart(DateTime? at = null, bool signsIn = true)
    {
        Log.Written -= Note;
        Runtime.End();
        skipped = at - DateTime.UtcNow ?? skipped;
        Enter(signsIn);
    }

    public override void Dispose()
    {
        Log.Written -= Note;
        base.Dispose();
        LocalDateTime.Initialize(DateTime.UtcNow);
    }

    // ---- the calendar ----

    /// <summary>The time of client and server, in UTC.</summary>
    public DateTime Now => DateTime.UtcNow + skipped;

    /// <summary>The end of the player's day, in UTC.</summary>
    public static DateTime Midnight =>
        Game.data.inventory.FindAutoRechargeItem(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)!.ResetTime();

    /// <summary>Sets the clocks of client and server forward, and plays on until countdowns have seen it.</summary>
    public void SkipTo(DateTime utc)
    {
        UntilAnswered();
        SetClocks(utc);
        Wait(1.5f);
        UntilAnswered();
    }

    /// <summary>Sets the clocks of client and server between two frames, whatever is under way.</summary>
    public void SetClocks(DateTime utc)
    {
        skipped = utc - DateTime.UtcNow;
        LocalDateTime.Initialize(Now);
    }

    public void PassTime(TimeSpan time) => SkipTo(Now + time);
    public void PassMidnight() => SkipTo(Midnight.AddSeconds(1));

    // ---- the account ----

    public static long Owned(long item) => Game.data.inventory.GetItemCount(item);

    /// <summary>Runs one of the server's cheats, with its arguments as an anonymous record.</summary>
    public void Cheat(string name, object? arguments = null)
    {
        // The game's own JSON leaves out read-only members, which is all that an anonymous record has.
        string json = System.Text.Json.JsonSerializer.Serialize(arguments ?? new { });
        // Nobody waits for a cheat, so the session's spinner does not tell when it is done.
        BaseACK? answer = null;
        var request = new CHEAT_REQ { typeBaseCheat = name, jsonBaseCheat = json };
        ClientSession.Instance.SendPacket<CHEAT_ACK>(request, received => answer = received);
        Until(() => answer is not null);
        ClientSession.Instance.Recv_CHEAT_ACK(answer!);
    }

    /// <summary>
    /// Has the server carry out a request, but hides from the game what that has changed, as if the answer were lost.
    /// </summary>
    public void AskBehindItsBack<TAnswer>(WaitingREQ<TAnswer> request) where TAnswer : ChangeACK
    {
        var transport = ClientSession.Instance.transport!;
        var deliver = transport.handlePacket!;
        transport.handlePacket = (type, answer) =>
        {
            if (answer is TAnswer its) its.changes = new();
            deliver(type, answer);
        };
        ClientSession.Instance.SendPacket<TAnswer>(request, _ => { });
        UntilAnswered();
        transport.handlePacket = deliver;
    }

    /// <summary>Gives an item, and returns its newest row once the windows have seen it.</summary>
    public DB_Item Give(long id, long amount, EItemGrade grade = EItemGrade.eNormal)
    {
        Cheat("Velmora_AddItem", new { itemid = id, amount, grade });
        Wait(0.1f);
        return Game.data.inventory.items.FindLast(item => item.ItemID == id)!;
    }

    /// <summary>
    /// Opens all heroes and chapters, which also passes the tutorial, and gives tickets of all kinds.
    /// </summary>
    public void OpenAll()
    {
        Cheat("AllOpen");
        Cheat("Velmora_AddTicket", new { amount = 100 });
    }

    /// <summary>Runs an SQL command on the server's store, behind the client's back.</summary>
    public void ChangeStore(string command)
    {
        string file = Directory.GetFiles(Folder, "*.sqlite", SearchOption.AllDirectories).Single();
        using var store = new SqliteConnection($"Data Source={file};Pooling=False");
        store.Open();
        using var change = new SqliteCommand(command, store);
        change.ExecuteNonQuery();
    }

    public void UntilAnswered() => Until(() => !ClientSession.IsWaiting);

    /// <param name="except">A pattern for what may differ.</param>
    public void AssertAccountEqualsFreshSignIn(string except = "^$")
    {
        UntilAnswered();
        var copy = Game.data;
        ClientSession.Instance.Send_LOGIN_REQ(ClientSession.Instance.LoginID!);
        UntilAnswered();
        var own = Rows(copy);
        var fresh = Rows(Game.data);
        var odd = own.Except(fresh).Select(row => "client: " + row)
            .Concat(fresh.Except(own).Select(row => "server: " + row));
        Assert.True(fresh.SequenceEqual(own), $"The account differs from a fresh sign-in:\n{string.Join('\n', odd)}");

        List<string> Rows(TotalGameData copy) =>
            AccountRows.Of(copy).ConvertAll(row => Regex.Replace(row, except, ""));
    }

    // ---- a run ----

    /// <summary>Asks for a new run and waits until its first stage is being fought.</summary>
    /// <param name="party">The first of them starts; none = Quessa.</param>
    public void Begin(
        DungeonType dungeon = DungeonType.WORLD, EWorld world = EWorld.eWorld1, int chapter = 1,
        EDifficulty difficulty = EDifficulty.eNormal, bool endless = false, params EHeroType[] party)
    {
        List<PLAY_GAME_REQ.ReserveCharData> reserve =
        [
            .. from type in party.DefaultIfEmpty(EHeroType.eQuessa)
               let hero = Game.data.account.character.FindByHeroType(type)!
               select new PLAY_GAME_REQ.ReserveCharData
               {
                   uidChar = hero.CharacterUID, selectSkill = hero.GetCurrentActiveSkill(),
               },
        ];
        ClientSession.Instance.Send_PLAY_GAME_REQ(
            endless, newGame: true, dungeon, difficulty, world, chapter, reserve[0].uidChar, reserve[0].selectSkill,
            dungeon == DungeonType.SURVIVAL ? reserve : null);
        UntilNextStage();
    }

    /// <summary>Wins stages until the run is at that one.</summary>
    public void PlayTo(int stage)
    {
        while (Run.stage < stage)
        {
            WinStage();
            EnterGate();
        }
    }

    /// <summary>Wins all stages that are left, up to the first window of the result.</summary>
    public void WinRun()
    {
        while (!Run.IsLastStage) PlayTo(Run.stage + 1);
        WinStage();
        UntilAnswered();
    }

    /// <summary>Presses through card pick and result, into the lobby or a new hero's presentation.</summary>
    public void LeaveResult()
    {
        var stage = Scene;
        Presses = ["closeArea", "exitButton"];
        Until(() => stage.IsDestroyed);
        Presses = [];
    }

    // ---- a stage ----

    public void UntilNextStage()
    {
        var before = Instance;
        Until(() => Instance is { battleState: not BattleState.eLoading } now && !ReferenceEquals(now, before));
    }

    /// <summary>Strikes down every foe as it comes, until the stage is won. The hero is kept alive.</summary>
    public void ClearField() => Until(() =>
    {
        PickFirstCard();
        Hero.statManager.SetHP(Hero.statManager.MaxHP);
        if (!BattleScene.IsBossCamTime) Foes.ForEach(Fell);
        return Scene.battleState != BattleState.ePlayGame;
    });

    /// <summary>
    /// Clears the field, takes the first of each offer, visits angel and merchant: until the gate is open or the run
    /// won.
    /// </summary>
    public void WinStage()
    {
        ClearField();
        Until(() =>
        {
            PickFirstCard();
            var merchant = Velmora_HUD.Instance!.merchnat;
            if (merchant.IsOpen) merchant.OnCancel();
            else if (!Scene.abilitySelect.IsOpen)
                Velmora_Stage_Bounus_Collider.enabledStageBonus.FirstOrDefault()?.ForceExcute();
            return Scene.battleState is BattleState.eGateOpen or BattleState.eWorldClear;
        });
    }

    public void EnterGate()
    {
        Scene.OnGotoNextStage();
        UntilNextStage();
    }

    /// <summary>Whether an offer of abilities is open, and a card can be taken.</summary>
    public static bool MayPickCard =>
        Scene.abilitySelect is { IsOpen: true } panel && InputLock.Above(panel.Object) is null;

    /// <summary>Picks the first card by its key, as soon as that is possible.</summary>
    public static void PickFirstCard()
    {
        if (!MayPickCard) return;
        InputFeed.Press(Key.Digit1);
        InputFeed.Release(Key.Digit1);
    }

    /// <summary>Fells the hero, whatever protects him. His death is announced when he lies still.</summary>
    public static void FellHero()
    {
        Hero.statManager.SetHP(0);
        Hero.Suicide(DestoryReason.HP);
    }

    public static void Fell(Entity foe) => foe.ChangeHP(FatalBlow, Hero);
}
