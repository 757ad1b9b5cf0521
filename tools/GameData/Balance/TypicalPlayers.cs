namespace Velmora.GameData.Balance;

/// <summary>Several typical players, who differ only in their luck.</summary>
static class TypicalPlayers
{
    const int Players = 9;

    /// <summary>The day by which each player must have cleared all chapters, or the balance is wrong.</summary>
    const int MostDays = 365;

    /// <summary>Starts a playthrough for each player, by the tables of this thread.</summary>
    public static Playthrough[] Begin() => [.. Enumerable.Range(1, Players).Select(seed => new Playthrough(seed))];

    /// <summary>For each of so many chapters, the hero of each player when he first cleared it.</summary>
    public static HeroBuild[][] BuildsAtFirstClear(int chapters)
    {
        using var context = GameTables.Make().Enter();
        var games = Begin();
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
