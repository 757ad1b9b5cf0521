using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The package shop: a card for each bundle, one below the other.</summary>
public sealed class UIScene_PackageShop : UIScene
{
    const string Category = "HiddenPackage";

    [Authored] public Button btnClose = null!;
    [Authored] public SceneObject gridRoot = null!;
    [Authored] public UIComponent_PackageGridItem cardTemplate = null!;

    /// <summary>The bundles on sale, in their order.</summary>
    public static IEnumerable<ShopInfo> Offers =>
        (GameInfoManager.Instance.shop.GetShopByCategory(Category)?.lstItems ?? []).OrderBy(offer => offer.Order);

    protected override void OnCreated()
    {
        btnClose.Click.Listen(Close);
        foreach (var offer in Offers) cardTemplate.Copy(gridRoot).SetData(offer, null);
    }
}
