using Velmora.Data;
using Velmora.Ui;
using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

namespace Velmora.Screens;

/// <summary>
/// The grinder: takes equipment apart. From the bag the player first collects the pieces; from a piece's own popup
/// only the confirmation is shown.
/// </summary>
public sealed partial class UIPopup_DecomposeItem : WorkshopPopup
{
    /// <summary>The object for collecting pieces. It is hidden when a single one is confirmed.</summary>
    [Authored] public SceneObject decomposeGroup = null!;

    /// <summary>The pieces that can still be added.</summary>
    [Authored] public ItemGrid gridInventory = null!;

    /// <summary>The pieces in the grinder.</summary>
    [Authored] public LayoutGroup gridTargetGroup = null!;

    /// <summary>Template of the slots in the grinder and in the confirmation.</summary>
    [Authored] public SceneObject slotTemplate = null!;

    [Authored] public Button btnRunGroup = null!;
    [Authored] public Text sortBtnText = null!;

    /// <summary>The texts that describe the piece that was added last.</summary>
    [Authored] public Text textLastItemName = null!, textAttr = null!, textGrade = null!, textLevel = null!;
    [Authored] public UIComponent_ItemSlot lastTargetItem = null!;

    /// <summary>The tweens that are played when a piece is added.</summary>
    [Authored] public List<Tween> cogs = [];

    /// <summary>The pieces in the grinder, in the order in which they were added.</summary>
    readonly List<DB_Item> listTargetItems = [];

    bool sortGrade = true;

    bool IsSingle => !decomposeGroup.Active;

    protected override void OnCreated()
    {
        base.OnCreated();
        gridInventory.onClick = (item, _) => OnClickInventoryItem(item);
    }

    /// <summary>Starts collecting, with an empty grinder.</summary>
    public void ShowDecomposeGroup()
    {
        decomposeConfirm.Active = false;
        listTargetItems.Clear();
        _UpdateTargetItemUI();
    }

    protected override void OnItemsChanged()
    {
        var held = listTargetItems.Select(item => Inventory.GetItem(item.ItemUID)).OfType<DB_Item>().ToList();
        listTargetItems.Clear();
        listTargetItems.AddRange(held.Where(item => IsSingle || !item.IsEquiped()));

        if (!IsSingle) _UpdateTargetItemUI();
        if (!decomposeConfirm.Active) return;
        if (listTargetItems.Count > 0) ShowConfirmation(); else OnCancelConfirmUI();
    }

    // ---- collecting ----

    void OnClickInventoryItem(DB_Item item)
    {
        const int most = ItemInfoManager.MAX_DECOMPOSE_ITEM_COUNT;
        string name = ItemInfoManager.GetColorItemName(item);
        if (listTargetItems.Count >= most) MessageBoxes.Tell(new("장비분해갯수제한", most));
        else if (item.showDecomposeAlert) MessageBoxes.Ask(new("UI_분해경고", name), () => AddToDecomposeGroup(item));
        else AddToDecomposeGroup(item);
    }

    void AddToDecomposeGroup(DB_Item item)
    {
        // The list may have changed while the question was open.
        if (!IsOpen || !gridInventory.Items.Contains(item)) return;
        listTargetItems.Add(item);
        _UpdateTargetItemUI();
        cogs.ForEach(cog => cog.Restart());
    }

    void OnClickTarget(SlotData data, UIComponent_ItemSlot slot)
    {
        listTargetItems.RemoveAll(item => item.IsSameAs(data.itemData));
        _UpdateTargetItemUI();
    }

    [Bindable]
    void OnClickSort()
    {
        sortGrade = !sortGrade;
        sortBtnText.SetKey(sortGrade ? "등급정렬" : "티어정렬");
        _UpdateInventory();
    }

    // ---- drawing ----

    void _UpdateTargetItemUI()
    {
        DrawSlots(gridTargetGroup, listTargetItems, OnClickTarget);
        _UpdateLastTargetItem(listTargetItems.LastOrDefault());
        _UpdateInventory();
        btnRunGroup.SetVisible(listTargetItems.Count > 0);
    }

    void _UpdateInventory()
    {
        var spare = Equipment.Where(item => !item.IsEquiped()).Except(listTargetItems);
        gridInventory.Show(spare, sortGrade ? FuncSortByGrade : FuncSortByTier);
    }

    static int FuncSortByGrade(DB_Item a, DB_Item b) =>
        (a.ItemGrade, a.info?.EquipTier).CompareTo((b.ItemGrade, b.info?.EquipTier));

    static int FuncSortByTier(DB_Item a, DB_Item b) =>
        (a.info?.EquipTier, a.ItemGrade).CompareTo((b.info?.EquipTier, b.ItemGrade));

    /// <param name="onClick">None = a click opens the tooltip.</param>
    void DrawSlots(LayoutGroup layout, List<DB_Item> items, Action<SlotData, UIComponent_ItemSlot>? onClick) =>
        layout.Rebuild(slotTemplate, items, (cell, item) =>
        {
            var slot = cell.Get<UIComponent_ItemSlot>()!;
            slot.showLevel = slot.showAmount = slot.showEquiped = true;
            slot.onClick = onClick;
            slot.SetData(item);
        });

    void _UpdateLastTargetItem(DB_Item? item)
    {
        lastTargetItem.SetData(item);
        foreach (var detail in new[] { textGrade, textLevel, textAttr }) detail.SetVisible(item is not null);
        if (item is null)
        {
            textLastItemName.SetKey("최근분해대상추가_없음");
            return;
        }
        textLastItemName.SetKeyFormat("최근분해대상추가", ItemInfoManager.GetColorItemName(item));
        textGrade.SetKey(item.ItemGrade);
        textGrade.Colour = ItemInfoManager.GetGradeColorOnPaper(item.ItemGrade);
        textLevel.SetKeyFormat("레벨표시", item.GetLevel(), item.maxLevel);
        var abilities = item.gradeAbility.ConvertAll(ability => ability.ToLocalizedKeyArgs());
        textAttr.SetListKeyArgs(abilities.Count > 0 ? abilities : [item.GetDesc()]);
    }
}
