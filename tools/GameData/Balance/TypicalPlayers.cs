namespace Velmora.GameData.Balance;

/// <summary>Typical players, who differ only in their luck.</summary>
static class TypicalPlayers
{
    /// <summary>How many are enough for a report of their days.</summary>
    const int Few = 9;

    /// <summary>
    /// How many play to find the heroes of a chapter, and how many of these heroes stand for all. So one player's luck
    /// moves none of them.
    /// </summary>
    const int Many = 297, Chosen = 9;

    /// <summary>The day by which each player must have cleared all chapters, or the balance is wrong.</summary>
    const int MostDays = 365;

    /// <summary>Starts a playthrough for each player, by the tables of this thread.</summary>
    public static Playthrough[] Begin(int players = Few) =>
        [.. Enumerable.Range(1, players).Select(seed => new Playthrough(seed))];

    /// <summary>
    /// For each of so many chapters, heroes at its first clear, from a weak one to a strong one. Among equally strong
    /// ones the middle health is typical: some have put all into damage, and one blow would fell them.
    /// </summary>
    public static HeroBuild[][] BuildsAtFirstClear(int chapters)
    {
        using var context = GameTables.Make().Enter();
        var games = Begin(Many);
        foreach (var game in games)
            while (game.Cleared < chapters)
            {
                if (game.Day == MostDays)
                    throw new InvalidDataException($"Chapter {game.Cleared + 1} can't be cleared");
                game.PlayOneDay();
            }
        return [.. Enumerable.Range(0, chapters).Select(HeroesOf)];

        HeroBuild[] HeroesOf(int chapter) =>
        [
            .. games.Select(game => game.FirstClears[chapter].Hero)
                .OrderBy(hero => hero.Rating.Damage * hero.Rating.Health)
                .Chunk(Many / Chosen)
                .Select(alike => alike.OrderBy(hero => hero.Rating.Health).ElementAt(alike.Length / 2)),
        ];
    }
}
