using PacketDef;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The book of all pets, with those that the shop sells and the eggs that may hold any.</summary>
public sealed class UIPopup_PetBook : FigureShopPopup
{
    /// <summary>The layout that holds the book's cells.</summary>
    [Authored] public LayoutGroup inventoryParents = null!;
    [Authored] public SceneObject bookTemplate = null!;

    /// <summary>The cards of the eggs.</summary>
    [Authored] public List<UIComponent_ShopTab_Item_TreasureBoxAds> compGacha = [];

    /// <summary>The note that stands in place of the buy button for a pet that the shop does not sell.</summary>
    [Authored] public SceneObject notSold = null!;

    /// <summary>The shop's category of pets.</summary>
    public const string PetShop = "펫상점";

    protected override void OnCreated()
    {
        foreach (var card in compGacha) card.onBuyAck = BuyAck;
    }

    public static void Open() => UISystem.Instance.Show<UIPopup_PetBook>()?.SetData(null);

    /// <summary>Fills the window if nobody has: a button in a template opens it by name, without a product.</summary>
    protected override void OnStarted()
    {
        if (Previewed is null) SetData(null);
    }

    /// <param name="info">The product to begin with; none = the first, else the book's first pet.</param>
    public void SetData(ShopInfo? info)
    {
        var products = _UpdateProduct(OffersOf(PetShop));
        var pets = _UpdatePetList();

        var first = products.Find(pet => pet.ID == info?.ItemID) ?? products.Concat(pets).FirstOrDefault();
        if (first is not null) Preview(first);
    }

    /// <summary>Fills the book, and returns its pets: the highest tier first.</summary>
    List<ItemInfo> _UpdatePetList()
    {
        List<ItemInfo> pets = [.. GameInfoManager.Instance.item.listPetInfos.OrderByDescending(pet => pet.EquipTier)];
        inventoryParents.Rebuild(bookTemplate, pets, (cell, pet) => Offer(cell, pet));
        return pets;
    }

    protected override bool LoadFigure(ItemInfo item)
    {
        if (GameInfoManager.Instance.unit.table_Pet.Find(item.ID) is not { } pet) return false;
        lobbyEntity.LoadPet(pet);
        notSold.Active = !OffersOf(PetShop).Exists(offer => offer.ItemID == item.ID);
        return true;
    }

    [Bindable]
    public void OnClickBuy()
    {
        if (shopInfo is not { } offer || Previewed is not { } pet) return;
        if (Cost.PriceOf(offer).IsShort) MessageBoxes.Tell(new("상점:재화부족"));
        else Purchase.Ask(offer, new("상인_구매확정", new LocalizedKeyArgs(pet.nameKey)), BuyAck);
    }

    static void BuyAck(SHOP_BUYITEM_ACK answer) => Rewards.Reveal(answer, Open);
}
