namespace Velmora.GameData;

/// <summary>The tilting yard: players have a score, and the foes follow it.</summary>
static class RankGame
{
    /// <summary>The arenas by score. Where two overlap, either may be played.</summary>
    static readonly (int From, int To, string Arena)[] yards =
    [
        (0, 1999, "Tilt_Meadow"),
        (1500, 2999, "Tilt_Court"),
        (2500, 1000000, "Tilt_Ice"),
    ];

    /// <summary>
    /// How strong the foes are at each score, and the size of the box for winning. Nobody gets past the last row, so
    /// nobody can be promised anything there.
    /// </summary>
    static readonly (int Score, float Health, float Attack, int Box)[] strength =
    [
        (0, 0.8f, 0.8f, 1),
        (1000, 1, 1, 1),
        (1200, 1.6f, 1.4f, 1),
        (1400, 2.5f, 1.8f, 1),
        (1600, 4, 2.3f, 2),
        (1800, 6, 2.8f, 2),
        (2000, 9, 3.4f, 2),
        (2400, 17, 4.6f, 3),
        (2800, 30, 6, 3),
        (3200, 50, 8, 3),
        (3600, 80, 10.5f, 4),
        (4500, 200, 17, 4),
        (9000, 2000, 75, 4),
    ];

    public static void Write(Tables to)
    {
        foreach (var (from, upTo, arena) in yards)
            to.RankGameStage.Add(new RankGameStageInfo
            {
                MinScore = from, MaxScore = upTo, PrefabName = $"world_rankgame/Stage/{arena}",
            });
        foreach (var (score, health, attack, box) in strength)
            to.RankGameLevel.Add(new RankGameLevelInfo
            {
                Score = score, HP = health, ATK = attack, BossHP = health, BossATK = attack,
                Reward = Rewards.Gift(to, Boxes.Time(box), 1),
            });
    }
}
