using PacketDef;
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The card of a treasure box: bought for its price, or drawn for free with a ticket that recharges.</summary>
public sealed class UIComponent_ShopTab_Item_TreasureBoxAds : UiComponent
{
    [Authored] public long shopInfoID;

    /// <summary>The recharge row of the free ticket; 0 = the card has no free turn.</summary>
    [Authored] public long autoRechargeInfoID;

    [Authored] public Text title = null!, description = null!;
    [Authored] public Image picture = null!;
    [Authored] public CostLine price = null!;
    [Authored] public Button buyButton = null!;

    /// <summary>The free turn. It takes the place of the buy button while there is a ticket.</summary>
    [Authored] public Button adsButton = null!;
    [Authored] public Text? freeTicketCount;

    /// <summary>Tells when the next ticket comes, or from which account level.</summary>
    [Authored] public Text freeTicketRemainTime = null!;

    /// <summary>Gets the answer to a purchase, merged already. Without it the card reveals the goods itself.</summary>
    public Action<SHOP_BUYITEM_ACK>? onBuyAck;

    readonly ZDataFlagChecker invenCheck = new(-1);
    readonly WindowRequest request = new();

    /// <summary>Real time of the countdown's next step.</summary>
    double nextTick;

    public ShopInfo? shopInfo => GameInfoManager.Instance.shop.table.Find(shopInfoID);

    public bool IsEnableUseTicket => shopInfo is { PriceTicketItemID: > 0 } && autoRechargeInfoID > 0;

    static TotalGameData Account => GameDataManager.Instance.data;

    static Cost PriceOf(ShopInfo offer) => new(offer.PriceItemID, offer.Price);

    static Cost TicketOf(ShopInfo offer) => new(offer.PriceTicketItemID, offer.PriceTicketItemCount);

    bool IsFree(ShopInfo offer) => IsEnableUseTicket && !TicketOf(offer).IsShort;

    // ---- drawing ----

    protected override void OnFrame()
    {
        // A ticket recharges by the clock, without a change of the inventory.
        bool isTick = IsEnableUseTicket && Clock.RealTime >= nextTick;
        if ((invenCheck.Check(Account.inventory.dfItem) || isTick) && shopInfo is { } offer) Draw(offer);
    }

    void Draw(ShopInfo offer)
    {
        nextTick = Clock.RealTime + 1;
        title.SetKeyArgs(offer.Name);
        description.SetKeyArgs(offer.Desc);
        picture.Sprite = ResourceManager.LoadOrCache<Sprite>(offer.IconPath, true);
        price.Show(PriceOf(offer));

        bool isFree = IsFree(offer);
        (adsButton.Object.Active, buyButton.Object.Active) = (isFree, !isFree);
        if (isFree) freeTicketCount?.SetKeyFormat("일일미션상태", offer.PriceTicketItemCount, TicketOf(offer).Held);

        var wait = IsEnableUseTicket && !isFree ? WaitText(offer) : null;
        freeTicketRemainTime.SetVisible(wait is not null);
        if (wait is not null) freeTicketRemainTime.SetKeyArgs(wait);
    }

    /// <summary>None if the account has no counter of the ticket, so that nothing can be promised.</summary>
    LocalizedKeyArgs? WaitText(ShopInfo offer)
    {
        var rule = GameInfoManager.Instance.autoRechargeItem.table.Find(autoRechargeInfoID);
        if (Account.account.GetLevel() < rule?.AccountLv) return new("무료받기_계정레벨필요", rule.AccountLv);
        return Account.inventory.FindAutoRechargeItem_ByItemID(offer.PriceTicketItemID) is { } counter
            ? new("무료받기시간", TimeUtil.RemainTimeToString(counter.GetNextChargeTime()))
            : null;
    }

    // ---- buying ----

    [Bindable]
    public void OnClick()
    {
        if (shopInfo is not { } offer || !Cost.CheckFunds(PriceOf(offer))) return;
        MessageBoxes.Ask(new("상인_구매확정", offer.Name), () => Buy(ticket: false));
    }

    [Bindable]
    public void OnClickAds()
    {
        if (shopInfo is { } offer && IsFree(offer)) Buy(ticket: true);
    }

    void Buy(bool ticket) => request.Send(
        (ok, fail) => ClientSession.Instance.Send_SHOP_BUYITEM_REQ(shopInfoID, ticket, ok, onFail: fail),
        onBuyAck ?? BuyAck, locks: [buyButton, adsButton]);

    static void BuyAck(SHOP_BUYITEM_ACK answer) => Rewards.Reveal(answer, shopGacha: true);
}
