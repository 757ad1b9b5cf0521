using Velmora.Stage;

namespace Velmora.GameData.Balance;

/// <summary>
/// Draws how a run of ten stages goes, from the fights that the dodging bot has played.
/// </summary>
static class Fight
{
    /// <summary>How far the harm of one stage strays from its mean: the deviation of its logarithm.</summary>
    const float StageLuck = 0.7f, BossLuck = 0.6f;

    /// <summary>Seconds between two stages, for the coins, the card and the walk to the gate.</summary>
    const float NextStage = 12;

    static readonly Dictionary<string, Arena> arenas =
        Worlds.All.SelectMany(world => world.AllArenas).ToDictionary(arena => arena.Name);

    static readonly Dictionary<string, MeasuredFight> measured =
        MeasuredFights.Load().Fights.ToDictionary(fight => fight.Arena);

    static GameInfoManager Tables => GameInfoManager.Instance;

    /// <param name="Coins">The coins that dropped in each stage that was cleared.</param>
    /// <param name="Kills">The foes that were beaten, bosses included.</param>
    public sealed record Outcome(List<int> Coins, int Kills, float Seconds)
    {
        public bool IsWon => Coins.Count == Chapter.Length;
    }

    /// <param name="clumsiness">How much of the dodging bot's harm the player takes.</param>
    public static Outcome Play(Rating hero, IReadOnlyList<StageInfo> chapter, Random luck, float clumsiness = 1)
    {
        float health = 1;
        float seconds = 0;
        int kills = 0;
        var coins = new List<int>();
        foreach (var (no, stage) in chapter.Index())
        {
            var arena = ArenaOf(stage, luck);
            var fight = MeasureOf(arena);
            var scale = MeasuredFight.Scale(hero, stage, no);
            float length = fight.Seconds * scale.Length;
            float stray = Stray(stage.StageType == EStageType.eBoss ? BossLuck : StageLuck, luck);
            health += fight.Mended - clumsiness * fight.Harm * scale.Harm * length * stray;
            seconds += length + NextStage;
            if (health <= 0) break;

            health = Math.Min(1, health + hero.Mending);
            kills += arena.Foes.Sum(foe => foe.Count);
            coins.Add(arena.Foes.Sum(foe => foe.Count * StageDrops.CoinsOf(StatsOf(foe.Foe))));
        }
        return new(coins, kills, seconds);
    }

    static StatInfo StatsOf(string foe) => Tables.unitStat.FindByStringKey(foe)!;

    static Arena ArenaOf(StageInfo stage, Random luck)
    {
        var paths = stage.FindArenas();
        return arenas[Path.GetFileName(paths[luck.Next(paths.Count)])];
    }

    /// <summary>
    /// The measured fight of an arena. Until a new one has been
    /// measured, it counts as the one whose foes come nearest in health.
    /// </summary>
    static MeasuredFight MeasureOf(Arena arena)
    {
        if (measured.TryGetValue(arena.Name, out var fight)) return fight;
        var known = arenas.Values.Where(other => measured.ContainsKey(other.Name));
        return measured[known.MinBy(other => Math.Abs(HealthOf(other) - HealthOf(arena)))!.Name];

        static float HealthOf(Arena arena) => arena.Foes.Sum(foe => foe.Count * StatsOf(foe.Foe).hp);
    }

    /// <summary>A random factor from a log-normal distribution whose mean is 1.</summary>
    static float Stray(float deviation, Random luck)
    {
        float normal = MathF.Sqrt(-2 * MathF.Log(1 - luck.NextSingle())) * MathF.Cos(MathF.Tau * luck.NextSingle());
        return MathF.Exp(deviation * normal - deviation * deviation / 2);
    }
}
