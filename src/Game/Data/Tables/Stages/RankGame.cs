namespace Velmora.Data;

/// <summary>An arena for players whose score is from MinScore to MaxScore.</summary>
public sealed class RankGameStageInfo : GameInfoBase
{
    public int MinScore, MaxScore;
    public string PrefabName = "";
}

/// <summary>
/// How much stronger the enemies are at a score of the rank game. Between two rows the factors are interpolated.
/// </summary>
public sealed class RankGameLevelInfo : GameInfoBase
{
    public int Score;
    public float HP, ATK, BossHP, BossATK;

    /// <summary>The reward for a win at this score or above.</summary>
    public string Reward = "";

    public RankGameLevelInfo Lerp(RankGameLevelInfo next, int value)
    {
        float t = (float)((value - Score) / (double)(next.Score - Score));
        float Between(float from, float to) => from + (to - from) * t;
        return new()
        {
            HP = Between(HP, next.HP), ATK = Between(ATK, next.ATK), BossHP = Between(BossHP, next.BossHP),
            BossATK = Between(BossATK, next.BossATK), Reward = Reward,
        };
    }
}

public sealed partial class StageInfoManager
{
    /// <summary>The rows below and above a score; either may be missing.</summary>
    public void GetRankGameLevelData(int score, out RankGameLevelInfo? lower, out RankGameLevelInfo? upper)
    {
        lower = null;
        upper = null;
        foreach (var row in table_RankGameLevel.GetCurrent().Values)
        {
            if (row.Score > score)
            {
                upper = row;
                return;
            }
            if (lower is null || row.Score > lower.Score) lower = row;
        }
    }

    public RankGameStageInfo? GetRandomRankGameStageInfo(int score) =>
        table_rankGameStage.GetCurrent().Values.Where(s => score.IsInRange(s.MinScore, s.MaxScore)).ToList()
            .RandomSelect();
}
