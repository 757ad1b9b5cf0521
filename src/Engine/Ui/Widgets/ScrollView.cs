using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Scrolls larger content by drag and wheel, with inertia and elastic ends.
/// Setting the position, or moving the content directly, stops the inertia.
/// </summary>
public partial class ScrollView : UiComponent
{
    /// <summary>The rectangle through which the content is seen; none = that of this object.</summary>
    [Authored] public RectPlacement? view;

    /// <summary>The object that moves. It must be a child of the view.</summary>
    [Authored] public RectPlacement? content;

    [Authored] public bool horizontal;
    [Authored] public bool vertical = true;

    /// <summary>What happens when the content is pulled beyond its ends.</summary>
    [Authored] public ScrollEdge edge = ScrollEdge.Elastic;

    /// <summary>About the seconds in which an elastic end draws the content back.</summary>
    [Authored] public float elasticity = 0.1f;

    /// <summary>The content glides on when the finger lets it go.</summary>
    [Authored] public bool inertia = true;

    /// <summary>
    /// Canvas units by which each notch of the mouse wheel moves the content; 0 = only a finger can, as for pages.
    /// </summary>
    [Authored] public float wheelStep = 110;

    /// <summary>
    /// Raised before drawing when the position, view size or content size has changed; passes the position.
    /// </summary>
    [field: Authored("moved")] public ContentEvent<Vector2> Moved { get; } = new();

    /// <summary>The content's last known offset. If it is a different one, other code has moved the content.</summary>
    Vector2 offset;

    /// <summary>The content's last known lower left corner, measured from the view's.</summary>
    Vector2 seen;
    ScrollAxis x, y;
    (Vector2 Offset, Vector2 View, Vector2 Content) told;

    public RectPlacement View => view.OrNone() ?? Placement;

    /// <summary>
    /// Canvas units a second at which the content moves, negative to
    /// the left. It is measured during a drag even without inertia.
    /// </summary>
    public Vector2 Velocity
    {
        get => new(x.Speed, y.Speed);
        set
        {
            x.Speed = value.X;
            y.Speed = value.Y;
        }
    }

    /// <summary>
    /// The scroll position: 0 = left end, 1 = right end. Outside that range
    /// the content is pulled beyond an end. Always 0 for content that fits.
    /// </summary>
    [Bindable]
    public float HorizontalPosition
    {
        get => Look() && x.IsFilled ? x.Share : 0;
        set { if (Look() && x.IsFilled) { x.Share = value; Lead(); } }
    }

    /// <summary>
    /// The scroll position: 0 = lower end, 1 = upper end. Outside that range
    /// the content is pulled beyond an end. Always 1 for content that fits.
    /// </summary>
    [Bindable]
    public float VerticalPosition
    {
        get => Look() && y.IsFilled ? y.Share : 1;
        set { if (Look() && y.IsFilled) { y.Share = value; Lead(); } }
    }

    protected internal override void OnEnabled() => ScrollViews.Join(this);

    protected internal override void OnDisabled()
    {
        ScrollViews.Leave(this);
        wheelWay = default;
        Velocity = default;
    }

    /// <summary>Plays one frame: first takes over changes made by layout or other code, then applies inertia.</summary>
    internal void Advance(float seconds)
    {
        if (!See()) return;
        if (isDragged) MeasureDrag(seconds);
        else
        {
            if (horizontal) x.Run(edge, elasticity, inertia, seconds);
            if (vertical) y.Run(edge, elasticity, inertia, seconds);
            TurnWheel(seconds);
            MoveContent();
        }
        TellMoved();
    }

    /// <summary>
    /// Raises <see cref="Moved"/>. What its listeners change does not raise it again in the next frame.
    /// </summary>
    void TellMoved()
    {
        if (told == (offset, View.Size, content!.Size)) return;
        Moved.Raise(new(HorizontalPosition, VerticalPosition));
        if (Look()) told = (offset, View.Size, content.Size);
    }

    /// <summary>Finishes pending layout, then reads the rectangles. False without content.</summary>
    bool Look()
    {
        Canvases.UpdateAllNow();
        return See();
    }

    bool See()
    {
        if (!content) return false;
        var space = View.Rect;
        var own = content.Rect;
        var place = content.LocalPosition;
        var scale = content.LocalScale;
        var before = seen;
        seen = new Vector2(place.X + own.X * scale.X, place.Y + own.Y * scale.Y) - space.Low;
        x.View = space.Width;
        x.Content = own.Width * scale.X;
        x.Anchor = content.Pivot.X;
        x.Place = seen.X;
        y.View = space.Height;
        y.Content = own.Height * scale.Y;
        y.Anchor = content.Pivot.Y;
        y.Place = seen.Y;
        if (content.AnchoredPosition != offset) FollowOthers();
        else if (isDragged && Vector2.Distance(seen, before) > 0.01f) TakeGrip();     // it has grown under the finger
        return true;
    }

    /// <summary>
    /// Follows other code that has moved the content: inertia stops, and a drag continues from the new position.
    /// </summary>
    void FollowOthers()
    {
        offset = content!.AnchoredPosition;
        wheelWay = default;
        if (isDragged) TakeGrip();
        else Velocity = default;
    }

    void Lead()
    {
        MoveContent();
        FollowOthers();
    }

    /// <summary>Puts the content where the two axes have it.</summary>
    void MoveContent()
    {
        var place = new Vector2(x.Place, y.Place);
        content!.AnchoredPosition += place - seen;
        seen = place;
        offset = content.AnchoredPosition;
    }
}
