using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// A canvas as triangles on the graphics card. While the same graphics are shown, only those that have changed are written again;
/// neighbours with the same textures and mask are drawn together.
/// </summary>
sealed class CanvasPicture(Canvas canvas)
{
    /// <summary>A graphic's part of the mesh.</summary>
    readonly record struct Part(int First, int Count, int FirstIndex, int IndexCount, Texture? Picture, GlyphSheet? Letters);

    /// <summary>What else it was written from.</summary>
    readonly record struct Source(long Place, float Alpha);

    readonly record struct Batch(Texture? Picture, GlyphSheet? Letters, int Masked, int FirstIndex, int Count);

    readonly DynamicMesh<CanvasVertex> mesh = new();
    readonly List<Part> parts = [];
    readonly List<Source> sources = [];
    readonly List<Batch> batches = [];
    int edition = -1;
    Vector2 size;
    Matrix4x4 fromWorld;

    CanvasContent Content => canvas.Content;

    /// <summary>Brings the triangles up to date.</summary>
    public void Update()
    {
        if (!Matrix4x4.Invert(canvas.Placement.ToWorld, out fromWorld)) return;
        Content.Refresh();
        bool changed = false;
        if (edition != Content.Edition || size != canvas.Size || !Rewrite(ref changed))
        {
            // Letters may have moved to a larger sheet in the middle of it.
            int sheets;
            do { sheets = GlyphSheet.Resets; Write(); } while (sheets != GlyphSheet.Resets);
            changed = true;
        }
        if (changed) mesh.Upload();
    }

    /// <summary>Writes over what has changed; false when a graphic needs other room or textures than before.</summary>
    bool Rewrite(ref bool changed)
    {
        var shown = Content.Shown;
        for (int i = 0; i < shown.Length; i++)
        {
            var graphic = shown[i].Graphic;
            var triangles = graphic.UpToDateMesh(out bool isNew);
            var source = SourceOf(shown[i]);
            if (!isNew && source == sources[i]) continue;
            var part = parts[i];
            if (part != PartOf(graphic, triangles, source.Alpha, part.First, part.FirstIndex)) return false;
            Fill(part, graphic, triangles, source.Alpha);
            sources[i] = source;
            changed = true;
        }
        return true;
    }

    void Write()
    {
        (edition, size) = (Content.Edition, canvas.Size);
        mesh.Clear(); parts.Clear(); sources.Clear(); batches.Clear();
        foreach (var one in Content.Shown)
        {
            var triangles = one.Graphic.UpToDateMesh(out _);
            var source = SourceOf(one);
            var part = PartOf(one.Graphic, triangles, source.Alpha, mesh.VertexCount, mesh.IndexCount);
            parts.Add(part);
            sources.Add(source);
            if (part.Count == 0) continue;
            mesh.AddVertices(part.Count, out _);
            mesh.AddIndices(part.IndexCount);
            Fill(part, one.Graphic, triangles, source.Alpha);
            Join(part, Content.Regions[one.Region].Masked);
        }
    }

    Source SourceOf(in Shown shown) =>
        new(shown.Graphic.Placement.Version - canvas.Placement.Version, Content.Regions[shown.Region].Alpha);

    /// <summary>What is faded out completely takes no room.</summary>
    static Part PartOf(Graphic graphic, GraphicMesh triangles, float alpha, int first, int firstIndex) => alpha > 0
        ? new(first, triangles.Corners.Count, firstIndex, triangles.Triangles.Count, graphic.Texture, graphic.Letters)
        : new(first, 0, firstIndex, 0, null, null);

    void Join(in Part part, int masked)
    {
        if (batches.Count > 0)
        {
            ref var last = ref CollectionsMarshal.AsSpan(batches)[^1];
            // A plain area fits to any picture.
            if (last.Masked == masked && ReferenceEquals(last.Letters, part.Letters) && (last.Picture is null || part.Picture is null || last.Picture == part.Picture))
            {
                last = last with { Picture = last.Picture ?? part.Picture, Count = last.Count + part.IndexCount };
                return;
            }
        }
        batches.Add(new(part.Picture, part.Letters, masked, part.FirstIndex, part.IndexCount));
    }

    void Fill(in Part part, Graphic graphic, GraphicMesh triangles, float alpha)
    {
        var m = graphic.Placement.ToWorld * fromWorld;
        var way = new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        var vertices = mesh.Written(part.First, part.Count);
        var corners = CollectionsMarshal.AsSpan(triangles.Corners);
        var look = graphic.Material.OrNone() is { shading: Shading.Grey } ? Paint.Grey : default;
        Colour colour = default;
        uint packed = 0;
        for (int i = 0; i < vertices.Length; i++)
        {
            ref var corner = ref corners[i];
            if (i == 0 || corner.Colour != colour) packed = Pack(colour = corner.Colour, alpha);
            vertices[i] = new(Vector2.Transform(corner.Position, way), packed, corner.Texture, corner.Paint + look);
        }
        var indices = mesh.WrittenIndices(part.FirstIndex, part.IndexCount);
        for (int i = 0; i < indices.Length; i++) indices[i] = (uint)(part.First + triangles.Triangles[i]);
    }

    static uint Pack(Colour colour, float alpha)
    {
        var (r, g, b, a) = (colour with { A = colour.A * alpha }).Bytes;
        return (uint)(r | g << 8 | b << 16 | a << 24);
    }

    /// <param name="toClip">From the world to the graphics card's cube.</param>
    public void Draw(CanvasPrograms programs, in Matrix4x4 toClip)
    {
        var canvasToClip = canvas.Placement.ToWorld * toClip;
        foreach (var batch in batches)
        {
            programs.For(batch.Picture, batch.Letters, isMasked: batch.Masked != 0).Use(canvasToClip, Content.Regions[batch.Masked].Clip);
            (batch.Letters?.Texture ?? batch.Picture)?.Bind();
            mesh.Draw(batch.FirstIndex, batch.Count);
        }
    }
}
