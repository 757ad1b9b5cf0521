namespace Velmora.Ui;

/// <summary>Four dark pieces that cover a canvas but for one hole.</summary>
[ContentKind]
public sealed class GuideMask
{
    [Authored] public RectPlacement left = null!, right = null!, top = null!, bottom = null!;

    /// <summary>Places the four pieces around a hole.</summary>
    /// <param name="hole">The hole, seen from the lower left corner of what is to be covered.</param>
    /// <param name="all">The size of what is to be covered.</param>
    public void Around(Rect hole, Vector2 all)
    {
        Put(top, new(0, hole.High.Y, all.X, all.Y - hole.High.Y));
        Put(bottom, new(0, 0, all.X, hole.Y));
        Put(left, new(0, hole.Y, hole.X, hole.Height));
        Put(right, new(hole.High.X, hole.Y, all.X - hole.High.X, hole.Height));
    }

    /// <summary>A widget's rectangle, on whatever canvas, measured from the lower left corner of the ground.</summary>
    public static Rect PlaceOn(RectPlacement ground, RectPlacement widget)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.WorldCorners(corners);
        var camera = widget.Object.GetAbove<Canvas>()?.Camera ?? Camera.Main ?? Camera.Ui;
        return Rect.Between(PointOf(corners[0]), PointOf(corners[2]));

        Vector2 PointOf(Vector3 corner)
        {
            var point = camera.WorldToScreen(corner);
            return ground.ScreenToLocal(new(point.X, point.Y)) - ground.Rect.Low;
        }
    }

    /// <summary>Places a piece, as seen from its parent's lower left corner.</summary>
    public static void Put(RectPlacement piece, Rect at)
    {
        piece.AnchorLow = piece.AnchorHigh = piece.Pivot = Vector2.Zero;
        piece.AnchoredPosition = at.Low;
        piece.SizeDelta = at.Size;
    }
}
