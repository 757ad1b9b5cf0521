using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A window onto larger content, which follows the finger, glides on and comes back from beyond its ends.
/// Whoever writes the position, as a share or by moving the content, ends the glide and leads from there.
/// </summary>
public partial class ScrollView : UiComponent
{
    /// <summary>The rectangle through which the content is seen; none: the own one.</summary>
    [Authored] public RectPlacement? view;

    /// <summary>What moves: a child of the view.</summary>
    [Authored] public RectPlacement? content;

    [Authored] public bool horizontal;
    [Authored] public bool vertical = true;

    /// <summary>What happens beyond the ends.</summary>
    [Authored] public ScrollEdge edge = ScrollEdge.Elastic;

    /// <summary>About the seconds in which an elastic end draws the content back.</summary>
    [Authored] public float elasticity = 0.1f;

    /// <summary>The content glides on when the finger lets it go.</summary>
    [Authored] public bool inertia = true;

    /// <summary>Canvas units for each notch of the mouse wheel; 0 for pages that only a finger turns.</summary>
    [Authored] public float wheelStep = 110;

    /// <summary>Before drawing, when the position or one of the two sizes is not what it was a frame ago. Tells the position.</summary>
    [field: Authored("moved")] public ContentEvent<Vector2> Moved { get; } = new();

    /// <summary>The content's offset that this view has last seen or set: another one was written by somebody else.</summary>
    Vector2 offset;

    /// <summary>Where the content's lower left corner stood when it was last looked at, measured from the view's.</summary>
    Vector2 seen;
    ScrollAxis x, y;
    (Vector2 Offset, Vector2 View, Vector2 Content) told;

    public RectPlacement View => view.OrNone() ?? Placement;

    /// <summary>Canvas units a second; content that moves to the left has a negative one. Measured while a finger drags, whatever follows.</summary>
    public Vector2 Velocity
    {
        get => new(x.Speed, y.Speed);
        set => (x.Speed, y.Speed) = (value.X, value.Y);
    }

    /// <summary>0 = left end, 1 = right end, beyond these while pulled over. Content that fits into the view reads 0 and stays.</summary>
    [Bindable]
    public float HorizontalPosition
    {
        get => Look() && x.IsFilled ? x.Share : 0;
        set { if (Look() && x.IsFilled) { x.Share = value; Lead(); } }
    }

    /// <summary>0 = lower end, 1 = upper end, beyond these while pulled over. Content that fits into the view reads 1 and stays.</summary>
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
        (isDragged, leader, wheelWay, Velocity) = (false, null, default, default);
    }

    /// <summary>One frame: what layout and others have done counts first, then the glide.</summary>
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

    /// <summary>What its listeners change is known already when the next frame compares.</summary>
    void TellMoved()
    {
        if (told == (offset, View.Size, content!.Size)) return;
        Moved.Raise(new(HorizontalPosition, VerticalPosition));
        if (Look()) told = (offset, View.Size, content.Size);
    }

    /// <summary>Sees the rectangles as they are once the pending layout is done.</summary>
    bool Look()
    {
        Canvases.UpdateAllNow();
        return See();
    }

    bool See()
    {
        if (!content) return false;
        var (space, own) = (View.Rect, content.Rect);
        var (place, scale) = (content.LocalPosition, content.LocalScale);
        var before = seen;
        seen = new Vector2(place.X + own.X * scale.X, place.Y + own.Y * scale.Y) - space.Low;
        (x.View, x.Content, x.Anchor, x.Place) = (space.Width, own.Width * scale.X, content.Pivot.X, seen.X);
        (y.View, y.Content, y.Anchor, y.Place) = (space.Height, own.Height * scale.Y, content.Pivot.Y, seen.Y);
        if (content.AnchoredPosition != offset) FollowOthers();
        else if (isDragged && Vector2.Distance(seen, before) > 0.01f) TakeGrip();     // it has grown under the finger
        return true;
    }

    /// <summary>Somebody has moved the content: that ends a glide, and a finger that drags leads on from there.</summary>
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

    /// <summary>Brings the content to where the two axes have it.</summary>
    void MoveContent()
    {
        var place = new Vector2(x.Place, y.Place);
        content!.AnchoredPosition += place - seen;
        (seen, offset) = (place, content.AnchoredPosition);
    }
}
