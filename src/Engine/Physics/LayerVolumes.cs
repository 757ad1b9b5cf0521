using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>The volumes of one layer in one physics step, sorted into a grid: the broad phase.</summary>
sealed class LayerVolumes
{
    /// <summary>
    /// Half the width of the largest volume in the grid. Larger ones, such as walls and ground, are always tested.
    /// </summary>
    const float LargestInGrid = 1.5f;

    readonly List<StepVolume> volumes = new(LayerColliders.UsualCount);
    readonly List<int> large = new(LayerColliders.UsualCount);
    readonly GroundGrid grid = new();
    float reachInGrid;
    bool isSorted;

    public ReadOnlySpan<StepVolume> All => CollectionsMarshal.AsSpan(volumes);

    public void Fill(ReadOnlySpan<Collider> colliders)
    {
        volumes.Clear();
        foreach (var collider in colliders) volumes.Add(StepVolume.TakeWay(collider));
        isSorted = false;
    }

    /// <summary>Fills the list with the indices of all volumes that may touch that box.</summary>
    public void FindNear(in Bounds box, List<int> found)
    {
        if (!isSorted) Sort();
        found.Clear();
        found.AddRange(large);
        grid.Find(box.Grown(reachInGrid), found);
    }

    void Sort()
    {
        isSorted = true;
        reachInGrid = 0;
        large.Clear();
        grid.Clear();
        for (int i = 0; i < volumes.Count; i++)
        {
            var box = All[i].Bounds;
            float reach = MathF.Max(box.Size.X, box.Size.Z) / 2;
            if (reach <= LargestInGrid)
            {
                grid.Add(i, box.Centre);
                reachInGrid = MathF.Max(reachInGrid, reach);
            }
            else large.Add(i);
        }
    }
}
