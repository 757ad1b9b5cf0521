/*
 * Shows the battle pass, the attendance sheet and the post box after writing progress, counters or
 * letters into the account. No visit here signs in anew, so each one overwrites just the values it
 * needs and leaves them behind. Read opens the full post box before the letter, and Letters
 * supplies the mail for both.
 */
using System.Text.Json;
using Words = (string EN, string KO);

namespace Velmora.Play.Tests;

/// <summary>The battle pass, the check-in and the post box, from their first day to their last.</summary>
static class ComebackVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Pass new", () => Pass(kills: 0, hasTicket: false, 0, 0, 0)),
        ("Pass without ticket", () => Pass(kills: 3100, hasTicket: false, 10, 0, 0)),
        ("Pass done", () => Pass(kills: 20_000, hasTicket: true, 30, 30, 30)),
        ("Attendance full", () => Attendance(days: 50)),
        ("Post box empty", () => PostBox([])),
        ("Post without item", () => Read(Letters()[^1])),
    ];

    static TotalGameData Account => GameDataManager.Instance.data;

    public static SceneObject? TypicalPass() => Pass(kills: 888, hasTicket: true, 4, 3, 2);
    public static SceneObject? FullPostBox() => PostBox(Letters());
    public static SceneObject? LongestLetter() => Read(Letters()[2]);

    static SceneObject? Pass(long kills, bool hasTicket, long free, long cash, long special)
    {
        var pass = Account.account.battlePass;
        // Moves the start back by one month less than the season's number: season 3 began two
        // months ago, season 1 begins now.
        pass.battlePassStartTime = LocalDateTime.UtcNow.AddMonths(1 - (int)pass.dbBattlePass.SeasonNumber);
        pass.dbBattlePass.KillCount = kills;
        pass.dbBattlePassClear.CopyFrom(new() { LastFreeID = free, LastCashID = cash, LastSpecialID = special });
        // A missing ticket is written as a count of 0, which also overrides a ticket left by an
        // earlier visit.
        Own(BattlePassInfoManager.CASH_REWARD_TICKET_ID, hasTicket ? 1 : 0);
        return UISystem.Instance.Show("UIPopup_BattlePass");
    }

    static SceneObject? Attendance(int days)
    {
        Own(ItemInfoManager.ITEMID_ATTENDANCE_SUM, days);
        return UISystem.Instance.Show("UIPopup_Attendance");
    }

    /// <summary>
    /// The item's ID serves as its UID too, so repeated calls for one item name the same entry.
    /// </summary>
    static void Own(long item, long count) =>
        Account.inventory.UpsertItemData(new() { ItemUID = item, ItemID = item, ItemCount = count });

    static SceneObject? PostBox(List<DB_AccountPost> letters)
    {
        // Replaces the whole list, so nothing but the given letters is in the box.
        Account.account.postBox.accountPosts = letters;
        return UISystem.Instance.Show("UIPopup_PostBox");
    }

    static SceneObject? Read(DB_AccountPost letter)
    {
        // Puts the box beneath the letter. Letters builds new objects on each call, so the letter
        // shown is a twin of the one in the box, with the same PostUID.
        FullPostBox();
        var detail = UISystem.Instance.Show<UIPopup_PostBoxDetail>();
        detail?.SetData(letter);
        // If the detail window does not open, null is passed on, and the gallery reports that as a
        // flaw.
        return detail?.Object;
    }

    /// <summary>
    /// The order matters: LongestLetter takes index 2, and the letter without an item must stay
    /// last. In the verbatim strings \n remains a backslash and an n, not a line break.
    /// </summary>
    static List<DB_AccountPost> Letters() =>
    [
        Letter(1, ItemInfoManager.ITEMID_CASH, 100, ("Welcome to Velmora", "벨모라에 오신 걸 환영해요"),
            ("The lantern is broken, and we are glad you are here.", "등불은 깨졌고 고블린은 돌아다니지만, 와 주셔서 정말 기뻐요.")),
        Letter(2, 26002, 3, ("Drink this while it is hot", "식기 전에 마셔요"),
            (@"Quessa skips breakfast.\nLove, Grandmother", @"퀘사는 아침을 안 먹어요.\n사랑하는 할머니가")),
        Letter(3, ItemInfoManager.ITEMID_TICKET, 10, ("Psst, over here", "저기요, 여기요"),
            ("I live two hills further on and need a friend to boast to. "
                + "My code is F9CB4FF5C278. You can enter only one, so if a friend sent you here, take theirs. "
                + "I can wait.",
             "언덕 두 개 너머에 사는데 자랑할 친구가 필요해요. 제 코드: F9CB4FF5C278. "
                + "코드는 하나만 넣을 수 있으니, 초대해 준 친구가 있으면 그 코드를 넣으세요. 저는 괜찮아요.")),
        Letter(4, 29014, 1, ("Socks, and something better", "양말, 그리고 더 좋은 것"),
            ("The socks got lost in the post. This did not.", "양말은 오다가 잃어버렸는데, 이건 무사히 왔어요.")),
        Letter(5, item: 0, 0, ("Only a greeting", "인사만 전해요"), ("The owl ate the rest.", "나머지는 부엉이가 먹었어요.")),
    ];

    /// <summary>
    /// The time left grows with the cube of the number, from hours to weeks: letter 1 has 5.5
    /// hours, letter 2 has 44, letter 5 has 687.5.
    /// </summary>
    static DB_AccountPost Letter(int number, long item, long count, Words subject, Words message) => new()
    {
        PostUID = number, ItemID = item, ItemCount = count,
        PostSubject = InBoth(subject), PostMessage = InBoth(message),
        DeltionDate = LocalDateTime.UtcNow.AddHours(5.5 * number * number * number),
    };

    /// <summary>
    /// The anonymous object is needed because the serializer skips fields by default, and a tuple
    /// keeps its values in fields. The result has the keys EN and KO.
    /// </summary>
    static string InBoth(Words text) => JsonSerializer.Serialize(new { text.EN, text.KO });
}
