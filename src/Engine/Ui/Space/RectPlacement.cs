using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A widget's rectangle, anchored in its parent's. The anchors are two points of the parent, 0 to 1 from its bottom
/// left; where they are apart, the widget stretches with its parent. Authored for a canvas of 720 × 1280.
/// </summary>
public partial class RectPlacement : Placement
{
    static readonly Vector2 middle = new(0.5f);

    [Copied] float depth;
    long knownVersion;
    Rect rect;
    Vector2 place;

    /// <summary>The lower left anchor: a point of the parent, from 0 to 1 on both axes.</summary>
    [field: Authored("anchorLow")] public Vector2 AnchorLow { get; set => Resize(ref field, value); } = middle;

    /// <summary>The upper right anchor: a point of the parent, from 0 to 1 on both axes.</summary>
    [field: Authored("anchorHigh")] public Vector2 AnchorHigh { get; set => Resize(ref field, value); } = middle;

    /// <summary>
    /// The point of the rectangle that stands at its place, and
    /// about which it turns and grows; from 0 to 1 on both axes.
    /// </summary>
    [field: Authored("pivot")] public Vector2 Pivot { get; set => Set(ref field, value); } = middle;

    /// <summary>Canvas units from the anchors to the pivot.</summary>
    [field: Authored("offset")] public Vector2 AnchoredPosition { get; set => Set(ref field, value); }

    /// <summary>
    /// The size in canvas units, if both anchors are the same point. If
    /// they are apart, this comes on top of the distance between them.
    /// </summary>
    [field: Authored("size")] public Vector2 SizeDelta { get; set => Resize(ref field, value); } = new(100);

    /// <summary>The resulting rectangle, measured from the pivot.</summary>
    public Rect Rect { get { Solve(); return rect; } }

    public Vector2 Size => Rect.Size;

    public override Vector3 LocalPosition
    {
        get { Solve(); return new(place, depth); }
        set
        {
            if (IsDestroyed || value == LocalPosition) return;
            depth = value.Z;
            AnchoredPosition += new Vector2(value.X, value.Y) - place;
            Changed();
        }
    }

    /// <summary>Sets the size along one axis, whatever the anchors are.</summary>
    public void SetSize(Axis axis, float size)
    {
        float stretched = (AnchorHigh - AnchorLow)[(int)axis] * (Above?.Size[(int)axis] ?? 0);
        SizeDelta = SizeDelta.With(axis, size - stretched);
    }

    /// <summary>Hangs the rectangle at an edge of its parent, with that size along the edge's axis.</summary>
    /// <param name="inset">The distance from the parent's edge.</param>
    public void PlaceAtEdge(Edge edge, float inset, float size)
    {
        var axis = edge is Edge.Left or Edge.Right ? Axis.Horizontal : Axis.Vertical;
        bool far = edge is Edge.Right or Edge.Top;
        AnchorLow = AnchorLow.With(axis, far ? 1 : 0);
        AnchorHigh = AnchorHigh.With(axis, far ? 1 : 0);
        SizeDelta = SizeDelta.With(axis, size);
        float pivot = Pivot[(int)axis];
        AnchoredPosition = AnchoredPosition.With(axis, far ? -inset - size * (1 - pivot) : inset + size * pivot);
    }

    /// <summary>Lets the rectangle cover its parent, with margins where they are given.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorLow = Vector2.Zero;
        AnchorHigh = Vector2.One;
        SizeDelta = new(-left - right, -bottom - top);
        AnchoredPosition = new Vector2(left, bottom) + SizeDelta * Pivot;
    }

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void WorldCorners(Span<Vector3> corners)
    {
        var r = Rect;
        corners[0] = PointToWorld(new(r.X, r.Y, 0));
        corners[1] = PointToWorld(new(r.X, r.Y + r.Height, 0));
        corners[2] = PointToWorld(new(r.X + r.Width, r.Y + r.Height, 0));
        corners[3] = PointToWorld(new(r.X + r.Width, r.Y, 0));
    }

    /// <summary>A point of the screen in this rectangle's own space.</summary>
    public Vector2 ScreenToLocal(Vector2 point)
    {
        var place = new Vector3(point, 0);
        Object.GetAbove<Canvas>()?.Finds(point, out place);
        var local = PointToLocal(place);
        return new(local.X, local.Y);
    }

    /// <summary>Converts a point of another rectangle into this one's own space.</summary>
    public Vector2 FromBelow(RectPlacement below, Vector2 point)
    {
        var local = PointToLocal(below.PointToWorld(new(point, 0)));
        return new(local.X, local.Y);
    }

    /// <summary>Makes a new object with a rectangle, below the parent or at the top of the active scene.</summary>
    public static RectPlacement Create(string name, SceneObject? parent = null)
    {
        var placement = new RectPlacement();
        SceneObject.NewTemplate(name, placement).SetParent(parent, keepWorldPlace: false);
        return placement;
    }

    // ---- layout ----

    readonly Wish[] wishes = new Wish[2];

    internal RectPlacement? Above => Object?.Parent?.Placement as RectPlacement;

    /// <summary>The layout group and size fitter on this object, while they are enabled.</summary>
    internal LayoutGroup? Group;
    internal SizeFitter? Fitter;
    internal bool LayoutMarked;

    /// <summary>The room that this widget wants in a group, as last computed.</summary>
    public Wish Wish(Axis axis) => wishes[(int)axis];

    /// <summary>
    /// Asks the components how much room they want. The largest wish
    /// counts, unless a <see cref="LayoutElement"/> says otherwise.
    /// </summary>
    internal void AskWish(Axis axis)
    {
        float preferred = 0;
        LayoutElement? mark = null;
        foreach (var c in Object.Components)
        {
            if (!c.Enabled) continue;
            if (c is ISized sized) preferred = Math.Max(preferred, sized.Preferred(axis));
            else if (c is LayoutElement found) mark = found;
        }
        var own = new Wish(0, preferred, 0);
        wishes[(int)axis] = mark?.Over(own, axis) ?? own;
    }

    protected internal override void ChildrenChanged()
    {
        if (Group is not null) Layouts.Mark(this);

        // Nothing is reported while a template is put together, which mostly happens on another thread.
        if (Object.IsAwake) Canvases.Rearranged();
    }

    // ---- changes ----

    /// <summary>Prepares a change of parent: keeps the anchors, and the position and size on the screen.</summary>
    internal override void PrepareFor(Placement? parent, Vector3 position)
    {
        var room = (parent as RectPlacement)?.Rect ?? default;
        var between = (AnchorHigh - AnchorLow) * room.Size;
        depth = position.Z;
        SizeDelta = Size - between;
        AnchoredPosition = new Vector2(position.X, position.Y) - room.Low - AnchorLow * room.Size - between * Pivot;
    }

    void Resize(ref Vector2 field, Vector2 value)
    {
        if (field == value || IsDestroyed) return;
        field = value;
        Changed();
        Layouts.SizeChanged(this);
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value || IsDestroyed) return;
        field = value;
        Changed();
    }

    void Solve()
    {
        if (IsDestroyed && knownVersion != 0) return;
        long version = Version;
        if (version == knownVersion) return;
        knownVersion = version;
        var parent = Above?.Rect ?? default;
        var low = parent.Low + AnchorLow * parent.Size;
        var between = (AnchorHigh - AnchorLow) * parent.Size;
        var size = between + SizeDelta;
        place = low + between * Pivot + AnchoredPosition;
        rect = new(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);
    }
}
