using Velmora.Data;

namespace Velmora.Stage;

/// <summary>
/// Deals a stage's rewards out over its drops. Fractions of gold, run experience and ability points are carried from
/// drop to drop, so that their sums are exact.
/// </summary>
/// <param name="goldRatio">The hero's bonus on gold.</param>
public sealed class StageLoot(StageInfo stage, int dropCount, float goldRatio)
{
    /// <summary>What one drop brings of the stage's rewards.</summary>
    public readonly record struct Share(long Gold, long RunExp, long AbilityPoints, float AccountExp, float CharExp);

    readonly long gold = (long)((1 + goldRatio) * stage.Gold);
    int dealt;

    public Share Next()
    {
        dealt++;
        var each = stage.GetEachReward(dropCount);
        return new(Part(gold), Part(stage.RogueLikeExp), Part(stage.AbilityPoint), each.accountExp, each.charExp);
    }

    long Part(long total) => total * dealt / dropCount - total * (dealt - 1) / dropCount;
}
