namespace Velmora.GameData.Balance;

/// <summary>Several typical players, who differ only in their luck.</summary>
static class TypicalPlayers
{
    const int Players = 9;

    /// <summary>The day by which each player must have cleared all chapters, or the balance is wrong.</summary>
    const int MostDays = 365;

    /// <summary>Makes these the tables of this thread, and starts a playthrough for each player.</summary>
    public static Playthrough[] Begin(Tables tables)
    {
        var files = tables.All.ToDictionary(t => t.Name, t => t.ToJson());
        TableFiles.UseOnThisThread(path => files[Path.GetFileNameWithoutExtension(path)]);
        GameInfoManager.UseOnThisThread(new());
        GameInfoManager.Instance.LoadAll();
        return [.. Enumerable.Range(1, Players).Select(seed => new Playthrough(seed))];
    }

    /// <summary>For each of so many chapters, the hero of each player when he first cleared it.</summary>
    public static HeroBuild[][] BuildsAtFirstClear(int chapters)
    {
        var games = Begin(GameTables.Make());
        foreach (var game in games)
            while (game.Cleared < chapters)
            {
                if (game.Day == MostDays)
                    throw new InvalidDataException($"Chapter {game.Cleared + 1} can't be cleared");
                game.PlayOneDay();
            }
        return [.. Enumerable.Range(0, chapters).Select(HeroesOf)];

        HeroBuild[] HeroesOf(int chapter) => [.. games.Select(game => game.FirstClears[chapter].Hero)];
    }
}
