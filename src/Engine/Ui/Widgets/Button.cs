namespace Velmora.Engine;

public class Button : Widget, IClicked
{
    /// <summary>
    /// Raised by a click. Code can raise it too, even while the button is covered, disabled or inactive.
    /// </summary>
    [field: Authored("clicked")] public ContentEvent Click { get; } = new();

    /// <summary>
    /// The button is the main one of its window: it is selected when the window opens, and Enter presses it, unless a
    /// part of it <see cref="INeedsFrame"/>.
    /// </summary>
    [Authored] public bool isMain;

    public virtual void OnClicked(PointerData data)
    {
        if (Interactable) Click.Raise();
    }
}
