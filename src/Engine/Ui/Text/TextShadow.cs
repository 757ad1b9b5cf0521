using System.Numerics;

namespace Velmora.Engine;

/// <summary>A hard shadow of the text on the same object, its outline included.</summary>
public class TextShadow : UiComponent
{
    [field: Authored("colour")]
    public Colour Colour { get; set => Change(ref field, value); } = Colour.FromBytes(0x22, 0x1C, 0x44);

    /// <summary>Canvas units: how far a shadow is moved, or how wide an outline is; zero = by font size.</summary>
    [field: Authored("distance")] public Vector2 Distance { get; set => Change(ref field, value); }

    internal Vector2 WayAt(float size) => Distance == Vector2.Zero ? new(0, -SuitableWidth(size)) : Distance;

    protected static float SuitableWidth(float size) => size switch { < 28 => 3, < 40 => 3.5f, < 64 => 4.5f, _ => 6 };

    protected internal override void OnEnabled() => Changed();
    protected internal override void OnDisabled() => Changed();

    void Change<T>(ref T field, T value)
    {
        if (Replace(ref field, value)) Changed();
    }

    void Changed() => Object?.Get<Text>()?.MeshChanged();
}

/// <summary>A round outline of the text on the same object.</summary>
public class TextOutline : TextShadow
{
    internal float WidthAt(float size) =>
        Distance == Vector2.Zero ? SuitableWidth(size) : Math.Max(Math.Abs(Distance.X), Math.Abs(Distance.Y));
}
