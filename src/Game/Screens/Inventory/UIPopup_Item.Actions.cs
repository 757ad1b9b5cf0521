using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// The buttons that pass the item on: to whoever opened the popup, or to another window.
public sealed partial class UIPopup_Item
{
    /// <summary>The object with all buttons for the item, and the row of those that pass it on.</summary>
    [Authored] public SceneObject goButtons = null!, goActions = null!;

    [Authored] public Button equip = null!, unequip = null!, decompose = null!;

    /// <summary>The button that leads to the grade-up.</summary>
    [Authored] public Button newAbility = null!;

    /// <summary>The marks on the grade-up button: the account has the materials, or not.</summary>
    [Authored] public Image enableGradeUp = null!, disableGradeUp = null!;

    /// <summary>The button that rolls one ability anew, and the one that rolls all for an item without any.</summary>
    [Authored] public Button btnRelease = null!, btnAbilityMigration = null!;

    /// <summary>The object that tells how the hero is won who would wear or drink the item.</summary>
    [Authored] public SceneObject goCharOpenCondition = null!;
    [Authored] public Text text_charOpenCondition = null!;

    /// <summary>
    /// Called by the buttons. Whoever opened the popup sets them and sends the request. The popup closes after each.
    /// </summary>
    public Action<DB_Item>? onClickEquip, onClickUnEquip, onClickNewAbility, onClickAbilityMigration;

    static AbilityInfoManager Abilities => GameInfoManager.Instance.ability;

    /// <summary>Takes the chosen entry out of a select box.</summary>
    [Authored] public Button useSelectBox = null!;

    /// <summary>Set by the opener: gets the UID of the select box, and the chosen entry.</summary>
    public Action<long, DB_Item>? onClickOpenSelectBox;

    public void ShowButtons(bool show) => goButtons.Active = show;

    void ShowActions(DB_Item item, ItemInfo info)
    {
        bool isGear = info.ItemType == EItemType.eEquip;
        bool isWearable = isGear || info.ItemType == EItemType.eRune;
        ShowButtons(!IsChoosing && (isWearable || info.ItemType == EItemType.eComsumption));
        goActions.Active = isWearable;

        var missingHero = UserOf(info) is { IsEnablePlay: false } hero && !nowEquipped ? hero : null;
        goCharOpenCondition.Active = missingHero is not null;
        if (missingHero is not null) text_charOpenCondition.SetUnlockCondition(missingHero.characterType);
        equip.Object.Active = !nowEquipped && missingHero is null;
        unequip.Object.Active = nowEquipped;
        levelup.button.isMain = !equip.Object.Active;

        decompose.Object.Active = isGear;
        ShowGradeUp(item, isGear && info.EquipType != EEquipType.eAvatar && Items.IsEnableGradeUp(item));
        bool lacksAbilities = isGear && item.gradeAbility.Count == 0 && Abilities.HaveItemAbility(item);
        btnAbilityMigration.Object.Active = lacksAbilities;
        btnRelease.Object.Active = isGear && !lacksAbilities && CanRelease(item, info);
    }

    /// <summary>The hero who uses the item; none for what all heroes share.</summary>
    static DB_Character? UserOf(ItemInfo info) => info.ItemType switch
    {
        EItemType.eEquip => GameDataManager.Instance.data.account.character.FindByHeroType(info.EquipCharacter),
        EItemType.eComsumption => GameDataManager.Instance.currentChar,
        _ => null,
    };

    void ShowGradeUp(DB_Item item, bool isPossible)
    {
        newAbility.Object.Active = isPossible;
        enableGradeUp.Object.Active = isPossible && Items.GetCraftInfo(item)?.IsEnableGradeUp(Inventory) == true;
        disableGradeUp.Object.Active = !enableGradeUp.Object.Active;
    }

    static bool CanRelease(DB_Item item, ItemInfo info) =>
        (Items.table_ReleaseAbility.FindByOwner((long)info.EquipType) ?? []).Exists(row =>
            row.ItemGrade <= item.ItemGrade
            && Abilities.HaveItemAbility(info.EquipCharacter, info.EquipType, row.ItemGrade));

    [Bindable] public void OnClickEquip() => HandOver(onClickEquip);
    [Bindable] public void OnClickUnEquip() => HandOver(onClickUnEquip);
    [Bindable] public void OnNewAbility() => HandOver(onClickNewAbility);
    [Bindable] public void OnClickAbilityMigration() => HandOver(onClickAbilityMigration);

    [Bindable]
    public void OnGradeUp() =>
        HandOver(item => UISystem.Instance.Show<Velmora_EquipGradeUp>("UIPopup_GradeUp")?.SetData(item));

    /// <summary>
    /// Takes the chosen entry. It asks first while the player has chosen none: a click too many, where the box lay in
    /// the bag, would take the first one.
    /// </summary>
    [Bindable]
    public void OnClickOpenSelectBox()
    {
        if (choices.IsPlayersChoice || itemData is not { } first) TakeChoice();
        else MessageBoxes.Ask(new("UI_ITEM_TAKE_UNSEEN", first.GetName()), TakeChoice);
    }

    void TakeChoice() => HandOver(entry =>
    {
        if (IsChoosing) onClickOpenSelectBox?.Invoke(_itemData!.ItemUID, entry);
    });

    void HandOver(Action<DB_Item>? action)
    {
        if (nowClose || itemData is not { } item) return;
        action?.Invoke(item);
        Close();
    }

    [Bindable]
    public void OnClickDecompose()
    {
        if (itemData is not { } item) return;
        if (!item.showDecomposeAlert) ShowDecomposePopup();
        else MessageBoxes.Ask(new("UI_분해경고", ItemInfoManager.GetColorItemName(item)), ShowDecomposePopup);
    }

    void ShowDecomposePopup()
    {
        if (nowClose || itemData is not { } item) return;
        UISystem.Instance.Show<UIPopup_DecomposeItem>()?.SetConfirmData(item, Close);
    }
}
