using System.Numerics;

namespace Velmora.Engine;

/// <summary>Handles what fingers and the mouse wheel do to the content.</summary>
public partial class ScrollView : IDragged, IWheeled
{
    bool isDragged;

    /// <summary>
    /// The finger's last position in the view, and the content's offset from it without elastic damping.
    /// </summary>
    Vector2 finger, grip;

    /// <summary>How far the finger has moved the content since the last frame.</summary>
    Vector2 dragWay;
    Vector2 wheelWay;

    /// <summary>Stops the glide at a touch, also that of the views around this one.</summary>
    public virtual void OnDragPossible(PointerData data)
    {
        Velocity = wheelWay = default;
        Outer?.OnDragPossible(data);
    }

    /// <summary>Leaves the drag to an outer view if only that one scrolls in the drag's direction.</summary>
    public SceneObject? PassesDragTo(PointerData data) => Taker(data.Position - data.PressPosition)?.Object;

    public virtual void OnDragBegun(PointerData data)
    {
        if (!See()) return;
        isDragged = true;
        finger = View.ScreenToLocal(data.Position);
        dragWay = default;
        TakeGrip();
    }

    public virtual void OnDragged(PointerData data)
    {
        if (!isDragged || !See()) return;
        finger = View.ScreenToLocal(data.Position);
        var before = seen;
        if (horizontal) x.Pull(finger.X + grip.X, edge);
        if (vertical) y.Pull(finger.Y + grip.Y, edge);
        MoveContent();
        dragWay += seen - before;
    }

    public virtual void OnDragEnded(PointerData data) => isDragged = false;
    public virtual void OnDragCancelled(PointerData data) => isDragged = false;

    public void OnWheel(PointerData data)
    {
        if (vertical) wheelWay.Y -= data.Wheel * wheelStep;
        else wheelWay.X += data.Wheel * wheelStep;
    }

    /// <summary>Takes the wheel only if it can move this view. If not, the view around it gets it.</summary>
    bool IPointerHandler.Hears<T>() => typeof(T) != typeof(IWheeled) || (wheelStep != 0 && (vertical ? y : x).IsFilled);

    ScrollView? Outer
    {
        get
        {
            for (var o = Object.Parent; o is not null; o = o.Parent)
                if (o.Get<ScrollView>() is { IsOn: true } view) return view;
            return null;
        }
    }

    ScrollView? Taker(Vector2 way)
    {
        bool scrollsThatWay = MathF.Abs(way.X) > MathF.Abs(way.Y) ? horizontal : vertical;
        return scrollsThatWay ? this : Outer?.Taker(way);
    }

    void TakeGrip() => grip = new Vector2(x.PulledTo(edge), y.PulledTo(edge)) - finger;

    void MeasureDrag(float seconds)
    {
        x.Measure(dragWay.X, seconds);
        y.Measure(dragWay.Y, seconds);
        dragWay = default;
    }

    /// <summary>Spreads a wheel step over a few frames, without overscroll.</summary>
    void TurnWheel(float seconds)
    {
        if (wheelWay == default) return;
        var step = wheelWay.LengthSquared() < 1 ? wheelWay : wheelWay * (1 - MathF.Exp(-18 * seconds));
        wheelWay -= step;
        x.Place += step.X;
        y.Place += step.Y;
        x.Place = x.Home;
        y.Place = y.Home;
    }
}
