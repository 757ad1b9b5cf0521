/*
 * Drives a bot through one chapter, frame by frame, and notes an outcome for each stage it enters.
 * In every round of PlayChapter the bot acts first, then the runtime steps, then Watch reads the
 * scene that came of it. A scene object that Watch has not met opens a new StageOutcome through
 * BeginStage, and later notes go to the last one in the list. The notes are fields that are never
 * cleared, so an instance is good for one call of Play.
 */
using System.Diagnostics;
using Velmora.Battle;
using Velmora.Bots;
using Velmora.Engine;
using Velmora.Stage;

namespace Velmora.Benchmarks;

using static TrialGame;
using static Velmora.Stage.Velmora_BattleScene;

/// <summary>Plays one trial without a window, through session and server, in a game that is started for it.</summary>
sealed class TrialRun(Trial trial)
{
    /// <summary>Seconds after which a stage counts as stuck.</summary>
    const float LongestStage = 600;

    /// <summary>
    /// The cooldown from which on a move comes only once, such as a roar. Follow-ups have no cooldown at all.
    /// </summary>
    const float Once = 999;

    readonly List<StageOutcome> stages = [];
    Velmora_BattleScene? scene;
    Entity? boss;
    double stageBegan;
    string? stuck;

    public Outcome Play()
    {
        using var game = new TrialGame(trial);
        var watch = Stopwatch.StartNew();
        double began = Clock.RealTime;
        stageBegan = began;
        bool isWon = PlayChapter(game.BeginRun(trial.Chapter));
        return new(isWon, stages, Clock.RealTime - began, watch.Elapsed.TotalSeconds, game.Fault ?? stuck);
    }

    bool PlayChapter(Bot bot)
    {
        // Until Watch has met a first stage, the run's data are not asked for. From then on the
        // loop lasts as long as they are valid, and the last scene's state tells whether the run
        // was won.
        while (scene is null || Account.playData.IsValid())
        {
            if (Clock.RealTime > stageBegan + LongestStage) return GiveUp();
            if (trial.IsDuel && boss is { IsDead: true }) return true;
            bot.Act();
            Step(scene is null || Clock.TimeFactor == 0 ? WaitingFrame : FightFrame);
            Watch();
        }
        return scene.battleState == BattleState.eWorldClear;
    }

    bool GiveUp()
    {
        var units = Entity.activeEntities.Select(unit => $"{unit.Name} {unit.Position:0.0}");
        stuck = $"Stuck in {stages.LastOrDefault()?.Arena}, {scene?.battleState}: {string.Join(", ", units)}";
        return false;
    }

    // ---- taking notes ----

    void Watch()
    {
        if (Instance is not { myUnit: { bInit: true } hero } now) return;
        if (!ReferenceEquals(now, scene)) BeginStage(now, hero);
        var stage = stages[^1];
        // The record counts damage as negative. Both totals are noted before the return below, so
        // that a blow which kills the hero still counts.
        stage.Harm = -hero.battleRecord.damage;
        stage.Mended = hero.battleRecord.heal;
        if (now.battleState != BattleState.ePlayGame || BattleScene.IsBossCamTime || hero.IsDead) return;

        stage.Seconds += Clock.FrameTime;
        // With no living boss around, the last one is kept, since PlayChapter ends a duel when it
        // sees him dead.
        boss = Entity.activeEntities.Find(unit => unit is { monsterGrade: MonsterGrade.eBoss, IsDead: false }) ?? boss;
        if (boss is { IsDead: false }) WatchBoss(boss, stage);
    }

    void WatchBoss(Entity boss, StageOutcome stage)
    {
        stage.Boss = boss.GetRealtimeStatName();
        // Overwritten while the boss lives, so it stays at the fighting time of the last frame in
        // which he stood.
        stage.BossSeconds = stage.Seconds;
        foreach (var use in boss.battleRecord.listHIstory)
            if (use.skillAsset is BattleSkillAsset { skill: { coolTime: >= 0 and < Once } move })
                stage.BossMoves.Add(move.animationName);

        // The boss's followers would come after some seconds, also while he stands.
        if (trial.IsDuel) StageSpawnManager.Instance!.rule = StageSpawnManager.Rule.ePrevComplete;
    }

    void BeginStage(Velmora_BattleScene next, Unit hero)
    {
        scene = next;
        stageBegan = Clock.RealTime;
        var run = Account.playData;
        var stage = new StageOutcome(Path.GetFileName(run.lastStageName))
        {
            MaxHealth = hero.statManager.MaxHP, Health = hero.statManager.hp,
            Abilities = run.GetAbilityID(includeItemAbility: false),
        };
        stages.Add(stage);
        // Watch calls this method once per scene, and the handler writes to the outcome of that
        // stage, even after a later one has begun.
        hero.onDamage += (hit, use) =>
        {
            string move = $"{use.activatorEntity.GetRealtimeStatName()} {use.skill?.animationName}";
            stage.HarmBy[move] = stage.HarmBy.GetValueOrDefault(move) + new Blows(1, -hit.fDamage, -hit.fDamage);
        };
    }
}
