using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Screens;

// Consumables, which the current hero uses.
public sealed partial class UIPopup_Item
{
    /// <summary>The part of the sheet that shows what one kind of consumable does.</summary>
    [ContentKind]
    public sealed class ConsumptionUI
    {
        [Authored] public EConsumptionType consumptionType;
        [Authored] public UIComponent_ExpScroll subUI = null!;
    }

    [Authored] public Button useItem = null!;
    [Authored] public SceneObject goConsumption = null!;
    [Authored] public List<ConsumptionUI> consumptionUIs = [];

    static DB_Character Hero => GameDataManager.Instance.currentChar;

    /// <summary>
    /// The last consumable as it is after its use. It stays on
    /// show with the amount 0, so that its effect can be watched.
    /// </summary>
    static DB_Item? UsedUp(DB_Item item) =>
        item.info?.ItemType == EItemType.eComsumption
            ? new() { ItemUID = item.ItemUID, ItemID = item.ItemID, ItemGrade = item.ItemGrade }
            : null;

    /// <summary>The part of the sheet for potions; none for all other items.</summary>
    UIComponent_ExpScroll? ExpScrollOf(DB_Item item) =>
        item.consumeInfo is { ConsumeType: EConsumptionType.eExpPotion and var type }
            ? consumptionUIs.Find(view => view.consumptionType == type)?.subUI
            : null;

    void ShowConsumable(DB_Item item)
    {
        var scroll = ExpScrollOf(item);
        goConsumption.Active = scroll is not null && !IsChoosing;
        scroll?.expSlider.SetData(Hero.characterType, Hero.CharacterExp, Hero.CharacterExp);
        scroll?.SetData(Hero);

        bool isWasted = scroll is not null && Hero.IsMaxLevel;
        goMaxLevel.Active |= isWasted;
        useItem.Object.Active = item is { consumeInfo: not null, ItemCount: > 0 } && Hero.IsEnablePlay && !isWasted;
    }

    [Bindable]
    public void OnClickUseItem()
    {
        if (request.IsBusy || itemData is not { consumeInfo: not null } item) return;
        long uidHero = Hero.CharacterUID;
        long expBefore = Hero.CharacterExp;
        request.Send<USE_CONSUMPTION_ITEM_ACK>(
            (ok, fail) => ClientSession.Instance.Send_USE_CONSUMPTION_ITEM_REQ(uidHero, item.ItemUID, ok, fail),
            _ => OnUsed(item, expBefore), onFail: null, useItem);
    }

    void OnUsed(DB_Item item, long expBefore)
    {
        if (nowClose) return;
        FollowInventory();
        head.Celebrate();
        ExpScrollOf(item)?.expSlider.StarExpAnim(Hero.characterType, expBefore, Hero.CharacterExp);
    }
}
