using Velmora.Data;
using Velmora.GameData.Balance;

namespace Velmora.Benchmarks;

/// <summary>Chooses the runs on which the balance figures rest.</summary>
static class TrialPlan
{
    /// <summary>
    /// How many chapters ahead the heroes of the series "grown" are:
    /// each chapter is played by the typical hero of a later one.
    /// </summary>
    const int Ahead = 3;

    public static readonly EHeroType[] Heroes =
        [EHeroType.eQuessa, EHeroType.eIronveil, EHeroType.eOluma, EHeroType.eTavor];

    /// <summary>
    /// How many runs each bot plays: in the first chapter, in the next ones, in the later ones, grown, at hard, and
    /// against bosses alone, at either difficulty.
    /// </summary>
    static readonly (BotKind Bot, int First, int Early, int Later, int Grown, int Hard, int Boss)[] runs =
    [
        (BotKind.Standing, 100, 96, 260, 104, 0, 136),
        (BotKind.Walking, 100, 240, 260, 156, 272, 136),
        (BotKind.Dodging, 100, 240, 780, 104, 272, 136),
        (BotKind.Perfect, 0, 0, 0, 0, 0, 272),
    ];

    /// <summary>The chapter with which the later ones begin. Those between it and the first are "early".</summary>
    const int FirstLater = 5;

    /// <summary>The series in which the standing bot meets bosses with the typical hero of a later chapter.</summary>
    public const string GrownDuel = "boss.grown";
    const int GrownDuels = 192;

    extension(EHeroType hero)
    {
        /// <summary>The hero's name as figures and options write it.</summary>
        public string Word => hero.ToString()[1..].ToLowerInvariant();
    }

    public static IEnumerable<Trial> Make(double share)
    {
        int normal = Chapters.CountAtNormal;
        var typical = TypicalPlayers.BuildsAtFirstClear(2 * normal);
        var newHero = new Player().CurrentBuild();
        foreach (var (bot, first, early, later, grown, hard, boss) in runs)
        {
            string name = bot.ToString().ToLowerInvariant();
            foreach (int seed in Seeds(first))
                yield return new($"first.{name}", bot, EHeroType.eQuessa, 1, newHero, seed);
            foreach (int seed in Seeds(early)) yield return Typical($"early.{name}", bot, seed, 2..(FirstLater - 1));
            foreach (int seed in Seeds(later)) yield return Typical($"later.{name}", bot, seed, FirstLater..normal);
            foreach (int seed in Seeds(grown))
                yield return Typical($"grown.{name}", bot, seed, FirstLater..normal, Ahead);
            foreach (int seed in Seeds(hard))
                yield return Typical($"hard.{name}", bot, seed, (normal + 1)..(2 * normal));
            foreach (int seed in Seeds(boss))
                foreach (var chapters in (Range[])[1..normal, (normal + 1)..(2 * normal)])
                    yield return Typical($"boss.{name}", bot, seed, chapters) with { IsDuel = true };
        }
        foreach (int seed in Seeds(GrownDuels))
            yield return Typical(GrownDuel, BotKind.Standing, seed, 2..normal, Ahead) with { IsDuel = true };

        IEnumerable<int> Seeds(int count) => Enumerable.Range(0, (int)Math.Ceiling(count * share));

        // All heroes play the same chapters with the same builds, so that only they differ.
        Trial Typical(string series, BotKind bot, int seed, Range chapters, int ahead = 0)
        {
            var (turn, hero) = Math.DivRem(seed, Heroes.Length);
            var (round, no) = Math.DivRem(turn, chapters.End.Value - chapters.Start.Value + 1);
            int chapter = chapters.Start.Value + no;
            var builds = typical[chapter - 1 + ahead];
            // The builds go from weak to strong: the next round takes one from another part.
            return new(series, bot, Heroes[hero], chapter, builds[(round * 4 + no) % builds.Length], turn);
        }
    }
}
