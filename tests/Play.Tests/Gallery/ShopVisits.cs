/*
 * Builds named shop scenes on demand, as pairs of a name and a function that returns the scene to
 * show. Nearly every function ends in Open, which signs in, has Restock or SpendAll change the
 * shared inventory, and only then goes to the shop. Since that inventory outlives a visit, each
 * one sets its own counters and relies on none before it.
 */
namespace Velmora.Play.Tests;

/// <summary>The shop's views: fully stocked, and for a player who has used up every offer and his last coin.</summary>
static class ShopVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Shop page gems sold out", () => Open("젬", SpendAll)),
        ("Shop page workshop sold out", () => Open("강화상점", SpendAll)),
        ("Shop page chests too poor", () => Open("", SpendAll)),
        ("Shop page short of buttons", () =>
        {
            // Open's result is dropped here, because the picture is of the message box raised on
            // top; it is null if no box came up.
            Open("젬", Restock);
            Cost.PriceOf(GameInfoManager.Instance.shop.table.Find(23)!).ShowGotoShopDialog();
            return Scenes.Find<UIMessageBox_ProductOK>()?.Object;
        }),
        ("Shop page gems", () => Open("젬", Restock)),
        ("Shop page gold", () => Open("골드상점", Restock)),
        ("Shop page tickets", () => Open("에너지", Restock)),
        ("Shop page runes", () => Open("룬상점", Restock)),
        ("Shop page workshop", () => Open("강화상점", Restock)),
        ("Shop page workshop end", () => ScrolledDown(Open("강화상점", Restock))),
        ("Shop page chests free", () => Open("", Restock)),
    ];

    static SceneObject Open(string category, Action<InventoryBase> prepare)
    {
        RichAccount.SignIn();
        var inventory = GameDataManager.Instance.data.inventory;
        prepare(inventory);
        inventory.dfItem.Dirty();
        var lobby = Velmora_Lobby.Instance!;
        lobby.GotoShop(category);
        return lobby.goLobbyRoot;
    }

    static SceneObject ScrolledDown(SceneObject lobby)
    {
        // Time runs first, so that the position is set on a page that has already been through 0.1
        // s.
        Runtime.Step(0.1f);
        Velmora_Lobby.Instance!.shopTab.scroll.VerticalPosition = 0;
        return lobby;
    }

    static void Restock(InventoryBase inventory) =>
        inventory.autoRechargeItems.ForEach(counter => counter.LastCount = counter.rechargeInfo!.maxCount);

    /// <summary>
    /// Only gold drops to zero; 130 of the cash item remain.
    /// </summary>
    static void SpendAll(InventoryBase inventory)
    {
        inventory.autoRechargeItems.ForEach(counter => counter.LastCount = 0);
        inventory.FindItemByID(ItemInfoManager.ITEMID_CASH)!.ItemCount = 130;
        inventory.FindItemByID(ItemInfoManager.ITEMID_GOLD)!.ItemCount = 0;
    }
}
