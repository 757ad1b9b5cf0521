namespace Velmora.Ui;

/// <summary>
/// A virtualised list in a scroll view: only visible items have a cell, and cells are recycled while scrolling.
/// For rows of one kind without states of their own the engine's <see cref="RowList"/> is enough.
/// </summary>
public sealed partial class ZUIReuseScroll : UiComponent
{
    /// <summary>The templates of the cells. With more than one, the list's owner chooses for each item.</summary>
    [Authored] public List<SceneObject> m_aTemplate = [];

    /// <summary>The number of items in a line: columns of a list that scrolls up and down.</summary>
    [Authored] public int m_Column = 1;

    /// <summary>Canvas units between the content's edges and the cells.</summary>
    [Authored] public Margins padding;

    /// <summary>The size of a cell, in canvas units.</summary>
    [Authored] public Vector2 cellSize = new(100);

    /// <summary>Canvas units between two cells.</summary>
    [Authored] public Vector2 spacing;

    /// <summary>The list forgets its items when it is hidden.</summary>
    [Authored] public bool m_bDisableClear;

    /// <summary>The arrows that are shown while there is more before, and after, what is in sight.</summary>
    [Authored] public SceneObject? m_GuidArrowHead, m_GuidArrowTail;

    /// <summary>The object that is shown while the list is empty.</summary>
    [Authored] public SceneObject? m_EmptyShow;

    /// <summary>Chooses the template of an item; without it all use the first one.</summary>
    public Func<object, int>? cbGetTemplateIndex;

    /// <summary>Called once for each new cell.</summary>
    public Action<ZUIReuseScroll_Cell>? onTemplateSpawn;

    /// <summary>Draws the item of a cell that has no class of its own.</summary>
    public Action<ZUIReuseScroll_Cell>? onFill;

    readonly List<object> m_listData = [];
    readonly List<ItemInternalData> m_listItemInfo = [];
    ScrollView scrollRect => field ??= Object.Get<ScrollView>()!;
    bool m_bUpdateNeed;

    public RectPlacement content => scrollRect.content!;

    /// <summary>The axis along which the list grows.</summary>
    Axis Way => scrollRect.vertical ? Axis.Vertical : Axis.Horizontal;

    public int Count => m_listData.Count;

    /// <summary>The list's own items, not a copy of them.</summary>
    public List<object> GridDataList => m_listData;

    protected override void OnCreated() => scrollRect.Moved.Listen(_ => Refresh());

    protected override void OnFrame()
    {
        if (m_bUpdateNeed) UpdateAllGridData();
    }

    protected override void OnDisabled()
    {
        if (m_bDisableClear) ClearItem(false);
    }

    // Changes of the items. With bUpdate_ the list is drawn anew at once.

    public void AddItem(object? kData_, bool bUpdate_, object? extraData_ = null) =>
        InsertItem(Count, kData_, bUpdate_, extraData_);

    public void InsertItem(int iIndex_, object? kData_, bool bUpdate_, object? extraData_ = null)
    {
        if (kData_ is null) return;
        m_listData.Insert(iIndex_, kData_);
        m_listItemInfo.Insert(iIndex_, new() { extraData = extraData_ });
        if (bUpdate_) UpdateAllGridData();
    }

    /// <summary>Replaces all items and fills every cell anew, since an item that stays may have changed.</summary>
    public void SetItems(IEnumerable<object> items)
    {
        ClearItem(false);
        foreach (var item in items) AddItem(item, false);
        foreach (var cell in cells.All) cell.itemData = null;
        UpdateAllGridData();
    }

    public void RemoveItem(int iIndex_, bool bUpdate_)
    {
        if (!Has(iIndex_)) return;
        m_listData.RemoveAt(iIndex_);
        m_listItemInfo.RemoveAt(iIndex_);
        if (bUpdate_) UpdateAllGridData();
    }

    public void RemoveItem(object? listData_, bool bUpdate_) => RemoveItem(GetItemIndex(listData_), bUpdate_);

    public void ClearItem(bool bUpdate_)
    {
        m_listData.Clear();
        m_listItemInfo.Clear();
        HideMenu();
        if (bUpdate_) _Invalidate();
    }

    public void MakeEmpty() => ClearItem(true);

    /// <summary>Removes all items, and destroys the cells too.</summary>
    public void DeleteAllItems()
    {
        ClearItem(true);
        cells.DestroySpare();
    }

    /// <summary>Fills the list with ten numbers, to see its template at work.</summary>
    [Bindable]
    public void DoTest()
    {
        DeleteAllItems();
        for (int i = 0; i < 10; i++) AddItem(i, false);
        UpdateAllGridData();
    }

    /// <summary>The index at which the item first stands; −1 when it isn't in the list.</summary>
    public int GetItemIndex(object? data_) => data_ is null ? -1 : m_listData.IndexOf(data_);

    bool Has(int index) => index >= 0 && index < Count;

    // ---- drawing ----

    /// <summary>Draws the list anew; while it is hidden, as soon as it is seen.</summary>
    public void UpdateAllGridData()
    {
        m_bUpdateNeed = !Object.IsActive;
        if (!m_bUpdateNeed) Refresh();
    }

    void Refresh()
    {
        UpdateContentsBound();
        _Invalidate();
    }

    void UpdateContentsBound()
    {
        menuLine = GetItemIndex(MenuTarget) is >= 0 and var index ? index / m_Column : NoLine;
        float gap = spacing[(int)Way];
        content.SetSize(Way, PaddingAlong(Way) + GetTotalLineSize() + gap * Math.Max(0, LineCount - 1));
    }

    float PaddingAlong(Axis axis) =>
        axis == Axis.Vertical ? padding.Top + padding.Bottom : padding.Left + padding.Right;

    int LineCount => (Count + m_Column - 1) / m_Column;

    /// <summary>The length of all lines and an open menu, without the spacing between the lines.</summary>
    public float GetTotalLineSize() => LineCount * cellSize[(int)Way] + MenuRoom;
}
