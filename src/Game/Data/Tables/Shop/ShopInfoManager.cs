namespace Velmora.Data;

/// <summary>What the shop sells.</summary>
public sealed class ShopInfoManager : IGameInfoCollection
{
    /// <summary>The offers of one category.</summary>
    public sealed record ShopCategory(string categoryName, List<ShopInfo> lstItems);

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

    public static bool IsEnoughCost(ShopInfo shopInfo_, IInventory inventory) =>
        inventory.GetItemCount(shopInfo_.PriceItemID) >= shopInfo_.Price;
}
