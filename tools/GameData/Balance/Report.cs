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

    public static void Print(Tables tables)
    {
        var lives = Lives.Begin(tables);
        Console.WriteLine(string.Join(" | ", columns.Select(column => column.Title)));
        for (int day = 1; day <= days[^1]; day++)
        {
            foreach (var life in lives) life.LiveOneDay();
            if (days.Contains(day)) Console.WriteLine(MeanOf(lives));
        }
        PrintTries(lives);
        PrintFlow(lives.OrderBy(life => life.Cleared).ElementAt(lives.Length / 2).Player.Purse, tables);
    }

    static string MeanOf(Life[] lives) =>
        string.Join(" | ", columns.Select(column =>
            lives.Average(column.Of).ToString(column.Format).PadLeft(column.Title.Length)));

    /// <summary>For each chapter that half of the players have cleared.</summary>
    static void PrintTries(Life[] lives)
    {
        int cleared = lives.Select(life => life.Cleared).Order().ElementAt(lives.Length / 2);
        var tries =
            from no in Enumerable.Range(0, cleared)
            select lives.Where(life => life.Cleared > no).Average(life => life.Tries[no]).ToString("N0");
        Console.WriteLine($"\nRuns until each chapter fell: {string.Join(' ', tries)}");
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
