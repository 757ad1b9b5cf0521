using System.Numerics;

namespace Velmora.Engine;

/// <summary>Distances from the four edges.</summary>
public readonly record struct Margins(float Left, float Bottom, float Right, float Top);

/// <summary>A picture for the interface: part of an atlas, with the border that keeps its size when the rest is stretched.</summary>
public sealed class Sprite : DataAsset
{
    public required Texture Texture { get; init; }

    /// <summary>Its part of the texture, 0 to 1 from the upper left.</summary>
    public Rect Area { get; init; } = new(0, 0, 1, 1);

    /// <summary>In canvas units.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>In canvas units; zero for a picture that is scaled as a whole.</summary>
    public Margins Border { get; init; }
}
