using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// A window that sells costumes or pets: a row of products, and the chosen one as a figure with its name, stats and
/// price.
/// </summary>
public abstract class FigureShopPopup : UIPopup
{
    [Authored] public LobbyEntity lobbyEntity = null!;

    /// <summary>The name of the figure, its description and its stats.</summary>
    [Authored] public Text text_Name = null!, text_Desc = null!, text_ItemAttr = null!;

    [Authored] public PriceButton btnBuy = null!;
    [Authored] public LayoutGroup productParents = null!;

    /// <summary>The template of a product's cell: an item slot, or something with one inside.</summary>
    [Authored] public SceneObject productTemplate = null!;

    /// <summary>The tweens that are played each time that another figure steps up.</summary>
    [Authored] public List<Tween> entrance = [];

    const float FacingThePlayer = 180;

    List<ShopInfo> products = [];
    readonly List<UIComponent_ItemSlot> productSlot = [];

    /// <summary>The item whose figure is shown.</summary>
    public ItemInfo? Previewed { get; private set; }

    /// <summary>The offer that sells the item; none if the shop does not.</summary>
    public ShopInfo? shopInfo { get; private set; }

    protected Purchase Purchase => field ??= new(btnBuy.button);

    /// <summary>Whether the window sells at all. If not, there is no buy button, whatever is previewed.</summary>
    protected virtual bool MayBuy => true;

    protected static List<ShopInfo> OffersOf(string category) =>
        GameInfoManager.Instance.shop.GetShopByCategory(category)?.lstItems ?? [];

    protected static ItemInfo? ItemOf(long id) => GameInfoManager.Instance.item.table.Find(id);

    /// <summary>The item as the shop hands it out, in a row for display only.</summary>
    protected static DB_Item Sample(ItemInfo item) =>
        new() { ItemUID = -1, ItemID = item.ID, ItemCount = 1, ItemGrade = item.ItemMinGrade };

    /// <summary>Fills the product row. Offers without an item are left out.</summary>
    /// <returns>The items that it shows.</returns>
    protected List<ItemInfo> _UpdateProduct(IEnumerable<ShopInfo> offers)
    {
        products = [.. offers.Where(offer => ItemOf(offer.ItemID) is not null)];
        var items = products.ConvertAll(offer => ItemOf(offer.ItemID)!);
        productSlot.Clear();
        productParents.Rebuild(productTemplate, items, (cell, item) => productSlot.Add(Offer(cell, item)));
        return items;
    }

    /// <summary>Makes a cell show the item, and preview it at a click.</summary>
    protected UIComponent_ItemSlot Offer(SceneObject cell, ItemInfo item)
    {
        var slot = cell.GetBelow<UIComponent_ItemSlot>()!;
        slot.showGuideEquip = slot.showGuideGradeUp = slot.showGuideLevelUp = false;
        slot.SetData(Sample(item));
        slot.onClick = (_, _) => Preview(item);
        return slot;
    }

    /// <summary>Previews the item, and ticks its product if there is one.</summary>
    protected void Preview(ItemInfo item)
    {
        if (!LoadFigure(item)) return;
        Previewed = item;
        foreach (var slot in productSlot) slot.ShowCheck(slot.data?.itemData?.ItemID == item.ID);
        lobbyEntity.Rotation(FacingThePlayer);
        lobbyEntity.PlayAnim();
        entrance.ForEach(tween => tween.Restart());
        _UpdateUI(item);
        _UpdateShopInfo(item);
    }

    /// <summary>Puts the item's model on <see cref="lobbyEntity"/>. False if it has none.</summary>
    protected abstract bool LoadFigure(ItemInfo item);

    void _UpdateUI(ItemInfo item)
    {
        text_Name.SetKey(item.nameKey);
        text_Name.Colour = item.ItemMinGrade == EItemGrade.eNormal
            ? TextColours.Ink
            : ItemInfoManager.GetGradeColorOnPaper(item.ItemMinGrade);
        text_Desc.SetKey(item.descKey);
        var stats = new List<LocalizedKeyArgs>();
        ItemInfoManager.ItemStatString(Sample(item), stats);
        text_ItemAttr.SetKeyArgs(new(stats));
    }

    void _UpdateShopInfo(ItemInfo item)
    {
        shopInfo = products.Find(offer => offer.ItemID == item.ID);
        btnBuy.SetVisible(shopInfo is not null && MayBuy);
        if (shopInfo is not null) btnBuy.Show(Cost.PriceOf(shopInfo));
    }
}
