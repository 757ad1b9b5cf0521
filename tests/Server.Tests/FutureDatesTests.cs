/*
 * Shows that dates written while the clock was wrong do no lasting harm to seasons, passes,
 * tickets, time boxes and letters. PlayAYearAhead does the common part: it signs in with the clock
 * ahead, lets the test play, sets the clock back and signs in again. The tests then look at the
 * client's copy, and often move the clock on from the true day to see that time goes on normally.
 */
namespace Velmora.Server.Tests;

/// <summary>A player starts the game once while the clock is a year ahead, and then sets it right.</summary>
public sealed class FutureDatesTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The second sign-in is needed because it is the first request under the corrected clock, and
    /// gives the client the corrected state. The action, if there is one, runs while the clock is
    /// still ahead.
    /// </summary>
    void PlayAYearAhead(TestClient player, Action? play = null)
    {
        var today = server.Now;
        server.Now = today.AddYears(1);
        player.SignIn();
        play?.Invoke();
        server.Now = today;
        player.SignIn();
        player.AssertIsUpToDate();
    }

    [Fact]
    public void The_ladder_goes_on_with_points_and_claims_and_its_next_season_begins()
    {
        var player = server.SignInNewPlayer();
        for (int win = 0; win < 4; win++) WinRankGame(player);
        PlayAYearAhead(player, () =>
        {
            WinRankGame(player);
            Assert.Null(TakeRankReward(player, 1100).errorDesc);
        });
        // The season is that of the true month again, not the one a year later.
        Assert.Equal((202605, 1100), (Rank(player).RankGameSeasonNo, Rank(player).RankGamePoint));

        // One was claimed, the others followed by post when the season seemed to end.
        for (int win = 0; win < 3; win++) WinRankGame(player);
        // Three wins bring the points up again, but rewards that were already paid must not be
        // paid twice.
        foreach (int score in (int[])[1100, 1200, 1400]) Assert.NotNull(TakeRankReward(player, score).errorDesc);
        for (int win = 0; win < 2; win++) WinRankGame(player);
        // The reward for 1600 has not been paid before, so it shows that the refusals above do not
        // block the whole ladder.
        Assert.Null(TakeRankReward(player, 1600).errorDesc);

        server.Now = server.Now.AddMonths(1);
        player.SignIn();
        Assert.Equal((202606, 1100), (Rank(player).RankGameSeasonNo, Rank(player).RankGamePoint));
    }

    [Fact]
    public void A_paid_pass_comes_back_and_ends_with_its_month()
    {
        var player = server.SignInNewPlayer();
        player.GiveItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
        PlayAYearAhead(player);
        Assert.Equal(1, player.Copy.inventory.BattlePassTicket);

        // The pass has to end with the true month. If it had kept a date from the year ahead, it
        // would still be there now.
        server.Now = server.Now.AddMonths(1);
        player.SignIn();
        Assert.Equal(0, player.Copy.inventory.BattlePassTicket);
    }

    [Fact]
    public void A_clock_that_falls_back_to_its_first_year_takes_neither_pass_nor_points()
    {
        var player = server.SignInNewPlayer();
        player.GiveItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
        for (int win = 0; win < 4; win++) WinRankGame(player);
        var before = Seasons();
        var today = server.Now;
        // A clock far behind is the opposite case: the present season then lies in the future, and
        // must not be taken for a wrong one and thrown away.
        server.Now = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        player.SignIn();
        server.Now = today;
        player.SignIn();
        Assert.Equal(before, Seasons());

        (long, long, int, int) Seasons() => (
            player.Copy.inventory.BattlePassTicket, player.Copy.account.battlePass.dbBattlePass.KillCount,
            Rank(player).RankGameSeasonNo, Rank(player).RankGamePoint);
    }

    [Fact]
    public void Tickets_that_were_spent_refill_from_today_on()
    {
        const long Stamp = 4007, FreeBox = ItemInfoManager.RANKGAME_FREE_REWARD_TICKET_ITEM_ID;
        var player = server.SignInNewPlayer();
        PlayAYearAhead(player, () =>
        {
            player.Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ()).Good();
            player.Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = 54, ticket = true }).Good();
        });
        // Both were used up under the wrong clock. Four hours later only the free box is back, and
        // after another day the stamp is too, while the box stays at one. Counted from the year
        // ahead, neither would return for a year.
        Assert.Equal((0, 0), Left());
        server.Now = server.Now.AddHours(4);
        Assert.Equal((0, 1), Left());
        server.Now = server.Now.AddDays(1);
        Assert.Equal((1, 1), Left());

        (long, long) Left() => (player.Copy.inventory.GetItemCount(Stamp), player.Copy.inventory.GetItemCount(FreeBox));
    }

    [Fact]
    public void The_first_time_box_starts_now_and_the_others_after_it()
    {
        const long Box = 29011;     // an hour
        var player = server.SignInNewPlayer();
        PlayAYearAhead(player, () => player.GiveItem(Box, 2));
        player.GiveItem(Box, 1);
        var starts = player.Copy.inventory.FindItemsByItemType(EItemType.eTimeRewardBox)
            .Select(box => (box.ServerUpdateDate - server.Now).TotalHours);
        // The two boxes from the year ahead must move to the present, at 0 and 1 hours from now,
        // and the new one queues behind them at 2. Left where they were, they would start about
        // 8760 hours from now.
        Assert.Equal([0, 1, 2], starts.Order());
    }

    [Fact]
    public void Letters_that_seemed_to_expire_are_there_again()
    {
        var player = server.SignInNewPlayer();
        for (int run = 0; run < 3; run++) player.Begin();
        server.Now = server.Now.AddDays(1);
        player.Ask<RESET_DAILY_DATA_ACK>(new RESET_DAILY_DATA_REQ()).Good();
        var letters = Letters();
        // An empty set is a subset of every other, so without this check the test could pass with
        // no letters at all.
        Assert.NotEmpty(letters);
        PlayAYearAhead(player);
        Assert.Subset(Letters(), letters);

        HashSet<long> Letters() => [.. player.Copy.account.postBox.accountPosts.Select(post => post.PostUID)];
    }

    static void WinRankGame(TestClient player)
    {
        player.Begin(DungeonType.RANKGAME);
        player.Win().Good();
    }

    static DB_AccountRankGame Rank(TestClient player) => player.Copy.account.rankGameData.rankgame;

    /// <summary>
    /// Hands back the answer unchecked, since callers expect refusals too: errorDesc is null when
    /// the reward was granted.
    /// </summary>
    static RANK_GAME_QUEST_REWARD_ACK TakeRankReward(TestClient player, int score)
    {
        var quest = new DB_RankGameQuest { QuestID = score, EventCount = 1 };
        return player.Ask<RANK_GAME_QUEST_REWARD_ACK>(new RANK_GAME_QUEST_REWARD_REQ { questData = quest });
    }
}
