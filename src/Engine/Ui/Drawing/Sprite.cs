using System.Numerics;

namespace Velmora.Engine;

/// <summary>A picture for the interface, with the border that keeps its size when the rest is stretched.</summary>
public sealed class Sprite : DataAsset
{
    /// <summary>The texture with the picture. Its alpha is premultiplied, so that edges stay clean.</summary>
    [Authored("texture")] public required Texture Picture { get; init; }

    /// <summary>The part of the texture that the sprite shows, 0 to 1 from the upper left.</summary>
    [Authored("area")] public Rect Shown { get; init; } = new(0, 0, 1, 1);

    /// <summary>The size of the sprite in canvas units.</summary>
    [Authored("size")] public required Vector2 Size { get; init; }

    /// <summary>
    /// The border that keeps its size while the rest is stretched,
    /// in canvas units; zero = the picture is scaled as a whole.
    /// </summary>
    [Authored("border")] public Margins Border { get; init; }

    internal SpritePlace Place => field ??= SpriteSheets.Place(Picture, Shown);

    /// <summary>Puts a small sprite into the atlas now, rather than in the frame that first shows it.</summary>
    public void Pack() => _ = Place;

    /// <summary>
    /// Puts a sprite of any size on the graphics card: a large one gets a texture of its own. Needs a window.
    /// </summary>
    public void Upload() => Place.Texture.Bind();
}
