/*
 * Checks which items fall for a kill and for a whole stage, and how many random numbers that
 * takes. The constructor loads rewards that are sure, so an item's number tells which reward and
 * which world it came from. Each test makes a Run with its own two seeds and passes it to
 * RewardManager, which draws from its streams. Those streams remember their position, so a run
 * can't be used again for a second comparison.
 */
using static Velmora.Data.MonsterGrade;

namespace Velmora.Data.Tests;

// The server rolls the drops of a stage again from the same seeds: what falls and how many numbers it takes may never
// change.
public sealed class DropTests : IDisposable
{
    /// <summary>
    /// The boss has a stream of its own, so its rolls don't shift those of other kills. A level
    /// factor of 1 keeps drops at the level of the world, 0 moves them to the one below.
    /// </summary>
    sealed class Run(int bossSeed, int seed, DungeonType dungeon = DungeonType.WORLD) : IRunData, IDropStreams
    {
        public DungeonType DungeonType => dungeon;
        public EDifficulty difficulty => EDifficulty.eNormal;
        public EWorld world { get; init; }
        public bool bossInfiniteBattle { get; init; }
        public float stageLevelFactor { get; init; } = 1;
        public IDropStreams dropStreams => this;
        public ZManagedRandom? randomDropBoss { get; } = new(bossSeed);
        public ZManagedRandom? randomDropEtc { get; } = new(seed);
    }

    readonly TableSet tables = new();

    /// <summary>
    /// Makes bosses that give the items 100 + n and 200 + n in
    /// world n, and kills that give 300 + n, each as a sure roll.
    /// </summary>
    public DropTests()
    {
        // The reward and its only part share the id of the item, which makes the expected ids
        // readable.
        void Sure(int id, string key)
        {
            tables.With("reward", new { ID = id, StringKey = key });
            tables.With("rewardsub", TableSet.SurePart(reward: id, item: id));
        }
        for (int world = 1; world < 4; world++)
        {
            Sure(100 + world, $"보스드롭_장비_월드{world}");
            Sure(200 + world, $"월드던전_기타_월드{world}");
            Sure(300 + world, $"몬스터드롭_월드{world}");
        }
        Sure(401, "몬스터드랍_정예던전_스킬강화주문서");
        Sure(402, "몬스터드랍_정예던전_장비주문서");
        tables.Load();
    }

    /// <summary>
    /// Worlds count from 0 here, so world 2 gives 303. Above the first world one more number is
    /// drawn to choose the level: a normal kill takes 2 instead of 1. A boss hands its lowered
    /// level on: at factor 0 it pays 102 and 202, and its ordinary drop then falls once more, to
    /// 301.
    /// </summary>
    [Theory]
    [InlineData(eNormal, 0, 1, "301", 0, 1)]
    [InlineData(eNormal, 2, 1, "303", 0, 2)]
    [InlineData(eElite, 2, 0, "302", 0, 2)]
    [InlineData(eBoss, 0, 0, "101 201 301", 2, 1)]
    [InlineData(eBoss, 2, 1, "103 203 303", 3, 2)]
    [InlineData(eBoss, 2, 0, "102 202 301", 3, 2)]
    public void A_kill_in_a_world_drops_from_its_level_or_the_one_below(
        MonsterGrade grade, int world, float factor, string items, int bossDraws, int draws)
    {
        var run = new Run(1, 2) { stageLevelFactor = factor };
        var dropped = RewardManager.GetWroldDropItem((EWorld)world, run, grade);
        Assert.Equal(items, Ids(dropped));
        Assert.Equal(grade == eBoss ? ["boss_equip", null, null] : [null], dropped.Select(i => i.dropTag));
        Assert.Equal(bossDraws, run.randomDropBoss!.Taken());
        Assert.Equal(draws, run.randomDropEtc!.Taken());
    }

    /// <summary>
    /// The first number decides on equipment. If it fails, the roll for equipment is not made at
    /// all, which leaves 2 draws instead of 3.
    /// </summary>
    [Theory]
    [InlineData(4, "101 201 301", 3)]       // first roll 0.816
    [InlineData(2, "201 301", 2)]           // 0.771
    public void An_endless_boss_gives_equipment_only_sometimes(int seed, string items, int bossDraws)
    {
        var run = new Run(seed, 1) { bossInfiniteBattle = true };
        Assert.Equal(items, Ids(RewardManager.GetWroldDropItem(EWorld.eWorld1, run, eBoss)));
        Assert.Equal(bossDraws, run.randomDropBoss!.Taken());
    }

    /// <summary>
    /// Counts are limited: 30 normal and 25 elite kills pay for 20 each, two bosses for one with
    /// its 3 items. A negative count pays nothing.
    /// </summary>
    [Theory]
    [InlineData(DungeonType.WORLD, 30, 25, 2, 3 + 20 + 20, 103)]
    [InlineData(DungeonType.WORLD, 1, -5, 0, 1, 303)]
    [InlineData(DungeonType.ELITE, 5, 5, 1, 2, 401)]
    [InlineData(DungeonType.RANKGAME, 5, 5, 1, 0, 0)]
    public void A_stage_is_rolled_again_boss_first(
        DungeonType dungeon, int normal, int elite, int boss, int count, long first)
    {
        var run = new Run(1, 2, dungeon) { world = EWorld.eWorld3 };
        var dropped = RewardManager.GetStageEndDropItems(normal, elite, boss, run);
        Assert.Equal(count, dropped.Count);
        Assert.Equal(first, dropped.FirstOrDefault()?.ItemID ?? 0);
    }

    [Fact]
    public void A_boss_that_died_last_is_credited_as_the_player_saw_it()
    {
        var played = NewRun();
        var again = NewRun();
        MonsterGrade[] kills = [eNormal, eNormal, eElite, eNormal, eBoss];
        // This is lazy and draws from the streams when it is enumerated, so it may be read only
        // once.
        var seen = kills.SelectMany(grade => RewardManager.GetWroldDropItem(EWorld.eWorld3, played, grade));
        // A boss also draws from the stream of ordinary kills, so its place among them decides
        // which numbers each kill gets. Four kills before the boss repeats the order above.
        Assert.Equal(Ids(seen), Ids(RewardManager.GetStageEndDropItems(3, 1, 1, again, killsBeforeBoss: 4)));

        static Run NewRun() => new(5, 6) { world = EWorld.eWorld3, stageLevelFactor = 0.6f };
    }

    static string Ids(IEnumerable<DB_Item> items) => string.Join(' ', items.Select(item => item.ItemID));

    public void Dispose() => tables.Dispose();
}
