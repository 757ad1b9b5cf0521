using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// Any number of items in scrolling rows (the word "itemgrid"). Only the visible ones have a slot, and slots are
/// reused: whatever the owner changes on a slot he must set in <see cref="mark"/>, for every item.
/// </summary>
public sealed class ItemGrid : UiComponent
{
    [Authored] public ZUIReuseScroll list = null!;

    /// <summary>The slots show the item's level, its amount, and a mark on what is worn.</summary>
    [Authored] public bool showLevel = true, showAmount, showEquiped;

    /// <summary>The slots show the red dots and arrows of items that can be worn or improved.</summary>
    [Authored] public bool showGuides;

    /// <summary>Called for a slot that was just filled, to set the owner's marks on it: check, mask, red dot.</summary>
    public Action<DB_Item, UIComponent_ItemSlot>? mark;

    /// <summary>Called when a slot is clicked; none = a click opens the item's tooltip.</summary>
    public Action<DB_Item, UIComponent_ItemSlot>? onClick;

    List<DB_Item> items = [];

    /// <summary>The items in the grid, in their order.</summary>
    public IReadOnlyList<DB_Item> Items => items;

    /// <summary>Replaces the list, and keeps the scroll position.</summary>
    /// <param name="order">The order of the items; none = as they come. Equal items keep their order.</param>
    public void Show(IEnumerable<DB_Item> shown, Comparison<DB_Item>? order = null)
    {
        items = [.. order is null ? shown : shown.Order(Comparer<DB_Item>.Create(order))];
        list.onTemplateSpawn = Prepare;
        list.onFill = Fill;
        FitWidthToColumns();
        list.SetItems(items);
    }

    /// <summary>Fills the slots anew: the marks have changed, the list has not.</summary>
    public void Redraw() => list.Redraw();

    /// <summary>The slot of an item; none while the item is out of sight.</summary>
    public UIComponent_ItemSlot? SlotOf(DB_Item item) => list.FindGridByData(item) is { } cell ? SlotIn(cell) : null;

    public void ScrollTo(DB_Item item) => list.ScrollToItem(item);
    public void ScrollToTop() => list.JumpToTop();

    /// <summary>Fits the content's width to its columns. That centres it, since it hangs at the upper centre.</summary>
    void FitWidthToColumns()
    {
        float width = list.m_Column * (list.cellSize.X + list.spacing.X) - list.spacing.X;
        list.content.SetSize(Axis.Horizontal, width);
    }

    static UIComponent_ItemSlot SlotIn(ZUIReuseScroll_Cell cell) => cell.Object.GetBelow<UIComponent_ItemSlot>()!;

    void Prepare(ZUIReuseScroll_Cell cell)
    {
        var slot = SlotIn(cell);
        slot.showLevel = showLevel;
        slot.showAmount = showAmount;
        slot.showEquiped = showEquiped;
        slot.showGuideEquip = slot.showGuideLevelUp = slot.showGuideGradeUp = showGuides;
        slot.onClick = OnClick;
    }

    void Fill(ZUIReuseScroll_Cell cell)
    {
        var slot = SlotIn(cell);
        var item = (DB_Item)cell.itemData!;
        slot.SetData(item);
        mark?.Invoke(item, slot);
    }

    void OnClick(UIComponent_ItemSlot.SlotData data, UIComponent_ItemSlot slot)
    {
        if (onClick is null) slot.ShowTooltip();
        else onClick(data.itemData!, slot);
    }
}
