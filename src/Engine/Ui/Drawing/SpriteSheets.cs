namespace Velmora.Engine;

/// <summary>The place from which a sprite is drawn.</summary>
/// <param name="Area">The part of the texture, 0 to 1 from the upper left.</param>
sealed record SpritePlace(Texture Texture, Rect Area);

/// <summary>
/// Atlases for small sprites, so that a window takes few batches. A sprite is packed when it is first shown, so unseen
/// ones take no memory. Those that are no longer loaded give up their rooms to others of their size.
/// </summary>
static class SpriteSheets
{
    /// <summary>Pixels that most icons are wide and high. A row of them fills an atlas.</summary>
    const int Icon = 146;

    const int Gap = 1, Side = 6 * (Icon + Gap), LargestShared = 512;

    /// <param name="User">The object that the sprites hold which show the picture. It is gone when they are.</param>
    readonly record struct Packed(SheetRoom Room, WeakReference<SpritePlace> User);

    /// <summary>
    /// The places of all packed sprites, by the path of the picture,
    /// so that one that is loaded again finds its old room.
    /// </summary>
    static readonly Dictionary<string, Packed> packed = [];

    static readonly SheetRooms rooms = new(Side);

    /// <param name="area">The part of the picture that the sprite shows.</param>
    public static SpritePlace Place(Texture picture, Rect area)
    {
        bool isSmall = picture.Width <= LargestShared && picture.Height <= LargestShared;
        if (!isSmall || picture.AssetPath == "") return new(picture, area);
        lock (packed)
        {
            bool isPacked = packed.TryGetValue(picture.AssetPath, out var known);
            if (isPacked && known.User.TryGetTarget(out var shared)) return shared;

            var room = isPacked ? known.Room : Pack(picture);
            var place = PlaceIn(room, picture, area);
            packed[picture.AssetPath] = new(room, new(place));
            return place;
        }
    }

    static SheetRoom Pack(Texture picture)
    {
        var room = FindRoom(picture.Width + Gap, picture.Height + Gap);
        picture.CopyTo(room.Sheet, room.X, room.Y);
        return room;
    }

    static SheetRoom FindRoom(int width, int height)
    {
        // The free rooms are kept for larger pictures as long as possible.
        if (TryTakeOver(width, height, out var room) || rooms.TryTake(width, height, out room)) return room;
        rooms.AddSheet();
        rooms.TryTake(width, height, out room);
        return room;
    }

    /// <summary>Takes the room of a picture of the same size that nobody shows any more.</summary>
    static bool TryTakeOver(int width, int height, out SheetRoom room)
    {
        foreach (var (path, (its, user)) in packed)
        {
            if (its.Width != width || its.Height != height || user.TryGetTarget(out _)) continue;
            packed.Remove(path);
            room = its;
            return true;
        }
        room = default;
        return false;
    }

    static SpritePlace PlaceIn(SheetRoom room, Texture picture, Rect area)
    {
        float left = room.X + area.X * picture.Width, top = room.Y + area.Y * picture.Height;
        float width = area.Width * picture.Width, height = area.Height * picture.Height;
        return new(room.Sheet, new(left / Side, top / Side, width / Side, height / Side));
    }

    /// <summary>Forgets all places, since new content may bring another picture of the same path.</summary>
    public static void Forget()
    {
        lock (packed)
        {
            packed.Clear();
            rooms.Clear();
        }
    }
}
