namespace Velmora.Engine;

/// <summary>Shows the state of the widget on the same object. A widget may have several of them.</summary>
public abstract class WidgetLook : UiComponent
{
    /// <param name="atOnce">The widget has just appeared, and changes its look without a motion.</param>
    protected internal abstract void Show(WidgetState state, bool atOnce);
}
