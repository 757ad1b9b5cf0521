/*
 * Builds the ranking, friends and nickname windows in chosen states and returns the scene object
 * to show. Ranking and Board fill the shared rank cache before the window opens, Friends changes
 * the shared account before it opens, and Name types into an open window. The error cases build on
 * these and then raise a button's click, so that the window itself produces its error.
 */
using static Velmora.Data.DB_Friend.ERelationship;

namespace Velmora.Play.Tests;

/// <summary>Ranking, friends and the nickname: empty, full, with the widest names, and with their errors.</summary>
static class SocialVisits
{
    const string WidestName = "WWWWWWWWWW", WidestKoreanName = "뷁뷁뷁뷁뷁뷁뷁뷁뷁뷁";

    /// <summary>
    /// The order counts: the first entry becomes rank 1. Besides the two widest names, one holds
    /// markup, to show how the window draws it.
    /// </summary>
    static readonly (string Name, string Country)[] rivals =
    [
        ("MissMoss", "ie"), ("콩떡", "kr"), ("Noodle", "gb"), ("FrauHolz", "de"), (WidestName, "us"),
        (WidestKoreanName, "kr"), ("<b>Pip</b>", "br"), ("Olive", "it"), ("Pebble", "nl"),
    ];

    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Ranking second place", () => Ranking(ownRank: 2)),
        ("Ranking far behind", () => Ranking(ownRank: 123_456)),
        ("Ranking empty", () => Board([], own: null)),
        ("Friends newcomer", () => Newcomer().Object),
        ("Friends wrong code", WrongCode),
        ("Friends many", Village),
        ("NickName typed", () => Name("Thistle").Object),
        ("NickName too long", NameTooLong),
    ];

    static AccountData Account => GameDataManager.Instance.data.account;

    /// <summary>
    /// The player's own row replaces the rival of equal rank. With ownRank 2 his score is 3010,
    /// just what the second place gets from 3120 - 110 * 1, so the list stays in falling order.
    /// With 123456 no rival matches: the nine stay as they are and his row is handed over only as
    /// own.
    /// </summary>
    public static SceneObject Ranking(int ownRank)
    {
        var own = new RankData(ownRank, 200_000, ownRank == 2 ? 3010 : 1840);
        var top = rivals.Select((rival, i) => new RankData(i + 1, own.total, 3120 - 110 * i)
        {
            accountData = new() { accountUID = -1 - i, nickName = rival.Name, country = rival.Country },
        });
        return Board([.. top.Select(place => place.rank == ownRank ? own : place)], own);
    }

    /// <summary>
    /// Clears the cache before merging, so that no ranks of an earlier visit remain in it. SetData
    /// must name the same table that was filled.
    /// </summary>
    static SceneObject Board(List<RankData> top, RankData? own)
    {
        const RankTableType Table = RankTableType.RankGame;
        var cache = GameDataManager.Instance.rankData;
        Account.dbAccount.CountryCode = "GB";
        cache.Clear();
        cache.Merge(Table, GameInfoManager.GetRankSeason(Table), new() { rankData = top }, own);
        var popup = UISystem.Instance.Show<UIPopup_Ranking>()!;
        popup.SetData(Table);
        return popup.Object;
    }

    static UIPopup_Friend Newcomer() => Friends(account => account.dbAccount.AccountExp = 0);

    /// <summary>
    /// The sub-popup is opened before the code is typed and submitted, and it alone is returned,
    /// not the whole friends window.
    /// </summary>
    static SceneObject WrongCode()
    {
        var popup = Newcomer();
        popup.OnClickOpenSubPopup();
        popup.inviteCodeField.Text = "7c41e09a";
        popup.btnSubmitInviteCode.Click.Raise();
        return popup.objSubPopup;
    }

    /// <summary>
    /// Replaces both lists, so nothing of the account's earlier friends is left. The four were last
    /// seen 0, 2, 9 and 30 days ago, to show different spans. Within this class the bare name
    /// Friend means the method below, so the relationship of that name is written out in full.
    /// </summary>
    static SceneObject Village() => Friends(account =>
    {
        account.dbAccount.NickName = WidestName;
        account.friendData.lstFriend =
        [
            Friend("Noodle", Parent, daysAway: 0), Friend(WidestKoreanName, Child, daysAway: 2),
            Friend("Crumpet", DB_Friend.ERelationship.Friend, daysAway: 9), Friend(WidestName, Child, daysAway: 30),
        ];
        account.friendData.lstRequest = [new() { RequestNickName = "Pebble" }];
    }).Object;

    static DB_Friend Friend(string name, DB_Friend.ERelationship relation, int daysAway) => new()
    {
        FriendNickName = name, FriendRelation = (int)relation, FriendAccountExp = 900_000,
        FriendLastLoginTime = LocalDateTime.UtcNow.AddDays(-daysAway),
    };

    /// <summary>
    /// Opens the friends. The window reads the account once, so the visits after this one get the rich account back.
    /// </summary>
    static UIPopup_Friend Friends(Action<AccountData> change)
    {
        // Must come before Show: a change made later would not reach the window.
        change(Account);
        var popup = UISystem.Instance.Show<UIPopup_Friend>()!;
        RichAccount.SignIn();
        return popup;
    }

    /// <summary>
    /// Only fills the field; nothing is submitted until a caller raises the button's click.
    /// </summary>
    static UIPopup_CreateNickName Name(string typed)
    {
        var popup = UISystem.Instance.Show<UIPopup_CreateNickName>()!;
        popup.nickNameField.Text = typed;
        return popup;
    }

    static SceneObject NameTooLong()
    {
        var popup = Name("Rumpelstiltskin");
        popup.btnCreate.Click.Raise();
        return popup.Object;
    }
}
