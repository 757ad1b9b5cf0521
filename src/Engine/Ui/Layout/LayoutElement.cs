namespace Velmora.Engine;

/// <summary>Overrides the size that a widget asks of its layout group.</summary>
public class LayoutElement : UiComponent
{
    /// <summary>The group leaves it where it is.</summary>
    [field: Authored("ignored")] public bool Ignored { get; set => Change(ref field, value); }

    /// <summary>Never narrower.</summary>
    [field: Authored("minWidth")] public float? MinWidth { get; set => Change(ref field, value); }

    /// <summary>Never lower.</summary>
    [field: Authored("minHeight")] public float? MinHeight { get; set => Change(ref field, value); }

    /// <summary>Preferred width.</summary>
    [field: Authored("width")] public float? Width { get; set => Change(ref field, value); }

    /// <summary>Preferred height.</summary>
    [field: Authored("height")] public float? Height { get; set => Change(ref field, value); }

    /// <summary>Its share of the width that is left over.</summary>
    [field: Authored("stretchX")] public float? StretchX { get; set => Change(ref field, value); }

    /// <summary>Its share of the height that is left over.</summary>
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
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsOn) Layouts.WishChanged(Placement);
    }
}
