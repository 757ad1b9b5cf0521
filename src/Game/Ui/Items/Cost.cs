using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>An amount of one item that something costs.</summary>
/// <param name="ShopCategory">The part of the shop in which to look for the item; "" = the one that sells it.</param>
public readonly record struct Cost(long ItemID, long Count, string ShopCategory = "")
{
    public static Cost Gold(long count) => new(ItemInfoManager.ITEMID_GOLD, count);
    public static Cost PriceOf(ShopInfo offer) => new(offer.PriceItemID, offer.Price);
    public static Cost TicketOf(ShopInfo offer) => new(offer.PriceTicketItemID, offer.PriceTicketItemCount);

    public ItemInfo? Item => GameInfoManager.Instance.item.table.Find(ItemID);
    public long Held => GameDataManager.Instance.data.inventory.GetItemCount(ItemID);
    public bool IsShort => Held < Count;
    public bool IsCurrency => ItemID is ItemInfoManager.ITEMID_GOLD or ItemInfoManager.ITEMID_CASH;

    /// <summary>The look of a button that pays this: green for gems, blue for all else.</summary>
    public ButtonLook Look => ItemID == ItemInfoManager.ITEMID_CASH ? ButtonLook.Confirm : ButtonLook.Neutral;

    /// <summary>Whether the account can pay all of them. If not, a box tells of the first that is short.</summary>
    public static bool CheckFunds(params ReadOnlySpan<Cost> costs)
    {
        foreach (var cost in costs)
        {
            if (!cost.IsShort) continue;
            cost.ShowGotoShopDialog();
            return false;
        }
        return true;
    }

    /// <summary>Whether the account can pay this. If not, a box with this text offers the way to the shop.</summary>
    public bool CheckFunds(string lackKey)
    {
        if (IsShort) OfferShop(new(lackKey));
        return !IsShort;
    }

    /// <summary>Asks before this is paid, with the price below the question, or a word that there is none.</summary>
    public void Ask(LocalizedKeyArgs question, Action onYes) =>
        MessageBoxes.AskToPay(this, new([question, Label]), onYes);

    LocalizedKeyArgs Label =>
        Count > 0 ? new("UI_BUY_PRICE", new LocalizedKeyArgs(Item?.nameKey), Count) : new("UI_PACKAGE_SHOP_FREE");

    /// <summary>
    /// Tells how much is held and needed, and offers the way to the shop; or tells where else the item comes from.
    /// </summary>
    public void ShowGotoShopDialog()
    {
        LocalizedKeyArgs lack = new("상점 아이템 부족", new LocalizedKeyArgs(Item?.nameKey), Held, Count);
        LocalizedKeyArgs remedy = new(Seller != "" ? "UI_SHOP_HAS_MORE" : Item?.sourceKey);
        OfferShop(LocalizedKeyArgs.FormatArgs("{0} {1}", lack, remedy));
    }

    void OfferShop(LocalizedKeyArgs text)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_ProductOK>();
        box?.SetData(text);
        box?.SetCategory(Seller);
    }

    /// <summary>The part of the shop that sells the item; "" = none does.</summary>
    string Seller => string.IsNullOrEmpty(ShopCategory) ? GameInfoManager.Instance.shop.SellerOf(ItemID) : ShopCategory;
}
