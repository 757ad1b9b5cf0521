using Velmora.Account;
using Velmora.Bots;
using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Net;
using Velmora.Server;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Benchmarks;

/// <summary>
/// A game that is started for a trial: in the lobby, signed in with the account that the trial needs.
/// </summary>
sealed class TrialGame : IDisposable
{
    /// <summary>
    /// Seconds of a frame. Fights are played at the rate of the
    /// physics; while the game's time stands, longer frames will do.
    /// </summary>
    public const float FightFrame = Clock.PhysicsStep, WaitingFrame = 0.1f;

    readonly Trial trial;

    /// <param name="window">Only for figures of the picture.</param>
    /// <param name="sound">Only for figures of the sound.</param>
    public TrialGame(Trial trial, Window? window = null, IAudioOutput? sound = null)
    {
        this.trial = trial;
        Log.Written += Note;
        EnginePart[] parts = [.. Parts.Headless(sound), new LocalServer { Seed = trial.Seed, AllowCheats = true }];
        Start.Scene(ILobby.SceneName, window is null ? parts : [.. parts, window]);
        SignIn();
    }

    /// <summary>The first error that the game has logged.</summary>
    public string? Fault { get; private set; }

    public static TotalGameData Account => GameDataManager.Instance.data;

    void Note(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) Fault ??= $"{entry.Message} {entry.Stack}";
    }

    void SignIn()
    {
        GameDataManager.Instance.currentHeroType = trial.Hero;
        while (!ClientSession.Instance.IsReadyForStart) Step(WaitingFrame);
        WaitForAnswers();

        ZManagedRandom.SeedThisThread(trial.Seed);
        new TrialAccount(Account, trial.Hero).Write(trial.Build);
        ClientSession.Instance.Send_LOGIN_REQ(ClientSession.Instance.LoginID!);
        WaitForAnswers();
    }

    static void WaitForAnswers()
    {
        while (ClientSession.IsWaiting) Step(WaitingFrame);
    }

    /// <summary>Asks the server for a run, and returns the bot who is to play it.</summary>
    public Bot BeginRun(int chapter)
    {
        var first = Chapters.StagesOf(chapter)[0];
        var hero = Account.account.character.FindByHeroType(trial.Hero)!;
        int chapterNo = first.StageNo / Chapter.Length + 1;
        ClientSession.Instance.Send_PLAY_GAME_REQ(
            trial.IsDuel, newGame: true, DungeonType.WORLD, first.Difficulty, first.World, chapterNo,
            hero.CharacterUID, hero.GetCurrentActiveSkill());
        return new(NewFighter());
    }

    Fighter NewFighter() => trial.Bot switch
    {
        BotKind.Standing => new StandingFighter(trial.Seed),
        BotKind.Walking => new WalkingFighter(trial.Seed),
        BotKind.Perfect => new DodgingFighter(trial.Seed, overlooks: 0),
        _ => new DodgingFighter(trial.Seed),
    };

    /// <summary>Plays a frame. Background loading is done before it, so that no run depends on the disk.</summary>
    public static void Step(float seconds)
    {
        UIGuideFocus.newGuideEnable = false;
        Runtime.Step(seconds);
        while (IsLoading) Thread.Yield();
    }

    /// <summary>Whether some thread of the pool has work.</summary>
    public static bool IsLoading
    {
        get
        {
            if (ThreadPool.PendingWorkItemCount > 0) return true;
            ThreadPool.GetMaxThreads(out int all, out _);
            ThreadPool.GetAvailableThreads(out int idle, out _);
            return idle < all;
        }
    }

    public void Dispose()
    {
        Runtime.End();
        Log.Written -= Note;
    }
}
