using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// The box that is given away every few hours.
public sealed partial class Velmora_TimeBox
{
    const long RANKGAME_FREE_REWARD_SHOP_ID = 54;

    enum FreeBoxState { Refilling, Ready, NoBed }

    [Authored] public StateLooks freeLooks = null!;

    /// <summary>The time until the next one.</summary>
    [Authored] public RemainTimeText text_FreeDesc = null!;

    readonly Purchase freeBox = new();

    static ShopInfo? freeShopInfo => GameInfoManager.Instance.shop.table.Find(RANKGAME_FREE_REWARD_SHOP_ID);

    [Bindable]
    void _UpdateFreeRewardUI()
    {
        var freeTicketData = Inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.RANKGAME_FREE_REWARD_TICKET_ITEM_ID);
        freeLooks.SetVisible(freeTicketData is not null);
        text_FreeDesc.SetNextCharge(freeTicketData);
        freeLooks.Show(
            freeTicketData?.GetCount() is not > 0 ? FreeBoxState.Refilling
            : Inventory.FindEmptySlot_TimeRewardBox() ? FreeBoxState.Ready
            : FreeBoxState.NoBed);
    }

    [Bindable]
    public void OnClickFreeReward()
    {
        if (freeShopInfo is not { } offer) return;
        if (!Inventory.FindEmptySlot_TimeRewardBox()) MessageBoxes.Tell(new("TimeBox_NoBed"));
        else freeBox.ForTicket(offer, answer => Rewards.Reveal(answer, onReceiveReward));
    }
}
