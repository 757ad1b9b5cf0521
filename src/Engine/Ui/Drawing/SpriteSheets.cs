using System.Collections.Concurrent;

namespace Velmora.Engine;

/// <summary>Where a sprite is drawn from.</summary>
/// <param name="Area">0 to 1 from the upper left.</param>
sealed record SpritePlace(Texture Texture, Rect Area);

/// <summary>Textures that small sprites share, so that a window takes few batches. Each gets its place when it is first shown: what nobody sees takes no memory.</summary>
static class SpriteSheets
{
    const int Side = 1024, LargestShared = 512;

    /// <summary>By the path of the picture, so that a sprite that is loaded again finds its old place.</summary>
    static readonly ConcurrentDictionary<string, SpritePlace> places = [];

    static Texture? sheet;
    static SheetRows rows;

    /// <param name="area">The part of the picture that the sprite shows.</param>
    public static SpritePlace Place(Texture picture, Rect area) =>
        picture.Width > LargestShared || picture.Height > LargestShared || picture.AssetPath == "" ? new(picture, area) : places.GetOrAdd(picture.AssetPath, static (_, sprite) => Add(sprite.picture, sprite.area), (picture, area));

    static SpritePlace Add(Texture picture, Rect area)
    {
        var (x, y) = rows.Take(picture.Width, picture.Height);
        if (sheet is null || rows.Bottom > Side)
        {
            (sheet, rows) = (new(Side, Side), new(Side));
            (x, y) = rows.Take(picture.Width, picture.Height);
        }
        picture.CopyTo(sheet, x, y);
        return new(sheet, new((x + area.X * picture.Width) / Side, (y + area.Y * picture.Height) / Side, area.Width * picture.Width / Side, area.Height * picture.Height / Side));
    }

    /// <summary>New content may bring another picture of the same path.</summary>
    public static void Forget() => places.Clear();

    public static void Clear()
    {
        Forget();
        sheet = null;
    }
}
