/*
 * Keeps per-item state in m_listItemInfo, a list parallel to m_listData: index i in both belongs
 * to the same item, so inserts and removals must touch both. Overloads that take an item look up
 * its first index and go on from there; a missing item gives −1, which InfoOf turns into null.
 * Setters change only this state and redraw no cell.
 */
namespace Velmora.Ui;

/// <summary>Each item's selected and enabled state and extra data.</summary>
public sealed partial class ZUIReuseScroll
{
    sealed class ItemInternalData
    {
        public bool slected, enabled = true;
        public object? extraData;
    }

    /// <summary>Selecting one item deselects all others.</summary>
    [Authored] public bool m_bSingleSelection;

    /// <summary>Called by <see cref="Select"/> with the index of the item and the item.</summary>
    public Action<int, object>? onSelectChange;

    ItemInternalData? InfoOf(int index) => Has(index) ? m_listItemInfo[index] : null;

    public object? GetItemExtraData(int iIndex) => InfoOf(iIndex)?.extraData;
    public object? GetItemExtraData(object gridData) => GetItemExtraData(GetItemIndex(gridData));

    public void SetItemExtraData(int iIndex, object? extraData)
    {
        if (InfoOf(iIndex) is { } info) info.extraData = extraData;
    }

    public void SetItemExtraData(object gridData, object? extraData) =>
        SetItemExtraData(GetItemIndex(gridData), extraData);

    public bool GetItemSelected(int iIndex) => InfoOf(iIndex) is { slected: true };
    public bool GetItemSelected(object gridData) => GetItemSelected(GetItemIndex(gridData));

    public void SetItemSelected(int iIndex, bool check_)
    {
        if (InfoOf(iIndex) is not { } info) return;
        // Clearing must come before the assignment below, or it would wipe the new selection too.
        // An index out of range has already returned, so it leaves the old selection as it was.
        if (check_ && m_bSingleSelection) ClearSelectedList();
        info.slected = check_;
    }

    public void SetItemSelected(object gridData, bool bCheck) => SetItemSelected(GetItemIndex(gridData), bCheck);

    public void ClearSelectedList()
    {
        foreach (var info in m_listItemInfo) info.slected = false;
    }

    public int GetSelectedCount() => m_listItemInfo.Count(static info => info.slected);
    /// <summary>
    /// The position i in the data picks the state at i, so the result follows list order, not the
    /// order of selection.
    /// </summary>
    public List<object> GetSelectedItemData() => [.. m_listData.Where((_, i) => m_listItemInfo[i].slected)];

    public void SetItemEnable(object gridData, bool bEnable_)
    {
        if (InfoOf(GetItemIndex(gridData)) is { } info) info.enabled = bEnable_;
    }

    public bool GetItemEnable(object gridData)
    {
        if (InfoOf(GetItemIndex(gridData)) is { } info) return info.enabled;
        // An item that is not in the list counts as disabled.
        Debug.LogError("Item not found");
        return false;
    }

    public int GetEnableItemCount() => m_listItemInfo.Count(static info => info.enabled);

    /// <summary>Reports a click on an item. The listener decides whether it becomes selected.</summary>
    public void Select(int iIndex)
    {
        if (Has(iIndex)) onSelectChange?.Invoke(iIndex, m_listData[iIndex]);
    }
}
