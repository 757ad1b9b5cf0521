using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The entries of a select box. One of them is always chosen, and the player looks through them.</summary>
public sealed class SelectBoxChoices : UiComponent
{
    [Authored] public GridGroup selectBoxItemParent = null!;

    /// <summary>The template of the slot of an entry.</summary>
    [Authored] public SceneObject gridItem = null!;

    /// <summary>The most entries that stand in one row. More are shared among two rows.</summary>
    [Authored] public int entriesInOneRow = 6;

    public readonly List<UIComponent_ItemSlot> selectRewardItems = [];

    UIComponent_ItemSlot? selectedItemSlot;
    Action<DB_Item?>? onChoose;

    /// <summary>The chosen entry; none when there are no entries.</summary>
    public DB_Item? Chosen => selectedItemSlot?.data?.itemData;

    /// <summary>The player has clicked an entry, or has no choice. At first the first entry is chosen.</summary>
    public bool IsPlayersChoice { get; private set; }

    /// <summary>Shows the entries, with the first one chosen. Without entries it is hidden.</summary>
    /// <param name="onChoose">Called when the player has chosen another entry.</param>
    public void Show(List<DB_Item> entries, Action<DB_Item?> onChoose)
    {
        this.onChoose = onChoose;
        IsPlayersChoice = entries.Count <= 1;
        Object.Active = entries.Count > 0;
        int rows = entries.Count > entriesInOneRow ? 2 : 1;
        selectBoxItemParent.Columns = (entries.Count + rows - 1) / rows;
        selectRewardItems.Clear();
        selectBoxItemParent.Rebuild(gridItem, entries, AddChoice);
        Choose(selectRewardItems.FirstOrDefault());
    }

    void AddChoice(SceneObject cell, DB_Item entry)
    {
        var slot = cell.Get<UIComponent_ItemSlot>()!;
        slot.showAmount = true;
        slot.showLevel = false;
        slot.onClick = OnSelectBoxItemClick;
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
        IsPlayersChoice = true;
        if (slot == selectedItemSlot) return;
        Choose(slot);
        onChoose?.Invoke(data.itemData);
    }
}
