using Velmora.Data;
using Velmora.GameData.Balance;

namespace Velmora.Benchmarks;

/// <summary>Which runs the balance figures rest on.</summary>
static class TrialPlan
{
    /// <summary>The series "grown" plays each chapter with the typical hero of so many chapters later.</summary>
    const int Ahead = 3;

    public static readonly EHeroType[] Heroes =
        [EHeroType.eQuessa, EHeroType.eIronveil, EHeroType.eOluma, EHeroType.eTavor];

    /// <summary>How many runs each bot plays: in the first chapter, in the later ones, and grown.</summary>
    static readonly (BotKind Bot, int First, int Later, int Grown)[] runs =
    [
        (BotKind.Standing, 100, 128, 64),
        (BotKind.Walking, 100, 128, 64),
        (BotKind.Dodging, 100, 768, 64),
    ];

    extension(EHeroType hero)
    {
        /// <summary>As figures and options name him.</summary>
        public string Word => hero.ToString()[1..].ToLowerInvariant();
    }

    public static IEnumerable<Trial> Make(double share)
    {
        var typical = Lives.TypicalHeroes(Chapters.CountAtNormal + Ahead);
        var newHero = new Player().Outfit();
        foreach (var (bot, first, later, grown) in runs)
        {
            string name = bot.ToString().ToLowerInvariant();
            foreach (int seed in Seeds(first))
                yield return new($"first.{name}", bot, EHeroType.eQuessa, 1, newHero, seed);
            foreach (int seed in Seeds(later)) yield return Later($"later.{name}", bot, seed, ahead: 0);
            foreach (int seed in Seeds(grown)) yield return Later($"grown.{name}", bot, seed, Ahead);
        }

        IEnumerable<int> Seeds(int count) => Enumerable.Range(0, (int)Math.Ceiling(count * share));

        // All heroes play the same chapters in the same outfits, so that only they differ.
        Trial Later(string series, BotKind bot, int seed, int ahead)
        {
            var (turn, hero) = Math.DivRem(seed, Heroes.Length);
            var (round, chapter) = Math.DivRem(turn, typical.Length - Ahead - 1);
            var outfits = typical[chapter + 1 + ahead];
            return new(series, bot, Heroes[hero], chapter + 2, outfits[(round + chapter) % outfits.Length], turn);
        }
    }
}
