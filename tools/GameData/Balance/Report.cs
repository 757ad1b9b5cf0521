namespace Velmora.GameData.Balance;

/// <summary>Tells how a typical player gets on: the mean of several, and one of them in detail.</summary>
static class Report
{
    static readonly int[] days = [1, 3, 7, 14, 30, 60, 90];

    static readonly (string Title, Func<Life, double> Of, string Format)[] columns =
    [
        ("day", l => l.Day, "N0"), ("runs", l => l.Runs, "N0"), ("lost", l => l.Defeats / (double)l.Runs, "P0"), ("chapters", l => l.Cleared, "N1"),
        ("account", l => l.Player.AccountLevel, "N0"), ("hero", l => l.Player.HeroLevel, "N0"), ("talents", l => l.Player.TalentLevels, "N0"),
        ("gear tier", l => l.Player.Worn.Average(i => i.info!.EquipTier), "N1"), ("grade", l => l.Player.Worn.Average(i => (int)i.ItemGrade), "N1"), ("level", l => l.Player.Worn.Average(i => i.ItemLevel), "N0"),
        ("attack", l => l.Player.Stats().ATK_P, "N0"), ("health", l => l.Player.Stats().MAX_HP, "N0"),
        ("   gold in", l => l.Player.Purse.In(Money.Gold), "N0"), ("  gold out", l => l.Player.Purse.Out(Money.Gold), "N0"),
        ("gems in", l => l.Player.Purse.In(Money.Gems), "N0"), ("gems out", l => l.Player.Purse.Out(Money.Gems), "N0"),
    ];

    public static void Print(Tables tables)
    {
        var lives = Lives.Begin(tables);
        Console.WriteLine(string.Join(" | ", columns.Select(c => c.Title)));
        for (int day = 1; day <= days[^1]; day++)
        {
            foreach (var life in lives) life.LiveOneDay();
            if (days.Contains(day)) Console.WriteLine(string.Join(" | ", columns.Select(c => lives.Average(c.Of).ToString(c.Format).PadLeft(c.Title.Length))));
        }
        Tell(lives.OrderBy(l => l.Cleared).ElementAt(lives.Length / 2), lives, tables);
    }

    static void Tell(Life middle, Life[] lives, Tables tables)
    {
        var tries = Enumerable.Range(0, middle.Cleared).Select(no => lives.Where(l => l.Cleared > no).Average(l => l.Tries[no]).ToString("N0"));
        Console.WriteLine($"\nRuns until each chapter fell: {string.Join(' ', tries)}");
        foreach (long item in new[] { Money.Gold, Money.Gems })
        {
            var flow = middle.Player.Purse.Flow.Where(f => f.Key.Item == item).OrderByDescending(f => Math.Abs(f.Value)).Select(f => $"{f.Key.Why} {f.Value:+#,#;-#,#}");
            Console.WriteLine($"{tables.TextOf($"{item}_Name").EN}: {string.Join(", ", flow)}");
        }
    }
}
