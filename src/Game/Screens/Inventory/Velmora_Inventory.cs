using Velmora.Account;
using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's Bag page: the current hero with what he wears, and below him all that nobody wears.</summary>
public sealed partial class Velmora_Inventory : UiComponent
{
    /// <summary>The canvas of the page. The lobby disables it while the page is out of sight.</summary>
    [Authored] public Canvas canvas = null!;

    [Authored] public ItemGrid equipGrid = null!, materialGrid = null!;

    /// <summary>The tabs of the two lists, and what each shows.</summary>
    [Authored] public Toggle tabEquip = null!, tabMaterial = null!;
    [Authored] public SceneObject equipSheet = null!, materialSheet = null!;

    /// <summary>The list of equipment also shows that of other heroes while this is on.</summary>
    [Authored] public Toggle toggleShowWeapon = null!;

    /// <summary>Raised when <see cref="HeroStats.curCharFinalStat"/> may have changed, on any page.</summary>
    public static event Action? onCalcStat
    {
        add => statsChanged.Value += value;
        remove => statsChanged.Value -= value;
    }

    static readonly PerRun<Action?> statsChanged = new();

    /// <summary>The state from which the page was last drawn.</summary>
    (TotalGameData?, EHeroType, int Items, int Heroes, int Talents) drawn;

    /// <summary>The piece to which a new player is led; none once he knows how to dress.</summary>
    DB_Item? guidedItem;

    bool isInSight = true;

    static GameDataManager Game => GameDataManager.Instance;
    static InventoryBase Inventory => Game.data.inventory;

    protected override void OnCreated()
    {
        equipGrid.onClick = ItemClick;
        equipGrid.mark = MarkEquipment;
        materialGrid.onClick = ItemClick;
        toggleShowWeapon.Changed.Listen(OnToggleShowWeapon);
        tabEquip.Changed.Listen(on => equipSheet.Active = on);
        tabMaterial.Changed.Listen(on => materialSheet.Active = on);
    }

    protected override void OnFrame()
    {
        var data = Game.data;
        if (data.account.character.characters.Count == 0) return;      // the lobby was started before the sign-in
        var now = (data, Game.currentHeroType,
            data.inventory.dfItem.Flag(), data.dfCharacterChange.Flag(), data.dfAbilityChange.Flag());
        if (drawn != now)
        {
            drawn = now;
            Redraw();
        }
        if (isInSight != canvas.Enabled) SetInSight(canvas.Enabled);
    }

    void Redraw()
    {
        _UpdateEuipInventory();
        _UpdateMaterial();
        _UpdateCharEquip();
        statsChanged.Value?.Invoke();
    }

    void SetInSight(bool isSeen)
    {
        isInSight = isSeen;
        figure.Object.Active = isSeen;      // nobody pays for an animation that is not seen
        if (!isSeen || guidedItem is null) return;
        tabEquip.Value = true;
        equipGrid.ScrollTo(guidedItem);
    }

    // ---- the lists ----

    void _UpdateMaterial() => materialGrid.Show(Inventory.items.Where(IsMaterial), ItemOrder.SortMaterial);

    static bool IsMaterial(DB_Item item) =>
        item.info?.ItemType is EItemType.eMaterial or EItemType.eComsumption or EItemType.eSelectBox;

    bool showAllCharEquip => toggleShowWeapon.Value;

    void OnToggleShowWeapon(bool isOn) => _UpdateEuipInventory();

    void _UpdateEuipInventory()
    {
        var equipment = Inventory.FindItemsByItemType(EItemType.eEquip);
        guidedItem = GuideTable.ItemToWearFirst();
        equipGrid.Show(equipment.Where(IsListed), Game.SortEquip);
    }

    static bool FitsCurrentHero(DB_Item item) =>
        item.info!.EquipCharacter is var wearer && (wearer == EHeroType.eCommon || wearer == Game.currentHeroType);

    bool IsListed(DB_Item item) => !Game.data.IsEquipItem(item) && (showAllCharEquip || FitsCurrentHero(item));

    void MarkEquipment(DB_Item item, UIComponent_ItemSlot slot) =>
        slot.Object.Get<BagCell>()!.Mark(IsBetter(item), isGuided: item == guidedItem);

    /// <summary>Whether the current hero would be stronger with the item, as its popup would say.</summary>
    static bool IsBetter(DB_Item item) =>
        FitsCurrentHero(item) && item.info!.EquipType != EEquipType.eAvatar && ItemComparison.IsGain(item);
}
