using System.Diagnostics;
using Velmora.Account;
using Velmora.Battle;
using Velmora.Bots;
using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Net;
using Velmora.Server;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Benchmarks;

using static Velmora.Stage.Velmora_BattleScene;

/// <summary>Plays one trial without a window, through session and server, in a game that is started for it.</summary>
sealed class TrialRun(Trial trial)
{
    /// <summary>Fights are played at the rate of the physics; while the game's time stands, longer frames will do.</summary>
    const float FightFrame = Clock.PhysicsStep, WaitingFrame = 0.1f;

    /// <summary>A stage that lasts longer is stuck.</summary>
    const float LongestStage = 600;

    readonly List<StageOutcome> stages = [];
    Velmora_BattleScene? scene;
    double stageBegan;
    string? fault;

    static TotalGameData Account => GameDataManager.Instance.data;

    public Outcome Play()
    {
        Log.Written += Note;
        try
        {
            SignIn();
            var (watch, began) = (Stopwatch.StartNew(), stageBegan = Clock.RealTime);
            bool isWon = PlayChapter();
            return new(isWon, stages, Clock.RealTime - began, watch.Elapsed.TotalSeconds, fault);
        }
        finally
        {
            Runtime.End();
            Log.Written -= Note;
        }
    }

    void Note(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) fault ??= $"{entry.Message} {entry.Stack}";
    }

    void SignIn()
    {
        Start.Scene(LobbyScene.SceneName, [.. Parts.Headless(), new LocalServer { Seed = trial.Seed }]);
        GameDataManager.Instance.currentHeroType = trial.Hero;
        while (!ClientSession.Instance.IsReadyForStart) Step(WaitingFrame);
        WaitForAnswers();

        ZManagedRandom.SeedThisThread(trial.Seed);
        new TrialAccount(Account, trial.Hero).Write(trial.Outfit);
        ClientSession.Instance.Send_LOGIN_REQ(ClientSession.Instance.LoginID!);
        WaitForAnswers();
    }

    void WaitForAnswers()
    {
        while (ClientSession.IsWaiting) Step(WaitingFrame);
    }

    bool PlayChapter()
    {
        var first = Chapters.FirstStageOf(trial.Chapter);
        var hero = Account.account.character.FindByHeroType(trial.Hero)!;
        int chapterNo = first.StageNo / StageInfoManager.StagesOfChapter + 1;
        ClientSession.Instance.Send_PLAY_GAME_REQ(
            bBossOnly: false, newGame: true, DungeonType.WORLD, first.Difficulty, first.World, chapterNo,
            hero.CharacterUID, hero.GetCurrentActiveSkill());

        var bot = new Bot(NewFighter());
        while (scene is null || Account.playData.IsValid())
        {
            if (Clock.RealTime > stageBegan + LongestStage) return GiveUp();
            bot.Act();
            Step(scene is null || Clock.TimeFactor == 0 ? WaitingFrame : FightFrame);
            Watch();
        }
        return scene.battleState == BattleState.eWorldClear;
    }

    Fighter NewFighter() => trial.Bot switch
    {
        BotKind.Standing => new StandingFighter(trial.Seed),
        BotKind.Walking => new WalkingFighter(trial.Seed),
        _ => new DodgingFighter(trial.Seed),
    };

    bool GiveUp()
    {
        var units = Entity.activeEntities.Select(unit => $"{unit.Name} {unit.Position:0.0}");
        fault ??= $"Stuck in {stages.LastOrDefault()?.Arena}, {scene?.battleState}: {string.Join(", ", units)}";
        return false;
    }

    /// <summary>What loads in the background is done before the next frame, so that no run depends on the disk.</summary>
    static void Step(float seconds)
    {
        UIGuideFocus.newGuideEnable = false;
        Runtime.Step(seconds);
        while (IsPoolBusy()) Thread.Yield();

        static bool IsPoolBusy()
        {
            if (ThreadPool.PendingWorkItemCount > 0) return true;
            ThreadPool.GetMaxThreads(out int all, out _);
            ThreadPool.GetAvailableThreads(out int idle, out _);
            return idle < all;
        }
    }

    // ---- taking notes ----

    void Watch()
    {
        if (Instance is not { myUnit: { bInit: true } hero } now) return;
        if (!ReferenceEquals(now, scene)) BeginStage(now, hero);
        var stage = stages[^1];
        (stage.Harm, stage.Mended) = (-hero.battleRecord.damage, hero.battleRecord.heal);
        if (now.battleState != BattleState.ePlayGame || BattleScene.IsBossCamTime || hero.IsDead) return;

        stage.Seconds += Clock.FrameTime;
        if (Entity.activeEntities.Find(unit => unit is { monsterGrade: MonsterGrade.eBoss, IsDead: false }) is { } boss)
            (stage.Boss, stage.BossSeconds) = (boss.GetRealtimeStatName(), stage.Seconds);
    }

    void BeginStage(Velmora_BattleScene next, Unit hero)
    {
        (scene, stageBegan) = (next, Clock.RealTime);
        var (run, row) = (Account.playData, BattleMap.stageInfo!);
        var stage = new StageOutcome(Path.GetFileName(run.lastStageName), row.HP_Multiple, row.ATK_Multiple)
        {
            MaxHealth = hero.statManager.MaxHP, Health = hero.statManager.hp,
            Abilities = run.GetAbilityID(includeItemAbility: false),
        };
        stages.Add(stage);
        hero.onDamage += (hit, use) =>
        {
            string foe = use.activatorEntity.GetRealtimeStatName();
            stage.HarmBy[foe] = stage.HarmBy.GetValueOrDefault(foe) - hit.fDamage;
        };
    }
}
