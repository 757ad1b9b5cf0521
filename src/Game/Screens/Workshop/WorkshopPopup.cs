using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A window that works on the account's items, and follows their changes.</summary>
public abstract class WorkshopPopup : UIPopup
{
    protected readonly WindowRequest request = new();
    readonly ZDataFlagChecker dcItems = new(0);

    protected static InventoryBase Inventory => GameDataManager.Instance.data.inventory;
    protected static List<DB_Item> Equipment => Inventory.FindItemsByItemType(EItemType.eEquip);
    protected static ItemInfoManager Items => GameInfoManager.Instance.item;
    protected static ClientSession Session => ClientSession.Instance;

    /// <summary>Whether the window is open. An answer may come after it has closed.</summary>
    protected bool IsOpen => !IsDestroyed && !nowClose;

    /// <summary>
    /// Called when items have changed since the last frame. Rows that the window kept may be gone or replaced.
    /// </summary>
    protected abstract void OnItemsChanged();

    protected override void OnCreated() => dcItems.Check(Inventory.dfItem);

    protected override void OnFrame()
    {
        if (dcItems.Check(Inventory.dfItem) && !nowClose) OnItemsChanged();
    }
}
