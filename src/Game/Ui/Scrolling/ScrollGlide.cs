using System.Numerics;

namespace Velmora.Ui;

/// <summary>
/// Eases the vertical scroll view on the same object to a position. It gives way as soon as the player scrolls.
/// </summary>
public sealed class ScrollGlide : Component
{
    const float NoTarget = -1;

    float targetNormalizePosition = NoTarget;

    /// <summary>Where the last step left the content. If it is anywhere else, the player has scrolled.</summary>
    Vector2? leftAt;

    ScrollView Scroll => field ??= Object.Get<ScrollView>()!;

    /// <param name="position">The scroll position: 0 = lower end, 1 = upper end.</param>
    public void To(float position)
    {
        targetNormalizePosition = position.Held(0, 1);
        leftAt = null;
    }

    protected override void OnFrame()
    {
        if (targetNormalizePosition == NoTarget || Scroll.content is not { } content) return;
        if (leftAt is { } place && Vector2.Distance(place, content.AnchoredPosition) > 1)
            targetNormalizePosition = NoTarget;
        Scroll.UpdateToScrollPos(IsVertical: true, ref targetNormalizePosition);
        leftAt = content.AnchoredPosition;
    }
}

public static class ScrollGlideExtensions
{
    /// <param name="position">The scroll position: 0 = lower end, 1 = upper end.</param>
    public static void GlideTo(this ScrollView scroll, float position) =>
        scroll.Object.GetOrAdd<ScrollGlide>().To(position);

    /// <summary>Brings the row to the middle of the view, or as near to it as the list's ends allow.</summary>
    public static void GlideToRow(this RowList list, int index) => list.view!.GlideTo(list.PositionCentring(index));
}
