/*
 * Tests what a change of month does to the battle pass and the rank game, at moments chosen by
 * setting the clock. Progress is made in one request, the clock is moved, and the account is
 * loaded again, by which time the new season must be in force. Going back in time must neither
 * lose nor hand out anything, and buying a pass is shut around the turn of the month.
 */
using Velmora.Data;

namespace Velmora.Account.Tests;

public class SeasonTests
{
    /// <summary>
    /// Parsing a time with a Z gives local time, so it is turned back; the result does not depend
    /// on the zone of the machine.
    /// </summary>
    static DateTime Utc(string time) => DateTime.Parse(time).ToUniversalTime();

    // What was reached at noon of December 20th, 2026.
    [Theory]
    [InlineData("2026-12-31T23:59:59Z", 12, 30, 1, 1800, 1000, true)]
    [InlineData("2027-01-01T00:00:00Z", 13, 0, 0, 1300, 1300, false)]
    [InlineData("2027-06-01T00:00:00Z", 18, 0, 0, 1300, 1300, false)]
    public void A_new_month_starts_the_pass_and_the_rank_game_anew(
        string time, int season, int kills, int tickets, int points, int bestPoints, bool isReached)
    {
        using var server = new GameServer { Now = Utc("2026-12-20T12:00Z") };
        server.Request(a =>
        {
            a.inventory.IncreaseItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
            a.account.battlePass.IncreaseKillCount(30);
            a.account.battlePass.UpdateClearData(2, (int)BattlePassInfoManager.BPRewardType.Free);
            a.account.rankGameData.ChangeRankGamePoint(1800, 202612);
            a.account.rankGameData.UpdateQuest(1800, 202612);
        });
        server.Now = Utc(time);
        var account = server.Load().account;
        var inventory = server.Load().inventory;

        var pass = account.battlePass.dbBattlePass;
        // Seasons are counted on by month: 12 in December, 13 in January, 18 in June.
        Assert.Equal(season, pass.SeasonNumber);
        Assert.Equal(kills, pass.KillCount);
        Assert.Equal(tickets, inventory.BattlePassTicket);
        Assert.Equal(kills == 0 ? 0 : 2, account.battlePass.dbBattlePassClear.LastFreeID);

        var rank = account.rankGameData.rankgame;
        var quests = account.rankGameData.quests;
        Assert.Equal(server.Now.GetMonthID(), rank.RankGameSeasonNo);
        // The points come down once, from 1800 to 1300, even when six months have passed at the
        // next load.
        Assert.Equal(points, rank.RankGamePoint);
        Assert.Equal(bestPoints, rank.RankGameMaxPoint);
        Assert.Equal(isReached, quests.Count > 0);
        Assert.All(quests, quest => Assert.InRange(quest.QuestID, 0, 1800));
    }

    [Fact]
    public void A_clock_that_was_wrong_for_a_while_costs_nothing_and_pays_nothing_twice()
    {
        const int Threshold = 1200;
        const long WeeklyOffer = 2123;
        var right = Utc("2026-12-20T12:00Z");
        using var server = new GameServer { Now = right };
        server.Request(a =>
        {
            a.inventory.IncreaseItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
            a.inventory.DecreaseItem(WeeklyOffer, 2);
            a.account.rankGameData.ChangeRankGamePoint(1800, 202612);
            a.account.rankGameData.UpdateQuest(1800, 202612);
            a.account.rankGameData.GetQuestData(Threshold)!.RewardState = 1;
            // RewardState was changed in the object; this call hands it to the database, where
            // later requests find it.
            a.account.rankGameData.database!.Update_RankGameQuest(a.account.rankGameData.GetQuestData(Threshold)!);
        });
        // December has begun with 1000 points, so November had 1500 at most.
        foreach (var (time, points) in new[] { (Utc("2026-11-03Z"), 1500), (right, 1800) })
        {
            server.Now = time;
            server.Request(a =>
            {
                var rank = a.account.rankGameData;
                // Both 1500 and 1800 points reach the quest for 1200. Updating again must leave
                // its reward taken.
                rank.UpdateQuest(rank.rankgame.RankGamePoint, rank.rankgame.RankGameSeasonNo);
                Assert.Equal(points, rank.rankgame.RankGamePoint);
                Assert.Equal(1, rank.GetQuestData(Threshold)!.RewardState);
                Assert.Equal(1, a.inventory.BattlePassTicket);
                // The weekly offer stays used up although the date now lies in another week.
                Assert.Equal(0, a.inventory.GetItemCount(WeeklyOffer));
            });
        }
    }

    // The season began in December.
    [Theory]
    [InlineData("2026-12-31T22:59:59Z", false)]
    [InlineData("2026-12-31T23:00:00Z", true)]
    [InlineData("2027-01-01T00:59:59Z", true)]
    [InlineData("2027-01-01T01:00:00Z", true)]
    [InlineData("2027-01-01T01:00:01Z", false)]
    [InlineData("2027-02-01T00:30:00Z", true)]
    public void Nobody_buys_a_pass_while_the_season_changes(string time, bool isRestricted)
    {
        // Buying is shut from 23:00:00 on the last day of a month until 01:00:00 inclusive. The
        // turn of a later month counts as well: February 1st is shut though the season began in
        // December.
        var pass = new AccountBattlePass();
        pass.Merge(new DB_BattlePass { SeasonStartDate = Utc("2026-12-05Z") });
        using var clock = new ThreadContext { Clock = () => Utc(time) }.Enter();
        Assert.Equal(isRestricted, pass.IsBuyRestrictTime());
    }
}
