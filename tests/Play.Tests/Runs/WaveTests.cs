/*
 * Loads a stage spawner from written content and checks when its waves come and when the stage
 * counts as clear. Begin wraps the given children and settings in a spawner, copies it and calls
 * Init, which brings the first wave or its announcement unless a trigger holds it back. After
 * that, time passes only through the range's Play and PlayUntil. Foes, HasActiveMonsters and
 * listEntityBoss are static and not tied to one spawner, so a test that begins several has to
 * destroy each before the next.
 */
using Velmora.Battle.Tests;
using static Velmora.Stage.StageSpawnManager;

namespace Velmora.Play.Tests;

/// <summary>Tests a spawner by itself, on the practice range.</summary>
public sealed class WaveTests : IDisposable
{
    const string Goblin = """{ "kind": "StageSpawnGroup", "active": false, "line": "goblin 0,4" }""";
    /// <summary>
    /// The monsters of this wave stand on the field two seconds after it is announced.
    /// </summary>
    const string Announced = """
        { "kind": "StageSpawnGroup", "active": false, "line": "slime 2,5", "showSpawnFx": true }
        """;
    /// <summary>
    /// A bare property without braces, so that it can be put into the spawner as well as into a
    /// group.
    /// </summary>
    const string Trigger = """
        "components": { "BoxCollider": { "isTrigger": true, "centre": [0, 1, 0], "size": [11, 2, 1] } }
        """;

    readonly Arena range = new();

    /// <summary>
    /// FindAll returns a new list, so foes may leave the live one while a caller walks through this
    /// one.
    /// </summary>
    static List<Entity> Foes => Entity.activeEntities.FindAll(unit => unit.IsMonster);

    public void Dispose() => range.Dispose();

    /// <summary>
    /// The settings come last and may be empty, in which case the object ends in a comma that the
    /// reader has to accept. The written content is disposed on return, when the spawner has
    /// already been copied from it.
    /// </summary>
    static StageSpawnManager Begin(string children, string settings = "")
    {
        using var content = new WrittenContent($$"""
            { "kind": "StageSpawnManager", "children": [{{children}}], {{settings}} }
            """);
        var spawner = Assets.Load<SceneObject>(content.Path)!.Copy().Get<StageSpawnManager>()!;
        spawner.Init();
        return spawner;
    }

    static void ClearField() => Foes.ForEach(foe => foe.LeaveScene());

    /// <summary>
    /// With a gap of 8, ePrevComplete waits for the clearing alone, and eTimeOrPrevComplete takes
    /// whichever comes first. Under eTimer a cleared field shortens the wait to three seconds but
    /// never lengthens it: 2 + 3 gives 5, while 7 + 3 would be 10, so the wave comes at 8.
    /// </summary>
    [Theory]
    [InlineData(Rule.ePrevComplete, 12, 12)]
    [InlineData(Rule.eTimeOrPrevComplete, 2, 2)]
    [InlineData(Rule.eTimeOrPrevComplete, 12, 8)]
    [InlineData(Rule.eTimer, 2, 5)]
    [InlineData(Rule.eTimer, 7, 8)]
    [InlineData(Rule.eTimer, 12, 8)]
    public void The_rule_says_when_the_next_wave_comes(Rule rule, float clearedAfter, float expected)
    {
        var spawner = Begin($"{Goblin}, {Goblin}", $""" "rule": "{rule}", "spawnGap": 8 """);
        double start = Clock.GameTime;
        List<(int Waves, double After)> told = [];
        // Set after Init, when the first wave has already come, so the only call tells of 2 waves.
        spawner.onSpawn = waves => told.Add((waves, Clock.GameTime - start));

        range.Play(clearedAfter);
        ClearField();
        // Long enough for the three seconds that eTimer may still wait after the clearing.
        range.Play(4);

        Assert.Equal(2, told.Single().Waves);
        Assert.Equal(expected, told.Single().After, 0.05);
    }

    [Fact]
    public void An_announced_wave_holds_up_the_clear_and_the_next_waves_time()
    {
        var spawner = Begin($"{Announced}, {Announced}", """ "rule": "eTimer", "spawnGap": 4 """);

        Assert.Equal(2, range.PlayUntil(HasActiveMonsters), 0.05f);
        Assert.Equal(-1, Foes.Single().Placement.Forward.Z, 0.01f);
        // The gap of 4 runs from the moment the first monsters stand there, not from their
        // announcement two seconds earlier.
        Assert.Equal(4, range.PlayUntil(() => spawner.nextSpawnIndex == 2), 0.05f);
        ClearField();
        // At 1.9 seconds the second wave is still only announced, and the empty field must not
        // count as a clear. The next 0.2 seconds take it past 2, and its monsters are there.
        range.Play(1.9f);
        Assert.False(spawner.IsStageClear());

        range.Play(0.2f);
        ClearField();
        Assert.True(spawner.IsStageClear());
    }

    [Theory]
    [InlineData(Rule.ePrevComplete)]
    [InlineData(Rule.eTimeOrPrevComplete)]
    [InlineData(Rule.eTimer)]
    public void Whoever_a_fallen_boss_leaves_behind_comes_before_the_stage_looks_won(Rule rule)
    {
        const string Boss = """{ "kind": "StageSpawnGroup", "active": false, "line": "captain_boar 0,4" }""";
        var spawner = Begin($"{Boss}, {Announced}, {Announced}", $""" "rule": "{rule}", "spawnGap": 10 """);
        range.Play(0.5f);

        int emptyFrames = 0;
        // Kills whoever appears, frame by frame. Waiting out the gap of 10 seconds or an
        // announcement would give far more empty frames than the two allowed.
        range.PlayUntil(() =>
        {
            foreach (var foe in Foes) foe.Suicide(DestoryReason.HP);
            if (!HasActiveMonsters()) emptyFrames++;
            return spawner.IsStageClear();
        });

        Assert.Equal(3, spawner.nextSpawnIndex);
        Assert.InRange(emptyFrames, 0, 2);      // the one in which each of the first two bodies vanishes
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_trigger_volume_waits_for_the_hero_and_for_nobody_else(bool isTheSpawners)
    {
        var hero = range.Hero(z: -6);
        var spawner = isTheSpawners
            ? Begin(Goblin, Trigger)
            : Begin($$"""{ "kind": "StageSpawnGroup", "active": false, "line": "goblin 0,4", {{Trigger}} }""");
        // The dummy stands inside the volume, which is one deep and centred on z 0, while the hero
        // is still outside at -6. No wave may come, and the one still waiting keeps the stage from
        // being clear.
        range.Dummy(z: 0);
        range.Play(0.5f);
        ClearField();
        range.Play(0.5f);
        Assert.False(HasActiveMonsters());
        Assert.False(spawner.IsStageClear());

        // The hero enters, leaves and enters again; the second entry must not bring a second
        // goblin.
        foreach (float z in new[] { 0, -6, 0 })
        {
            hero.Position = new(0, 0, z);
            range.Play(0.1f);
        }

        Assert.Single(Foes);
        Assert.True(spawner.IsSpawnComplete());
    }

    [Fact]
    public void Chance_picks_one_whole_variant()
    {
        HashSet<string> seen = [];
        for (int visit = 0; visit < 12; visit++)
        {
            // The slash separates the variants, and a name may be followed by several places, the
            // first number of each being x. The set keeps each outcome once, and sorting it makes
            // the order of the draws irrelevant.
            var spawner = Begin("""{ "kind": "StageSpawnGroup", "line": "goblin -1,2 1,4 / slime 0,0 boar 2.5,5" }""");
            seen.Add(string.Join(' ', Foes.Select(foe => $"{foe.Name}@{foe.Position.X}")));
            // Foes of this visit would otherwise turn up in the string of the next one.
            spawner.Object.DestroyNow();
        }

        Assert.Equal(["monster_goblin@-1 monster_goblin@1", "monster_slime@0 monster_boar@2.5"], seen.Order());
    }

    [Fact]
    public void Spawn_points_draw_from_the_pool_and_an_empty_wave_counts_as_come()
    {
        // The first holder finds its slime under the pool's child "soft", and the second finds
        // nothing and stays empty. The third asks for eSniper without a grade and gets the archer,
        // not the elite turret.
        var spawner = Begin("""
            { "kind": "StageSpawnGroup", "active": false, "children": [{ "object": "Variant", "children": [
              { "kind": "StageSpawnUnitHolder", "position": [-3, 0, 4], "customType": "soft" },
              { "kind": "StageSpawnUnitHolder", "customType": "unknown" },
              { "kind": "StageSpawnUnitHolder", "position": [3, 0, 4],
                "spawnType": "HeroClass", "eHeroClass": "eSniper" }
            ] }] },
            { "kind": "StageSpawnGroup", "active": false },
            { "kind": "StageSpawnPool", "active": false,
              "children": [{ "object": "soft", "children": [{ "use": "entity_monster/units/monster_slime" }] }],
              "listEntities": [
                { "eClass": "eAssault", "entity": "entity_monster/units/monster_boar" },
                { "eClass": "eSniper", "entity": "entity_monster/units/monster_archer" },
                { "eClass": "eSniper", "monsterGrade": "eElite", "entity": "entity_monster/units/monster_turret" }
              ] }
            """);

        Assert.Equal(
            [("monster_slime", new Vector3(-3, 0, 4)), ("monster_archer", new(3, 0, 4))],
            Foes.Select(foe => (foe.Name, foe.Position)));
        ClearField();
        // A tenth of a second is enough, because the second group is empty and counts as come
        // without anybody to defeat.
        range.Play(0.1f);
        Assert.True(spawner.IsStageClear());
    }

    [Fact]
    public void The_boss_bar_keeps_its_length_when_the_boss_dies()
    {
        var spawner = Begin("""
            { "kind": "StageSpawnGroup", "active": false, "line": "captain_boar 0,4 goblin 3,4" }
            """);
        range.Play(0.1f);
        var boss = listEntityBoss.Single();
        // Read while the boss lives. The bar's sum has to keep this value when the list of bosses
        // is empty, and the goblin never adds to it.
        float health = boss.statManager.MaxHP;

        boss.Suicide(DestoryReason.HP);
        range.PlayUntil(() => listEntityBoss.Count == 0);
        range.Play(0.1f);

        Assert.True(spawner.IsBossStage);
        Assert.Equal(health, spawner.sumBossHP);
    }

    [Fact]
    public void Waiting_for_a_wave_makes_no_garbage()
    {
        Begin($"{Goblin}, {Goblin}", """ "rule": "eTimer", "spawnGap": 4, "showMonsterSpawnCounter": true """);
        // The first 1.5 seconds may allocate. The measured two end at 3.5, before the next wave is
        // due at 4, so they hold nothing but waiting with the counter shown.
        range.Play(1.5f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        range.Play(2);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
