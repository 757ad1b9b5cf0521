/*
 * Checks how rewards are drawn: by kind, by item family, through nested rewards, for a roulette,
 * from a lottery and for time waited. Most tests build small reward and rewardsub tables, load
 * them and ask the loaded tables for a result. Where chance matters, a ZManagedRandom with a fixed
 * seed is put in use for the length of a using block, so the code under test draws from it and the
 * result can be worked out by hand. Taken then tells how many rolls were used, which matters
 * because an extra roll would shift every later result of that seed.
 */
namespace Velmora.Data.Tests;

public class RewardTests
{
    static string Ids(IEnumerable<DB_Item> items) => string.Join(' ', items.Select(i => i.ItemID));

    // The first rolls of seed 0 are 0.726, 0.817, 0.768, 0.558, 0.206. In a normal reward every part rolls, whatever
    // its chance; the last one rolls also for its amount.
    [Theory]
    [InlineData("eNormal", "1 3", 3 + 1)]
    [InlineData("eRandomPick", "3", 1 + 1)]
    [InlineData("eSelectBox", "", 0)]
    public void Each_kind_draws_in_its_own_way(string type, string given, int draws)
    {
        // For eNormal, 0.726 is below 0.75 and gives item 1, 0.817 misses 0.8, and 0.768 gives
        // item 3. For eRandomPick the weights add up to 4, and 0.726 * 4 = 2.9 lies past the 2 of
        // item 1, so item 3 wins. Item 1 has equal limits for its amount and costs no further
        // roll.
        using var tables = new TableSet()
            .With("reward", new { ID = 5, Type = type })
            .With("rewardsub",
                new
                {
                    RewardID = 5, Give_ItemID = 1, Drop_Rate = 0.75, RandomPick_Ratio = 2,
                    Amount_Cash_Min = 4, Amount_Cash_Max = 4,
                },
                new { RewardID = 5, Give_ItemID = 2, Drop_Rate = 0.8, RandomPick_Ratio = 0 },
                new
                {
                    RewardID = 5, Give_ItemID = 3, Drop_Rate = 0.8, RandomPick_Ratio = 2,
                    Amount_Free_Min = 9, Amount_Free_Max = 1,
                })
            .Load();
        var stream = new ZManagedRandom(0);
        using (stream.Use()) Assert.Equal(given, Ids(tables.Tables.reward.GetRewardInfo(5)!.GetRandomReward()));
        Assert.Equal(draws, stream.Taken());
    }

    [Fact]
    public void A_family_gives_any_of_its_items_and_a_nested_reward_as_often_as_it_says()
    {
        // Reward 1 draws the reward "any" 40 times, and that one picks among items with the tag
        // sword or rare: 11 and 13, but not 12. The reward "loop" names itself, so it must end
        // with an error and no items instead of running on.
        using var tables = new TableSet()
            .With("Item",
                new { ID = 11, RuleBaseTag = "sword, rare" },
                new { ID = 12, RuleBaseTag = "bow" },
                new { ID = 13, RuleBaseTag = "rare" })
            .With("reward",
                new { ID = 1, Type = "eRandomPick" },
                new { ID = 2, StringKey = "any", Type = "eRandomPick" },
                new { ID = 3, StringKey = "loop", Type = "eRandomPick" })
            .With("rewardsub",
                Again(reward: 1, "any", times: 40),
                new { RewardID = 2, RandomPick_Ratio = 1, RuleBaseTag = "sword,rare", Grade = "eRare" },
                Again(reward: 3, "loop", times: 1))
            .Load();
        using var _ = new ZManagedRandom(3).Use();
        var given = tables.Tables.reward.GetRewardInfo(1)!.GetRandomReward();
        Assert.Equal(40, given.Count);
        Assert.All(given, i => Assert.Equal(EItemGrade.eRare, i.ItemGrade));
        Expect.Above(given.Count(i => i.ItemID == 13), given.Count(i => i.ItemID == 11));     // it has both tags
        Assert.DoesNotContain(given, i => i.ItemID == 12);

        Assert.Empty(tables.Tables.reward.GetRewardInfo("loop")!.GetRandomReward());
        Assert.Contains("contains itself", Assert.Single(tables.Errors));

        // Equal limits fix the amount, which for a nested reward is the number of times it is
        // drawn.
        static object Again(int reward, string key, int times) => new
        {
            RewardID = reward, RandomPick_Ratio = 1, Give_RewardKey = key,
            Amount_Cash_Min = times, Amount_Cash_Max = times,
        };
    }

    [Theory]
    [InlineData(3, "1 2 3 1 2 3 1")]
    [InlineData(10, "1 2 3 4 5 6 7")]
    public void A_roulette_shows_the_winner_first(int rows, string others)
    {
        // Only the last row has a weight, so the winner is certain. The other seven places are
        // filled from the first row on: three rows start over after 3, ten rows are cut off after
        // 7.
        using var tables = new TableSet()
            .With("reward", new { ID = 1, Type = "eRandomPick" })
            .With("rewardsub",
                from item in Enumerable.Range(1, rows)
                select new { RewardID = 1, Give_ItemID = item, RandomPick_Ratio = item == rows ? 1 : 0 })
            .Load();
        Assert.Equal($"{rows} {others}", Ids(tables.Tables.reward.GetRewardInfo(1)!.MakeRouletteRewards(8)!));
    }

    // Rolls of seed 1: 0.249, 0.111, 0.467, 0.772.
    [Fact]
    public void A_lottery_draws_by_weight_and_gives_each_case_once()
    {
        // Both B cases become one of weight 3 beside A with 1, hence a total of 4 and a count of
        // 2. The roll 0.249 * 4 = 0.996 falls to B, then A is the only one left. The third draw
        // finds nothing and uses no roll. ClearFlag brings the drawn cases back.
        var lottery = new Lottery<string>(templateMode: true);
        Assert.False(lottery.AddCase("never", 0));
        Assert.True(lottery.AddCase("B", 1));
        Assert.True(lottery.AddCase("A", 1));
        Assert.True(lottery.AddCase("B", 2));
        var whole = lottery.Clone();
        var stream = new ZManagedRandom(1);
        using (stream.Use())
        {
            lottery.Decision(out var first);
            lottery.Decision(out var second);
            Assert.Equal("B", first);
            Assert.Equal("A", second);
            Assert.False(lottery.Decision(out _));
            lottery.ClearFlag();
            Assert.Equal(4, lottery.GetTotalProb());
            Assert.Equal(4, whole.GetTotalProb());
            Assert.Equal(2, whole.Count());
        }
        Assert.Equal(2, stream.Taken());

        // Here the numbers are chances out of 1. C is refused because 0.24 + 0.8 is more than 1.
        // The roll 0.249 lies just past 0.24 and wins nothing; 0.111 is below 0.2 and wins A.
        var chances = new Lottery<string>();
        Assert.True(chances.AddCase("A", 0.2));
        Assert.True(chances.AddCase("B", 0.04));
        Assert.False(chances.AddCase("C", 0.8));
        using (new ZManagedRandom(1).Use())
        {
            Assert.False(chances.Decision(out _));
            Assert.True(chances.Decision(out var won));
            Assert.Equal("A", won);
        }
    }

    [Theory]
    [InlineData(29, 0, 0, 0)]
    [InlineData(30, 1350, 3, 1)]
    [InlineData(95, 4275, 9, 3)]
    public void Waiting_brings_gold_and_rolls(int tickets, int gold, int scrolls, int materials)
    {
        // Below 30 tickets there is nothing at all. From then on a ticket brings 45 gold, every
        // full ten a scroll and every full thirty a material: 95 tickets give 4275, 9 and 3.
        using var tables = new TableSet()
            .With("reward", new { ID = 1, StringKey = "시간보상:스크롤" }, new { ID = 2, StringKey = "시간보상:승급재료" })
            .With("rewardsub", TableSet.SurePart(reward: 1, item: 7), TableSet.SurePart(reward: 2, item: 8))
            .Load();
        var given = ItemInfoManager.CalcTimeReward(tickets);
        Assert.Equal(gold, CountOf(10002));
        Assert.Equal(scrolls, CountOf(7));
        Assert.Equal(materials, CountOf(8));

        int CountOf(long item) => (int)(given.Find(i => i.ItemID == item)?.ItemCount ?? 0);
    }
}
