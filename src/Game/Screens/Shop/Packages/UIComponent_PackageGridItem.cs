using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The card of a bundle: it adds the bundle's contents, and the time until it is on offer again.</summary>
public sealed class UIComponent_PackageGridItem : UIComponent_ShopTab_Item_Base
{
    /// <summary>
    /// Seconds: a limit that takes longer to refill counts as one that never does, as far as players are told.
    /// </summary>
    const long LongestRefillSeconds = 356 * 24 * 60 * 60;

    [Authored] public PackageContents gridRoot = null!;
    [Authored] public RemainTimeText resetTime = null!;

    /// <summary>The picture of the bundle.</summary>
    [Authored] public Image? Img;

    /// <summary>The colour that tints the bundle's picture while the bundle is sold out.</summary>
    [Authored] public Colour soldOutTint = new(0.5f, 0.5f, 0.7f, 0.6f);

    public override void SetData(ShopInfo data, Action<SHOP_BUYITEM_ACK>? onBuyAck)
    {
        base.SetData(data, onBuyAck);
        UpdateUIs(data);
    }

    void UpdateUIs(ShopInfo offer)
    {
        Img?.Sprite = ResourceManager.LoadOrCache<Sprite>(offer.IconPath, true);
        Object.Get<UIGuideFocusTarget>()?.SetDynamicKey(offer.ID.ToString());
        gridRoot.Show(offer);
        _UpdateRemianTime();
    }

    protected override void _OnChange()
    {
        base._OnChange();
        Img?.Colour = clickButton.Interactable ? Colour.White : soldOutTint;
    }

    /// <summary>
    /// Shows the time until the bundle is on offer again, or for how long a pass is good. The countdown
    /// also calls this at its end, to count toward the next day or week.
    /// </summary>
    [Bindable]
    void _UpdateRemianTime()
    {
        if (shopInfo is not { } offer) return;
        if (offer.IsPass) ShowSeasonEnd(GameDataManager.Instance.data.account.battlePass.curSeasonEndTime);
        else resetTime.SetNextReset(CounterOf(offer));
    }

    void ShowSeasonEnd(DateTime end)
    {
        if (LocalDateTime.UtcNow < end) resetTime.SetData(end, "UI_SEASON_REMAIN_TIME");
        else resetTime.Stop();
    }

    /// <summary>The counter that limits the bundle, if it refills soon enough for players to wait.</summary>
    static DB_AutoRechargeItem? CounterOf(ShopInfo offer)
    {
        long limitItem = offer.LimitTicketItemID != 0 ? offer.LimitTicketItemID : offer.PriceTicketItemID;
        var counter = limitItem == 0 ? null : Inventory.FindAutoRechargeItem_ByItemID(limitItem);
        return counter?.rechargeInfo is { rechargeSec: <= LongestRefillSeconds } ? counter : null;
    }
}
