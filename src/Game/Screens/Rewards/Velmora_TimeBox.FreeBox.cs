/*
 * Draws the free box from two facts in the inventory, the count of a recharging ticket and whether
 * a bed is empty. A press looks for the bed again, then buys the shop offer by ticket and reveals
 * the answer.
 */
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// The box that is given away every few hours.
public sealed partial class Velmora_TimeBox
{
    const long RANKGAME_FREE_REWARD_SHOP_ID = 54;

    enum FreeBoxState { Refilling, Ready, NoBed }

    [Authored] public StateLooks freeLooks = null!;

    /// <summary>The time until the next free box.</summary>
    [Authored] public RemainTimeText text_FreeDesc = null!;

    readonly Purchase freeBox = new();

    static ShopInfo? freeShopInfo => GameInfoManager.Instance.shop.table.Find(RANKGAME_FREE_REWARD_SHOP_ID);

    static DB_AutoRechargeItem? freeTicketData =>
        Inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.RANKGAME_FREE_REWARD_TICKET_ITEM_ID);

    [Bindable]
    void _UpdateFreeRewardUI()
    {
        freeLooks.SetVisible(freeTicketData is not null);
        freeLooks.Show(StateOfFreeBox());
        text_FreeDesc.SetNextCharge(freeTicketData);
    }

    static FreeBoxState StateOfFreeBox()
    {
        // A missing ticket row gives null, which is not above 0, so it counts as Refilling just as
        // a count of 0 does; from 1 up, the beds decide.
        if (freeTicketData?.GetCount() is not > 0) return FreeBoxState.Refilling;
        return Inventory.FindEmptySlot_TimeRewardBox() ? FreeBoxState.Ready : FreeBoxState.NoBed;
    }

    [Bindable]
    public void OnClickFreeReward()
    {
        if (freeShopInfo is not { } offer) return;
        if (!Inventory.FindEmptySlot_TimeRewardBox()) MessageBoxes.Tell(new("TimeBox_NoBed"));
        else freeBox.ForTicket(offer, answer => Rewards.Reveal(answer, onReceiveReward));
    }
}
