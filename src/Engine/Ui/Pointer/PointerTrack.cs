using System.Numerics;

namespace Velmora.Engine;

/// <summary>Follows one finger from press to release, and calls the handlers below it.</summary>
sealed class PointerTrack(int finger)
{
    /// <summary>Canvas units that a finger must move for its press to become a drag.</summary>
    const float DragStart = 8;

    readonly PointerData data = new(finger);

    /// <summary>The objects that take the press and the click, until the press is over.</summary>
    SceneObject? holder, clickable;
    bool isDragging;

    public int Finger => finger;

    public void Press(Vector2 at)
    {
        data.Position = at;
        data.PressPosition = at;
        data.Way = default;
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
        if (!data.Pressed) CancelPress();
        holder.Tell<IPressed>(data, static (h, d) => h.OnHeld(d));
    }

    public void Release(Vector2 at, Vector2 way)
    {
        Hold(at, way);
        data.Way = default;
        EndPress();
        EndDrag();
    }

    void Move()
    {
        float threshold = DragStart * Screen.Width / Canvas.AuthoredSize.X;
        bool isFar = Vector2.Distance(data.Position, data.PressPosition) >= threshold;
        if (!isDragging && data.Dragged && isFar) BeginDrag();
        if (isDragging) data.Dragged.Tell<IDragged>(data, static (h, d) => h.OnDragged(d));
    }

    void BeginDrag()
    {
        data.Dragged = HandlerSearch.DragTaker(data.Dragged, data);
        isDragging = true;
        data.Dragged.Tell<IDragged>(data, static (h, d) => h.OnDragBegun(d));
        if (data.Pressed != data.Dragged) CancelPress();
    }

    // ---- the end: whoever is told of it is forgotten first, since he may switch himself off in answer ----

    void EndPress()
    {
        if (HandlerSearch.Above<IClicked>(data.Over) != clickable) clickable = null;
        var released = holder;
        holder = null;
        released.Tell<IPressed>(data, static (h, d) => h.OnReleased(d));
        var clicked = data.Pressed ? clickable : null;
        clickable = null;
        clicked.Tell<IClicked>(data, static (h, d) => h.OnClicked(d));
        data.Pressed = null;
    }

    void EndDrag()
    {
        if (isDragging)
            HandlerSearch.Above<IDropped>(data.Over).Tell<IDropped>(data, static (h, d) => h.OnDropped(d));
        if (isDragging) StopDrag(static (h, d) => h.OnDragEnded(d));
        data.Dragged = null;
    }

    void CancelPress()
    {
        var cancelled = holder;
        holder = null;
        clickable = null;
        data.Pressed = null;
        cancelled.Tell<IPressed>(data, static (h, d) => h.OnCancelled(d));
    }

    void CancelDrag()
    {
        if (isDragging) StopDrag(static (h, d) => h.OnDragCancelled(d));
        data.Dragged = null;
    }

    void StopDrag(Action<IDragged, PointerData> tell)
    {
        isDragging = false;
        data.Dragged.Tell(data, tell);
    }

    public void LetGo()
    {
        CancelPress();
        CancelDrag();
    }

    // ---- what is switched off ----

    public void LetGo(Component handler)
    {
        var o = handler.Object;
        if (o == holder && HandlerSearch.Hears<IPressed>(handler)) CancelPress();
        if (o == clickable && HandlerSearch.Hears<IClicked>(handler)) clickable = null;
        if (o == data.Dragged && HandlerSearch.Hears<IDragged>(handler)) CancelDrag();
    }

    public void LetGo(Canvas canvas)
    {
        if (canvas.Shows(holder)) CancelPress();
        if (canvas.Shows(clickable)) clickable = null;
        if (canvas.Shows(data.Dragged)) CancelDrag();
    }
}
