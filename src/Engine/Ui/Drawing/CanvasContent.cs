using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>A graphic with the region in which it stands.</summary>
readonly record struct Shown(Graphic Graphic, int Region);

/// <summary>The graphics of one canvas from back to front: parents before children, siblings in their order.</summary>
sealed class CanvasContent(Canvas canvas)
{
    /// <summary>The room in the lists at first: enough for a HUD, so that they don't grow during a fight.</summary>
    const int UsualGraphics = 128, UsualRegions = 32;

    List<Shown> shown = new(UsualGraphics), shownBefore = new(UsualGraphics);
    List<Region> regions = new(UsualRegions), regionsBefore = new(UsualRegions);
    long arrangement = -1;

    public ReadOnlySpan<Shown> Shown => CollectionsMarshal.AsSpan(shown);
    public ReadOnlySpan<Region> Regions => CollectionsMarshal.AsSpan(regions);

    /// <summary>A version number that changes when this canvas shows other graphics, or in another order.</summary>
    public int Edition { get; private set; }

    public void Refresh()
    {
        if (arrangement != Canvases.Arrangement) Collect();
        var all = CollectionsMarshal.AsSpan(regions);
        for (int i = 1; i < all.Length; i++) all[i].Update(all[all[i].Above], canvas.Placement);
    }

    /// <summary>
    /// Collects the graphics anew after a change on any canvas. <see cref="Edition"/> changes only if it was this one.
    /// </summary>
    void Collect()
    {
        arrangement = Canvases.Arrangement;
        (shown, shownBefore, regions, regionsBefore) = (shownBefore, shown, regionsBefore, regions);
        shown.Clear();
        regions.Clear();
        regions.Add(new(0, 0, null, null));
        Collect(canvas.Object, RegionAround(canvas.Object.Parent));
        if (!IsAsBefore()) Edition++;
    }

    bool IsAsBefore()
    {
        if (regions.Count != regionsBefore.Count) return false;
        if (!Shown.SequenceEqual(CollectionsMarshal.AsSpan(shownBefore))) return false;
        for (int i = 0; i < regions.Count; i++) if (!regions[i].IsLike(regionsBefore[i])) return false;
        return true;
    }

    /// <summary>
    /// The region around an object. A canvas with an order of its own still fades with the window to which it belongs.
    /// </summary>
    int RegionAround(SceneObject? o)
    {
        if (o is null) return 0;
        int faded = Open(RegionAround(o.Parent), o.Get<FadeGroup>(), null);
        return Open(faded, null, o.Get<Mask>());
    }

    int Open(int above, FadeGroup? fade, Mask? mask)
    {
        if (fade is not { IsOn: true } && mask is not { IsOn: true }) return above;
        int number = regions.Count;
        regions.Add(new(above, mask is null ? regions[above].Masked : number, fade, mask));
        return number;
    }

    void Collect(SceneObject o, int region)
    {
        // A mask cuts what stands below it, not the picture on its own object.
        Mask? mask = null;
        foreach (var c in o.Components)
        {
            if (c is Canvas other && !ReferenceEquals(other, canvas) && (!other.Enabled || other.StandsAlone)) return;
            if (!c.IsOn) continue;
            if (c is FadeGroup fade) region = Open(region, fade, null);
            else if (c is Mask m) mask = m;
        }
        foreach (var c in o.Components) if (c is Graphic { IsOn: true } graphic) shown.Add(new(graphic, region));
        region = Open(region, null, mask);
        foreach (var child in o) if (child.Active) Collect(child, region);
    }

    /// <param name="point">The point in the world. For a screen canvas, its pixels.</param>
    public Graphic? GraphicAt(Vector3 point)
    {
        Refresh();
        var local = canvas.Placement.PointToLocal(point);
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            var (graphic, region) = shown[i];
            if (!graphic.TakesHits || !regions[region].TakesHits) continue;
            if (!regions[region].Clip.Contains(new(local.X, local.Y))) continue;
            var p = graphic.Placement.PointToLocal(point);
            if (!graphic.Covers(new(p.X, p.Y))) continue;

            // What has shrunk to nothing has no inside, and every point counts as its middle.
            if (graphic.Placement.ToWorld.GetDeterminant() != 0) return graphic;
        }
        return null;
    }
}
