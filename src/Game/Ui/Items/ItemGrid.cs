using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// Any number of items in scrolling rows (the word "itemgrid"). Only the visible ones have a slot, and slots are
/// reused: whatever the owner changes on a slot he must set in <see cref="mark"/>, for every item.
/// </summary>
public sealed class ItemGrid : UiComponent
{
    [Authored] public ZUIReuseScroll list = null!;

    /// <summary>What the slots show besides the picture.</summary>
    [Authored] public bool showLevel = true, showAmount, showEquiped;

    /// <summary>The slots show the red dots and arrows of what can be worn or improved.</summary>
    [Authored] public bool showGuides;

    /// <summary>Sets the owner's marks on a slot that was just filled: check, mask, red dot.</summary>
    public Action<DB_Item, UIComponent_ItemSlot>? mark;

    /// <summary>Without it a click opens the item's tooltip.</summary>
    public Action<DB_Item, UIComponent_ItemSlot>? onClick;

    List<DB_Item> items = [];

    /// <summary>What it lists, in order.</summary>
    public IReadOnlyList<DB_Item> Items => items;

    /// <summary>Replaces the list, and keeps the scroll position.</summary>
    /// <param name="order">None = as they come. Equal items keep their order.</param>
    public void Show(IEnumerable<DB_Item> shown, Comparison<DB_Item>? order = null)
    {
        items = [.. order is null ? shown : shown.Order(Comparer<DB_Item>.Create(order))];
        (list.onTemplateSpawn, list.onFill) = (Prepare, Fill);
        FitWidthToColumns();
        list.SetItems(items);
    }

    /// <summary>Fills the slots anew: the marks have changed, the list has not.</summary>
    public void Redraw() => list.Redraw();

    /// <summary>None while the item is out of sight.</summary>
    public UIComponent_ItemSlot? SlotOf(DB_Item item) => list.FindGridByData(item) is { } cell ? SlotIn(cell) : null;

    public void ScrollTo(DB_Item item) => list.ScrollToItem(item);
    public void ScrollToTop() => list.JumpToTop();

    /// <summary>The content hangs at the view's upper centre, so this centres the columns.</summary>
    void FitWidthToColumns()
    {
        float width = list.m_Column * (list.cellSize.X + list.spacing.X) - list.spacing.X;
        list.content.SetSize(Axis.Horizontal, width);
    }

    static UIComponent_ItemSlot SlotIn(ZUIReuseScroll_Cell cell) => cell.Object.GetBelow<UIComponent_ItemSlot>()!;

    void Prepare(ZUIReuseScroll_Cell cell)
    {
        var slot = SlotIn(cell);
        (slot.showLevel, slot.showAmount, slot.showEquiped) = (showLevel, showAmount, showEquiped);
        slot.showGuideEquip = slot.showGuideLevelUp = slot.showGuideGradeUp = showGuides;
        slot.onClick = OnClick;
    }

    void Fill(ZUIReuseScroll_Cell cell)
    {
        var (slot, item) = (SlotIn(cell), (DB_Item)cell.itemData!);
        slot.SetData(item);
        mark?.Invoke(item, slot);
    }

    void OnClick(UIComponent_ItemSlot.SlotData data, UIComponent_ItemSlot slot)
    {
        if (onClick is null) slot.ShowTooltip();
        else onClick(data.itemData!, slot);
    }
}
