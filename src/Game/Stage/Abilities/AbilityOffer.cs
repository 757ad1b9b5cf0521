using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Draws the abilities that a run offers its hero. The run's next offer is always the same.</summary>
/// <param name="heroAbilities">All that the hero can learn. Their order decides what a seed draws.</param>
public sealed class AbilityOffer(StagePlayData run, IReadOnlyList<AbilityInfo> heroAbilities)
{
    /// <summary>The limit on points that allows any price.</summary>
    public const long AnyPrice = -1;

    const long UsualMaxTier = 5, DevilMinTier = 3;

    /// <summary>The number of lost runs from which on some offers leave out the low tiers.</summary>
    const int PityFails = 3;
    const float PityChance = 0.25f;

    readonly List<long> owned = run.GetAbilityID(includeItemAbility: true);
    readonly ZManagedRandom stream = StreamOf(run);

    /// <summary>
    /// Each offer has a stream of its own, which follows from the run's seed and the choices made before. So whoever
    /// closes the game over his cards finds them again, and no others.
    /// </summary>
    static ZManagedRandom StreamOf(StagePlayData run)
    {
        if (run.stageStartData.randomAbility is not { } ofRun) return ZManagedRandom.currentRandom;
        var seeds = new ZManagedRandom(ofRun.seed);
        for (int made = 0; made < run.choicesMade; made++) NextSeed();
        return new(NextSeed());

        int NextSeed() => seeds.Range(0, int.MaxValue - 1);
    }

    public int LevelOf(AbilityInfo row) => owned.Count(id => id == row.ID);
    public bool IsMaxLevel(AbilityInfo row) => LevelOf(row) >= row.maxLevel;

    /// <summary>The lowest tier of an offer. It is sometimes higher for a hero who keeps losing here.</summary>
    public long _GetMinTier(long min_, DB_Character hero)
    {
        int fails = run.startData.failCount;
        if (fails < PityFails || stream.Range(0f, 1f) >= PityChance) return min_;
        var clear = hero.FindWorldClearData(run.DungeonType, run.difficulty, run.world, run.startData.chapterNo);
        float perFail = clear?.BestClearStage == Chapter.Length ? 0.2f : 0.35f;
        float start = Math.Clamp(2.5f - 0.5f * (int)run.world, 0, 3);
        return Math.Max(min_, Math.Min((long)(perFail * fails + start), AbilityInfo.MAX_TIER));
    }

    /// <summary>Draws up to that many different abilities, followed by one of the gifts if there are any.</summary>
    public List<long> MakeSelections(int selectCount, long minTier, long maxAbilityPoint, params List<long> gifts)
    {
        using var scope = stream.Use();
        var lottery = new Lottery<AbilityInfo>(templateMode: true);
        foreach (var row in Gather(selectCount, minTier, maxAbilityPoint)) lottery.AddCase(row, row.randomPickRatio);

        List<long> selections = [];
        for (int i = 0; i < selectCount; i++)
            if (lottery.Decision(out var row)) selections.Add(row.ID);

        List<long> shuffled = [.. gifts];
        shuffled.Shuffle();
        return [.. selections, .. shuffled.Take(1)];
    }

    /// <summary>
    /// The abilities to draw from. It widens tiers, then worlds,
    /// until there are more of them than draws or none are left.
    /// </summary>
    List<AbilityInfo> Gather(int selectCount, long minTier, long maxAbilityPoint)
    {
        var open = heroAbilities.Where(row => row.Tier != -1 && !IsMaxLevel(row) && IsAffordable(row)).ToList();
        long maxTier = UsualMaxTier;
        var lastWorld = run.world;
        List<AbilityInfo> candidates = [];
        while (candidates.Count <= selectCount && open.Count > 0)
        {
            candidates.AddRange(open.Where(Fits));
            open.RemoveAll(Fits);
            minTier--;
            maxTier++;
            if (minTier < 0) lastWorld++;
        }
        return candidates;

        bool IsAffordable(AbilityInfo row) => maxAbilityPoint == AnyPrice || row.AbilityPoint <= maxAbilityPoint;

        bool Fits(AbilityInfo row) =>
            row.Tier >= minTier && row.Tier <= maxTier
            && (row.FirstWorld <= lastWorld || run.DungeonType != DungeonType.WORLD);
    }

    /// <summary>Draws one of the hero's high abilities or the devil's own; none when he has them all.</summary>
    public AbilityInfo? DrawBargain(IEnumerable<AbilityInfo> ofDevil)
    {
        var high = heroAbilities.Where(row => row.Tier >= DevilMinTier && row.FirstWorld <= run.world);
        List<AbilityInfo> pool = [.. high, .. ofDevil];
        pool.Shuffle();
        return pool.Find(row => row.IsAbility && !IsMaxLevel(row));
    }
}
