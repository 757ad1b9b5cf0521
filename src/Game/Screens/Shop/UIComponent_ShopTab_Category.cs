using Velmora.Data;
using Velmora.Net;

namespace Velmora.Screens;

/// <summary>The offers of one category of the shop, as a grid of cards.</summary>
public sealed class UIComponent_ShopTab_Category : UiComponent
{
    [Authored] public Text? title;
    [Authored] public GridGroup grid = null!;
    [Authored] public UIComponent_ShopTab_Item_Small cardTemplate = null!;

    /// <summary>The pictures that the cards take in turn as their ground; empty = they keep their own.</summary>
    [Authored] public List<Sprite> frames = [];

    /// <summary>The remote flags that an offer's A/B tag can name.</summary>
    static readonly string[] testedFlags = ["ads", "cheap_gem_50"];

    public ShopInfoManager.ShopCategory? myCategory { get; private set; }

    /// <summary>The goods are revealed as something drawn. Set it before <see cref="SetData"/>.</summary>
    public bool shopGacha { get; set; }

    public void SetData(ShopInfoManager.ShopCategory category)
    {
        myCategory = category;
        title?.SetKey($"상점카테고리:{category.categoryName}");
        category.lstItems.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        string[] activeTags = [.. testedFlags.Select(TagOf)];
        var offers = category.lstItems.Where(offer => offer.ABTag == "" || activeTags.Contains(offer.ABTag));
        foreach (var (place, offer) in offers.Index()) AddCard(offer, place);
    }

    static string TagOf(string flag) => $"{flag}:{RemoteConfigInit.Instance.GetBool(flag)}".ToLowerInvariant();

    void AddCard(ShopInfo offer, int place)
    {
        var card = cardTemplate.Copy(grid.Object);
        card.shopGacha = shopGacha;
        card.SetData(offer, null);
        if (frames.Count > 0 && card.Object.Get<Image>() is { } ground) ground.Sprite = frames[place % frames.Count];
    }
}
