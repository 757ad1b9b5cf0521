using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>Triangles that are drawn in one go.</summary>
record struct Batch(Texture? Picture, GlyphSheet? Letters, int Masked, Vector2 Low, Vector2 High)
{
    /// <summary>Of its graphics.</summary>
    public int First, Last;

    /// <summary>Its part of the mesh.</summary>
    public int FirstIndex, IndexCount;
}

/// <summary>
/// Sorts the graphics of a canvas into few batches. One may join an earlier batch with the same textures and mask,
/// as long as it covers nothing that was drawn in between.
/// </summary>
sealed class CanvasBatches
{
    record struct Member(Vector2 Low, Vector2 High, GraphicMesh Triangles, int FirstVertex, int Next);

    readonly List<Member> members = [];
    readonly List<Batch> batches = [];

    public ReadOnlySpan<Batch> All => CollectionsMarshal.AsSpan(batches);

    public void Clear()
    {
        members.Clear();
        batches.Clear();
    }

    /// <param name="low">With <paramref name="high"/>: the area that it takes.</param>
    public void Add(Graphic graphic, int masked, GraphicMesh triangles, int firstVertex, Vector2 low, Vector2 high)
    {
        int number = members.Count;
        members.Add(new(low, high, triangles, firstVertex, -1));
        var (picture, letters) = (graphic.Texture, graphic.Letters);
        var all = CollectionsMarshal.AsSpan(batches);
        for (int i = all.Length - 1; i >= 0; i--)
        {
            ref var batch = ref all[i];
            if (batch.Masked == masked && ReferenceEquals(batch.Letters, letters) && (batch.Picture is null || picture is null || batch.Picture == picture))
            {
                CollectionsMarshal.AsSpan(members)[batch.Last].Next = number;
                batch = batch with { Picture = batch.Picture ?? picture, Low = Vector2.Min(batch.Low, low), High = Vector2.Max(batch.High, high), Last = number };
                return;
            }
            if (Covers(batch, low, high)) break;
        }
        batches.Add(new(picture, letters, masked, low, high) { First = number, Last = number });
    }

    bool Covers(in Batch batch, Vector2 low, Vector2 high)
    {
        if (!Overlap(batch.Low, batch.High, low, high)) return false;
        for (int i = batch.First; i >= 0; i = members[i].Next) if (Overlap(members[i].Low, members[i].High, low, high)) return true;
        return false;
    }

    static bool Overlap(Vector2 lowA, Vector2 highA, Vector2 lowB, Vector2 highB) =>
        lowA.X < highB.X && lowB.X < highA.X && lowA.Y < highB.Y && lowB.Y < highA.Y;

    /// <summary>Puts the triangles in the order in which they are drawn.</summary>
    public void Write(DynamicMesh<CanvasVertex> mesh)
    {
        foreach (ref var batch in CollectionsMarshal.AsSpan(batches))
        {
            batch.FirstIndex = mesh.IndexCount;
            for (int i = batch.First; i >= 0; i = members[i].Next)
            {
                var corners = CollectionsMarshal.AsSpan(members[i].Triangles.Triangles);
                var indices = mesh.AddIndices(corners.Length);
                for (int k = 0; k < corners.Length; k++) indices[k] = (uint)(members[i].FirstVertex + corners[k]);
            }
            batch.IndexCount = mesh.IndexCount - batch.FirstIndex;
        }
    }
}
