using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// A select box: the player looks through its entries, and takes one.
public sealed partial class UIPopup_Item
{
    [Authored] public SceneObject goSelectboxItems = null!;
    [Authored] public GridGroup selectBoxItemParent = null!;
    [Authored] public Button useSelectBox = null!;

    /// <summary>Template of an entry's slot.</summary>
    [Authored] public SceneObject gridItem = null!;

    /// <summary>More entries than these are shared among two rows.</summary>
    [Authored] public int entriesInOneRow = 6;

    /// <summary>Set by the opener: gets the UID of the box, and the chosen entry.</summary>
    public Action<long, DB_Item>? onClickOpenSelectBox;

    public readonly List<UIComponent_ItemSlot> selectRewardItems = [];
    UIComponent_ItemSlot? selectedItemSlot;

    /// <summary>It shows an entry of a box, which can be looked at but not acted on.</summary>
    bool IsChoosing => selectedItemSlot is not null;

    /// <summary>Only for a new item, so that the choice stays when the inventory changes.</summary>
    void ShowChoices(DB_Item box)
    {
        var entries = box.info?.listSelectBoxItems ?? [];
        goSelectboxItems.Active = useSelectBox.Object.Active = entries.Count > 0;
        int rows = entries.Count > entriesInOneRow ? 2 : 1;
        selectBoxItemParent.Columns = (entries.Count + rows - 1) / rows;
        selectRewardItems.Clear();
        selectBoxItemParent.Rebuild(gridItem, entries, AddChoice);
        Choose(selectRewardItems.FirstOrDefault());
    }

    void AddChoice(SceneObject cell, DB_Item entry)
    {
        var slot = cell.Get<UIComponent_ItemSlot>()!;
        (slot.showAmount, slot.showLevel, slot.onClick) = (true, false, OnSelectBoxItemClick);
        slot.showGuideEquip = slot.showGuideLevelUp = slot.showGuideGradeUp = false;
        slot.SetData(entry);
        selectRewardItems.Add(slot);
    }

    void Choose(UIComponent_ItemSlot? chosen)
    {
        selectedItemSlot = chosen;
        foreach (var slot in selectRewardItems) slot.ShowCheck(slot == chosen);
    }

    void OnSelectBoxItemClick(UIComponent_ItemSlot.SlotData data, UIComponent_ItemSlot slot)
    {
        if (slot == selectedItemSlot) return;
        Choose(slot);
        UpdateUIs(data.itemData);
    }

    [Bindable]
    public void OnClickOpenSelectBox() => HandOver(entry =>
    {
        if (IsChoosing) onClickOpenSelectBox?.Invoke(_itemData!.ItemUID, entry);
    });
}
