using System.Numerics;

namespace Velmora.Engine;

/// <summary>Follows one finger from press to release, and calls the handlers below it.</summary>
sealed class PointerTrack(int finger)
{
    /// <summary>Canvas units that a finger must move for its press to become a drag.</summary>
    const float DragStart = 8;

    readonly PointerData data = new(finger);
    SceneObject? holder, clickable;
    bool isDragging;

    public int Finger => finger;

    public void Press(Vector2 at)
    {
        data.Position = at;
        data.PressPosition = at;
        data.Way = default;
        data.IsTakenOver = false;
        var hit = data.Over = Gestures.ElementAt(at);
        if (InputLock.Above(hit) is not null) return;
        Selection.Follow(hit);
        clickable = HandlerSearch.Above<IClicked>(hit);
        holder = HandlerSearch.Above<IPressed>(hit);
        data.Pressed = holder ?? clickable;
        holder.Tell<IPressed>(data, static (h, d) => h.OnPressed(d));

        // The dragged object is looked for after the press, whose handler may have switched off the list around it.
        data.Dragged = HandlerSearch.Above<IDragged>(hit);
        data.Dragged.Tell<IDragged>(data, static (h, d) => h.OnDragPossible(d));
    }

    public void Hold(Vector2 at, Vector2 way)
    {
        data.Position = at;
        data.Way = way;
        data.Over = Gestures.ElementAt(at);
        if (way != Vector2.Zero) Move();
        if (!data.Pressed) TakeOver();
        if (!data.IsTakenOver) holder.Tell<IPressed>(data, static (h, d) => h.OnHeld(d));
    }

    public void Release(Vector2 at, Vector2 way)
    {
        Hold(at, way);
        data.Way = default;
        bool isClick = !data.IsTakenOver && clickable && HandlerSearch.Above<IClicked>(data.Over) == clickable;
        if (!data.IsTakenOver) holder.Tell<IPressed>(data, static (h, d) => h.OnReleased(d));
        if (isClick && data.Pressed) clickable.Tell<IClicked>(data, static (h, d) => h.OnClicked(d));
        if (isDragging)
        {
            HandlerSearch.Above<IDropped>(data.Over).Tell<IDropped>(data, static (h, d) => h.OnDropped(d));
            data.Dragged.Tell<IDragged>(data, static (h, d) => h.OnDragEnded(d));
        }
        holder = null;
        clickable = null;
        data.Pressed = null;
        data.Dragged = null;
        isDragging = false;
    }

    void Move()
    {
        float threshold = DragStart * Screen.Width / Canvas.AuthoredSize.X;
        if (!isDragging && data.Dragged && Vector2.Distance(data.Position, data.PressPosition) >= threshold)
        {
            isDragging = true;
            data.Dragged = HandlerSearch.DragTaker(data.Dragged, data);
            data.Dragged.Tell<IDragged>(data, static (h, d) => h.OnDragBegun(d));
            if (data.Pressed != data.Dragged) TakeOver();
        }
        if (isDragging) data.Dragged.Tell<IDragged>(data, static (h, d) => h.OnDragged(d));
    }

    /// <summary>Cancels the press: its handler gets OnReleased at once, and there will be no click.</summary>
    void TakeOver()
    {
        if (data.IsTakenOver) return;
        data.IsTakenOver = true;
        holder.Tell<IPressed>(data, static (h, d) => h.OnReleased(d));
    }
}
