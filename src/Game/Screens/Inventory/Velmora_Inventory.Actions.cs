using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

// What the item popup passes back to the page, and the buttons that open other windows.
public sealed partial class Velmora_Inventory
{
    const int TakeOff = -1;
    const long NoItem = -1;

    [Authored] public AudioInstance audioEquip = null!, audioUnEquip = null!;

    readonly WindowRequest request = new();

    /// <summary>The item that the server was asked to put on, until it is seen in its place.</summary>
    long uidToWear = NoItem;

    static ClientSession Session => ClientSession.Instance;

    void ItemClick(DB_Item item, UIComponent_ItemSlot slot)
    {
        if (UIPopup_Item.Open(item) is not { } popup) return;
        popup.onClickEquip = OnClickEquip;
        popup.onClickUnEquip = OnClickUnEquip;
        popup.onClickNewAbility = OnClickNewAbility;
        popup.onClickOpenSelectBox = OnClickOpenSelectBox;
        popup.onClickAbilityMigration = OnClickAbilityMigration;
    }

    void OnClickEquip(DB_Item item)
    {
        uidToWear = item.ItemUID;
        SendEquip(item, (int)item.info!.EquipType);
        AudioInstance.Play2D(audioEquip);
    }

    void OnClickUnEquip(DB_Item item)
    {
        SendEquip(item, TakeOff);
        AudioInstance.Play2D(audioUnEquip);
    }

    /// <summary>Asks to put an item on. With the answer, the session turns to the hero who wears it.</summary>
    void SendEquip(DB_Item item, int slot) => Session.Send_EQUIP_CHAR_ITEM_REQ(
        new() { uidChar = Game.currentChar.CharacterUID, slot = slot, uidItem = item.ItemUID },
        onFail: () => uidToWear = NoItem);

    static void OnClickNewAbility(DB_Item item) =>
        UISystem.Instance.Show<UIPopup_NewItemAbility>()?.SetEquipData(item);

    void OnClickOpenSelectBox(long selectBoxUID, DB_Item chosen) => request.Send<SELECTBOX_OPEN_ACK>(
        (onAnswer, onFail) => Session.Send_SELECTBOX_OPEN_REQ(selectBoxUID, chosen, onAnswer, onFail),
        answer => Rewards.Reveal(answer));

    void OnClickAbilityMigration(DB_Item item) => request.Send<ITEM_ABILITY_MIGRATION_ACK>(
        (onAnswer, onFail) => Session.Send_ITEM_ABILITY_MIGRATION_REQ(item.ItemUID, onAnswer, onFail),
        answer => Rewards.Reveal(Inventory.FindItems([answer.itemUID])));

    // ---- doors ----

    [Bindable]
    void OnClickShowDetailStat() =>
        OpenInFront<UIPopup_CharacterStat>()?.SetData(HeroStats.curCharFinalStat, Game.currentChar);

    [Bindable] void OnClickCraft() => OpenInFront<UIPopup_Craft>();

    [Bindable]
    void OnClickShowDecomposeGroup() =>
        OpenInFront<UIPopup_DecomposeItem>()?.ShowDecomposeGroup();

    [Bindable] void OnClickAvatar() => UIPopup_Avatar.Open();
    [Bindable] void OnClickSetEffect() => OpenUI("UIPopup_EquipSetEffect");

    [Bindable] void OpenUI(string name) => UISystem.Instance.Show(name);

    /// <summary>The hero steps aside until the window has gone.</summary>
    T? OpenInFront<T>() where T : UIPopup
    {
        if (UISystem.Instance.Show<T>() is not { } popup) return null;
        charInfoRoot.Active = false;
        popup.onDestory += OnClosePopUP;
        return popup;
    }

    void OnClosePopUP() => charInfoRoot.OrNone().SetVisible(true);
}
