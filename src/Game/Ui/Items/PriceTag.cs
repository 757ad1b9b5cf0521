using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// Stands on everything that shows a price (see <see cref="PriceText"/>), and marks the button around it as one that
/// spends. No message box puts its answers over such a button, and Enter does not spend gems unless it is framed.
/// </summary>
public sealed class PriceTag : Component, INeedsFrame
{
    /// <summary>What a press takes; a count of 0 = nothing.</summary>
    public Cost Cost { get; set; }

    public bool NeedsFrame => Cost is { ItemID: ItemInfoManager.ITEMID_CASH, Count: > 0 };

    /// <summary>The buttons that spend something.</summary>
    /// <param name="window">Where to look; none = on the page behind all windows.</param>
    public static List<Button> ButtonsIn(UIBase? window)
    {
        var tags = window?.Object.GetAllBelow<PriceTag>() ?? Scenes.FindAll<PriceTag>().FindAll(IsOnPage);
        return
        [
            .. tags.Where(static tag => tag.Cost.Count > 0)
                .Select(static tag => tag.Object.GetAbove<Button>())
                .OfType<Button>(),
        ];
    }

    static bool IsOnPage(PriceTag tag) => tag.Object.GetAbove<UIBase>() is null;
}
