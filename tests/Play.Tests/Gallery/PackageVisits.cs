/*
 * Shows the shop windows to an account whose gems and tickets are set just before. Entries that go
 * through Stocked sign in anew, have the inventory adjusted and only then run their visit, so a
 * window opens on the altered data. The last entry just signs in again, which keeps those changes
 * from the visits that follow. QuickShop and Hamper do not touch the account, so a direct caller
 * gets the current one.
 */
namespace Velmora.Play.Tests;

/// <summary>The package shop, the hampers and the quick purchases: on offer, too dear and sold out.</summary>
static class PackageVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Packages on offer", () => Stocked(gems: 450, () => UISystem.Instance.Show("UIScene_PackageShop"))),
        ("Packages, the last shelves", () => Stocked(gems: 2000, LastShelves)),
        ("Package recommended", () => Stocked(gems: 60, Recommended)),
        ("Package for newcomers", () => Stocked(gems: 150, Hamper)),
        ("Package for newcomers, its banner", () => Stocked(gems: 150, BattlePage)),
        ("Quick gems", () => Stocked(gems: 60, () => QuickShop("젬"))),
        ("Quick tickets, too dear", () => Stocked(gems: 60, () => UISystem.Instance.Show("UIPopup_BuyTicket"))),
        ("The rich account after the packages", () =>
        {
            RichAccount.SignIn();
            return Velmora_Lobby.Instance!.goLobbyRoot;
        }),
    ];

    /// <summary>
    /// Looked up at each use because signing in replaces the whole data object; a kept reference
    /// would still point into the old account.
    /// </summary>
    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    public static SceneObject QuickShop(string category)
    {
        var popup = UISystem.Instance.Show<UIPopup_InGameShop>()!;
        popup.SetData(category, closeUI: false);
        return popup.Object;
    }

    public static SceneObject Hamper()
    {
        var popup = UISystem.Instance.Show<UIPopup_PackageRecommend>()!;
        // The offer ends 6 hours, 12 minutes and 30 seconds from now, counted anew at each visit.
        var end = LocalDateTime.UtcNow + new TimeSpan(6, 12, 30);
        popup.SetData(NewUserPack.FindOffer()!, new("UI_신규유저시간제한팩"), end);
        popup.OnClick();
        return popup.Object;
    }

    /// <summary>Opens a visit with an account that has no bundle yet; the rich one has bought them all.</summary>
    static SceneObject? Stocked(long gems, Func<SceneObject?> visit)
    {
        RichAccount.SignIn();
        Inventory.FindItemByID(ItemInfoManager.ITEMID_CASH)!.ItemCount = gems;
        // RichAccount gives each item its own ID as UID, which is why an item ID can be passed
        // here.
        Inventory.DeleteItemByUID(BattlePassInfoManager.CASH_REWARD_TICKET_ID);
        // Lifts empty counters to 1 and leaves the others: 0 becomes 1, 4 stays 4.
        foreach (var counter in Inventory.autoRechargeItems) counter.LastCount = Math.Max(counter.LastCount, 1);
        return visit();
    }

    static SceneObject BattlePage()
    {
        Velmora_Lobby.ShowLobby(focusToBattle: true);
        return Velmora_Lobby.Instance!.goLobbyRoot;
    }

    static SceneObject? Recommended()
    {
        Velmora_Lobby.ShowPackageRecommend();
        var popup = Scenes.Find<UIPopup_PackageRecommend>();
        // If the lobby has opened no such popup, nothing is clicked and the visit yields null.
        popup?.OnClick();
        return popup?.Object;
    }

    static SceneObject LastShelves()
    {
        var shop = UISystem.Instance.Show("UIScene_PackageShop")!;
        Runtime.Step(0.1f);
        shop.GetBelow<ScrollView>()!.GlideTo(0);
        return shop;
    }
}
