namespace Velmora.GameData.Balance;

/// <summary>Several typical players, who differ only in their luck.</summary>
static class Lives
{
    const int Players = 9;

    /// <summary>Nobody is expected to play longer for any chapter.</summary>
    const int MostDays = 365;

    /// <summary>Makes these the tables of this thread, and starts the lives.</summary>
    public static Life[] Begin(Tables tables)
    {
        var files = tables.All.ToDictionary(t => t.Name, t => t.ToJson());
        TableText.UseOnThisThread(path => files[Path.GetFileNameWithoutExtension(path)]);
        GameInfoManager.UseOnThisThread(new());
        GameInfoManager.Instance.LoadAll();
        return [.. Enumerable.Range(1, Players).Select(seed => new Life(seed))];
    }

    /// <summary>For each of so many chapters, the outfits in which the players first cleared it.</summary>
    public static Outfit[][] TypicalHeroes(int chapters)
    {
        var lives = Begin(GameTables.Make());
        foreach (var life in lives)
            while (life.Cleared < chapters)
            {
                if (life.Day == MostDays)
                    throw new InvalidDataException($"Chapter {life.Cleared + 1} can't be cleared");
                life.LiveOneDay();
            }
        return [.. Enumerable.Range(0, chapters).Select(no => lives.Select(life => life.FirstClears[no].Hero).ToArray())];
    }
}
