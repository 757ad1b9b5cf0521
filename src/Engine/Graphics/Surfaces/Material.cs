using System.Numerics;

namespace Velmora.Engine;

public enum Shading
{
    /// <summary>Figures: toon light in two tones with rim and outline, colours from a palette.</summary>
    Character,

    /// <summary>A mark that lies on the ground, see <see cref="GroundMark"/>.</summary>
    Mark,

    /// <summary>A sprite in greyscale, for what is disabled or locked.</summary>
    Grey,
}

/// <summary>How surfaces look. Many renderers share one; what a single one changes is set at the renderer.</summary>
public sealed class Material : DataAsset
{
    [Copied] SurfaceValues values = SurfaceValues.Plain;

    [Authored] public Shading shading;

    /// <summary>The texture: a palette for characters, the picture itself for everything else.</summary>
    [Authored] public Texture? texture;

    /// <summary>The colour by which the texture is multiplied. Characters fade through a grid of holes.</summary>
    [Authored] public Colour colour { get => values.Tint; set => values.Tint = value; }

    /// <summary>The colour of a character's outline. With opacity 0 it is a dark shade of the surface's own.</summary>
    [Authored] public Colour outline { get => values.Outline; set => values.Outline = value; }

    /// <summary>The factor of the outline's width: 1 = as drawn by the artist, 0 = no outline.</summary>
    [Authored]
    public float outlineWidth { get => values.Numbers.X; set => values.Numbers = values.Numbers with { X = value }; }

    internal ref readonly SurfaceValues Values => ref values;

    // ---- by name ----

    public bool HasProperty(string name) => SurfaceProperty.Find(shading, name) is not null;

    /// <summary>Changes the look of all that share this material.</summary>
    public void Set(string name, Colour value) => SurfaceProperty.Find(shading, name)?.Write(ref values, value);
    public void Set(string name, float value) => Set(name, new Colour(value, value, value, value));

    public Colour GetColour(string name) => SurfaceProperty.Find(shading, name)?.Read(values) ?? Vector4.One;
    public float GetNumber(string name) => GetColour(name).R;

    /// <summary>A copy, for an object that changes it.</summary>
    public Material Copy() => new() { Name = Name, shading = shading, texture = texture, values = values };
}
