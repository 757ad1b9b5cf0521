using PacketDef;
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One of the account's five rune slots: a stone that lights up in the colour of its rune.</summary>
public sealed class UIComponent_RuneSlot : UiComponent
{
    /// <summary>The number of the slot, from 0 to 4.</summary>
    [Authored] public int slotIndex;

    [Authored] public Text textSlot = null!;
    [Authored] public UIComponent_ItemSlot compSlot = null!;
    [Authored] public Image glow = null!;

    /// <summary>The colours of glow and number, in the order of the elements.</summary>
    [Authored] public List<Colour> elementColours = [];

    /// <summary>The tweens that are played when a new rune drops in.</summary>
    [Authored] public List<Tween> arrival = [];
    [Authored] public AudioInstance audioUnEquip = null!;

    readonly ZDataFlagChecker dcInven = new(-1);
    readonly WindowRequest request = new();

    /// <summary>The UID of the rune that the slot shows, 0 while it is empty; none before it is first drawn.</summary>
    long? shownUID;

    public DB_Item? itemData =>
        Account.account.accountEquip.FindByEquipPosition(InventoryBase.RUNE_SLOT_INDEX_START + slotIndex);

    public bool IsEmptySlot => itemData is null;

    static TotalGameData Account => GameDataManager.Instance.data;

    public int GetSlotIndex() => slotIndex;

    protected override void OnCreated()
    {
        textSlot.SetKeyArgs(LocalizedKeyArgs.FromString($"{slotIndex + 1:N0}"));
        compSlot.showLevel = true;
        compSlot.onClick = ItemClick;
    }

    protected override void OnFrame()
    {
        if (dcInven.Check(Account.inventory.dfItem)) _UpdateUI(itemData);
    }

    void _UpdateUI(DB_Item? rune)
    {
        compSlot.Object.Active = glow.Object.Active = rune is not null;
        compSlot.SetData(rune);
        var colour = rune is { RuneType: >= 0 } ? elementColours[(int)rune.RuneType] : TextColours.HintOnNight;
        textSlot.Colour = glow.Colour = colour;

        bool isNew = rune is not null && shownUID is { } before && before != rune.ItemUID;
        if (isNew) arrival.ForEach(tween => tween.Restart());
        shownUID = rune?.ItemUID ?? 0;
    }

    void ItemClick(UIComponent_ItemSlot.SlotData data, UIComponent_ItemSlot slot)
    {
        if (data.itemData is { } rune) UIPopup_Item.Open(rune)?.onClickUnEquip = OnClickUnEquip;
    }

    public void OnClickUnEquip(DB_Item item)
    {
        var ask = new EQUIP_ITEM_REQ { slotIndex = -1, uidItem = item.ItemUID };
        request.Send<EQUIP_ITEM_ACK>((ok, fail) => ClientSession.Instance.Send_EQUIP_ITEM_REQ(ask, ok, fail));
        AudioInstance.Play2D(audioUnEquip);
    }

    public void SetReadyDragDrop(bool enable) => compSlot.SetEnableClick(enable);
}
