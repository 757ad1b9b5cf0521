/*
 * Tests that a spell with a wrong server clock neither costs a player anything nor pays anything
 * twice. Nearly all tests go through SignInWithWrongClock, which moves server.Now, signs in,
 * optionally plays, and then puts the time back and signs in again. After that they read the
 * player's copy of the account, or compare a whole run with one in which the clock was right or
 * the player stayed away. The cases share the game's calendar: seasons change with the month, and
 * tests cross that border by adding days or months to server.Now.
 */
using Dapper;

namespace Velmora.Server.Tests;

/// <summary>The clock is wrong for a while, and the player signs in with it.</summary>
public sealed class WrongClockTests : IDisposable
{
    /// <summary>
    /// Given directly with GiveItem, a pass skips the shop; PassOffer is the way through the shop,
    /// which needs cash.
    /// </summary>
    const long Pass = ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET;
    const int PassOffer = 86;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so cases share no accounts and no
    /// clock. Two runs within one case do share this server.
    /// </summary>
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    /// <param name="by">How wrong the clock is, one time after the other.</param>
    void SignInWithWrongClock(TestClient player, Action? play = null, params IEnumerable<TimeSpan> by)
    {
        // Errors are all measured from this one moment and don't add up: "8.00:00 40.00:00" means
        // 8 days ahead and then 40 days ahead, not 48. With no errors at all, only the last
        // sign-in with the right clock remains.
        var right = server.Now;
        foreach (var error in by)
        {
            server.Now = right + error;
            player.SignIn();
            play?.Invoke();
        }
        // The clock must be right again before the last sign-in, since that is the one in which
        // the server has to mend what the wrong dates did. Callers can rely on server.Now being
        // the same as before.
        server.Now = right;
        player.SignIn();
        player.AssertIsUpToDate();
    }

    // ---- seasons ----

    [Theory]
    [InlineData("24 12:00", "8.00:00")]
    [InlineData("24 12:00", "8.00:00", true)]
    [InlineData("24 12:00", "40.00:00")]
    [InlineData("24 12:00", "400.00:00")]
    [InlineData("24 12:00", "8.00:00 40.00:00 400.00:00")]
    [InlineData("24 12:00", "-40.00:00")]
    [InlineData("31 20:00", "9:00")]
    [InlineData("31 23:59:58", "0:00:05")]
    [InlineData("31 23:59:58", "0:00:05 -0:00:01 0:00:09")]
    public void Seasons_bring_the_same_as_if_it_had_always_been_right(
        string time, string errors, bool buysPassAfterwards = false)
    {
        // Both runs use the same server but a new client each, and the second sets the clock back
        // to April itself. Its errors are written as days.hours:minutes, so "8.00:00" leads from
        // 24 May to 1 June, and "0:00:05" from two seconds before midnight to three seconds after
        // it.
        var expected = LiveThrough(time, [], buysPassAfterwards);
        Assert.Equal(expected, LiveThrough(time, errors.Split(' ').Select(TimeSpan.Parse), buysPassAfterwards));
    }

    /// <summary>Plays in May, before and after the clock is wrong.</summary>
    /// <returns>How the seasons go, and what follows by post.</returns>
    List<string> LiveThrough(string time, IEnumerable<TimeSpan> errors, bool buysPassAfterwards)
    {
        var notes = new List<string>();
        // Keyed by the letter's id, because the same letter is seen again at later sign-ins and
        // must count once.
        var letters = new Dictionary<long, DB_AccountPost>();
        var player = new TestClient(server) { UtcOffset = 0 };
        // The first sign-in is in April, so the account has already been through a change of
        // season when May is played.
        GoTo("04-20 12:00");
        GoTo("05-20 12:00");
        if (!buysPassAfterwards) player.GiveItem(Pass, 1);
        for (int win = 0; win < 11; win++) WinRankGame(player);
        WinRun(player);
        // The case that buys its pass afterwards has none yet, and this must still answer well:
        // track 0 needs no pass.
        player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 0 }).Good();

        GoTo($"05-{time}");
        SignInWithWrongClock(player, by: errors);
        // Notes are taken only with the right clock. What the player saw in between isn't
        // compared, and both runs have equally many notes.
        Note();
        if (buysPassAfterwards) player.GiveItem(Pass, 1);
        WinRankGame(player);
        for (int win = 0; win < 3; win++) WinRun(player);
        // A visit early in each of the next months lets the seasons of May and later end, so that
        // their letters arrive and are collected.
        foreach (int month in (int[])[6, 7, 8]) GoTo($"0{month}-02 12:00");
        // Totals for each item are compared and not single letters, so it doesn't matter over how
        // many letters a reward is spread.
        var sums = letters.Values.GroupBy(letter => letter.ItemID);
        return [.. notes, .. sums.Select(same => $"{same.Key}: {same.Sum(letter => letter.ItemCount)}").Order()];

        void GoTo(string day)
        {
            // Parse turns a time with Z into the machine's local time; ToUniversalTime turns it
            // back, so the test gives the same on a machine in any time zone.
            server.Now = DateTime.Parse($"2026-{day}Z").ToUniversalTime();
            player.SignIn();
            Note();
        }

        void Note()
        {
            var (account, bag) = (player.Copy.account, player.Copy.inventory);
            var (rank, pass) = (account.rankGameData.rankgame, account.battlePass.dbBattlePass);
            notes.Add($"ladder {rank.RankGameSeasonNo}: {rank.RankGamePoint} points; "
                + $"pass {pass.SeasonNumber}: {pass.KillCount} kills, {bag.BattlePassTicket} paid");
            foreach (var letter in account.postBox.accountPosts)
                if (letter.PostSubject.Contains("left this")) letters[letter.PostUID] = letter;
        }
    }

    // On the last evening of May the player buys passes and wins with a clock that is ahead.
    [Theory]
    [InlineData("9:00", 0)]
    [InlineData("9:00", 2)]
    [InlineData("8.00:00", 1)]
    [InlineData("40.00:00", 0)]
    [InlineData("8.00:00 40.00:00", 2)]
    [InlineData("70.00:00 9:00", 0)]
    public void What_was_won_ahead_is_paid_also_to_whoever_is_away_in_that_month(string errors, int claims) =>
        Assert.Equal(WinAhead(errors, claims, isAway: false), WinAhead(errors, claims, isAway: true));

    /// <returns>What comes by post, and how many passes are left.</returns>
    List<string> WinAhead(string errors, int claims, bool isAway)
    {
        // An array, since the errors are gone through twice: here as wrong clocks, and later as
        // the days of the visits.
        TimeSpan[] ahead = [.. errors.Split(' ').Select(TimeSpan.Parse)];
        // Four hours before June: 9 hours ahead is 1 June 05:00, 8 days is 8 June, 40 days is 10
        // July and 70 days is 9 August.
        server.Now = new(2026, 5, 31, 20, 0, 0, DateTimeKind.Utc);
        var player = server.SignInNewPlayer();
        var letters = new Dictionary<long, DB_AccountPost>();
        player.GiveItem(ItemInfoManager.ITEMID_CASH, 2000);
        for (int win = 0; win < 2; win++) WinRankGame(player);
        SignInWithWrongClock(player, by: ahead, play: () =>
        {
            // This runs once for each error, and a pass may be on sale in one round and not in the
            // next. Buying without asking would make Good fail.
            if (player.Copy.account.battlePass.IsOnSale(player.Copy.inventory))
                player.Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = PassOffer }).Good();
            for (int win = 0; win < 2; win++) WinRankGame(player);
            while (player.Copy.account.battlePass.dbBattlePass.KillCount < 1000) WinRun(player);
            // With 0 claims all is left to the post, 1 claims on track 0 only, and 2 on both
            // tracks.
            for (int track = 0; track < claims; track++)
                player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = track }).Good();
        });
        ReadPost();
        // Sorted, so that the visits go forward in time even for "70.00:00 9:00". The list is
        // filled at once, while server.Now is still 31 May; the loop below changes it.
        DateTime[] monthsAhead = isAway ? [] : [.. ahead.Order().Select(error => server.Now + error)];
        // Both players come on 31 October. The one who is away sees nothing of the months between,
        // and must still get the same by post.
        foreach (var day in monthsAhead.Append(server.Now.AddMonths(5)))
        {
            server.Now = day;
            player.SignIn();
            ReadPost();
        }

        // A month later only the first reward of October follows.
        int known = letters.Count;
        server.Now = server.Now.AddMonths(1);
        player.SignIn();
        ReadPost();
        // Exactly one new letter shows that all that was won ahead had been paid by October and
        // isn't paid a second time.
        Assert.Equal(known + 1, letters.Count);
        var sums = letters.Values.GroupBy(letter => letter.ItemID);
        return
        [
            .. sums.Select(same => $"{same.Key}: {same.Sum(letter => letter.ItemCount)}").Order(),
            $"{player.Copy.inventory.BattlePassTicket} passes",
        ];

        void ReadPost()
        {
            foreach (var letter in player.Copy.account.postBox.accountPosts)
                if (letter.PostSubject.Contains("left this")) letters[letter.PostUID] = letter;
        }
    }

    [Theory]
    [InlineData(13)]
    [InlineData(400)]
    public void What_was_bought_and_claimed_ahead_is_neither_lost_nor_given_again(int days)
    {
        var player = server.SignInNewPlayer();
        player.GiveItem(Pass, 1);
        player.GiveItem(ItemInfoManager.ITEMID_CASH, 1000);
        SignInWithWrongClock(player, by: TimeSpan.FromDays(days), play: () =>
        {
            player.Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = PassOffer }).Good();
            Assert.True(Claim());
        });

        // Each of the two passes pays for one season.
        Assert.Equal([2, 1, 0], PassesOfThreeMonths());
        // This is the very day that the wrong clock showed, now reached in earnest. The claim made
        // then must still count, so a second one fails.
        server.Now = new DateTime(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc).AddDays(days);
        player.SignIn();
        Assert.False(Claim());

        bool Claim() =>
            !player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 0 }).IsError();

        // The sequence is lazy: the clock moves on a month while Assert.Equal reads it. Counts are
        // taken before each step, so 2 is the present month, 1 the next and 0 the one after.
        IEnumerable<long> PassesOfThreeMonths()
        {
            for (int month = 0; month < 3; month++)
            {
                yield return player.Copy.inventory.BattlePassTicket;
                server.Now = server.Now.AddMonths(1);
                player.SignIn();
            }
        }
    }

    [Fact]
    public void When_the_clocks_battery_has_run_out_the_seasons_go_on()
    {
        var player = server.SignInNewPlayer();
        player.GiveItem(Pass, 1);
        foreach (int track in (int[])[0, 1])
            player.Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = track }).Good();
        WinRankGame(player);
        // Taken after a single win, so kills is what one win brings. That is why the end expects
        // twice as many.
        var (kills, points, passes) = Seasons();
        var year2000 = new DateTime(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        // The error is negative and leads exactly to the first moment of 2000, long before the
        // account was made.
        SignInWithWrongClock(player, by: year2000 - server.Now, play: () =>
        {
            Assert.Equal((kills, points, passes), Seasons());
            WinRankGame(player);
        });
        // The win of the year 2000 counts for the present season: the same kills once more and 100
        // points, with no pass used up.
        Assert.Equal((2 * kills, points + 100, passes), Seasons());

        (long, int, long) Seasons() => (
            player.Copy.account.battlePass.dbBattlePass.KillCount, Rank(player).RankGamePoint,
            player.Copy.inventory.BattlePassTicket);
    }

    [Fact]
    public void A_pass_that_was_bought_with_an_empty_battery_pays_for_the_present_season()
    {
        var player = server.SignInNewPlayer();
        server.Now = server.Now.AddMonths(1);
        player.SignIn();
        WinRun(player);
        var year2000 = new DateTime(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        SignInWithWrongClock(player, by: year2000 - server.Now, play: () => player.GiveItem(Pass, 1));
        // Going a month ahead and back again shows to which season the pass belongs: it must be
        // counted again in the month that was present when it was bought.
        server.Now = server.Now.AddMonths(1);
        player.SignIn();
        server.Now = server.Now.AddMonths(-1);
        player.SignIn();
        Assert.Equal(1, player.Copy.inventory.BattlePassTicket);
    }

    [Fact]
    public void A_pass_of_an_earlier_version_pays_for_the_month_in_which_it_was_bought()
    {
        var player = server.SignInNewPlayer();
        SignInWithWrongClock(player, by: TimeSpan.FromDays(13));
        player.GiveItem(Pass, 1);
        while (player.Copy.account.battlePass.dbBattlePass.KillCount < 1000) WinRun(player);
        // Changes the rows of all accounts in this test's own database, and closes the connection
        // before the server is asked again.
        using (var connection = new SingleDBVelmora(server.Folder).GetConnection(0))
        {
            // It didn't know which season was open, and took the latest one for the last.
            connection.Execute("update GdBattlePass set IsOpen = 0");
        }

        SignInWithWrongClock(player, by: TimeSpan.FromDays(60));
        var paid = player.Copy.account.battlePass.dbBattlePassClear;
        // The paid track must have come beyond its first reward and as far as the free one, which
        // happens only if the pass counted for the month in which the kills were made.
        Expect.AtLeast(2, paid.LastCashID);
        Assert.Equal(paid.LastFreeID, paid.LastCashID);
    }

    [Theory]
    [InlineData("2026-02-10")]      // the account is of April
    [InlineData("2026-04-10")]
    public void A_clock_that_falls_back_takes_neither_pass_nor_points(string to)
    {
        server.Now = server.Now.AddMonths(-1);
        var player = server.SignInNewPlayer();
        for (int win = 0; win < 11; win++) WinRankGame(player);
        server.Now = server.Now.AddMonths(1);
        player.SignIn();
        player.GiveItem(Pass, 1);
        WinRankGame(player);
        // A win brings 100 points, so May began with 1600 after the eleven wins of April, and this
        // one win makes 1700.
        Assert.Equal((1, 202605, 1700), Seasons());

        var error = DateTime.Parse($"{to}Z").ToUniversalTime() - server.Now;
        SignInWithWrongClock(player, by: error);
        Assert.Equal((1, 202605, 1700), Seasons());
        // The clock was put back to the same moment, so the same error leads to the same day. The
        // win made there has to count for May, hence 1800.
        SignInWithWrongClock(player, by: error, play: () => WinRankGame(player));
        Assert.Equal((1, 202605, 1800), Seasons());

        (long, int, int) Seasons() =>
            (player.Copy.inventory.BattlePassTicket, Rank(player).RankGameSeasonNo, Rank(player).RankGamePoint);
    }

    [Fact]
    public void The_ladder_remembers_what_was_claimed_in_each_season()
    {
        var player = server.SignInNewPlayer();
        for (int win = 0; win < 3; win++) WinRankGame(player);
        SignInWithWrongClock(player, by: TimeSpan.FromDays(13), play: () =>
        {
            WinRankGame(player);
            Assert.Null(TakeRankReward(player, 1100).errorDesc);
        });
        // May keeps the points of its three wins, 1000 + 3 * 100. The win that was made ahead
        // belongs to June and would make it 1400.
        Assert.Equal(1300, Rank(player).RankGamePoint);

        // Those of May followed by post when its season seemed to end.
        WinRankGame(player);
        foreach (int score in (int[])[1100, 1200, 1300]) Assert.NotNull(TakeRankReward(player, score).errorDesc);
        Assert.Null(TakeRankReward(player, 1400).errorDesc);

        server.Now = server.Now.AddDays(13);
        WinRankGame(player);
        // June has kept the 1100 from the win made ahead, and this win adds 100. The test doesn't
        // sign in first, so the season has to change by playing alone.
        Assert.Equal((202606, 1200), (Rank(player).RankGameSeasonNo, Rank(player).RankGamePoint));
        Assert.NotNull(TakeRankReward(player, 1100).errorDesc);
        Assert.Null(TakeRankReward(player, 1200).errorDesc);
    }

    [Fact]
    public void What_an_earlier_version_has_paid_on_the_ladder_is_not_paid_again()
    {
        var player = server.SignInNewPlayer();
        for (int win = 0; win < 3; win++) WinRankGame(player);
        SignInWithWrongClock(player, by: TimeSpan.FromDays(13), play: () =>
        {
            // It posted what was unclaimed too, but kept no seasons.
            using var connection = new SingleDBVelmora(server.Folder).GetConnection(0);
            // The sign-in ahead has posted the rewards by now, so only the record of the seasons
            // is lost and not the letters.
            connection.Execute("delete from GdRankSeason");
        });
        // Four wins reach 1400 even if the ladder had begun again at 1000, so the last claim can't
        // fail for want of points.
        for (int win = 0; win < 4; win++) WinRankGame(player);
        foreach (int score in (int[])[1100, 1200, 1300]) Assert.NotNull(TakeRankReward(player, score).errorDesc);
        Assert.Null(TakeRankReward(player, 1400).errorDesc);
    }

    // ---- all else that waits for a date ----

    [Theory]
    [InlineData(20, 0)]         // tomorrow's stamp is taken already
    [InlineData(8 * 24, 1)]
    [InlineData(400 * 24, 1)]
    public void Tickets_that_were_spent_refill_from_today_on(int hoursAhead, int stampsTomorrow)
    {
        const long Stamp = 4007, FreeBox = ItemInfoManager.RANKGAME_FREE_REWARD_TICKET_ITEM_ID;
        var player = server.SignInNewPlayer();
        SignInWithWrongClock(player, by: TimeSpan.FromHours(hoursAhead), play: () =>
        {
            player.Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ()).Good();
            player.Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = 54, ticket = true }).Good();
        });
        Assert.Equal((0, 0), Left());
        // No sign-in follows, so the counts have to grow with the clock alone. After 4 hours the
        // box is back but the stamp isn't; 28 hours after the start there is still one box, not
        // more.
        server.Now = server.Now.AddHours(4);
        Assert.Equal((0, 1), Left());
        server.Now = server.Now.AddDays(1);
        Assert.Equal((stampsTomorrow, 1), Left());

        (long, long) Left() => (player.Copy.inventory.GetItemCount(Stamp), player.Copy.inventory.GetItemCount(FreeBox));
    }

    [Fact]
    public void The_first_time_box_starts_now_and_the_others_after_it()
    {
        const long Box = 29011;     // an hour
        var player = server.SignInNewPlayer();
        SignInWithWrongClock(player, by: TimeSpan.FromHours(20), play: () => player.GiveItem(Box, 2));
        player.GiveItem(Box, 1);
        var starts = player.Copy.inventory.FindItemsByItemType(EItemType.eTimeRewardBox)
            .Select(box => (box.ServerUpdateDate - server.Now).TotalHours);
        // The two boxes given 20 hours ahead have to move to the present and queue with the third,
        // an hour apart. A start kept from the wrong clock would show as 20 or more.
        Assert.Equal([0, 1, 2], starts.Order());
    }

    [Fact]
    public void A_bingo_mission_that_is_being_changed_is_there_in_minutes()
    {
        var player = server.SignInNewPlayer();
        player.Cheat("AllOpen");
        player.Cheat("Reset_Bingo");
        var board = player.Copy.account.achieveData.listEventBingo;
        var mission = board.First(cell => cell.eMissionType == BingoEventInfoManager.EBingoMissionType.Battle);
        SignInWithWrongClock(player, by: TimeSpan.FromDays(8), play: () =>
            player.Ask<EVENT_BINGO_CELL_CHANGE_ACK>(
                new EVENT_BINGO_CELL_CHANGE_REQ { cellX = mission.CellX, cellY = mission.CellY }).Good());
        var changed = player.Copy.account.achieveData.FindBingoCell(mission.CellX, mission.CellY)!;
        // The wait is counted from the right time, although the change was asked for 8 days ahead.
        Assert.Equal(server.Now.AddMinutes(BingoEventInfoManager.MISSION_CHANGE_MIN), changed.ChangeTime);
    }

    [Fact]
    public void Letters_that_seemed_to_expire_are_there_again()
    {
        var player = server.SignInNewPlayer();
        for (int run = 0; run < 3; run++) player.Begin();
        server.Now = server.Now.AddDays(1);
        player.Ask<RESET_DAILY_DATA_ACK>(new RESET_DAILY_DATA_REQ()).Good();
        var letters = Letters();
        // Without a letter the subset below would hold for nothing.
        Assert.NotEmpty(letters);
        SignInWithWrongClock(player, by: TimeSpan.FromDays(400));
        // The first argument is the larger set: new letters may have come, but none of the earlier
        // ones may be missing.
        Assert.Subset(Letters(), letters);

        HashSet<long> Letters() => [.. player.Copy.account.postBox.accountPosts.Select(post => post.PostUID)];
    }

    static void WinRankGame(TestClient player)
    {
        player.Begin(DungeonType.RANKGAME);
        player.Win().Good();
    }

    static void WinRun(TestClient player)
    {
        // Pays for the run beforehand, so that loops which win until 1000 kills don't run out of
        // tickets.
        player.GiveItem(ItemInfoManager.ITEMID_TICKET, ItemInfoManager.PLAY_TICKET_USE_COUNT);
        player.Begin();
        player.Win().Good();
    }

    static DB_AccountRankGame Rank(TestClient player) => player.Copy.account.rankGameData.rankgame;

    /// <summary>
    /// Hands back the answer unchecked, because tests expect refusals too: errorDesc is null when
    /// the reward was given. The score itself serves as the quest's id.
    /// </summary>
    static RANK_GAME_QUEST_REWARD_ACK TakeRankReward(TestClient player, int score)
    {
        var quest = new DB_RankGameQuest { QuestID = score, EventCount = 1 };
        return player.Ask<RANK_GAME_QUEST_REWARD_ACK>(new RANK_GAME_QUEST_REWARD_REQ { questData = quest });
    }
}
