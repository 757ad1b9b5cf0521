using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The reward reveal: new items one by one, then all in a grid. The account already owns them.</summary>
public sealed partial class UIScene_GachaRewards : UIPopup, IItemReveal
{
    /// <summary>Seconds between two items that appear in the grid, and seconds before a tap can close it.</summary>
    [Authored] public float gridIconShowupTime = 0.15f, gridMinimumTime = 0.5f;

    /// <summary>The two views: one item, and all in a grid. One of them is shown.</summary>
    [Authored] public SceneObject singleDisplayRoot = null!, gridDisplayRoot = null!;

    /// <summary>The backgrounds for draws from the shop, and for all other rewards.</summary>
    [Authored] public SceneObject bgShopGacha = null!, bgNormal = null!;

    [Authored] public Text text_TapToClose = null!;

    [Authored] public GridGroup grid = null!;

    /// <summary>The template of a cell in the grid. It shows its slot after a delay.</summary>
    [Authored] public TimePassCallback gridCell = null!;

    public Action? onClose { get; set; }

    readonly List<DB_Item> displayItems = [], bonusItems = [];
    int index = -1;
    double gridSince = double.PositiveInfinity;

    /// <summary>The item in the grid whose tooltip was shown last.</summary>
    UIComponent_ItemSlot? explained;

    int Count => displayItems.Count + bonusItems.Count;

    public void SetData(List<DB_Item> items, bool shopGacha) => SetData(items, [], shopGacha);

    /// <summary>Starts the reveal. In a running one, the new items follow those not yet seen.</summary>
    /// <param name="listBonus">Items that come on top, and are shown in the grid only.</param>
    public void SetData(List<DB_Item> items, List<DB_Item> listBonus, bool shopGacha)
    {
        bool showsSingle = index >= 0 && index < displayItems.Count;
        if (!showsSingle) index = displayItems.Count - 1;
        gridSince = double.PositiveInfinity;
        AddCopies(items, displayItems);
        AddCopies(listBonus, bonusItems);
        bgShopGacha.Active = shopGacha;
        bgNormal.Active = !shopGacha;
        if (showsSingle) ShowHint(); else ShowNext();
    }

    /// <summary>Copies the items, because the account's own rows may change while they are shown.</summary>
    static void AddCopies(List<DB_Item> from, List<DB_Item> to) => to.AddRange(from.Select(item => item.Copy()));

    void ShowNext()
    {
        index++;
        if (index < displayItems.Count) ShowSingle(displayItems[index]);
        else if (double.IsPositiveInfinity(gridSince)) ShowGrid();
        ShowHint();
    }

    /// <summary>Shows "Tap to close" on the last view.</summary>
    void ShowHint() => text_TapToClose.SetVisible(Count == 1 || index >= displayItems.Count);

    void ShowGrid()
    {
        gridSince = Clock.RealTime;
        singleDisplayRoot.Active = false;
        gridDisplayRoot.Active = true;
        grid.Object.DestoryAllChildren(recycle: false);
        grid.Placement.AnchoredPosition = default;      // scrolled to the top
        for (int i = 0; i < Count; i++)
        {
            bool isBonus = i >= displayItems.Count;
            var cell = gridCell.Copy(grid.Object);
            cell.time = gridIconShowupTime * i;
            var slot = cell.Object.GetBelow<UIComponent_ItemSlot>(inactiveToo: true)!;
            slot.showAmount = true;
            slot.showLevel = true;
            slot.onClick = (_, touched) => Explain(touched);
            slot.SetData(isBonus ? bonusItems[i - displayItems.Count] : displayItems[i]);
            slot.ShowBonus(isBonus);
        }
    }

    // ---- input ----

    [Bindable]
    public void OnClick()
    {
        if (nowClose) return;
        if (Count > 1)
        {
            ShowNext();
            if (Clock.RealTime <= gridSince + gridMinimumTime) return;
        }
        OnClose();
    }

    public override void OnESC() => OnClick();

    /// <summary>
    /// Shows the tooltip of an item in the grid. A second tap on the item goes on, so that nobody who taps on at one
    /// place is held up by it.
    /// </summary>
    void Explain(UIComponent_ItemSlot touched)
    {
        if (touched == explained)
        {
            OnClick();
            return;
        }
        explained = touched;
        touched.ShowTooltip();
    }

    public void OnClose()
    {
        Close();
        if (Contains(ItemInfoManager.ITEMID_GOLD)) Velmora_Topbar.CreateGoldEffect();
        if (Contains(ItemInfoManager.ITEMID_CASH)) Velmora_Topbar.CreateGemEffect();
        onClose?.Invoke();
    }

    bool Contains(long itemID) => displayItems.Exists(item => item.ItemID == itemID);
}
