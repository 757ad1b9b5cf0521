using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>One offer of the merchant, with its price or the sold mark. A press buys it, after a question.</summary>
public sealed class UIComponent_MerchantItemSlot : UiComponent
{
    [Authored] public UIComponent_ItemSlot slot = null!;
    [Authored] public Text itemName = null!;

    /// <summary>
    /// What stands on the offer: the mark that it is sold, its price, or the sign that a short break pays for it.
    /// </summary>
    [Authored] public SceneObject complete = null!, priceGroup = null!, priceGroupForAds = null!;

    [Authored] public Image priceItem = null!;
    [Authored] public Text price = null!;

    /// <summary>The text that tells how many breaks are left.</summary>
    [Authored] public Text priceAds = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);
    MerchantSelectData? data;

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    static bool CostsBreak(MerchantSelectData offer) =>
        offer.priceItemID == ItemInfoManager.ITEMID_ADS_MERCHANT_TICKET;

    static ItemInfo? ItemOf(long id) => GameInfoManager.Instance.item.table.Find(id);

    static LocalizedKeyArgs NameOf(MerchantSelectData offer) => new(ItemOf(offer.itemID)?.nameKey ?? "");

    /// <summary>The name with the amount, unless it is a single piece.</summary>
    static LocalizedKeyArgs GoodsOf(MerchantSelectData offer) =>
        offer.itemAmount > 1 ? new("상인_상품수량", NameOf(offer), offer.itemAmount) : NameOf(offer);

    protected override void OnCreated() => slot.onClick = (_, _) => ItemClick();

    /// <summary>Shows an offer; none hides the slot for good.</summary>
    public void SetData(MerchantSelectData? offer)
    {
        data = offer;
        if (offer is null) Object.Active = false;
        else UpdateUI(offer);
        dcInventory.Check(Inventory.dfItem);
    }

    protected override void OnFrame()
    {
        if (data is not null && dcInventory.Check(Inventory.dfItem)) _UpdateCost(data);
    }

    void UpdateUI(MerchantSelectData offer)
    {
        slot.showAmount = true;
        slot.SetData(new DB_Item { ItemID = offer.itemID, ItemCount = offer.itemAmount, ItemGrade = offer.itemGrade });
        slot.ShowCheck(offer.complete);
        itemName.SetKeyArgs(NameOf(offer));
        if (ItemOf(offer.priceItemID) is { } currency)
            priceItem.Sprite = ResourceManager.LoadOrCache<Sprite>(currency.IconPath, true);
        if (CostsBreak(offer)) ShowBreaksLeft(offer.priceItemID);
        _UpdateCost(offer);

        complete.Active = offer.complete;
        priceGroup.Active = !offer.complete && !CostsBreak(offer);
        priceGroupForAds.Active = !offer.complete && CostsBreak(offer);
    }

    void ShowBreaksLeft(long counter)
    {
        long most = GameInfoManager.Instance.autoRechargeItem.FindByItemID(counter)?.maxCount ?? 0;
        priceAds.SetKeyFormat("광고룰렛제한", Inventory.GetItemCount(counter), most);
    }

    void _UpdateCost(MerchantSelectData offer)
    {
        var text = LocalizedKeyArgs.FromString($"{offer.price:N0}");
        price.SetResourceText(text, offer.priceItemID, offer.price, Colour.White);

        // A press of the item buys it too.
        slot.Object.GetOrAdd<PriceTag>().Cost = offer.complete ? default : new(offer.priceItemID, offer.price);
    }

    static bool CanPay(MerchantSelectData offer) => Inventory.GetItemCount(offer.priceItemID) >= offer.price;

    [Bindable]
    public void ItemClick()
    {
        if (data is not { complete: false } offer) return;
        if (!CanPay(offer)) MessageBoxes.Tell(new("상점:재화부족"));
        else if (CostsBreak(offer))
            MessageBoxes.Ask(new("상인_광고시작확인", GoodsOf(offer)), () => UIScene_RewardAds.Show(Buy));
        else new Cost(offer.priceItemID, offer.price).Ask(new("상인_구매확정", GoodsOf(offer)), Buy);

        void Buy() => ClientSession.Instance.Send_MERCHANT_BUY_REQ(offer);
    }
}
