using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The time box that is given away every few hours.</summary>
public sealed class FreeTimeBox : UiComponent
{
    const long RANKGAME_FREE_REWARD_SHOP_ID = 54;

    enum FreeBoxState { Refilling, Ready, NoBed }

    /// <summary>The looks of the free box, one for each of its states.</summary>
    [Authored] public StateLooks freeLooks = null!;

    /// <summary>The text that counts down to the next free box.</summary>
    [Authored] public RemainTimeText text_FreeDesc = null!;

    /// <summary>Called when the player has closed the reveal of a reward.</summary>
    public Action? onReceiveReward;

    readonly ZDataFlagChecker dcItems = new(-1);
    readonly Purchase purchase = new();

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    static ShopInfo? freeShopInfo => GameInfoManager.Instance.shop.table.Find(RANKGAME_FREE_REWARD_SHOP_ID);

    static DB_AutoRechargeItem? freeTicketData =>
        Inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.RANKGAME_FREE_REWARD_TICKET_ITEM_ID);

    protected override void OnFrame()
    {
        if (dcItems.Check(Inventory.dfItem)) _UpdateFreeRewardUI();
    }

    [Bindable]
    void _UpdateFreeRewardUI()
    {
        freeLooks.SetVisible(freeTicketData is not null);
        freeLooks.Show(StateOfFreeBox());
        text_FreeDesc.SetNextCharge(freeTicketData);
    }

    static FreeBoxState StateOfFreeBox()
    {
        if (freeTicketData?.GetCount() is not > 0) return FreeBoxState.Refilling;
        return Inventory.FindEmptySlot_TimeRewardBox() ? FreeBoxState.Ready : FreeBoxState.NoBed;
    }

    [Bindable]
    public void OnClickFreeReward()
    {
        if (freeShopInfo is not { } offer) return;
        if (!Inventory.FindEmptySlot_TimeRewardBox()) MessageBoxes.Tell(new("TimeBox_NoBed"));
        else purchase.ForTicket(offer, answer => Rewards.Reveal(answer, onReceiveReward));
    }
}
