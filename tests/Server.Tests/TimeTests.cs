/*
 * Checks what the turn of days, months and years does to an account, by setting server.Now by hand
 * and letting a signed-in TestClient send requests. Their changes are merged into player.Copy, and
 * the assertions read that copy or the answer itself. A second sign-in replaces the copy, so tests
 * that do this read it anew through local functions. Time boxes and shop prices are checked in the
 * same way, with items supplied by cheats, which is why the server is created with allowCheats.
 */
namespace Velmora.Server.Tests;

public sealed class TimeTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    TestClient SignIn(int utcOffset = 0)
    {
        var player = new TestClient(server) { UtcOffset = utcOffset };
        player.SignIn();
        return player;
    }

    static void Give(TestClient player, long item, long amount) =>
        player.Cheat("Velmora_AddItem", new { itemid = item, amount });

    static void AskForNewDay(TestClient player) => player.Ask<RESET_DAILY_DATA_ACK>(new RESET_DAILY_DATA_REQ()).Good();

    [Theory]
    [InlineData(-12)]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(14)]
    public void A_day_begins_at_the_players_midnight(int utcOffset)
    {
        var player = SignIn(utcOffset);
        player.Cheat("AllOpen");

        // A new account's first day is already due and has to be asked for like any later one.
        Assert.True(IsDue());
        AskForNewDay(player);
        Assert.False(IsDue());
        var tasks = GameInfoManager.Instance.quest.table_DailyQuest.GetCurrent();
        Assert.Equal(tasks.Count, player.Copy.account.achieveData.listDailyQuest.Count);

        // Goes to the player's local time, takes the next date there and comes back to UTC. With
        // offset 9, 12:00 UTC is 21:00 local, so the next midnight is 15:00 UTC on the same day;
        // with offset 14 it is already 02:00 on the next day, and midnight falls at 10:00 UTC one
        // day later.
        var midnight = server.Now.AddHours(utcOffset).Date.AddDays(1).AddHours(-utcOffset);
        server.Now = midnight.AddSeconds(-1);
        Assert.False(IsDue());
        server.Now = midnight;
        Assert.True(IsDue());
        AskForNewDay(player);
        Assert.False(IsDue());
        player.AssertIsUpToDate();

        // Reads only the copy. Between two calls nothing but the clock moves, so the counter has
        // to follow the time without a request.
        bool IsDue()
        {
            const long NewDay = ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST;
            return player.Copy.inventory.FindAutoRechargeItem(NewDay)!.GetCount() > 0;
        }
    }

    [Fact]
    public void The_time_reward_pays_what_the_client_has_shown()
    {
        var player = SignIn();

        // The time is deliberately not a whole number of seconds, so that preview and payment must
        // cut it off alike.
        server.Now += TimeSpan.FromHours(10) + TimeSpan.FromMilliseconds(999.9);
        var first = Preview();
        Assert.Equal(first, Claim());

        // The next reward is another one; while its box stands open it can only grow.
        server.Now += TimeSpan.FromHours(10);
        var second = Preview();
        Assert.NotEqual(first, second);
        server.Now += TimeSpan.FromMinutes(30);
        var paid = Claim();
        // Half an hour has passed since the preview, so each amount may be higher than shown but
        // not lower. Items that were paid without having been shown are not looked at.
        Assert.All(second, shown => Assert.InRange(paid[shown.Key], shown.Value, long.MaxValue));

        Dictionary<long, long> Preview() => Counts(ItemInfoManager.CalcTimeReward(
            player.Copy.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.TIME_REWARD_TICKET_ID)!));

        Dictionary<long, long> Claim() =>
            Counts(player.Ask<TIME_REWARD_ACK>(new TIME_REWARD_REQ()).Good().changes.listObtainedItem);

        static Dictionary<long, long> Counts(IEnumerable<DB_Item> items) =>
            items.GroupBy(item => item.ItemID).ToDictionary(same => same.Key, same => same.Sum(item => item.ItemCount));
    }

    [Fact]
    public void The_day_begins_before_anything_counts_or_pays_whenever_the_client_asks_for_it()
    {
        var player = SignIn();
        PlayThreeRuns();
        // The runs count although the client has not yet asked for the day; playing has begun it.
        Assert.True(Claim());
        // This request comes late, in a day that is already under way. It must not clear the
        // claim, so three more runs earn nothing.
        AskForNewDay(player);
        PlayThreeRuns();
        Assert.False(Claim());

        server.Now = server.Now.AddDays(1);
        // Now the runs come before the request on a new day. The claim below succeeds only if they
        // were counted for the new day and the late request did not wipe them out.
        PlayThreeRuns();
        player.AssertIsUpToDate();
        AskForNewDay(player);
        Assert.True(Claim());

        void PlayThreeRuns()
        {
            for (int run = 0; run < 3; run++) player.Begin();
        }

        bool Claim() => !player.Ask<DAILY_QUEST_REWARD_ACK>(new DAILY_QUEST_REWARD_REQ { QuestID = 1 }).IsError();
    }

    [Fact]
    public void After_a_clock_far_ahead_is_set_right_the_next_day_begins_tomorrow()
    {
        var (player, today) = (SignIn(utcOffset: 9), server.Now);
        player.Cheat("AllOpen");
        // Beginning a day here leaves the account with dates three years ahead of the clock that
        // is restored below.
        server.Now = today.AddYears(3);
        AskForNewDay(player);

        server.Now = today;
        player.SignIn();
        // Neither counter may be due at once, nor may they wait until the clock has caught up with
        // those three years.
        Assert.Equal([0, 0], DaysDue());
        server.Now = today.AddHours(3).AddSeconds(-1);
        Assert.Equal([0, 0], DaysDue());
        server.Now = today.AddHours(3);      // midnight for the player
        // Exactly one day is due, however far the clock had jumped.
        Assert.Equal([1, 1], DaysDue());
        AskForNewDay(player);
        player.AssertIsUpToDate();

        // Goes through player.Copy on each call, because the second SignIn has put a new object
        // there.
        long[] DaysDue() => [CountOf(24), CountOf(25)];
        long CountOf(long counter) => player.Copy.inventory.FindAutoRechargeItem(counter)!.GetCount();
    }

    [Fact]
    public void A_finished_task_and_the_milestone_that_it_reaches_come_by_post_when_the_day_ends()
    {
        var player = SignIn();
        // Three runs finish quest 1, and its reward is left unclaimed on purpose.
        for (int i = 0; i < 3; i++) player.Begin();
        var posts = player.Copy.account.postBox.accountPosts;
        // ConvertAll makes a list of its own, so letters that arrive later don't slip into it;
        // posts itself goes on growing.
        var known = posts.ConvertAll(post => post.PostUID);

        // The second day has nothing left to pay and must not post the reward again.
        for (int day = 0; day < 2; day++)
        {
            server.Now = server.Now.AddDays(1);
            AskForNewDay(player);
        }

        var gold = posts.Where(post => !known.Contains(post.PostUID) && post.ItemID == ItemInfoManager.ITEMID_GOLD);
        var quests = GameInfoManager.Instance.quest.table_DailyQuest;
        // One letter carries the gold of task 1 and of milestone 101 together. Single also fails
        // if the second day brought another letter.
        Assert.Equal(quests.Find(1)!.ItemCount + quests.Find(101)!.ItemCount, Assert.Single(gold).ItemCount);
        // The progress towards the milestones has to start from zero again, or the next day would
        // reach them too early.
        Assert.Equal(0, player.Copy.account.achieveData.GetDailyQuestExp());
        player.AssertIsUpToDate();
    }

    [Fact]
    public void A_month_ends_while_somebody_plays()
    {
        // 70 minutes before the month ends in UTC, which is also the player's time here because
        // his offset is 0.
        server.Now = new(2026, 5, 31, 22, 50, 0, DateTimeKind.Utc);
        var player = SignIn();
        Give(player, ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
        for (int win = 0; win < 7; win++) Win(player);
        // RankGameMaxPoint stays at 1000 while seven wins raise the points to 1700, so it is not
        // the highest score reached.
        Assert.Equal((1700, 1000), (Rank(player).RankGamePoint, Rank(player).RankGameMaxPoint));
        Assert.Null(TakeRankReward(player, 1200).errorDesc);
        // Refused because it has just been claimed; the next one because 1700 points don't reach
        // 3000.
        Assert.NotNull(TakeRankReward(player, 1200).errorDesc);
        Assert.NotNull(TakeRankReward(player, 3000).errorDesc);

        // 00:50 on the first of June. The request for the pass comes first; the ladder is looked
        // at only after a win.
        server.Now = server.Now.AddHours(2);
        player.Ask<BATTLEPASS_UPDATE_SEASON_ACK>(new BATTLEPASS_UPDATE_SEASON_REQ()).Good();
        var pass = player.Copy.account.battlePass.dbBattlePass;
        // The pass numbers its season by the month alone, while the ladder below uses year and
        // month, 202606. The kills and the ticket of May are gone.
        Assert.Equal((6, 0), (pass.SeasonNumber, pass.KillCount));
        Assert.Equal(0, player.Copy.inventory.BattlePassTicket);
        Win(player);
        // One win after the turn gives 1300 and not 1800, so the season starts from a lower score
        // instead of carrying on from 1700.
        Assert.Equal((202606, 1300), (Rank(player).RankGameSeasonNo, Rank(player).RankGamePoint));
        Assert.NotNull(TakeRankReward(player, 1100).errorDesc);      // below the points with which this season began
        // The same reward was claimed in May; a claim holds only for its own season.
        Assert.Null(TakeRankReward(player, 1200).errorDesc);
        player.AssertIsUpToDate();
    }

    [Fact]
    public void A_clock_that_moves_into_a_month_played_before_brings_back_what_was_claimed_there()
    {
        server.Now = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);
        var player = SignIn();
        // Claims the first free reward of May. This is the claim that has to be found again below.
        player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 0 }).Good();
        // June knows no claim, May must show its old one, and the second visit to June must not
        // have taken it over from May.
        foreach (var (month, claimed) in new[] { (6, 0), (5, 1), (6, 0) })
        {
            server.Now = new(2026, month, 21, 12, 0, 0, DateTimeKind.Utc);
            // No season update is asked for; playing a game has to switch the season by itself.
            Win(player);
            var pass = player.Copy.account.battlePass;
            Assert.Equal((month, month), (pass.dbBattlePass.SeasonNumber, pass.dbBattlePassClear.SeasonNumber));
            Assert.Equal(claimed, pass.dbBattlePassClear.LastFreeID);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_the_pass_still_owes_at_the_end_of_its_season_follows_by_post_once(bool hasTicket)
    {
        server.Now = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);
        var player = SignIn();
        // With a ticket the free reward is claimed by hand, which leaves the cash and the special
        // reward. Without one, only the free reward is owed.
        if (hasTicket)
        {
            Give(player, ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
            player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 0 }).Good();
        }
        var letters = player.Copy.account.postBox.accountPosts;
        int known = letters.Count;

        // June is skipped altogether, so the debts of May must be settled even if the next season
        // seen is not the following one. The request is sent twice to show that only the first
        // posts anything.
        server.Now = new(2026, 7, 2, 12, 0, 0, DateTimeKind.Utc);
        for (int i = 0; i < 2; i++)
            player.Ask<BATTLEPASS_UPDATE_SEASON_ACK>(new BATTLEPASS_UPDATE_SEASON_REQ()).Good();

        var first = GameInfoManager.Instance.battlePass.GetPassInfo(5, 1)!;
        (long, long)[] owed = hasTicket
            ? [(first.CashRewardID, first.CashRewardCount), (first.SpecialRewardID, first.SpecialRewardCount)]
            : [(first.FreeRewardID, first.FreeRewardCount)];
        // Skip relies on new letters being added at the end of the list. Comparing the whole rest
        // also catches surplus letters and a wrong order.
        Assert.Equal(owed, letters.Skip(known).Select(letter => (letter.ItemID, letter.ItemCount)));

        // What was posted can't be claimed with the clock set back either.
        server.Now = new(2026, 5, 21, 12, 0, 0, DateTimeKind.Utc);
        // With a ticket in hand, the refusal can't be put down to a missing one.
        Give(player, ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1);
        var posted = new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = hasTicket ? 1 : 0 };
        Assert.True(player.Ask<BATTLE_PASS_REWARD_ACK>(posted).IsError());
    }

    [Fact]
    public void Ladder_rewards_that_were_not_claimed_follow_by_post_once()
    {
        server.Now = new(2026, 5, 31, 12, 0, 0, DateTimeKind.Utc);
        var player = SignIn();
        for (int win = 0; win < 3; win++) Win(player);
        // Claimed by hand, so this reward must be absent from the letters below.
        TakeRankReward(player, 1100).Good();

        server.Now = server.Now.AddDays(1);
        // A visit asks for the post and for the ladder, and either could trigger the posting.
        // After the second visit the list must still hold the same two letters.
        for (int lobbyVisit = 0; lobbyVisit < 2; lobbyVisit++)
        {
            player.Ask<POSTBOX_UPDATE_ACK>(new POSTBOX_UPDATE_REQ()).Good();
            player.Ask<RANK_DATA_ACK>(new RANK_DATA_REQ { rankType = RankTableType.RankGame, myData = true }).Good();
            var posted =
                from letter in player.Copy.account.postBox.accountPosts
                where letter.PostSubject.Contains("left this")
                select (letter.ItemID, letter.ItemCount);
            // Order sorts the pairs by item ID first, so the check doesn't depend on the order in
            // which the letters arrived.
            Assert.Equal([(ItemInfoManager.ITEMID_CASH, 20L), (ItemInfoManager.ITEMID_GOLD, 3000L)], posted.Order());
        }
    }

    [Fact]
    public void The_first_look_at_a_new_seasons_ladder_shows_the_player_too()
    {
        server.Now = new(2026, 5, 31, 12, 0, 0, DateTimeKind.Utc);
        var player = SignIn();
        player.Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = "Mara" }).Good();

        server.Now = server.Now.AddDays(1);
        // The player has not played or sent any other request in June, so this very request has to
        // enter him before the list is drawn up.
        var ladder = player.Ask<RANK_DATA_ACK>(new RANK_DATA_REQ { rankType = RankTableType.RankGame }).Good();
        Assert.Contains(ladder.topRank!.rankData!, place => place.accountData.nickName == "Mara");
    }

    [Fact]
    public void A_clock_that_jumps_ahead_and_back_brings_no_letter_to_everybody_twice()
    {
        var newYear = new DateTime(2027, 1, 1, 12, 0, 0, DateTimeKind.Utc);
        server.Now = newYear;
        var player = SignIn();
        var letter = Assert.Single(Letters());
        // Claimed, so that a second letter can't be mistaken for the first one still lying there.
        player.Ask<POSTBOX_CLAIM_ACK>(new POSTBOX_CLAIM_REQ { uidPost = letter.PostUID }).Good();

        // First 60 days ahead, then back to the day after New Year, with a sign-in each time. The
        // later visit must not make the server forget that this letter was already delivered.
        foreach (int day in (int[])[60, 1])
        {
            server.Now = newYear.AddDays(day);
            player.SignIn();
        }
        Assert.Empty(Letters());

        // Evaluated afresh on each call, because SignIn replaces the copy and with it the list of
        // letters.
        IEnumerable<DB_AccountPost> Letters() =>
            player.Copy.account.postBox.accountPosts.Where(post => post.SystemSendUID == 6);
    }

    static void Win(TestClient player)
    {
        player.Begin(DungeonType.RANKGAME);
        var rank = player.Win().Good().rank!;
        // Ask has merged the answer by now, so this compares the score in the answer with the
        // points in the copy.
        Assert.Equal(Rank(player).RankGamePoint, rank.score);
    }

    static DB_AccountRankGame Rank(TestClient player) => player.Copy.account.rankGameData.rankgame;

    /// <summary>
    /// The score doubles as the quest's ID. The answer is returned unchecked, since callers also
    /// expect refusals.
    /// </summary>
    static RANK_GAME_QUEST_REWARD_ACK TakeRankReward(TestClient player, int score)
    {
        var quest = new DB_RankGameQuest { QuestID = score, EventCount = 1 };
        return player.Ask<RANK_GAME_QUEST_REWARD_ACK>(new RANK_GAME_QUEST_REWARD_REQ { questData = quest });
    }

    [Fact]
    public void Time_boxes_open_one_after_the_other()
    {
        const long Box = 29011, LongBox = 29012;     // an hour and 15 gems; three hours
        var player = SignIn();
        Give(player, Box, 4);
        Give(player, ItemInfoManager.ITEMID_CASH, 100);
        var (bag, info) = (player.Copy.inventory, GameInfoManager.Instance.timeRewardBox.GetInfoByItemID(Box)!);

        // Only one box runs at a time, and a fourth is not kept.
        Assert.Equal([false, true, true], Boxes().Select(TimeRewardBoxInfo.IsStandBy));
        server.Now = server.Now.AddMinutes(20);
        Assert.NotNull(Open(Boxes()[0]).errorDesc);
        // A third of the hour has passed, so two thirds of the 15 gems are due: 100 - 10 = 90.
        Assert.Null(Open(Boxes()[0], cash: true).errorDesc);
        Assert.Equal(90, bag.Cash);
        // The next box starts when the one before it is opened, not when it was received, and so
        // gets its full hour.
        Assert.Equal(server.Now.AddMinutes(60), info.GetEndTime(Boxes()[0]));
        Assert.Null(Open(Boxes()[1], ads: true).errorDesc);      // still queued
        server.Now = server.Now.AddMinutes(60);
        // Its time is up, so it opens without payment and the gems stay at 90. The bag is then
        // empty, and the long box given next starts at once.
        Assert.Null(Open(Boxes()[0]).errorDesc);
        Assert.Equal(90, bag.Cash);

        Give(player, LongBox, 1);
        // Three hours are too many for an advertisement to skip; after one hour of waiting, two
        // are left and it works.
        Assert.NotNull(Open(Boxes()[0], ads: true).errorDesc);
        server.Now = server.Now.AddMinutes(60);
        Assert.Null(Open(Boxes()[0], ads: true).errorDesc);
        player.AssertIsUpToDate();

        // The oldest date comes first, which puts the running box at index 0. Indexes shift after
        // each opening, so callers ask again.
        DB_Item[] Boxes() =>
            [.. bag.FindItemsByItemType(EItemType.eTimeRewardBox).OrderBy(box => box.ServerUpdateDate)];

        TIME_REWARD_BOX_REWARD_ACK Open(DB_Item box, bool cash = false, bool ads = false) =>
            player.Ask<TIME_REWARD_BOX_REWARD_ACK>(
                new TIME_REWARD_BOX_REWARD_REQ { uid = box.ItemUID, openByCash = cash, openByAds = ads });
    }

    [Fact]
    public void The_shop_takes_its_own_price()
    {
        var player = SignIn();
        Give(player, ItemInfoManager.ITEMID_GOLD, 200_000);
        var bag = player.Copy.inventory;

        // Offer 54 takes a ticket, whether the client says so or not; offer 22 can be had three times a week.
        Assert.Null(Buy(54).errorDesc);
        Assert.Equal(0, bag.GetItemCount(2017));
        // The only ticket went with the first purchase, so saying that there is one doesn't help.
        Assert.NotNull(Buy(54, ticket: true).errorDesc);
        for (int i = 0; i < 3; i++) Assert.Null(Buy(22).errorDesc);
        Assert.Equal((81_000, 300), (bag.Gold, bag.Cash));
        // There is gold left, so it is the limit of three that stops the fourth purchase.
        Assert.NotNull(Buy(22).errorDesc);

        // Dungeon entries have a request of their own, with a daily limit. A second pass would bring nothing.
        Give(player, ItemInfoManager.ITEMID_CASH, 2000);
        // With 2300 gems in hand the refusals can't come from a lack of money.
        Assert.NotNull(Buy(71).errorDesc);
        Assert.NotNull(Buy(72).errorDesc);
        Assert.Null(Buy(86).errorDesc);
        Assert.NotNull(Buy(86).errorDesc);
        // Only the one successful purchase, at 680, is charged. The 1620 left would have paid for
        // a second pass, so that was refused for another reason.
        Assert.Equal(2300 - 680, bag.Cash);
        player.AssertIsUpToDate();

        SHOP_BUYITEM_ACK Buy(long offer, bool ticket = false) =>
            player.Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = offer, ticket = ticket });
    }
}
