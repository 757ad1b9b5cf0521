/*
 * Plays arenas through a running client to check that they can be won, that the gate, its fence,
 * the devil and the boss sign keep to their rules, and that a timed wave is counted down. The
 * constructor opens everything and begins a run; Visit then puts another arena under that run.
 * Play drives a bot in steps of Frame until a condition holds. Run and Hero are statics of Runner,
 * so a test reads the run that is current at that moment.
 */
using Velmora.Battle.Tests;
using Velmora.Bots;
using static Velmora.Play.Tests.ArenaVisits;
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

public sealed class ArenaTests : IDisposable
{
    const float Frame = 0.05f;

    readonly Runner player = new();

    public ArenaTests()
    {
        player.OpenAll();
        player.Begin();
    }

    static Stage.Stage Here => ArenaVisits.Arena;

    public void Dispose() => player.Dispose();

    /// <summary>Lets a bot play, with a hero who fells any foe at a blow and is never worn down.</summary>
    void Play(Func<bool> until, string what)
    {
        var fighter = new WalkingFighter(1);
        var bot = new Bot(fighter);
        for (float played = 0; !until(); played += Frame)
        {
            // The limit counts played time, not clock time: 120 at 0.05 a step is about 2400
            // steps.
            Assert.True(played < 120, $"{what} is stuck at {Hero.Position}, with {string.Join(", ", Foes)}");
            // Set anew before each step, so that damage never adds up over the fight.
            Hero.With(stat => { stat.hp = 1e6f; stat.atk_p = 1e5f; stat.atk_m = 1e5f; });
            bot.Act();
            player.Wait(Frame);
        }
        fighter.Controls.Steer(Vector3.Zero);       // or the keys stay down for the next bot
    }

    [Fact]
    public void Every_arena_can_be_won()
    {
        foreach (string path in All())
        {
            Run.stage = 1;      // each win leads the run on
            player.Visit(path);
            // Taken before the fight, since a win leads the run on and Run.stageData may then be
            // another object. The kills are counted in the one that Visit has just made.
            var won = Run.stageData;

            // A defeat leaves ePlayGame too, so the state is checked for a win afterwards.
            Play(until: () => Runner.Scene.battleState != BattleState.ePlayGame, path);

            Assert.Equal(BattleState.eWin, Runner.Scene.battleState);
            var waves = Here.spawnManager.Waves;
            // The listed units are only the lower bound: foes that join the fight outside the
            // lists may raise the count, up to 21.
            Assert.InRange(won.killCount, waves.Sum(wave => wave.spawnedUnits.Count), 21);
            Assert.Equal(path.Contains("/Boss_") || path.Contains("/Yard_"), Here.spawnManager.IsBossStage);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_fence_holds_until_the_gate_opens_and_the_devil_comes_with_his_variant(bool devilComes)
    {
        // The passage lies just behind the gate at z 12, and besidePassage is 2 to its side, where
        // the fence must still hold. The near edge is between z -11.4 and -11.6.
        Vector3 passage = new(0, 0, 12.5f), besidePassage = new(2, 0, 12.5f), nearEdge = new(0, 0, -11.4f);
        player.Visit("world_corvane/Stage/Boar_Path");
        // The last wave has two variants. Destroying child 0 leaves child 1, with which the devil
        // comes; this must happen before the stage is won.
        var otherVariant = Here.spawnManager.Waves[^1].Object.Child(devilComes ? 0 : 1);
        otherVariant.DestroyNow();
        Assert.False(BattleMap.MayStandAt(passage));
        Assert.False(Here.gate!.IsOn);

        player.WinStage();

        Assert.True(Here.gate.IsOn);
        Assert.Equal(new Vector3(0, 0, 12), Here.gate.Position);
        Assert.Equal(devilComes ? new Vector3(0, 0, 11.5f) : null, Here.devilShop?.Position);
        Assert.True(BattleMap.MayStandAt(passage));
        Assert.True(BattleMap.MayStandAt(nearEdge));
        Assert.False(BattleMap.MayStandAt(besidePassage));
        Assert.False(BattleMap.MayStandAt(new(0, 0, -11.6f)));
        Play(until: () => Runner.Scene.battleState == BattleState.eGateEnter, "The way to the gate");
    }

    [Fact]
    public void A_sign_marks_the_gate_to_a_boss_but_hides_neither_another_boss_nor_the_devil()
    {
        (int, string, float?)[] cases =
        [
            (8, "Wobble_Meadow", null), (9, "Wobble_Meadow", 12), (10, "Wobble_Meadow", null),
            (9, "Boss_King_Barkbeard", null),
        ];
        foreach (var (stage, arena, signZ) in cases)
        {
            Run.stage = stage;
            player.Visit("world_corvane/Stage/" + arena);
            var sign = Here.Object.Find("fx_BossStage_Gate");
            // Only stage 9 in an ordinary arena has the sign, at z 12. In the other cases both
            // sides are null.
            Assert.Equal(signZ, sign?.Placement.Position.Z);

            GameEventSystem.OnEvent(GameEventSystem.EventType.ShowDevilShop);
            Assert.False(sign?.Active ?? false);
        }
    }

    [Fact]
    public void The_hud_counts_down_to_a_timed_wave()
    {
        player.Visit("world_rankgame/Stage/Tilt_Meadow");
        var hud = Velmora_HUD.Instance!;
        var shown = new List<string>();
        // The hero has to outlast the wait without felling the first wave, so that time brings the
        // next one.
        Hero.Passive().With(stat => { stat.hp = 1e6f; stat.atk_p = 0; });

        while (Here.spawnManager.nextSpawnIndex == 1)
        {
            if (hud.waveCountdown.IsOn) shown.Add(hud.waveCountdown.seconds.Content);
            player.Wait(Frame);
        }

        // A second is sampled about twenty times at 0.05 a step, so repeats are dropped. A "0" or
        // a "6" would fail here.
        Assert.Equal(["5", "4", "3", "2", "1"], shown.Distinct());
        Assert.False(hud.waveCountdown.IsOn);
    }
}
