/*
 * Simulates several typical players day by day and prints what became of them as plain text
 * tables. Print drives it all: it makes the tables current for this thread, advances the
 * playthroughs together, and on each reporting day prints one row of means. The chapter table and
 * one player's flow of gold and gems come last, because they read what the finished playthroughs
 * have gathered. Lists of title, getter and number format describe the columns, and the generic
 * printing methods turn them into titles and rows.
 */
namespace Velmora.GameData.Balance;

/// <summary>Tells how a typical player gets on: the mean of several, and one of them in detail.</summary>
static class Report
{
    /// <summary>
    /// Keep these in ascending order: the last one is also the day on which the simulation ends.
    /// </summary>
    static readonly int[] days = [1, 3, 7, 14, 30, 60, 90];

    /// <summary>
    /// Leading spaces in a title widen its column, because numbers are padded to the title's
    /// length: "   gold in" makes room for ten characters.
    /// </summary>
    static readonly (string Title, Func<Playthrough, double> Of, string Format)[] columns =
    [
        ("day", game => game.Day, "N0"),
        ("runs", game => game.Runs, "N0"),
        ("lost", game => game.Defeats / (double)game.Runs, "P0"),
        ("chapters", game => game.Cleared, "N1"),
        ("account", game => game.Player.AccountLevel, "N0"),
        ("hero", game => game.Player.HeroLevel, "N0"),
        ("talents", game => game.Player.TalentLevels, "N0"),
        ("gear tier", game => game.Player.Worn.Average(item => item.info!.EquipTier), "N1"),
        ("grade", game => game.Player.Worn.Average(item => (int)item.ItemGrade), "N1"),
        ("level", game => game.Player.Worn.Average(item => item.ItemLevel), "N0"),
        ("attack", game => game.Player.Stats().ATK_P, "N0"),
        ("health", game => game.Player.Stats().MAX_HP, "N0"),
        ("   gold in", game => game.Player.Ledger.In(Money.Gold), "N0"),
        ("  gold out", game => game.Player.Ledger.Out(Money.Gold), "N0"),
        ("gems in", game => game.Player.Ledger.In(Money.Gems), "N0"),
        ("gems out", game => game.Player.Ledger.Out(Money.Gems), "N0"),
    ];

    /// <summary>
    /// These getters are averaged over the players who have cleared the chapter, not over all
    /// players.
    /// </summary>
    static readonly (string Title, Func<Playthrough.FirstClear, double> Of, string Format)[] columnsOfChapter =
    [
        ("chapter", clear => clear.Chapter, "N0"),
        (" day", clear => clear.Day, "N1"),
        ("runs", clear => clear.Runs, "N1"),
        ("damage", clear => clear.Hero.Rating.Damage, "N0"),
        ("health", clear => clear.Hero.Rating.Health, "N0"),
        ("dodging bot wins", WinsOfBot, "P0"),
    ];

    public static void Print(Tables tables)
    {
        MeasuredFights.WarnIfOutdated();
        using var context = tables.Enter();
        // This must follow Enter, because the playthroughs go by the tables of this thread.
        var games = TypicalPlayers.Begin();
        PrintTitles(columns);
        for (int day = 1; day <= days[^1]; day++)
        {
            foreach (var game in games) game.PlayOneDay();
            if (days.Contains(day)) PrintMeans(columns, games);
        }
        PrintChapters(games);
        // The flow is that of the median player by chapters cleared: with nine players, the one at
        // index 4 after sorting.
        PrintFlow(games.OrderBy(game => game.Cleared).ElementAt(games.Length / 2).Player.Ledger, tables);
    }

    static void PrintTitles<T>((string Title, Func<T, double>, string)[] columns) =>
        Console.WriteLine(string.Join(" | ", columns.Select(column => column.Title)));

    static void PrintMeans<T>((string Title, Func<T, double> Of, string Format)[] columns, IEnumerable<T> all) =>
        Console.WriteLine(string.Join(" | ", columns.Select(column =>
            all.Average(column.Of).ToString(column.Format).PadLeft(column.Title.Length))));

    /// <summary>When and with what hero each chapter is first cleared, if half of the players have done so.</summary>
    static void PrintChapters(Playthrough[] games)
    {
        Console.WriteLine();
        PrintTitles(columnsOfChapter);
        var chapters = games.SelectMany(game => game.FirstClears).GroupBy(clear => clear.Chapter);
        // The division drops the half: with nine players the limit is 4, so a chapter needs five
        // clears to be shown.
        foreach (var clears in chapters.Where(clears => clears.Count() > games.Length / 2))
            PrintMeans(columnsOfChapter, clears);
        Console.WriteLine();
    }

    /// <summary>The wins that the benchmark should find with that hero, too.</summary>
    static double WinsOfBot(Playthrough.FirstClear clear)
    {
        const int Runs = 100;
        // Seeding with the chapter gives the fights the same luck in each report, so a changed
        // result comes from the hero, the chapter or the rules.
        var luck = new Random(clear.Chapter);
        // Chapters are numbered from 1, but the list is indexed from 0.
        var chapter = Playthrough.Chapters[clear.Chapter - 1];
        return Enumerable.Range(0, Runs).Count(_ => Fight.Play(clear.Hero.Rating, chapter, luck).IsWon) / (double)Runs;
    }

    static void PrintFlow(ItemLedger ledger, Tables tables)
    {
        foreach (long item in new[] { Money.Gold, Money.Gems })
        {
            // The largest amounts come first, whether gained or spent, and the format puts a sign
            // before both, as in +800 and -300.
            var flow =
                from entry in ledger.Flow
                where entry.Key.Item == item
                orderby Math.Abs(entry.Value) descending
                select $"{entry.Key.Why} {entry.Value:+#,#;-#,#}";
            Console.WriteLine($"{tables.TextOf($"{item}_Name").EN}: {string.Join(", ", flow)}");
        }
    }
}
