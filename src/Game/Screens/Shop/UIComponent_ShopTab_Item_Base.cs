using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A product card: one offer of the shop with its name and price, and the button that buys it.</summary>
public class UIComponent_ShopTab_Item_Base : UiComponent
{
    [Authored] public Text? title, textDesc;
    [Authored] public Button clickButton = null!;

    /// <summary>
    /// The text on the button: the price, "Free" or "Sold out". Beside it stands the icon of what is paid.
    /// </summary>
    [Authored] public Text price = null!;
    [Authored] public Image priceItem = null!;

    /// <summary>The dark ground that makes a red price readable.</summary>
    [Authored] public Image priceInk = null!;

    /// <summary>The red dot that is shown while a ticket makes the offer free.</summary>
    [Authored] public SceneObject? freeReddot;

    /// <summary>The badge of an offer that is worth several times its price.</summary>
    [Authored] public SceneObject? valueImage;
    [Authored] public Text? valueText;

    /// <summary>
    /// Called with the answer to a purchase, which is merged already. Without it the card reveals the goods itself.
    /// </summary>
    public Action<SHOP_BUYITEM_ACK>? onBuyAck;

    /// <summary>The goods are revealed as something drawn.</summary>
    public bool shopGacha;

    readonly OfferWatch invenCheck = new();
    Colour? priceColor;

    public ShopInfo? shopInfo { get; private set; }

    Purchase Purchase => field ??= new(clickButton);

    protected static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    public virtual void SetData(ShopInfo data, Action<SHOP_BUYITEM_ACK>? onBuyAck)
    {
        shopInfo = data;
        this.onBuyAck = onBuyAck;
        title?.SetKeyArgs(data.Name);
        textDesc?.SetKeyArgs(data.Desc);
        valueImage.SetVisible(data.Value > 1);
        valueText?.SetKeyFormat("UI_SHOP_VALUE", data.Value);
        _UpdatePrice(data);
    }

    // ---- drawing ----

    protected override void OnFrame()
    {
        if (shopInfo is { } offer && !Purchase.IsOpen && invenCheck.HasChanged(offer)) _OnChange();
    }

    /// <summary>Redraws what depends on the inventory. Also called when a ticket or a limit has recharged.</summary>
    protected virtual void _OnChange()
    {
        if (shopInfo is { } offer) _UpdatePrice(offer);
    }

    void _UpdatePrice(ShopInfo offer)
    {
        var state = Purchase.StateOf(offer);
        bool isFree = state is OfferState.Free or OfferState.Break;
        freeReddot.SetVisible(isFree);
        clickButton.Interactable = state != OfferState.SoldOut;
        clickButton.SetLook(isFree ? ButtonLook.Primary : Cost.PriceOf(offer).Look);

        priceColor ??= price.Colour;
        priceInk.Enabled = state == OfferState.Short;
        long amount = state is OfferState.Price or OfferState.Short ? offer.Price : 0;
        var label = state == OfferState.SoldOut ? new("UI_구매완료")
            : isFree ? new("UI_PACKAGE_SHOP_FREE")
            : LocalizedKeyArgs.FromString($"{offer.Price:N0}");
        price.SetResourceText(label, offer.PriceItemID, amount, priceColor.Value);
        ShowPaidItem(state switch
        {
            OfferState.Price or OfferState.Short => Cost.PriceOf(offer).Item,
            OfferState.Break when Purchase.AreBreaksOn => Cost.TicketOf(offer).Item,
            _ => null,
        });
    }

    void ShowPaidItem(ItemInfo? item)
    {
        priceItem.SetVisible(item is not null);
        if (item is not null) priceItem.Sprite = ResourceManager.LoadOrCache<Sprite>(item.IconPath, true);
    }

    // ---- buying ----

    [Bindable]
    public void OnClick()
    {
        if (shopInfo is { } offer) Purchase.Begin(offer, onBuyAck ?? BuyAck);
    }

    void BuyAck(SHOP_BUYITEM_ACK answer) => Rewards.Reveal(answer, shopGacha: shopGacha);
}
