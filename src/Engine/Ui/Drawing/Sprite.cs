using System.Numerics;

namespace Velmora.Engine;

/// <summary>A picture for the interface, with the border that keeps its size when the rest is stretched.</summary>
public sealed class Sprite : DataAsset
{
    /// <summary>With premultiplied alpha, so that edges stay clean at every size.</summary>
    [Authored("texture")] public required Texture Picture { get; init; }

    /// <summary>The part of the texture that it shows, 0 to 1 from the upper left.</summary>
    [Authored("area")] public Rect Shown { get; init; } = new(0, 0, 1, 1);

    /// <summary>In canvas units.</summary>
    [Authored("size")] public required Vector2 Size { get; init; }

    /// <summary>In canvas units; zero for a picture that is scaled as a whole.</summary>
    [Authored("border")] public Margins Border { get; init; }

    internal SpritePlace Place => field ??= SpriteSheets.Place(Picture, Shown);

    /// <summary>Puts a small sprite into the atlas now, rather than in the frame that first shows it.</summary>
    public void Pack() => _ = Place;

    /// <summary>The same for a sprite of any size: a large one gets a texture of its own. Needs a window.</summary>
    public void Upload() => Place.Texture.Bind();
}
