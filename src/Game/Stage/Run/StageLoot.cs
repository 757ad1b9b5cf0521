using Velmora.Data;

namespace Velmora.Stage;

/// <summary>
/// Deals a stage's rewards out over its drops. Fractions of gold, run experience and ability points are carried from
/// drop to drop, so that their sums are exact.
/// </summary>
/// <param name="goldRatio">The hero's bonus on gold.</param>
/// <param name="isChapterEnd">After a chapter's boss there is no fight left for a new ability.</param>
public sealed class StageLoot(StageInfo stage, int dropCount, float goldRatio, bool isChapterEnd)
{
    /// <summary>What one drop brings of the stage's rewards.</summary>
    public readonly record struct Share(long Gold, long RunExp, long AbilityPoints, float AccountExp, float CharExp);

    readonly long gold = (long)((1 + goldRatio) * stage.Gold);
    readonly long runExp = isChapterEnd ? 0 : stage.RogueLikeExp;

    /// <summary>The share of a drop, counted from 0.</summary>
    public Share Of(int drop)
    {
        var each = stage.GetEachReward(dropCount);
        long points = Part(stage.AbilityPoint, drop);
        return new(Part(gold, drop), Part(runExp, drop), points, each.accountExp, each.charExp);
    }

    long Part(long total, int drop) => total * (drop + 1) / dropCount - total * drop / dropCount;
}
