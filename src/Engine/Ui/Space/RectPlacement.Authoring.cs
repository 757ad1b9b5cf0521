using System.Numerics;

namespace Velmora.Engine;

/// <summary>Short ways to say where a rectangle is, for content and for windows made by code.</summary>
public partial class RectPlacement
{
    /// <summary>The rectangle from the parent's upper left corner: x to the right, y down, width, height.</summary>
    [Authored("place")]
    public Rect PlaceInParent
    {
        get
        {
            var parent = Above?.Rect ?? default;
            var own = Rect;
            var at = LocalPosition;
            return new(at.X + own.X - parent.X, parent.High.Y - at.Y - own.High.Y, own.Width, own.Height);
        }
        set
        {
            PlaceAtEdge(Edge.Left, value.X, value.Width);
            PlaceAtEdge(Edge.Top, value.Y, value.Height);
        }
    }

    /// <summary>The widget covers its parent up to these distances from the edges.</summary>
    [Authored("inset")]
    public Margins Inset
    {
        get
        {
            var place = PlaceInParent;
            var room = Above?.Size ?? default;
            return new(place.X, room.Y - place.Y - place.Height, room.X - place.X - place.Width, place.Y);
        }
        set => Fill(value.Left, value.Bottom, value.Right, value.Top);
    }

    /// <summary>
    /// The corner, edge or centre of the parent to which the widget
    /// is tied, by the same point of itself; see "offset" and "size".
    /// </summary>
    [Authored("anchor")]
    public Alignment Anchor
    {
        get => (Alignment)((int)MathF.Round(AnchorLow.X * 2) + 3 * (int)MathF.Round((1 - AnchorLow.Y) * 2));
        set => AnchorLow = AnchorHigh = Pivot = new(value.Before(Axis.Horizontal), 1 - value.Before(Axis.Vertical));
    }
}
