using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>What one graphic puts on the screen, in pixels.</summary>
/// <param name="Opaque">A part of it that hides everything behind; may be empty.</param>
/// <param name="Hash">A number that differs when the graphic looks different.</param>
public readonly record struct Footprint(Rect Bounds, Rect Opaque, int Hash);

/// <summary>A part of the screen that has to be painted again.</summary>
/// <param name="FirstSeen">The number of the first footprint that shows there. All before it are covered.</param>
public readonly record struct DirtyArea(Rect Pixels, int FirstSeen);

/// <summary>
/// Finds what has changed on the screen since the last frame. Each tile keeps a hash of all that shows in it, in order:
/// whatever appears, goes, moves or changes its look gives another hash, and nobody has to report it.
/// </summary>
public sealed class DirtyTiles
{
    const int Side = 32;

    /// <summary>
    /// The most areas that are painted separately. Each costs draw
    /// calls; with more, one area around them all is cheaper.
    /// </summary>
    const int MostAreas = 64;

    readonly List<DirtyArea> areas = [];
    int[] hashes = [], lastHashes = [], firstSeen = [];
    int columns, rows, count;
    bool isAllDirty;

    /// <summary>Repaints everything in the next frame, because the last picture is gone.</summary>
    public void Invalidate() => isAllDirty = true;

    public void Begin(int width, int height)
    {
        var grid = ((width + Side - 1) / Side, (height + Side - 1) / Side);
        if (grid != (columns, rows))
        {
            (columns, rows) = grid;
            int tiles = columns * rows;
            hashes = new int[tiles];
            lastHashes = new int[tiles];
            firstSeen = new int[tiles];
            Invalidate();
        }
        (hashes, lastHashes, count) = (lastHashes, hashes, 0);
        Array.Clear(hashes);
        Array.Clear(firstSeen);
    }

    /// <summary>Adds a footprint, from back to front, and returns its number.</summary>
    public int Add(in Footprint footprint)
    {
        var low = footprint.Opaque.Low / Side;
        var high = footprint.Opaque.High / Side;
        for (int row = Above(low.Y, rows); row < Below(high.Y, rows); row++)
            for (int column = Above(low.X, columns); column < Below(high.X, columns); column++)
            {
                hashes[row * columns + column] = 0;
                firstSeen[row * columns + column] = count;
            }

        low = footprint.Bounds.Low / Side;
        high = footprint.Bounds.High / Side;
        for (int row = Below(low.Y, rows); row < Above(high.Y, rows); row++)
            for (int column = Below(low.X, columns); column < Above(high.X, columns); column++)
                hashes[row * columns + column] = HashCode.Combine(hashes[row * columns + column], footprint.Hash);
        return count++;
    }

    static int Below(float tiles, int limit) => (int)Math.Clamp(MathF.Floor(tiles), 0, limit);
    static int Above(float tiles, int limit) => (int)Math.Clamp(MathF.Ceiling(tiles), 0, limit);

    /// <summary>The changed tiles, joined to rectangles.</summary>
    public ReadOnlySpan<DirtyArea> End()
    {
        areas.Clear();
        for (int row = 0; row < rows; row++) CollectRuns(row);
        if (areas.Count > MostAreas) JoinAll();
        isAllDirty = false;
        return CollectionsMarshal.AsSpan(areas);
    }

    void CollectRuns(int row)
    {
        int start = row * columns;
        for (int column = 0; column < columns; column++)
        {
            if (!IsDirty(start + column)) continue;
            int from = column, first = firstSeen[start + column];
            while (column + 1 < columns && IsDirty(start + column + 1) && firstSeen[start + column + 1] == first)
                column++;
            AddRun(new(new(from * Side, row * Side, (column + 1 - from) * Side, Side), first));
        }
    }

    bool IsDirty(int tile) => isAllDirty || hashes[tile] != lastHashes[tile];

    /// <summary>Adds a run of tiles. One right above an equal one makes that higher.</summary>
    void AddRun(DirtyArea run)
    {
        foreach (ref var area in CollectionsMarshal.AsSpan(areas))
        {
            var below = area.Pixels;
            bool continues = below.X == run.Pixels.X && below.Width == run.Pixels.Width && below.High.Y == run.Pixels.Y;
            if (!continues || area.FirstSeen != run.FirstSeen) continue;
            area = area with { Pixels = below with { Height = below.Height + Side } };
            return;
        }
        areas.Add(run);
    }

    void JoinAll()
    {
        var low = areas[0].Pixels.Low;
        var high = areas[0].Pixels.High;
        foreach (var (pixels, _) in areas)
        {
            low = Vector2.Min(low, pixels.Low);
            high = Vector2.Max(high, pixels.High);
        }
        areas.Clear();
        areas.Add(new(Rect.Between(low, high), 0));
    }
}
