namespace Velmora.Engine;

/// <summary>A component on an object that has a rectangle.</summary>
public abstract class UiComponent : Component
{
    public new RectPlacement Placement => Object.Placement as RectPlacement
        ?? throw new InvalidOperationException(
            $"{Object.Path} needs a rectangle for its {GetType().Name}: its placement is a plain one");

    /// <summary>The nearest canvas upward; none for templates that stand in no window.</summary>
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    /// <summary>Sets the field behind a property, and tells whether that has changed it.</summary>
    private protected static bool Replace<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        return true;
    }
}
