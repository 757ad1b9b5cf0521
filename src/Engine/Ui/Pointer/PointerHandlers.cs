namespace Velmora.Engine;

/// <summary>
/// A component that hears what fingers do on the graphics of its object and below it. Each kind of event goes to the nearest object upward
/// with a component that hears it; one that is switched off does not count, one that merely has nothing to do swallows the event.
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

    /// <summary>Follows every press, also when something else has taken the finger over: see <see cref="PointerData.IsTakenOver"/>.</summary>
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
