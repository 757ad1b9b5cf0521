namespace Velmora.Engine;

/// <summary>Lets content bind to a graphic's pointer events. Unbound events bubble up to the parents.</summary>
public class PointerEvents : Component, IPressed, IClicked, IDragged, IDropped
{
    [field: Authored("down")] public ContentEvent<PointerData> Down { get; } = new();

    /// <summary>Raised when the press is over, even if it was cut off: it undoes what "down" did.</summary>
    [field: Authored("up")] public ContentEvent<PointerData> Up { get; } = new();
    [field: Authored("clicked")] public ContentEvent<PointerData> Clicked { get; } = new();
    [field: Authored("dragBegin")] public ContentEvent<PointerData> DragBegin { get; } = new();
    [field: Authored("drag")] public ContentEvent<PointerData> Drag { get; } = new();

    /// <summary>Raised when the drag is over, even if it was cut off.</summary>
    [field: Authored("dragEnd")] public ContentEvent<PointerData> DragEnd { get; } = new();

    /// <summary>Raised when something that was dragged is let go here.</summary>
    [field: Authored("drop")] public ContentEvent<PointerData> Drop { get; } = new();

    void IPressed.OnPressed(PointerData data) => Down.Raise(data);
    void IPressed.OnReleased(PointerData data) => Up.Raise(data);
    void IPressed.OnCancelled(PointerData data) => Up.Raise(data);
    void IClicked.OnClicked(PointerData data) => Clicked.Raise(data);
    void IDragged.OnDragBegun(PointerData data) => DragBegin.Raise(data);
    void IDragged.OnDragged(PointerData data) => Drag.Raise(data);
    void IDragged.OnDragEnded(PointerData data) => DragEnd.Raise(data);
    void IDragged.OnDragCancelled(PointerData data) => DragEnd.Raise(data);
    void IDropped.OnDropped(PointerData data) => Drop.Raise(data);

    bool IPointerHandler.Hears<T>() =>
        typeof(T) == typeof(IPressed) ? Down.IsBound || Up.IsBound
        : typeof(T) == typeof(IClicked) ? Clicked.IsBound
        : typeof(T) == typeof(IDropped) ? Drop.IsBound
        : DragBegin.IsBound || Drag.IsBound || DragEnd.IsBound;
}
