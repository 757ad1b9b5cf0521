using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>Triangles that are drawn in one call.</summary>
record struct Batch(Texture? Picture, GlyphSheet? Letters, int Masked, Vector2 Low, Vector2 High)
{
    /// <summary>The first and the last graphic of the batch.</summary>
    public int First, Last;

    /// <summary>The batch's part of the mesh.</summary>
    public int FirstIndex, IndexCount;
}

/// <summary>
/// Sorts the graphics of a canvas into few batches. One may join an earlier batch with the same textures and mask,
/// as long as it covers nothing that was drawn in between.
/// </summary>
sealed class CanvasBatches
{
    /// <summary>One graphic that is drawn.</summary>
    /// <param name="Masked">The number of the region whose mask clips the graphic.</param>
    /// <param name="Low">
    /// The lower corner of the area that the graphic takes; <paramref name="High"/> is the upper one.
    /// </param>
    public record struct Member(
        Graphic Graphic, int Masked, GraphicMesh Triangles, int FirstVertex, Vector2 Low, Vector2 High)
    {
        /// <summary>The next member of the same batch; −1 after the last.</summary>
        public int Next = -1;
    }

    readonly List<Member> members = [];
    readonly List<Batch> batches = [];

    public ReadOnlySpan<Batch> All => CollectionsMarshal.AsSpan(batches);

    /// <summary>The graphics from back to front.</summary>
    public ReadOnlySpan<Member> Members => CollectionsMarshal.AsSpan(members);

    public void Clear()
    {
        members.Clear();
        batches.Clear();
    }

    public void Add(in Member member)
    {
        int number = members.Count;
        members.Add(member);
        var picture = member.Graphic.Texture;
        var letters = member.Graphic.Letters;
        var low = member.Low;
        var high = member.High;
        var all = CollectionsMarshal.AsSpan(batches);
        for (int i = all.Length - 1; i >= 0; i--)
        {
            ref var batch = ref all[i];
            bool pictureFits = batch.Picture is null || picture is null || batch.Picture == picture;
            if (pictureFits && batch.Masked == member.Masked && ReferenceEquals(batch.Letters, letters))
            {
                CollectionsMarshal.AsSpan(members)[batch.Last].Next = number;
                batch.Last = number;
                batch.Picture ??= picture;
                batch.Low = Vector2.Min(batch.Low, low);
                batch.High = Vector2.Max(batch.High, high);
                return;
            }
            if (Covers(batch, low, high)) break;
        }
        batches.Add(new(picture, letters, member.Masked, low, high) { First = number, Last = number });
    }

    bool Covers(in Batch batch, Vector2 low, Vector2 high)
    {
        if (!Overlap(batch.Low, batch.High, low, high)) return false;
        for (int i = batch.First; i >= 0; i = members[i].Next)
            if (Overlap(members[i].Low, members[i].High, low, high)) return true;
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
