/*
 * Checks which ability rows an AbilityOffer draws for a run, with small tables written as words.
 * Run builds the state of a run from a seed and the abilities already taken, and Rows builds the
 * table. As one draw shows only a few rows, most tests gather the draws of all Seeds and compare
 * the set of ids seen with the set that may appear.
 */
namespace Velmora.Play.Tests;

/// <summary>Tests what a run offers, from rows that are made up here.</summary>
public class AbilityOfferTests
{
    /// <summary>
    /// An id stands in owned once for each level taken, so "1, 1, 2" means ability 1 at level two
    /// and ability 2 at level one.
    /// </summary>
    static StagePlayData Run(int seed, DungeonType dungeon = DungeonType.WORLD, params long[] owned) => new()
    {
        startData = { DungeonType = dungeon },
        historyData = { abilityIDs = [.. owned] },
        stageStartData = { randomAbility = new(seed) },
    };

    /// <summary>
    /// Makes a row for each word, with ids from 1: its tier, then "w" for a later world, "0" for no weight.
    /// </summary>
    static List<AbilityInfo> Rows(string words) =>
    [
        .. words.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((word, index) => new AbilityInfo
        {
            ID = index + 1, AssetType = "Ability", maxLevel = 2,
            Tier = word[0] == '-' ? -1 : word[0] - '0', AbilityPoint = word[0] - '0',
            FirstWorld = word.Contains('w') ? EWorld.eWorld9 : EWorld.eWorld1,
            randomPickRatio = word.EndsWith('0') ? 0 : 1,
        }),
    ];

    /// <summary>
    /// Enough draws for each row that may be offered to turn up at least once.
    /// </summary>
    static IEnumerable<int> Seeds => Enumerable.Range(1, 60);

    /// <summary>
    /// With points at -1 the cost does not limit the offer. With 2, only rows 1 and 2 remain of "1
    /// 2 3 4 5", as a row costs as much as its tier.
    /// </summary>
    [Theory]
    [InlineData("1 2 3 5 6 - 1w", 1, -1, "1 2 3 4")]
    [InlineData("1 2 2 3 4", 2, -1, "2 3 4 5")]
    [InlineData("1 2 3 4 1w", 2, -1, "1 2 3 4")]      // three are too few: lower tiers come before later worlds
    [InlineData("1 2 1w -", 1, -1, "1 2 3")]
    [InlineData("1 1 1 10", 1, -1, "1 2 3")]
    [InlineData("1 2 3 4 5", 1, 2, "1 2")]
    [InlineData("- -", 1, -1, "")]
    [InlineData("", 1, -1, "")]
    public void Offers_come_from_the_narrowest_window_with_enough_rows(
        string rows, long minTier, long points, string expected)
    {
        // The query runs anew for each check below. Both see the same offers, because each Run
        // starts from its seed again.
        var offers = Seeds.Select(seed => new AbilityOffer(Run(seed), Rows(rows)).MakeSelections(3, minTier, points));
        var seen = offers.SelectMany(ids => ids).Distinct().Order().ToList();
        Assert.Equal(expected, string.Join(' ', seen));
        Assert.All(offers, ids => Assert.Equal(Math.Min(3, seen.Count), ids.Distinct().Count()));
    }

    [Fact]
    public void Other_dungeons_offer_later_worlds_too_but_nobody_offers_a_full_ability()
    {
        var rows = Rows("1 1 1 1 1 1w");
        var seen = Seeds.SelectMany(
            seed => new AbilityOffer(Run(seed, DungeonType.ELITE, 1, 1, 2), rows).MakeSelections(3, 1, -1));
        // Row 1 is missing because it was taken twice and its maxLevel is 2. Row 2 was taken once
        // and may come again.
        Assert.Equal([2, 3, 4, 5, 6], seen.Distinct().Order());
    }

    [Fact]
    public void The_same_seed_gives_the_same_offer_with_the_gift_last()
    {
        List<long> gifts = [141, 142, 143];
        List<long> Draw(int seed) =>
            new AbilityOffer(Run(seed), Rows("1 1 2 2 3 3 4 5")).MakeSelections(2, 1, -1, gifts);
        Assert.All(Seeds, seed => Assert.Equal(Draw(seed), Draw(seed)));
        // Two selections fill places 0 and 1, so the gift stands at index 2.
        Assert.Equal(gifts, Seeds.Select(seed => Draw(seed)[2]).Distinct().Order());
    }

    [Fact]
    public void The_devil_offers_high_tiers_and_his_own_but_never_his_price()
    {
        List<AbilityInfo> ofDevil =
            [new() { ID = 200, AssetType = "DevilCost" }, new() { ID = 201, AssetType = "Ability" }];
        var offer = new AbilityOffer(Run(1, DungeonType.ELITE, 4, 4), Rows("2 3 5w 5"));
        using var stream = new ZManagedRandom(3).Use();
        // Row 1 has too low a tier, row 3 belongs to a later world, row 4 is full and 200 is the
        // price. The seeds only count the draws here: the numbers come from the stream.
        Assert.Equal([2, 201], Seeds.Select(_ => offer.DrawBargain(ofDevil)!.ID).Distinct().Order());
    }
}
