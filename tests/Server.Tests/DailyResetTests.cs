/*
 * Checks when a player's day begins and what that does to daily tasks, claims and post. The tests
 * move server.Now by hand, and the server acts on it with the next request. A waiting new day
 * shows as a counter above zero in the client's copy of the inventory, and AskForNewDay uses it
 * up. Most tests end by comparing the client's copy with the server.
 */
namespace Velmora.Server.Tests;

public sealed class DailyResetTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    static void AskForNewDay(TestClient player) => player.Ask<RESET_DAILY_DATA_ACK>(new RESET_DAILY_DATA_REQ()).Good();

    [Theory]
    [InlineData(-12)]
    [InlineData(0)]
    [InlineData(9)]
    [InlineData(14)]
    public void A_day_begins_at_the_players_midnight(int utcOffset)
    {
        var player = server.SignInNewPlayer(utcOffset);
        player.Cheat("AllOpen");

        Assert.True(IsDue());
        AskForNewDay(player);
        Assert.False(IsDue());
        var tasks = GameInfoManager.Instance.quest.table_DailyQuest.GetCurrent();
        Assert.Equal(tasks.Count, player.Copy.account.achieveData.listDailyQuest.Count);

        // Goes to the player's local time, takes the next midnight there and turns it back to UTC.
        // With offset 9 and 12:00 UTC it is 21:00 locally, so the next midnight is 15:00 UTC,
        // three hours on.
        var midnight = server.Now.AddHours(utcOffset).Date.AddDays(1).AddHours(-utcOffset);
        // One second before midnight nothing may be due, and at midnight itself it must be, so the
        // limit belongs to the new day.
        server.Now = midnight.AddSeconds(-1);
        Assert.False(IsDue());
        server.Now = midnight;
        Assert.True(IsDue());
        AskForNewDay(player);
        Assert.False(IsDue());
        player.AssertIsUpToDate();

        bool IsDue()
        {
            const long NewDay = ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST;
            return player.Copy.inventory.FindAutoRechargeItem(NewDay)!.GetCount() > 0;
        }
    }

    [Fact]
    public void The_day_begins_before_anything_counts_or_pays_whenever_the_client_asks_for_it()
    {
        var player = server.SignInNewPlayer();
        PlayThreeRuns();
        Assert.True(Claim());
        AskForNewDay(player);
        PlayThreeRuns();
        // Asking for the day after a claim must not open the reward again on the same day, even
        // after three more runs.
        Assert.False(Claim());

        server.Now = server.Now.AddDays(1);
        PlayThreeRuns();
        player.AssertIsUpToDate();
        AskForNewDay(player);
        // The three runs came before the client asked for the new day. The claim succeeds only if
        // they already counted for that day and asking did not wipe them out.
        Assert.True(Claim());

        void PlayThreeRuns()
        {
            for (int run = 0; run < 3; run++) player.Begin();
        }

        // Turns a refusal into false instead of failing the test, because both outcomes are
        // expected here.
        bool Claim() => !player.Ask<DAILY_QUEST_REWARD_ACK>(new DAILY_QUEST_REWARD_REQ { QuestID = 1 }).IsError();
    }

    [Fact]
    public void A_claim_that_comes_after_midnight_belongs_to_the_new_day()
    {
        var player = server.SignInNewPlayer();
        AskForNewDay(player);
        for (int run = 0; run < 3; run++) player.Begin();
        server.Now = server.Now.AddDays(1);
        // Nobody has asked for the new day, so the claim itself has to begin it. Yesterday's three
        // runs then no longer count, and it is refused.
        Assert.True(player.Ask<DAILY_QUEST_REWARD_ACK>(new DAILY_QUEST_REWARD_REQ { QuestID = 1 }).IsError());
        player.AssertIsUpToDate();
    }

    [Fact]
    public void After_a_clock_far_ahead_is_set_right_the_next_day_begins_tomorrow()
    {
        var player = server.SignInNewPlayer(utcOffset: 9);
        var today = server.Now;
        player.Cheat("AllOpen");
        // The day is taken three years ahead. Were that date kept after the clock is set right, no
        // new day would come until the three years had passed.
        server.Now = today.AddYears(3);
        AskForNewDay(player);

        server.Now = today;
        player.SignIn();
        Assert.Equal([0, 0], DaysDue());
        server.Now = today.AddHours(3).AddSeconds(-1);
        Assert.Equal([0, 0], DaysDue());
        server.Now = today.AddHours(3);      // midnight for the player
        Assert.Equal([1, 1], DaysDue());
        AskForNewDay(player);
        player.AssertIsUpToDate();

        long[] DaysDue() => [CountOf(24), CountOf(25)];
        long CountOf(long counter) => player.Copy.inventory.FindAutoRechargeItem(counter)!.GetCount();
    }

    [Fact]
    public void A_finished_task_and_the_milestone_that_it_reaches_come_by_post_when_the_day_ends()
    {
        var player = server.SignInNewPlayer();
        for (int i = 0; i < 3; i++) player.Begin();
        var posts = player.Copy.account.postBox.accountPosts;
        // Notes the numbers of the letters already there, so that only those that arrive later are
        // counted below.
        var known = posts.ConvertAll(post => post.PostUID);

        // The first change of day sends the reward. The second is there to show that it is not
        // sent again: Assert.Single fails on a second gold letter.
        for (int day = 0; day < 2; day++)
        {
            server.Now = server.Now.AddDays(1);
            AskForNewDay(player);
        }

        var gold = posts.Where(post => !known.Contains(post.PostUID) && post.ItemID == ItemInfoManager.ITEMID_GOLD);
        var quests = GameInfoManager.Instance.quest.table_DailyQuest;
        // Task 1 and milestone 101 both pay gold, and their amounts must come added up in one
        // letter.
        Assert.Equal(quests.Find(1)!.ItemCount + quests.Find(101)!.ItemCount, Assert.Single(gold).ItemCount);
        Assert.Equal(0, player.Copy.account.achieveData.GetDailyQuestExp());
        player.AssertIsUpToDate();
    }
}
