namespace Velmora.Engine;

/// <summary>Overrides the size that a widget asks of its layout group.</summary>
public class LayoutElement : UiComponent
{
    /// <summary>The layout group leaves the widget where it is.</summary>
    [field: Authored("ignored")] public bool Ignored { get; set => Change(ref field, value); }

    /// <summary>Canvas units that the widget is wide at least; none = as its content says.</summary>
    [field: Authored("minWidth")] public float? MinWidth { get; set => Change(ref field, value); }

    /// <summary>Canvas units that the widget is high at least; none = as its content says.</summary>
    [field: Authored("minHeight")] public float? MinHeight { get; set => Change(ref field, value); }

    /// <summary>Canvas units that the widget is wide when there is room; none = as its content says.</summary>
    [field: Authored("width")] public float? Width { get; set => Change(ref field, value); }

    /// <summary>Canvas units that the widget is high when there is room; none = as its content says.</summary>
    [field: Authored("height")] public float? Height { get; set => Change(ref field, value); }

    /// <summary>
    /// The widget's share of the width that is left over: one with 2
    /// gets twice as much as one with 1. None = as its content says.
    /// </summary>
    [field: Authored("stretchX")] public float? StretchX { get; set => Change(ref field, value); }

    /// <summary>
    /// The widget's share of the height that is left over: one with 2
    /// gets twice as much as one with 1. None = as its content says.
    /// </summary>
    [field: Authored("stretchY")] public float? StretchY { get; set => Change(ref field, value); }

    protected internal override void OnEnabled() => Layouts.WishChanged(Placement);
    protected internal override void OnDisabled() => Layouts.WishChanged(Placement);

    internal Wish Over(Wish own, Axis axis)
    {
        var (least, preferred, stretch) =
            axis == Axis.Horizontal ? (MinWidth, Width, StretchX) : (MinHeight, Height, StretchY);
        float min = least ?? own.Least;
        return new(min, Math.Max(min, preferred ?? own.Preferred), stretch ?? own.Stretch);
    }

    void Change<T>(ref T field, T value)
    {
        if (Replace(ref field, value) && IsOn) Layouts.WishChanged(Placement);
    }
}
