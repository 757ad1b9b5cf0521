using PacketDef;
using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The card of a treasure box: bought for its price, or drawn for free with a ticket that recharges.</summary>
public sealed class UIComponent_ShopTab_Item_TreasureBoxAds : UiComponent
{
    [Authored] public long shopInfoID;

    /// <summary>The id of the free ticket's recharge counter; 0 = the card has no free turn.</summary>
    [Authored] public long autoRechargeInfoID;

    [Authored] public Text title = null!, description = null!;
    [Authored] public Image picture = null!;
    [Authored] public CostLine price = null!;
    [Authored] public Button buyButton = null!;

    /// <summary>The button for the free turn. It takes the place of the buy button while there is a ticket.</summary>
    [Authored] public Button adsButton = null!;
    [Authored] public Text? freeTicketCount;

    /// <summary>The object that tells when the next ticket comes, or from which account level.</summary>
    [Authored] public SceneObject freeTicketTimeRoot = null!;
    [Authored] public RemainTimeText freeTicketRemainTime = null!;

    /// <summary>
    /// Called with the answer to a purchase, which is merged already. Without it the card reveals the goods itself.
    /// </summary>
    public Action<SHOP_BUYITEM_ACK>? onBuyAck;

    readonly OfferWatch invenCheck = new();

    public ShopInfo? shopInfo => GameInfoManager.Instance.shop.table.Find(shopInfoID);

    public bool IsEnableUseTicket => shopInfo is { PriceTicketItemID: > 0 } && autoRechargeInfo is not null;

    AutoRechargeItemInfo? autoRechargeInfo => GameInfoManager.Instance.autoRechargeItem.table.Find(autoRechargeInfoID);

    Purchase Purchase => field ??= new(buyButton, adsButton);

    static TotalGameData Account => GameDataManager.Instance.data;

    // ---- drawing ----

    protected override void OnFrame()
    {
        if (shopInfo is { } offer && invenCheck.HasChanged(offer)) _UpdateUI(offer);
    }

    void _UpdateUI(ShopInfo offer)
    {
        title.SetKeyArgs(offer.Name);
        description.SetKeyArgs(offer.Desc);
        picture.Sprite = ResourceManager.LoadOrCache<Sprite>(offer.IconPath, true);
        price.Show(Cost.PriceOf(offer));
        _UpdateTicketUI(Cost.TicketOf(offer));
    }

    void _UpdateTicketUI(Cost ticket)
    {
        bool isFree = IsEnableUseTicket && !ticket.IsShort;
        adsButton.Object.Active = isFree;
        buyButton.Object.Active = !isFree;
        if (isFree) freeTicketCount?.SetKeyFormat("일일미션상태", ticket.Count, ticket.Held);

        // If there is no counter for the ticket, no time can be promised.
        var autoChargeItem = Account.inventory.FindAutoRechargeItem_ByItemID(ticket.ItemID);
        long firstLevel = autoRechargeInfo?.AccountLv ?? 0;
        bool isTooEarly = Account.account.GetLevel() < firstLevel;
        freeTicketTimeRoot.Active = IsEnableUseTicket && !isFree && (isTooEarly || autoChargeItem is not null);
        if (isTooEarly) freeTicketRemainTime.Stop(new("무료받기_계정레벨필요", firstLevel));
        else freeTicketRemainTime.SetNextCharge(autoChargeItem);
    }

    // ---- buying ----

    [Bindable]
    public void OnClick()
    {
        if (shopInfo is { } offer && Cost.CheckFunds(Cost.PriceOf(offer))) Purchase.Ask(offer, onBuyAck ?? BuyAck);
    }

    [Bindable]
    public void OnClickAds()
    {
        if (shopInfo is { } offer) Purchase.ForTicket(offer, onBuyAck ?? BuyAck);
    }

    static void BuyAck(SHOP_BUYITEM_ACK answer) => Rewards.Reveal(answer, shopGacha: true);
}
