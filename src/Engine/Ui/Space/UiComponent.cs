namespace Velmora.Engine;

/// <summary>A component on an object that has a rectangle.</summary>
public abstract class UiComponent : Component
{
    public new RectPlacement Placement => Object.Placement as RectPlacement
        ?? throw new InvalidOperationException(
            $"{Object.Path} needs a rectangle for its {GetType().Name}: its placement is a plain one");

    /// <summary>The nearest canvas upward; none for templates that stand in no window.</summary>
    public Canvas? Canvas => Object.GetAbove<Canvas>();
}
