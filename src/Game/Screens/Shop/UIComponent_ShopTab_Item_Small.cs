using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Data.AutoRechargeItemInfo.ETiming;

/// <summary>The card of the shop's grids: it adds the product's picture, and how often it was bought.</summary>
public sealed class UIComponent_ShopTab_Item_Small : UIComponent_ShopTab_Item_Base
{
    [Authored] public Image Img = null!;

    /// <summary>The text that says how many the offer gives; hidden for a single one.</summary>
    [Authored] public Text textCount = null!;

    /// <summary>The object with the number of purchases of this day or week, for offers that count them.</summary>
    [Authored] public SceneObject? goDailyLimitBG;
    [Authored] public Text textDailyLimit = null!;

    /// <summary>The colour that fades the picture while the offer is sold out.</summary>
    [Authored] public Colour soldOutTint = new(1, 1, 1, 0.4f);

    public override void SetData(ShopInfo data, Action<SHOP_BUYITEM_ACK>? onBuyAck)
    {
        base.SetData(data, onBuyAck);
        Img.Sprite = ResourceManager.LoadOrCache<Sprite>(data.IconPath, true);
        textCount.SetVisible(data.Amount > 1);
        textCount.Content = $"×{data.Amount:N0}";
        ShowStock(data);
    }

    protected override void _OnChange()
    {
        base._OnChange();
        if (shopInfo is { } offer) ShowStock(offer);
    }

    void ShowStock(ShopInfo offer)
    {
        Img.Colour = Purchase.StateOf(offer) == OfferState.SoldOut ? soldOutTint : Colour.White;
        _UpdateUI_LimitCount(offer);
    }

    void _UpdateUI_LimitCount(ShopInfo offer)
    {
        long item = offer.PriceTicketItemID != 0 ? offer.PriceTicketItemID : offer.LimitTicketItemID;
        var counter = item == 0 ? null : Inventory.FindAutoRechargeItem_ByItemID(item);
        if (counter?.rechargeInfo is not { timing: Daily or Weekly } rule)
        {
            goDailyLimitBG.SetVisible(false);
            return;
        }
        goDailyLimitBG.SetVisible(true);
        string key = rule.timing == Daily ? "UI_SHOP_DAILY_BUYCOUNT" : "UI_SHOP_WEEKLY_BUYCOUNT";
        textDailyLimit.SetKeyFormat(key, rule.maxCount - counter.GetCount(), rule.maxCount);
    }
}
