namespace Velmora.Server;

/// <summary>Keeps simulated players, who fill the leaderboard and can be befriended by their invite codes.</summary>
static class Rivals
{
    /// <summary>The rivals' current scores. They are computed from the date, so nothing is stored.</summary>
    public static IEnumerable<RankData> Standing(ServerContent content, DateTime now)
    {
        var month = new DateTime(now.Year, now.Month, 1, 0, 0, 0, DateTimeKind.Utc);
        double passed = (now - month) / (month.AddMonths(1) - month);
        var places = Enumerable.Range(0, content.rivals.Count).ToArray();
        new Random(now.GetMonthID()).Shuffle(places);
        return content.rivals.Select((rival, i) => new RankData
        {
            score = Score(content, places[i], passed),
            accountData = Describe(rival, now),
        });
    }

    /// <param name="place">0 = the best.</param>
    static double Score(ServerContent content, int place, double passed)
    {
        var rules = content.rankGame;
        double strength = (double)(content.rivals.Count - 1 - place) / Math.Max(1, content.rivals.Count - 1);
        double end = rules.lastRival + (rules.bestRival - rules.lastRival) * Math.Pow(strength, rules.curve);
        double way = rules.shareAtStart + (1 - rules.shareAtStart) * passed;
        return Math.Round((DB_AccountRankGame.MIN_SCORE + (end - DB_AccountRankGame.MIN_SCORE) * way) / 10) * 10;
    }

    static AccountSimpleData Describe(ServerContent.Rival rival, DateTime now) => new()
    {
        accountUID = rival.id, nickName = rival.nickName, country = rival.country, exp = rival.exp, loadTime = now,
    };

    public static ServerContent.Rival? Find(ServerContent content, long id) => content.rivals.Find(r => r.id == id);

    /// <summary>The rival as if he had an account.</summary>
    public static DB_Account AccountOf(ServerContent.Rival rival) =>
        new() { AccountUID = rival.id, NickName = rival.nickName };

    /// <summary>Updates the rivals in a friend list; each appears to have logged in today.</summary>
    public static void Refresh(ServerContent content, AccountFriendData friends, DateTime now)
    {
        foreach (var friend in friends.lstFriend)
            if (Find(content, friend.FriendAccountUID) is { } rival)
            {
                friend.FriendNickName = rival.nickName;
                friend.FriendAccountExp = rival.exp;
                friend.FriendLastLoginTime = now.Date;
            }
    }
}
