namespace Velmora.GameData.Balance;

/// <summary>Tells how a typical player gets on: the mean of several, and one of them in detail.</summary>
static class Report
{
    static readonly int[] days = [1, 3, 7, 14, 30, 60, 90];

    static readonly (string Title, Func<Life, double> Of, string Format)[] columns =
    [
        ("day", life => life.Day, "N0"),
        ("runs", life => life.Runs, "N0"),
        ("lost", life => life.Defeats / (double)life.Runs, "P0"),
        ("chapters", life => life.Cleared, "N1"),
        ("account", life => life.Player.AccountLevel, "N0"),
        ("hero", life => life.Player.HeroLevel, "N0"),
        ("talents", life => life.Player.TalentLevels, "N0"),
        ("gear tier", life => life.Player.Worn.Average(item => item.info!.EquipTier), "N1"),
        ("grade", life => life.Player.Worn.Average(item => (int)item.ItemGrade), "N1"),
        ("level", life => life.Player.Worn.Average(item => item.ItemLevel), "N0"),
        ("attack", life => life.Player.Stats().ATK_P, "N0"),
        ("health", life => life.Player.Stats().MAX_HP, "N0"),
        ("   gold in", life => life.Player.Purse.In(Money.Gold), "N0"),
        ("  gold out", life => life.Player.Purse.Out(Money.Gold), "N0"),
        ("gems in", life => life.Player.Purse.In(Money.Gems), "N0"),
        ("gems out", life => life.Player.Purse.Out(Money.Gems), "N0"),
    ];

    static readonly (string Title, Func<Life.FirstClear, double> Of, string Format)[] columnsOfChapter =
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
        var lives = Lives.Begin(tables);
        PrintTitles(columns);
        for (int day = 1; day <= days[^1]; day++)
        {
            foreach (var life in lives) life.LiveOneDay();
            if (days.Contains(day)) PrintMeans(columns, lives);
        }
        PrintChapters(lives);
        PrintFlow(lives.OrderBy(life => life.Cleared).ElementAt(lives.Length / 2).Player.Purse, tables);
    }

    static void PrintTitles<T>((string Title, Func<T, double>, string)[] columns) =>
        Console.WriteLine(string.Join(" | ", columns.Select(column => column.Title)));

    static void PrintMeans<T>((string Title, Func<T, double> Of, string Format)[] columns, IEnumerable<T> all) =>
        Console.WriteLine(string.Join(" | ", columns.Select(column =>
            all.Average(column.Of).ToString(column.Format).PadLeft(column.Title.Length))));

    /// <summary>When and with what hero each chapter is first cleared, if half of the players have done so.</summary>
    static void PrintChapters(Life[] lives)
    {
        Console.WriteLine();
        PrintTitles(columnsOfChapter);
        var chapters = lives.SelectMany(life => life.FirstClears).GroupBy(clear => clear.Chapter);
        foreach (var clears in chapters.Where(clears => clears.Count() > lives.Length / 2))
            PrintMeans(columnsOfChapter, clears);
        Console.WriteLine();
    }

    /// <summary>The wins that the benchmark should find with that hero, too.</summary>
    static double WinsOfBot(Life.FirstClear clear)
    {
        const int Runs = 100;
        var (luck, chapter) = (new Random(clear.Chapter), Life.Chapters[clear.Chapter - 1]);
        return Enumerable.Range(0, Runs).Count(_ => Fight.Play(clear.Hero.Rating, chapter, luck).IsWon) / (double)Runs;
    }

    static void PrintFlow(Purse purse, Tables tables)
    {
        foreach (long item in new[] { Money.Gold, Money.Gems })
        {
            var flow =
                from entry in purse.Flow
                where entry.Key.Item == item
                orderby Math.Abs(entry.Value) descending
                select $"{entry.Key.Why} {entry.Value:+#,#;-#,#}";
            Console.WriteLine($"{tables.TextOf($"{item}_Name").EN}: {string.Join(", ", flow)}");
        }
    }
}
