namespace Velmora.GameData;

/// <summary>Makes stat rows, by the keys under which the game asks for them.</summary>
static class Stats
{
    public static StatInfo Named(StatInfo stats, string key)
    {
        stats.stringID = key;
        return stats;
    }

    /// <summary>The stats, each multiplied by the factor.</summary>
    public static StatInfo Times(this StatInfo stats, float factor)
    {
        var result = new StatInfo();
        result.Add(stats, factor);
        return result;
    }

    public static StatInfo Plus(this StatInfo one, StatInfo other)
    {
        var result = one.Clone();
        result.Add(other, 1);
        return result;
    }

    /// <summary>
    /// Adds what an item gives. All three rows are asked for of everything that is worn, even where they hold nothing.
    /// </summary>
    /// <param name="level">What each level above the first adds.</param>
    /// <param name="grade">What each grade above normal adds.</param>
    public static void OfItem(Tables to, long id, StatInfo normal, StatInfo? level = null, StatInfo? grade = null)
    {
        to.stat.Add(Named(normal, $"Item:{id}"));
        if (level is not null) to.stat.Add(Named(level, $"Item:{id} Lv"));
        if (grade is not null) to.stat.Add(Named(grade, $"Item:{id} Grade"));
    }
}
