/*
 * Checks how progress is worked out from tables: account levels, battle pass rewards and levels,
 * the price of a waiting box, and the missions of a hero. Each theory gives the state of a player
 * and the expected answer, with numbers at and around the limits. Tables are loaded with a few
 * rows where the rule reads them; the pass rewards and the box are given their row directly.
 */
using static Velmora.Data.BattlePassInfoManager;

namespace Velmora.Data.Tests;

public class ProgressTests
{
    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(99, 1, 0.99)]
    [InlineData(100, 2, 0)]
    [InlineData(150, 2, 0.25)]
    [InlineData(300, 3, 1)]
    [InlineData(99999, 3, 1)]
    public void Experience_makes_levels(long exp, int level, float progress)
    {
        // TotalEXP is where a level begins and LevelupEXP what it takes, so 150 is level 2 with 50
        // of 200 done. The last level takes 0 and counts as full, whatever is added. Below zero
        // there is no level.
        using var tables = new TableSet()
            .With("AccountExp",
                new { LevelupEXP = 100, TotalEXP = 0 },
                new { LevelupEXP = 200, TotalEXP = 100 },
                new { LevelupEXP = 0, TotalEXP = 300 })
            .Load();
        var table = tables.Tables.accountExp;
        table.TotalExpToLevelRemainRate(exp, out int found, out float done);
        Assert.Equal(level, found);
        Assert.Equal(progress, done);
        Assert.Equal(3, table.maximumLevel);
    }

    // Free rewards taken up to level 3, paid ones up to 2; 50 kills, and level n takes 10 × n.
    [Theory]
    [InlineData(BPRewardType.Free, 3, 1, BPRewardState.Received)]
    [InlineData(BPRewardType.Free, 4, 1, BPRewardState.UnLock)]
    [InlineData(BPRewardType.Free, 5, 1, BPRewardState.Lock)]
    [InlineData(BPRewardType.Cash, 3, 1, BPRewardState.UnLock)]
    [InlineData(BPRewardType.Cash, 3, 0, BPRewardState.Lock)]
    [InlineData(BPRewardType.Cash, 4, 1, BPRewardState.Lock)]
    [InlineData(BPRewardType.Special, 1, 0, BPRewardState.UnLock)]
    [InlineData(BPRewardType.Special, 2, 0, BPRewardState.Lock)]
    [InlineData(BPRewardType.Special, 3, 0, BPRewardState.NoReward)]
    public void Pass_rewards_are_taken_in_order(BPRewardType track, int level, int tickets, BPRewardState state)
    {
        // No row asks for more than the 50 kills, so a locked reward is never due to kills here.
        // Level 5 is locked because 4 has not been taken yet. Level 3 has no special reward, which
        // is told apart from a locked one.
        var row = new BattlePassInfo
        {
            PassID = level, KillCount = 10 * level,
            FreeRewardID = 1, CashRewardID = 1, SpecialRewardID = level < 3 ? 1 : 0,
        };
        Assert.Equal(state, GetRewardState(row, new Pass(), track, tickets));
    }

    /// <summary>
    /// No special reward has been taken, so that track begins at level 1. It needs no ticket,
    /// unlike the paid one.
    /// </summary>
    sealed class Pass : IBattlePassProgress
    {
        public DB_BattlePass dbBattlePass => new() { KillCount = 50 };
        public DB_BattlePassClearData dbBattlePassClear => new() { LastFreeID = 3, LastCashID = 2 };
    }

    // Seasons up to 1 need 0, 10, 30 kills; all later ones 0, 5.
    [Theory]
    [InlineData(1, 9, 1, 9, 10)]
    [InlineData(0, 15, 2, 5, 20)]
    [InlineData(1, 30, 3, 0, 0)]
    [InlineData(2, 4, 1, 4, 5)]
    [InlineData(7, 5, 2, 0, 0)]
    public void Kills_raise_the_pass(long season, long kills, long level, long into, long of)
    {
        // The first rows are out of order on purpose: levels must come by number, not by place in
        // the table. LimitSeason is the last season that rows serve, and the highest one goes on
        // for later seasons, such as 7.
        using var tables = new TableSet()
            .With("BattlePass",
                new { LimitSeason = 1, PassID = 3, KillCount = 30 },
                new { LimitSeason = 1, PassID = 1, KillCount = 0 },
                new { LimitSeason = 1, PassID = 2, KillCount = 10 },
                new { LimitSeason = 2, PassID = 1, KillCount = 0 },
                new { LimitSeason = 2, PassID = 2, KillCount = 5 })
            .Load();
        var pass = tables.Tables.battlePass;
        // The kills are counted from the start of the level: 15 kills are 5 beyond the 10 of level
        // 2, out of the 20 up to level 3.
        float ratio = pass.GetKillRatio(season, kills, out long reached, out long next, out long done);
        Assert.Equal(level, reached);
        Assert.Equal(into, done);
        Assert.Equal(of, next);
        // At the last level both numbers are 0, and the ratio is 1 instead of a division by zero.
        Assert.Equal(of == 0 ? 1 : (float)into / of, ratio);
    }

    // 240 minutes, 30 gems.
    [Theory]
    [InlineData(0, true, 30, false)]
    [InlineData(-500, true, 30, false)]
    [InlineData(5, false, 30, false)]
    [InlineData(-60, false, 23, false)]
    [InlineData(-239.9, false, 1, false)]
    [InlineData(-240, false, 0, true)]
    public void A_box_gets_cheaper_while_it_waits(double started, bool isSealed, int gems, bool isOpen)
    {
        using var tables = new TableSet();
        var start = tables.Now.AddMinutes(started);
        // A box counts as sealed while both dates are the same, and its time doesn't run however
        // old it is. An earlier RegDate marks it as started.
        var item = new DB_Item { RegDate = isSealed ? start : start.AddDays(-1), ServerUpdateDate = start };
        var box = new TimeRewardBoxInfo { CashCount = 30 };
        // The price follows the time left and is rounded up: after 60 minutes 30 × 180 / 240 =
        // 22.5 gives 23, and the last moments still cost 1. A start in the future costs no more
        // than the full price.
        Assert.Equal(gems, box.CalcCashCount(item));
        Assert.Equal(isOpen, box.IsComplete(item));
    }

    // Chapter 3 has a mission for one hero and one for all others; missions 2 and 5 of the chain are for any hero, 3
    // for that one.
    [Theory]
    [InlineData("eTavor", 12, "2 3 5")]
    [InlineData("eQuessa", 11, "2 5")]
    public void Every_hero_finds_its_missions(string name, long ofChapter, string chain)
    {
        using var tables = new TableSet()
            .With("quest",
                new { ID = 5, HeroType = "eCommon" },
                new { ID = 3, HeroType = "eTavor" },
                new { ID = 2, HeroType = "eCommon" })
            .With("worldclearmission",
                new { ID = 11, World = 1, StageNo = 3, HeroType = "eCommon" },
                new { ID = 12, World = 1, StageNo = 3, HeroType = "eTavor" })
            .Load();
        var quest = tables.Tables.quest;
        var hero = Enum.Parse<EHeroType>(name);
        // The search begins at 0, as the list is still empty, and each id found leads to the next
        // higher one. Null ends the chain.
        var found = new List<long>();
        while (quest.GetNextQuest(found.LastOrDefault(), hero) is { } next) found.Add(next.ID);
        Assert.Equal(chain, string.Join(' ', found));
        // World 1 in the table is eWorld2, since worlds count from 0. A mission made for the hero
        // goes before the common one.
        Assert.Equal(ofChapter, quest.FindWorldClearMission(EWorld.eWorld2, 3, hero)!.ID);
        Assert.Null(quest.FindWorldClearMission(EWorld.eWorld1, 3, hero));
    }
}
