using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Account.InventoryBase;

// Levelling up equipment: by one, to the next ten, or as far as the account can pay.
public sealed partial class UIPopup_Item
{
    const string ScrollShop = "강화상점";

    /// <summary>The row of the two level-up buttons.</summary>
    [Authored] public SceneObject goUpgrade = null!;

    /// <summary>The buttons that raise the item by one level, and up to the next multiple of ten.</summary>
    [Authored] public PriceButton levelup = null!, levelup_max = null!;

    /// <summary>The note that takes the buttons' place at the highest level.</summary>
    [Authored] public SceneObject goMaxLevel = null!;

    /// <summary>
    /// The red dot that watches whether the next level can be paid, for <see cref="OnUpgradeReddotChanged"/>.
    /// </summary>
    [Authored] public GuideRedDot upgradeChecker = null!;

    /// <summary>The animator that highlights the level-up button; none = it is not highlighted.</summary>
    [Authored] public Animator? animatorUpgrade;

    [Authored] public AudioInstance audioEquipLevelUp = null!;

    readonly WindowRequest request = new();

    static bool CanLevelUp(DB_Item item) =>
        item.info?.ItemType == EItemType.eEquip && OneLevel(item).material is not null;

    static LevelupInfo OneLevel(DB_Item item) => Inventory.GetItemLevelupInfo_10(item, item.ItemLevel + 1);
    static LevelupInfo ToNextTen(DB_Item item) => Inventory.GetItemLevelupInfo_10(item, (item.ItemLevel / 10 + 1) * 10);
    static LevelupInfo AllAffordable(DB_Item item) => Inventory.GetMaxItemLevelupInfo(item, int.MaxValue);

    static Cost[] PriceOf(LevelupInfo step) =>
        [new(step.material!.ID, step.materialCount, ScrollShop), Cost.Gold(step.gold)];

    void ShowLevelUp(DB_Item item)
    {
        goUpgrade.Active = CanLevelUp(item);
        goMaxLevel.Active = item.info?.ItemType == EItemType.eEquip && item.ItemLevel >= item.maxLevel;
        if (!goUpgrade.Active) return;
        var toTen = ToNextTen(item);
        levelup.Show(PriceOf(OneLevel(item)));
        levelup_max.Show(PriceOf(toTen));
        levelup_max.label.SetKeyFormat("UI_ITEM_LEVELUP_TO", toTen.level);
        upgradeChecker.SetReplacer("{uid}", item.ItemUID.ToString());
    }

    [Bindable]
    public void OnUpgradeReddotChanged(bool isEnable) =>
        animatorUpgrade?.Play(isEnable ? "EnableLevelUpPlay" : "EnableLevelUpStop");

    [Bindable] public void OnClickLevelUp() => LevelUp(OneLevel);
    [Bindable] public void OnClickLevelUp_10Level() => LevelUp(ToNextTen);
    [Bindable] public void OnClickLevelUp_Max() => LevelUp(AllAffordable);

    void LevelUp(Func<DB_Item, LevelupInfo> plan)
    {
        if (request.IsBusy || itemData is not { } item) return;
        var step = plan(item);
        if (step.material is null || !Cost.CheckFunds(PriceOf(step))) return;

        long uidMaterial = Inventory.FindItemByID(step.material.ID)?.ItemUID ?? -1;
        Velmora_Analytics.ItemEnchant(item);
        request.Send<LEVELUP_ITEM_ACK>(
            (ok, fail) => ClientSession.Instance.Send_LEVELUP_ITEM_REQ(item.ItemUID, uidMaterial, step.level, ok, fail),
            OnLevelledUp);
    }

    void OnLevelledUp(LEVELUP_ITEM_ACK answer)
    {
        if (answer.success) Celebrate();
        else if (answer.changes is { itemChange.Count: > 0 }) MessageBoxes.Tell(new("아이템강화_실패"));
        else MessageBoxes.Tell(new("아이템강화_오류", answer.errorDesc));
    }

    void Celebrate()
    {
        AudioSystem.PlayAudio(audioEquipLevelUp);
        if (nowClose) return;
        head.Celebrate();
        if (goAvatar.Active) lobbyEntity.PlayAnim();
    }

    /// <summary>Presents the item anew, after another window has raised its grade.</summary>
    [Bindable]
    public void OnCompleteGradeUp()
    {
        if (_itemData is null || Inventory.GetItem(_itemData.ItemUID) is not { } item) return;
        SetData(item, nowEquipped);
        Object.Get<Animator>()?.Play("Show");
        Celebrate();
    }
}
