namespace Velmora.Data;

/// <summary>What the shop sells.</summary>
public sealed class ShopInfoManager : IGameInfoCollection
{
    /// <summary>The offers of one category.</summary>
    public sealed record ShopCategory(string categoryName, List<ShopInfo> lstItems)
    {
        /// <summary>Whether other windows sell these offers, and the shop's page does not.</summary>
        public bool IsHidden => categoryName.StartsWith("Hidden");
    }

    /// <summary>The categories shown first, in reverse order. All others follow in the order of the table.</summary>
    static readonly string[] inFront = ["젬", "골드상점", "룬상점"];

    List<ShopCategory> lstShop = [];

    public GameInfoLoader<ShopInfo> table { get; private set; } = null!;

    public void InitCollection()
    {
        OpenTagManager.onChange += RebuildShop;
        table = GameInfoLoader<ShopInfo>.Load("Shop");
        RebuildShop();
    }

    public void RebuildShop() => lstShop = [.. table.GetCurrent().Values.GroupBy(offer => offer.Category)
        .Select(same => new ShopCategory(same.Key, [.. same]))
        .OrderByDescending(category => Array.IndexOf(inFront, category.categoryName))];

    public List<ShopCategory> GetShopList() => lstShop;

    public ShopCategory? GetShopByCategory(string categoryName) =>
        lstShop.Find(c => c.categoryName.Equals(categoryName, StringComparison.OrdinalIgnoreCase));

    /// <summary>The category on the shop's page that sells an item; "" = none does.</summary>
    public string SellerOf(long itemID) =>
        lstShop.Find(c => !c.IsHidden && c.lstItems.Exists(offer => offer.ItemID == itemID))?.categoryName ?? "";

    public static bool IsEnoughCost(ShopInfo shopInfo_, IInventory inventory) =>
        inventory.GetItemCount(shopInfo_.PriceItemID) >= shopInfo_.Price;
}
