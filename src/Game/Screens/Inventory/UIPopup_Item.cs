using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// One item of the account, and what can be done with it. It follows the item while it is open, and closes when the
/// item is gone.
/// </summary>
public sealed partial class UIPopup_Item : UIPopup
{
    /// <summary>The text that tells the kind of item.</summary>
    [Authored] public Text title = null!;

    [Authored] public ItemHead head = null!;
    [Authored] public Text desc = null!;

    /// <summary>The frame of the popup, whose height follows what it shows.</summary>
    [Authored] public RectPlacement body = null!;

    /// <summary>The part of the sheet that scrolls.</summary>
    [Authored] public ContentSizeMinMax details = null!;

    /// <summary>Canvas units that the frame may be high; beyond that the details scroll.</summary>
    [Authored] public float maxHeight = 1176;

    [Authored] public SelectBoxChoices choices = null!;

    readonly ZDataFlagChecker dcInventory = new(0);

    /// <summary>The item for which the popup was opened.</summary>
    DB_Item? _itemData;

    /// <summary>The item as it was when it was last drawn.</summary>
    DB_Item? drawn;

    /// <summary>What it shows: its own item, or the chosen entry of a select box.</summary>
    public DB_Item? itemData => choices.Chosen ?? _itemData;

    /// <summary>The popup shows an entry of a select box, which can be looked at but not acted on.</summary>
    bool IsChoosing => choices.Chosen is not null;

    public bool nowEquipped { get; private set; }

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;
    static ItemInfoManager Items => GameInfoManager.Instance.item;

    /// <summary>Opens the popup for an item. The caller then sets the callbacks for what he offers.</summary>
    public static UIPopup_Item? Open(DB_Item item)
    {
        var popup = UISystem.Instance.Show<UIPopup_Item>();
        popup?.SetData(item, item.IsEquiped());
        return popup;
    }

    public void SetData(DB_Item data, bool nowEquipped)
    {
        _itemData = data;
        this.nowEquipped = nowEquipped;
        dcInventory.Check(Inventory.dfItem);
        ShowChoices(data.info?.listSelectBoxItems ?? []);
        UpdateUIs(itemData);
    }

    /// <summary>Called only for a new item, so that the choice stays when the inventory changes.</summary>
    void ShowChoices(List<DB_Item> entries)
    {
        useSelectBox.Object.Active = entries.Count > 0;
        choices.Show(entries, UpdateUIs);
    }

    protected override void OnFrame() => FollowInventory();

    void FollowInventory()
    {
        if (_itemData is null || nowClose || !dcInventory.Check(Inventory.dfItem)) return;
        if ((Inventory.GetItem(_itemData.ItemUID) ?? UsedUp(_itemData)) is not { } item)
        {
            Close();
            return;
        }
        _itemData = item;
        nowEquipped = item.IsEquiped();
        UpdateUIs(itemData);
    }

    public void UpdateUIs(DB_Item? item)
    {
        if (item?.info is not { } info) return;
        bool isRedraw = item.IsSameAs(drawn);
        drawn = item;

        ShowHead(item, info);
        ShowLevelUp(item);
        SetAttr(item, counts: isRedraw);
        if (!isRedraw) ShowFigure(info);
        ShowConsumable(item);
        ShowActions(item, info);
        FitHeight();
    }

    void ShowHead(DB_Item item, ItemInfo info)
    {
        if (IsChoosing) title.SetKeyArgs(_itemData!.GetName());
        else title.SetKey(info.ItemType == EItemType.eEquip ? info.EquipType : info.ItemType);
        head.Show(item);
        head.level.Object.Active = info.ItemType != EItemType.eRune;
        if (info.ItemType == EItemType.eRune) head.levelBar.Object.Active = false;
        desc.SetKeyArgs(item.GetDescAndSource());
    }

    /// <summary>
    /// Fits the frame's height. A select box takes all the room, so that its entries stay under the pointer.
    /// </summary>
    void FitHeight()
    {
        Canvases.RebuildNow(body);
        float room = maxHeight - (body.Size.Y - details.Placement.Size.Y);
        details.min.Y = IsChoosing ? room : 0;
        details.max.Y = room;
        details.Fit();
        Canvases.RebuildNow(body);
    }

    public override void OnESC()
    {
        if (abilityDesc.Object.Active) abilityDesc.Hide(); else base.OnESC();
    }

    /// <inheritdoc cref="Cost.ShowGotoShopDialog"/>
    public static void ShowGotoShopDialog(long itemID, long needCount, string gotoCategory) =>
        new Cost(itemID, needCount, gotoCategory).ShowGotoShopDialog();
}
