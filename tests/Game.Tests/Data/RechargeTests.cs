namespace Velmora.Data.Tests;

public class RechargeTests
{
    static readonly DateTime Noon = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);       // a Wednesday

    static DB_AutoRechargeItem Counter(TableSet tables, string timing, int step = 600)
    {
        var row = new { timing, rechargeSec = step, rechargeUnit = 1, maxCount = 5, itemID = 7 };
        tables.With("AutoRechargeItem", row).Load();
        return new() { ReChargeID = 1 };
    }

    // Two of five left at noon, one more every ten minutes; then some are spent.
    [Theory]
    [InlineData(0, 0, 2, 600)]
    [InlineData(1500, 0, 4, 300)]
    [InlineData(1500, 1, 3, 300)]       // the step that was under way goes on
    [InlineData(1500, -4, 0, 300)]
    [InlineData(1500, 5, 4, 300)]       // not that many: nothing happens
    [InlineData(9999, 0, 5, 0)]
    [InlineData(9999, 1, 4, 600)]       // from full on a step is whole
    [InlineData(-3600, 0, 2, 600)]      // the clock was set back
    [InlineData(-3600, 1, 1, 600)]
    public void Steps_follow_the_clock(int passed, long spent, long left, int nextIn)
    {
        using var tables = new TableSet();
        var counter = Counter(tables, "Realtime");
        counter.LastCount = 2;
        counter.LastChargeDate = Noon;
        tables.Now = Noon.AddSeconds(passed);
        Assert.Equal(spent != 5, counter.Use(spent));
        Assert.Equal(left, counter.GetCount());
        Assert.Equal(nextIn, (int)counter.GetNextChargeTime().TotalSeconds);
    }

    [Theory]
    [InlineData(600, 8, 8)]         // more than fits stays
    [InlineData(0, 2, 2)]           // a counter without a step never refills
    public void A_day_changes_nothing(int step, long count, long expected)
    {
        using var tables = new TableSet();
        var counter = Counter(tables, "Realtime", step);
        counter.LastCount = count;
        counter.LastChargeDate = Noon.AddDays(-1);
        Assert.Equal(expected, counter.GetCount());
        Assert.True(counter.Use(1));
    }

    // All is spent at one moment; it is back exactly when the player's next day or week begins. Times are UTC, from
    // Monday 18 May on.
    [Theory]
    [InlineData("Daily", 0, "18 10:00", "19 00:00")]
    [InlineData("Daily", 9, "18 10:00", "18 15:00")]
    [InlineData("Daily", 9, "18 20:00", "19 15:00")]
    [InlineData("Daily", -12, "18 11:59", "18 12:00")]
    [InlineData("Weekly", 0, "18 00:00", "25 00:00")]
    [InlineData("Weekly", 0, "24 23:00", "25 00:00")]
    [InlineData("Weekly", 9, "24 14:59", "24 15:00")]
    [InlineData("Weekly", 9, "24 15:00", "31 15:00")]
    [InlineData("Weekly", -12, "25 11:00", "25 12:00")]
    public void Days_and_weeks_turn_where_the_player_lives(string timing, int offset, string spent, string back)
    {
        using var tables = new TableSet();
        var counter = Counter(tables, timing);
        counter.utcOffset = offset;
        tables.Now = At(spent);
        var reset = At(back);

        Assert.True(counter.UseAll());
        Assert.Equal(0, counter.GetCount());
        Assert.Equal(reset, counter.ResetTime());
        Assert.Equal(reset - tables.Now, counter.GetNextChargeTime());
        tables.Now = reset.AddTicks(-1);
        Assert.Equal(0, counter.GetCount());
        tables.Now = reset;
        Assert.Equal(5, counter.GetCount());
        Assert.Equal(TimeSpan.Zero, counter.GetNextChargeTime());
    }

    [Theory]
    [InlineData("Realtime", false)]
    [InlineData("Realtime", true)]
    [InlineData("Daily", false)]
    [InlineData("Weekly", true)]
    public void Spending_while_the_clock_is_set_back_refills_nothing(string timing, bool all)
    {
        using var tables = new TableSet();
        var counter = Counter(tables, timing);
        counter.LastCount = 2;
        counter.LastChargeDate = Noon;
        tables.Now = Noon.AddDays(-8);
        Assert.True(all ? counter.UseAll() : counter.Use(1));
        tables.Now = Noon;
        Assert.Equal(all ? 0 : 1, counter.GetCount());
    }

    static DateTime At(string dayAndTime) => DateTime.ParseExact("2026-05-" + dayAndTime, "yyyy-MM-dd HH:mm", null);
}
