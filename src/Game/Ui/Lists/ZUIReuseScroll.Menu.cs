namespace Velmora.Ui;

/// <summary>An extra cell that unfolds after an item's line, for details or actions.</summary>
public sealed partial class ZUIReuseScroll
{
    /// <summary>
    /// The template of the menu, which must have a <see cref="ZUIReuseScroll_Cell"/>; none = items have no menu.
    /// </summary>
    [Authored] public SceneObject? m_MenuTemplate;

    ZUIReuseScroll_Cell? m_MenuInstance;

    /// <summary>The item whose menu is open.</summary>
    public object? MenuTarget { get; private set; }

    const int NoLine = int.MaxValue;
    int menuLine = NoLine;

    /// <summary>The open menu's length along the list, with the gap before it.</summary>
    float MenuRoom => menuLine == NoLine ? 0 : m_MenuInstance!.Placement.Size[(int)Way] + spacing[(int)Way];

    public ZUIReuseScroll_Cell? ShowMenu(object? gridData)
    {
        HideMenu();
        if (gridData is null || !m_MenuTemplate) return null;
        if (!m_MenuInstance)
        {
            var made = m_MenuTemplate.Copy(content.Object);
            m_MenuInstance = made.Get<ZUIReuseScroll_Cell>();
            if (m_MenuInstance is null) { made.DestroyNow(); return null; }
            m_MenuInstance.grid = this;
        }
        MenuTarget = gridData;
        m_MenuInstance.itemData = gridData;
        m_MenuInstance.Object.Active = true;
        Refresh();
        ScrollToContentRect(m_MenuInstance.Placement.PlaceInParent, centerItem: false);
        return m_MenuInstance;
    }

    public void HideMenu()
    {
        MenuTarget = null;
        if (m_MenuInstance is not { Object.Active: true } menu) return;
        menu.Object.Active = false;
        Refresh();
    }

    public void ToggleMenu(object gridData)
    {
        if (gridData == MenuTarget) HideMenu(); else ShowMenu(gridData);
    }

    void PlaceMenu()
    {
        if (menuLine == NoLine) return;
        var at = SlotOf(menuLine * m_Column).Low;
        at[(int)Way] += cellSize[(int)Way] + spacing[(int)Way];
        Put(m_MenuInstance!.Placement, at, m_MenuInstance.Placement.Size);
    }
}
