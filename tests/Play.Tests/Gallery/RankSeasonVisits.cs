/*
 * Sets points, quests and time boxes straight into the rich account's data and then opens the rank
 * season window. Season does this groundwork; ScrolledAway moves the list afterwards, and Detail
 * clicks a box slot and returns the popup of the box panel. The last entry signs in again, so
 * later visits do not inherit the altered season.
 */
namespace Velmora.Play.Tests;

/// <summary>The rank season from its foot to its top, and time boxes in all their states.</summary>
static class RankSeasonVisits
{
    /// <summary>
    /// Season uses each number as both item ID and UID, so a list of boxes should hold each kind
    /// once.
    /// </summary>
    const long Sleepy = 29011, Drowsy = 29012, Snoring = 29013, Hibernating = 29014;

    /// <summary>Minutes since the box's timer started; less than 0 while it is queued, none if it is sealed.</summary>
    readonly record struct Box(long ID, int? Slept);

    static readonly Box[] beds = [new(Sleepy, 200), new(Drowsy, 96), new(Hibernating, -84)];

    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Rank season begun", () => Season(points: 1000, freeBoxes: 1).Object),
        ("Rank season half way", () => Season(points: 1840, freeBoxes: 1, beds).Object),
        ("Rank season top", () => Season(points: 3900, freeBoxes: 0, new Box(Snoring, null)).Object),
        ("Rank season scrolled away", ScrolledAway),
        ("Time box asleep", () => Detail(bed: 1, beds)),
        ("Time box queued and too dear", () => Detail(bed: 2, beds, gems: 20)),
        ("Time box sealed", () => Detail(bed: 0, [new(Snoring, null)])),
        ("The rich account after the rank season", RichAgain),
    ];

    static TotalGameData Data => GameDataManager.Instance.data;

    static UIPopup_RankScoreQuest Season(int points, int freeBoxes, params Box[] boxes)
    {
        RichAccount.SignIn();
        var now = LocalDateTime.UtcNow;
        var season = Data.account.rankGameData;
        season.ChangeRankGamePoint(points, now.GetMonthID());
        season.UpdateQuest(points, now.GetMonthID());
        // Quest IDs are compared with points: at 1840 points, quests below 1740 are claimed and
        // the rest stay as UpdateQuest left them.
        foreach (var quest in season.quests.Where(quest => quest.QuestID < points - 100)) quest.RewardState = 1;

        const long FreeBox = ItemInfoManager.RANKGAME_FREE_REWARD_TICKET_ITEM_ID;
        Data.inventory.FindAutoRechargeItem_ByItemID(FreeBox)!.LastCount = freeBoxes;
        foreach (var (no, box) in boxes.Index())
        {
            // Arrivals lie one second apart in list order, the first 10 seconds ago, the third 8.
            // A box with Slept 200 gets an update date 200 minutes back, one with -84 a date 84
            // minutes ahead, and a sealed one its arrival date.
            var arrival = now.AddSeconds(no - 10);
            Data.inventory.UpsertItemData(new()
            {
                ItemUID = box.ID, ItemID = box.ID, ItemCount = 1,
                RegDate = arrival, ServerUpdateDate = box.Slept is { } minutes ? now.AddMinutes(-minutes) : arrival,
            });
        }
        return UISystem.Instance.Show<UIPopup_RankScoreQuest>()!;
    }

    static SceneObject ScrolledAway()
    {
        var window = Season(points: 1150, freeBoxes: 0);
        window.scrollRect.GlideTo(0.7f);
        return window.Object;
    }

    static SceneObject Detail(int bed, Box[] boxes, long gems = 1240)
    {
        var panel = Season(points: 1840, freeBoxes: 1, boxes).compTimeBox;
        // Comes after Season, whose sign-in would put the gems back to their usual amount.
        Data.inventory.FindItemByID(ItemInfoManager.ITEMID_CASH)!.ItemCount = gems;
        Runtime.Step(0.1f);
        // The bed is a position among the panel's slots, not a box ID.
        panel.listBoxSlot[bed].OnClickButton();
        return panel.popupUI.Object;
    }

    static SceneObject RichAgain()
    {
        RichAccount.SignIn();
        return Velmora_Lobby.Instance!.goLobbyRoot;
    }
}
