using System.Collections.Concurrent;

namespace Velmora.Engine;

/// <summary>Where a sprite is drawn from.</summary>
/// <param name="Area">0 to 1 from the upper left.</param>
sealed record SpritePlace(Texture Texture, Rect Area);

/// <summary>
/// Atlases for small sprites, so that a window takes few batches. A sprite is packed when it is first shown, so unseen
/// ones take no memory.
/// </summary>
static class SpriteSheets
{
    const int Side = 1024, LargestShared = 512;

    /// <summary>By the path of the picture, so that a sprite that is loaded again finds its old place.</summary>
    static readonly ConcurrentDictionary<string, SpritePlace> places = [];

    static Texture? sheet;
    static SheetRows rows;

    /// <param name="area">The part of the picture that the sprite shows.</param>
    public static SpritePlace Place(Texture picture, Rect area)
    {
        bool isSmall = picture.Width <= LargestShared && picture.Height <= LargestShared;
        if (!isSmall || picture.AssetPath == "") return new(picture, area);
        return places.GetOrAdd(picture.AssetPath, static (_, s) => Add(s.picture, s.area), (picture, area));
    }

    static SpritePlace Add(Texture picture, Rect area)
    {
        var (x, y) = rows.Take(picture.Width, picture.Height);
        if (sheet is null || rows.Bottom > Side)
        {
            (sheet, rows) = (new(Side, Side), new(Side));
            (x, y) = rows.Take(picture.Width, picture.Height);
        }
        picture.CopyTo(sheet, x, y);
        float left = x + area.X * picture.Width, top = y + area.Y * picture.Height;
        float width = area.Width * picture.Width, height = area.Height * picture.Height;
        return new(sheet, new(left / Side, top / Side, width / Side, height / Side));
    }

    /// <summary>New content may bring another picture of the same path.</summary>
    public static void Forget() => places.Clear();

    public static void Clear()
    {
        Forget();
        sheet = null;
    }
}
