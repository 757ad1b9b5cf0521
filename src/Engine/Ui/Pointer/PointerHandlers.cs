namespace Velmora.Engine;

/// <summary>
/// A component that handles pointer events on its object's graphics and those below it. Each kind of event bubbles up
/// to the nearest object with an enabled handler, and stops there even if that does nothing.
/// </summary>
public interface IPointerHandler
{
    /// <summary>False sends events of this kind further up.</summary>
    bool Hears<T>() where T : IPointerHandler => true;
}

public interface IPressed : IPointerHandler
{
    void OnPressed(PointerData data);

    /// <summary>In every frame until the release.</summary>
    void OnHeld(PointerData data) { }

    /// <summary>
    /// Follows every press, also one that a drag has taken over (<see cref="PointerData.IsTakenOver"/>).
    /// </summary>
    void OnReleased(PointerData data) { }
}

public interface IClicked : IPointerHandler
{
    /// <summary>Pressed and released over the same handler.</summary>
    void OnClicked(PointerData data);
}

public interface IDragged : IPointerHandler
{
    /// <summary>A finger has come down: it may become a drag.</summary>
    void OnDragPossible(PointerData data) { }
    void OnDragBegun(PointerData data) { }

    /// <summary>In every frame in which the finger moves.</summary>
    void OnDragged(PointerData data) { }
    void OnDragEnded(PointerData data) { }
}

public interface IDropped : IPointerHandler
{
    /// <summary>Something that was dragged is let go here.</summary>
    void OnDropped(PointerData data);
}

public interface IWheeled : IPointerHandler
{
    void OnWheel(PointerData data);
}

public interface IHovered : IPointerHandler
{
    /// <summary>The mouse has come or gone, without a button held.</summary>
    void OnHovered(bool over);
}
