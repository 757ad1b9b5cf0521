using static Velmora.Data.ExpTableManager;

namespace Velmora.GameData;

/// <summary>How much experience each level takes.</summary>
static class Levels
{
    /// <summary>
    /// The experience for a level of an account. The first ten come fast: most of the lobby opens with them.
    /// </summary>
    static long OfAccount(int level) => 400 + 300 * level + (level > 10 ? 12 * (level - 10) * (level - 10) : 0);

    static long OfHero(int level) => 80 * level * level;

    /// <summary>
    /// The experience for a level of a run, each of which brings a choice.
    /// A chapter brings about eight of them, most in its first half.
    /// </summary>
    static long OfRun(int level) => 80 + 20 * level;

    public const int Account = 100, Hero = 50, Run = 25;

    public static void Write(Tables to)
    {
        Write(to.AccountExp, Account, OfAccount);
        Write(to.CharacterExp, Hero, OfHero);
        Write(to.RogueLikeExp, Run, OfRun);
    }

    static void Write(Table<ExpRow> table, int last, Func<int, long> toNext)
    {
        long total = 0;
        for (int level = 1; level <= last; level++)
        {
            long need = level < last ? toNext(level) : 0;
            table.Add(new ExpRow { ID = level, LevelupEXP = need, TotalEXP = total });
            total += need;
        }
    }
}
