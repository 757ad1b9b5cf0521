namespace Velmora.GameData.Balance;

/// <summary>Tells how a typical player gets on.</summary>
static class Report
{
    static readonly int[] days = [1, 3, 7, 14, 30, 60, 90];
    const int Players = 9;

    public static void Print(Tables tables)
    {
        var files = tables.All.ToDictionary(t => t.Name, t => t.ToJson());
        TableText.UseOnThisThread(path => files[Path.GetFileNameWithoutExtension(path)]);
        GameInfoManager.UseOnThisThread(new());
        GameInfoManager.Instance.LoadAll();

        var lives = Enumerable.Range(1, Players).Select(seed => new Life(seed)).ToArray();
        Console.WriteLine("day | runs | lost | chapters | account | hero | gear tier, grade, level | talents | attack | health | gold in / out | gems in / out");
        for (int day = 1; day <= days[^1]; day++)
        {
            foreach (var life in lives) life.LiveOneDay();
            if (days.Contains(day)) Console.WriteLine(Line(lives));
        }
        var middle = lives.OrderBy(l => l.Cleared).ElementAt(Players / 2);
        Console.WriteLine($"\nRuns until each chapter fell: {string.Join(' ', Enumerable.Range(0, middle.Cleared).Select(no => $"{lives.Where(l => l.Cleared > no).Average(l => l.Tries[no]):N0}"))}");
        foreach (long item in new[] { Money.Gold, Money.Gems })
            Console.WriteLine($"{tables.TextOf($"{item}_Name").EN}: {string.Join(", ", middle.Player.Purse.Flow.Where(f => f.Key.Item == item).OrderByDescending(f => Math.Abs(f.Value)).Select(f => $"{f.Key.Why} {f.Value:+#,#;-#,#}"))}");
    }

    static string Line(Life[] lives)
    {
        double Mean(Func<Life, double> of) => lives.Average(of);
        double Gear(Func<DB_Item, double> of) => Mean(l => l.Player.Worn.Average(of));
        return $"{lives[0].Day,3} | {Mean(l => l.Runs),4:N0} | {Mean(l => l.Defeats / (double)l.Runs),4:P0} | {Mean(l => l.Cleared),8:N1} | {Mean(l => l.Player.AccountLevel),7:N0} | {Mean(l => l.Player.HeroLevel),4:N0} | "
            + $"{Gear(i => i.info!.EquipTier),9:N1} {Gear(i => (int)i.ItemGrade),6:N1} {Gear(i => i.ItemLevel),6:N0} | {Mean(l => l.Player.TalentLevels),7:N0} | "
            + $"{Mean(l => l.Player.Stats().ATK_P),6:N0} | {Mean(l => l.Player.Stats().MAX_HP),6:N0} | {Mean(l => l.Player.Purse.In(Money.Gold)),9:N0} / {Mean(l => l.Player.Purse.Out(Money.Gold)),9:N0} | "
            + $"{Mean(l => l.Player.Purse.In(Money.Gems)),6:N0} / {Mean(l => l.Player.Purse.Out(Money.Gems)),6:N0}";
    }
}
