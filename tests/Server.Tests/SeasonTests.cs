/*
 * Drives a server through month ends with a test client and checks what becomes of battle pass and
 * ladder. Tests set server.Now by hand, so a season ends when the clock crosses into another
 * month. Requests go through the client, and the checks read player.Copy, the client's own view of
 * the account, or the reply itself. Win and TakeRankReward are the shared steps: the first earns
 * ladder points, the second claims the reward for a score.
 */
namespace Velmora.Server.Tests;

public sealed class SeasonTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so a clock moved in one test doesn't reach
    /// another.
    /// </summary>
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_month_ends_while_somebody_plays()
    {
        // Two hours later it is 00:50 UTC on 1 June, so the step further down crosses the month in
        // the middle of play.
        server.Now = new(2026, 5, 31, 22, 50, 0, DateTimeKind.Utc);
        var player = server.SignInNewPlayer();
        player.GiveItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
        for (int win = 0; win < 7; win++) Win(player);
        Assert.Equal(1700, Rank(player).RankGamePoint);
        Assert.Equal(1000, Rank(player).RankGameMaxPoint);
        // The points stand at 1700: 1200 is reached and can be claimed once, while 3000 is out of
        // reach.
        Assert.Null(TakeRankReward(player, 1200).errorDesc);
        Assert.NotNull(TakeRankReward(player, 1200).errorDesc);
        Assert.NotNull(TakeRankReward(player, 3000).errorDesc);

        server.Now = server.Now.AddHours(2);
        player.Ask<BATTLEPASS_UPDATE_SEASON_ACK>(new BATTLEPASS_UPDATE_SEASON_REQ()).Good();
        var pass = player.Copy.account.battlePass.dbBattlePass;
        Assert.Equal(6, pass.SeasonNumber);
        Assert.Equal(0, pass.KillCount);
        Assert.Equal(0, player.Copy.inventory.BattlePassTicket);
        // This win brings 1300. Seven wins led from 1000 to 1700, so a win is worth 100 and the
        // new season began at 1200, not at 1000 or 1700.
        Win(player);
        Assert.Equal(202606, Rank(player).RankGameSeasonNo);
        Assert.Equal(1300, Rank(player).RankGamePoint);
        Assert.NotNull(TakeRankReward(player, 1100).errorDesc);      // below the points with which this season began
        Assert.Null(TakeRankReward(player, 1200).errorDesc);
        player.AssertIsUpToDate();
    }

    [Fact]
    public void A_clock_that_moves_into_a_month_played_before_brings_back_what_was_claimed_there()
    {
        server.Now = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);
        var player = server.SignInNewPlayer();
        player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 0 }).Good();
        // The free reward was claimed in May, so LastFreeID must be 1 there and 0 in June. The
        // second visit to June shows that going back to May didn't carry the claim over.
        foreach (var (month, claimed) in new[] { (6, 0), (5, 1), (6, 0) })
        {
            server.Now = new(2026, month, 21, 12, 0, 0, DateTimeKind.Utc);
            Win(player);
            var pass = player.Copy.account.battlePass;
            Assert.Equal(month, pass.dbBattlePass.SeasonNumber);
            Assert.Equal(month, pass.dbBattlePassClear.SeasonNumber);
            Assert.Equal(claimed, pass.dbBattlePassClear.LastFreeID);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_the_pass_still_owes_at_the_end_of_its_season_follows_by_post_once(bool hasTicket)
    {
        server.Now = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);
        var player = server.SignInNewPlayer();
        if (hasTicket)
        {
            player.GiveItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
            player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 0 }).Good();
        }
        // This list is held from before the season ends, and later replies have to add to it.
        // Skip(known) then leaves just the letters that came since.
        var letters = player.Copy.account.postBox.accountPosts;
        int known = letters.Count;

        // The clock passes over June altogether, yet the rewards of season 5 must still arrive.
        // The second request must post nothing more.
        server.Now = new(2026, 7, 2, 12, 0, 0, DateTimeKind.Utc);
        for (int i = 0; i < 2; i++)
            player.Ask<BATTLEPASS_UPDATE_SEASON_ACK>(new BATTLEPASS_UPDATE_SEASON_REQ()).Good();

        // With a ticket the free reward was already claimed, so the cash and special rewards are
        // owed. Without one, just the free reward is.
        var first = GameInfoManager.Instance.battlePass.GetPassInfo(5, 1)!;
        (long, long)[] owed = hasTicket
            ? [(first.CashRewardID, first.CashRewardCount), (first.SpecialRewardID, first.SpecialRewardCount)]
            : [(first.FreeRewardID, first.FreeRewardCount)];
        Assert.Equal(owed, letters.Skip(known).Select(letter => (letter.ItemID, letter.ItemCount)));

        // What was posted can't be claimed with the clock set back either.
        server.Now = new(2026, 5, 21, 12, 0, 0, DateTimeKind.Utc);
        // With a ticket in the bag, the lack of one can't be the reason for the refusal below.
        player.GiveItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
        var posted = new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = hasTicket ? 1 : 0 };
        Assert.True(player.Ask<BATTLE_PASS_REWARD_ACK>(posted).IsError());
    }

    [Fact]
    public void Ladder_rewards_that_were_not_claimed_follow_by_post_once()
    {
        server.Now = new(2026, 5, 31, 12, 0, 0, DateTimeKind.Utc);
        var player = server.SignInNewPlayer();
        // Three wins lead from 1000 to 1300. The 1100 reward is claimed by hand, so it must be
        // missing from the post.
        for (int win = 0; win < 3; win++) Win(player);
        TakeRankReward(player, 1100).Good();

        server.Now = server.Now.AddDays(1);
        for (int lobbyVisit = 0; lobbyVisit < 2; lobbyVisit++)
        {
            player.Ask<POSTBOX_UPDATE_ACK>(new POSTBOX_UPDATE_REQ()).Good();
            player.Ask<RANK_DATA_ACK>(new RANK_DATA_REQ { rankType = RankTableType.RankGame, myData = true }).Good();
            // A new account has other letters too, so the subject picks out those of the ladder.
            // Order sorts the pairs by item and then by count, which makes the order of posting
            // irrelevant.
            var posted =
                from letter in player.Copy.account.postBox.accountPosts
                where letter.PostSubject.Contains("left this")
                select (letter.ItemID, letter.ItemCount);
            Assert.Equal([(ItemInfoManager.ITEMID_CASH, 20L), (ItemInfoManager.ITEMID_GOLD, 3000L)], posted.Order());
        }
    }

    [Fact]
    public void The_first_look_at_a_new_seasons_ladder_shows_the_player_too()
    {
        server.Now = new(2026, 5, 31, 12, 0, 0, DateTimeKind.Utc);
        var player = server.SignInNewPlayer();
        player.Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = "Mara" }).Good();

        server.Now = server.Now.AddDays(1);
        // The player hasn't won anything in June, so the request itself must bring the player onto
        // the new ladder.
        var ladder = player.Ask<RANK_DATA_ACK>(new RANK_DATA_REQ { rankType = RankTableType.RankGame }).Good();
        Assert.Contains(ladder.topRank!.rankData!, place => place.accountData.nickName == "Mara");
    }

    static void Win(TestClient player)
    {
        player.Begin(DungeonType.RANKGAME);
        var rank = player.Win().Good().rank!;
        Assert.Equal(Rank(player).RankGamePoint, rank.score);
    }

    static DB_AccountRankGame Rank(TestClient player) => player.Copy.account.rankGameData.rankgame;

    /// <summary>
    /// The score serves as QuestID. The reply is returned unchecked, because callers expect
    /// refusals as well: errorDesc is null on success.
    /// </summary>
    static RANK_GAME_QUEST_REWARD_ACK TakeRankReward(TestClient player, int score)
    {
        var quest = new DB_RankGameQuest { QuestID = score, EventCount = 1 };
        return player.Ask<RANK_GAME_QUEST_REWARD_ACK>(new RANK_GAME_QUEST_REWARD_REQ { questData = quest });
    }
}
