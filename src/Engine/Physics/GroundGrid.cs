using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// A spatial hash over the ground: finds the points near a place without looking at all of them.
/// Points are known by their owner's index. The cells repeat, so the world may have any size.
/// </summary>
sealed class GroundGrid
{
    const float CellSize = 1;

    /// <summary>How many cells there are along x and along z; a power of two.</summary>
    const int Side = 32;

    const int None = -1;

    readonly record struct Entry(int Index, float X, float Z, int Next)
    {
        public bool IsIn(in Bounds area) => X >= area.Low.X & X <= area.High.X & Z >= area.Low.Z & Z <= area.High.Z;
    }

    // Each cell has a linked list in arrays, so that filling the grid anew makes no garbage.
    readonly int[] firstInCell = new int[Side * Side];
    readonly List<Entry> entries = new(LayerColliders.UsualCount);

    public void Clear()
    {
        Array.Fill(firstInCell, None);
        entries.Clear();
    }

    public void Add(int index, Vector3 point)
    {
        ref int first = ref firstInCell[Slot(Cell(point.X), Cell(point.Z))];
        entries.Add(new(index, point.X, point.Z, first));
        first = entries.Count - 1;
    }

    /// <summary>Adds the index of every point in that area, whatever its height.</summary>
    public void Find(in Bounds area, List<int> found)
    {
        var all = CollectionsMarshal.AsSpan(entries);
        float cells = (area.Size.X / CellSize + 1) * (area.Size.Z / CellSize + 1);
        if (!(cells < entries.Count))
        {
            foreach (ref readonly var entry in all)
                if (entry.IsIn(area)) found.Add(entry.Index);
            return;
        }
        int left = Cell(area.Low.X), right = Math.Min(Cell(area.High.X), left + Side - 1);
        int near = Cell(area.Low.Z), far = Math.Min(Cell(area.High.Z), near + Side - 1);
        for (int z = near; z <= far; z++)
            for (int x = left; x <= right; x++)
                for (int i = firstInCell[Slot(x, z)]; i != None; i = all[i].Next)
                    if (all[i].IsIn(area)) found.Add(all[i].Index);
    }

    static int Cell(float place) => (int)MathF.Floor(place / CellSize);
    static int Slot(int x, int z) => (z & (Side - 1)) * Side + (x & (Side - 1));
}
