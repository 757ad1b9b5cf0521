namespace Velmora.Engine;

/// <summary>A part of an atlas, with a pixel's gap to the next one at the right and below.</summary>
readonly record struct SheetRoom(Texture Sheet, int X, int Y, int Width, int Height)
{
    /// <summary>How tightly a picture fits: the smaller one of the gaps that it leaves.</summary>
    public int Slack(int width, int height) => Math.Min(Width - width, Height - height);
}

/// <summary>The free rooms of all atlases. A picture takes the one that it fits best, and cuts off the rest.</summary>
sealed class SheetRooms(int side)
{
    readonly List<SheetRoom> free = [];

    /// <summary>Takes a room for a picture. False when a new atlas is needed, see <see cref="AddSheet"/>.</summary>
    /// <returns>False when a new atlas is needed, see <see cref="AddSheet"/>.</returns>
    public bool TryTake(int width, int height, out SheetRoom room)
    {
        int best = -1;
        for (int i = 0; i < free.Count; i++)
            if (free[i].Width >= width && free[i].Height >= height
                && (best < 0 || free[i].Slack(width, height) < free[best].Slack(width, height)))
                best = i;
        room = best < 0 ? default : free[best] with { Width = width, Height = height };
        if (best >= 0) Cut(best, width, height);
        return best >= 0;
    }

    public void AddSheet() => free.Add(new(new(side, side), 0, 0, side, side));

    /// <summary>Cuts a room, and keeps what is right of it and below. The larger rest stays in one piece.</summary>
    void Cut(int index, int width, int height)
    {
        var room = free[index];
        free.RemoveAt(index);
        int right = room.Width - width, below = room.Height - height;
        bool isLowerLarger = right < below;
        free.Add(room with { X = room.X + width, Width = right, Height = isLowerLarger ? height : room.Height });
        free.Add(room with { Y = room.Y + height, Height = below, Width = isLowerLarger ? room.Width : width });
    }

    public void Clear() => free.Clear();
}
