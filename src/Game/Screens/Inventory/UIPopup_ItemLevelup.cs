using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// Picks spare equipment as material for an item. The server knows no such level-up, so no button leads here.
/// </summary>
public sealed class UIPopup_ItemLevelup : WorkshopPopup
{
    [Authored] public ItemHead targetItem = null!;

    /// <summary>The pieces that have been picked, and those that can be.</summary>
    [Authored] public ItemGrid gridMaterial = null!, gridInventory = null!;

    readonly HashSet<long> pickedUIDs = [];

    public DB_Item? selectedItem { get; private set; }
    public IReadOnlyList<DB_Item> materials => gridMaterial.Items;
    public IReadOnlyList<DB_Item> inventoryItemList => gridInventory.Items;

    protected override void OnCreated()
    {
        base.OnCreated();
        gridMaterial.onClick = OnClickMaterial;
        gridInventory.onClick = ItemClick;
        gridInventory.mark = (item, slot) => slot.ShowCheck(pickedUIDs.Contains(item.ItemUID));
    }

    protected override void OnEnabled() =>
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);

    protected override void OnDisabled()
    {
        GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);
        base.OnDisabled();
    }

    protected override void OnItemsChanged() => Redraw();

    public void SetData(DB_Item item)
    {
        selectedItem = item;
        targetItem.Show(item);
        Redraw();
    }

    /// <summary>Does nothing, since there is no request for it.</summary>
    [Bindable] public void Run() { }

    public void ItemClick(DB_Item item, UIComponent_ItemSlot slot)
    {
        if (!pickedUIDs.Remove(item.ItemUID)) pickedUIDs.Add(item.ItemUID);
        Redraw();
    }

    public void OnClickMaterial(DB_Item item, UIComponent_ItemSlot slot)
    {
        pickedUIDs.Remove(item.ItemUID);
        Redraw();
    }

    /// <summary>Orders pieces: higher grade first, then lower id, then higher level.</summary>
    public static int SortFunc(DB_Item a, DB_Item b) =>
        (b.ItemGrade, a.ItemID, b.ItemLevel).CompareTo((a.ItemGrade, b.ItemID, a.ItemLevel));

    void OnCharChange(GameEventSystem.EventInfo? info) => Redraw();

    void Redraw()
    {
        if (selectedItem is not { } target) return;
        var candidates = Inventory.items.FindAll(item =>
            !item.IsSameAs(target) && !item.IsEquiped() && ItemInfoManager.IsLevelupMaterial(target, item));
        gridInventory.Show(candidates, GameDataManager.Instance.SortEquip);
        gridMaterial.Show(candidates.Where(item => pickedUIDs.Contains(item.ItemUID)));
    }
}
