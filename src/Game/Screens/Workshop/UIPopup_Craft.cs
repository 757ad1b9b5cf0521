/*
 * Collects three pieces of one kind and hands them to UIPopup_CraftDirection, which sends the
 * request. OnStarted wires the picker and the grid, then builds the list through OnItemsChanged. A
 * click in the grid toggles a piece in the picker, whose callback redraws the text, the button and
 * the marks. Run checks the choice and may ask first; Fuse then reads the picker again. A change
 * of hero or of the toggle rebuilds the list but leaves the chosen pieces alone.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The cauldron: the choice of three equal pieces, of which the first comes out one grade higher.</summary>
public sealed class UIPopup_Craft : WorkshopPopup
{
    [Authored] public ThreePlacePicker picker = null!;
    [Authored] public ItemGrid grid = null!;
    [Authored] public Button btnRun = null!;
    [Authored] public Text textComment = null!;

    /// <summary>The effect that is shown while all three places are filled.</summary>
    [Authored] public SceneObject fxReady = null!;

    bool IsShowOtherCharEquip;

    /// <summary>How many pieces the account has of each kind, worn ones too.</summary>
    Dictionary<(long, EItemGrade), int> stock = [];

    /// <summary>
    /// Level isn't part of the kind, so pieces of different levels go together if ID and grade
    /// match.
    /// </summary>
    static (long, EItemGrade) KindOf(DB_Item item) => (item.ItemID, item.ItemGrade);
    static bool CanRise(DB_Item item) => item.ItemGrade < EItemGrade.eLegend;

    protected override void OnStarted()
    {
        picker.goTogether = (a, b) => KindOf(a) == KindOf(b);
        picker.onChanged = _UpdateMaterialViews;
        grid.mark = Mark;
        grid.onClick = (item, _) => ItemClick(item);
        OnItemsChanged();
    }

    protected override void OnEnabled() =>
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);

    protected override void OnDisabled()
    {
        GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);
        base.OnDisabled();
    }

    void OnCharChange(GameEventSystem.EventInfo? info) => BuildInventoryList();

    protected override void OnItemsChanged()
    {
        BuildInventoryList();
        // The picks go too, so a piece chosen before the change can't reach Fuse.
        picker.Reset();
    }

    [Bindable]
    public void OnToggleOtherChar(bool isOn)
    {
        IsShowOtherCharEquip = isOn;
        BuildInventoryList();
    }

    void BuildInventoryList()
    {
        var equipment = Equipment;
        var hero = GameDataManager.Instance.currentChar.characterType;
        // Counted before the grid is shown, because Mark reads it for the red dot.
        stock = equipment.CountBy(KindOf).ToDictionary();
        grid.Show(equipment.Where(IsListed), GameDataManager.Instance.SortEquip);

        // A piece without info matches neither hero value, so it is listed only while the toggle
        // is on.
        bool IsListed(DB_Item item) =>
            IsShowOtherCharEquip || item.info?.EquipCharacter == EHeroType.eCommon || item.info?.EquipCharacter == hero;
    }

    void Mark(DB_Item item, UIComponent_ItemSlot slot)
    {
        picker.Mark(item, slot);
        slot.reddot.SetVisible(CanRise(item) && stock.GetValueOrDefault(KindOf(item)) >= 3);
    }

    // ---- choosing ----

    void ItemClick(DB_Item item)
    {
        bool isChosen = picker.Toggle(item);
        if (isChosen && item.ItemGrade >= ItemGradeAbilityInfo.eMinGrade) grid.SlotOf(item)?.ShowTooltip(Edge.Top);
    }

    void _UpdateMaterialViews()
    {
        bool canRise = picker.selectedItem is { } first && CanRise(first);
        // The grade is tested before the places: three eLegend pieces give UI_GRADEUP_HIGHEST and
        // a button that is visible but can't be pressed.
        textComment.SetKey(
            picker.selectedItem is null ? "UI_FUSION_SELECT_EQUIP"
            : !canRise ? "UI_GRADEUP_HIGHEST"
            : picker.IsFull ? "UI_FUSION_COMMENT_RUN"
            : "UI_FUSION_SELECT_MAT");
        btnRun.SetVisible(picker.IsFull);
        btnRun.Interactable = canRise;
        fxReady.Active = picker.IsFull && canRise;
        grid.Redraw();
    }

    // ---- fusing ----

    [Bindable]
    public void Run()
    {
        // The first piece keeps its ItemUID through the fusion, so the questions concern the
        // materials alone. If one is worn, the precious question isn't asked as well.
        if (picker.Chosen is not [var target, .. var materials] || !picker.IsFull || !CanRise(target)) return;
        string name = ItemInfoManager.GetColorItemName(target);
        if (materials.Exists(item => item.IsEquiped())) MessageBoxes.Ask(new("UI_FUSION_ASK_WORN", name), Fuse);
        else if (materials.Exists(item => item.showDecomposeAlert))
            MessageBoxes.Ask(new("UI_FUSION_ASK_PRECIOUS", name), Fuse);
        else Fuse();
    }

    void Fuse()
    {
        // An item change behind the question has emptied the places.
        if (picker.Chosen is not [var target, var first, var second]) return;
        UISystem.Instance.Show<UIPopup_CraftDirection>()?.SetData(target, first, second);
    }
}
