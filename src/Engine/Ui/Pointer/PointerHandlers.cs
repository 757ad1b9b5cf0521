namespace Velmora.Engine;

/// <summary>
/// A component that handles pointer events on its object's graphics and those below it. Each kind of event bubbles up
/// to the nearest object with an enabled handler, and stops there even if that does nothing.
/// </summary>
public interface IPointerHandler
{
    /// <summary>Whether the component takes events of this kind. If not, they go further up.</summary>
    bool Hears<T>() where T : IPointerHandler => true;
}

public interface IPressed : IPointerHandler
{
    void OnPressed(PointerData data);

    /// <summary>Called in every frame until the release.</summary>
    void OnHeld(PointerData data) { }

    /// <summary>Called when the finger was lifted, wherever it is by then. A click follows if it is still here.</summary>
    void OnReleased(PointerData data) { }

    /// <summary>
    /// Called instead of <see cref="OnReleased"/> when the press was cut off: its object is being switched off, or a
    /// drag has taken the finger over. What the press has begun is undone, and nothing else may happen.
    /// </summary>
    void OnCancelled(PointerData data);
}

public interface IClicked : IPointerHandler
{
    /// <summary>Called when a finger was pressed and released over the same handler.</summary>
    void OnClicked(PointerData data);
}

public interface IDragged : IPointerHandler
{
    /// <summary>Called when a finger has come down, which may become a drag.</summary>
    void OnDragPossible(PointerData data) { }

    /// <summary>
    /// Another object that takes the drag which is about to begin; none = this one does. A list leaves the ways along
    /// which it doesn't scroll to the pages around it.
    /// </summary>
    SceneObject? PassesDragTo(PointerData data) => null;
    void OnDragBegun(PointerData data) { }

    /// <summary>Called in every frame in which the finger moves.</summary>
    void OnDragged(PointerData data) { }

    /// <summary>Called when the finger was lifted.</summary>
    void OnDragEnded(PointerData data) { }

    /// <summary>
    /// Called instead of <see cref="OnDragEnded"/> when the drag was cut off, because its object is being switched off.
    /// Nothing was dropped or thrown.
    /// </summary>
    void OnDragCancelled(PointerData data);
}

public interface IDropped : IPointerHandler
{
    /// <summary>Called when something that was dragged is let go here.</summary>
    void OnDropped(PointerData data);
}

public interface IWheeled : IPointerHandler
{
    void OnWheel(PointerData data);
}

public interface IHovered : IPointerHandler
{
    /// <summary>Called when the mouse has come or gone, without a button held.</summary>
    void OnHovered(bool over);
}
