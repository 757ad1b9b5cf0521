using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// The vertices of a canvas on the graphics card. They are uploaded again when something on it has changed.
/// </summary>
sealed partial class CanvasPicture(Canvas canvas)
{
    /// <summary>What decides the triangles of a graphic, besides its own mesh.</summary>
    readonly record struct Source(long Place, float Alpha, Clip Clip);

    readonly DynamicMesh<CanvasVertex> mesh = new();
    readonly CanvasBatches batches = new();
    readonly List<Source> sources = [];
    int edition = -1;
    Vector2 size;
    Matrix4x4 fromWorld;

    CanvasContent Content => canvas.Content;

    /// <summary>Brings the triangles up to date.</summary>
    public void Update()
    {
        Content.Refresh();
        if (edition == Content.Edition && size == canvas.Size && !HasChanged()) return;
        if (!Matrix4x4.Invert(canvas.Placement.ToWorld, out fromWorld))
        {
            edition = -1;       // scaled down to nothing: what has changed is written when there is something to see
            return;
        }

        // A glyph sheet that gets full meanwhile starts afresh, and the texts written so far point to the wrong glyphs.
        int restarts;
        do { restarts = GlyphSheet.Restarts; Write(); } while (restarts != GlyphSheet.Restarts);
        mesh.Upload();
    }

    bool HasChanged()
    {
        var shown = Content.Shown;
        for (int i = 0; i < shown.Length; i++)
        {
            shown[i].Graphic.UpToDateMesh(out bool isNew);
            if (isNew || SourceOf(shown[i]) != sources[i]) return true;
        }
        return false;
    }

    Source SourceOf(in Shown shown)
    {
        ref readonly var region = ref Content.Regions[shown.Region];
        return new(shown.Graphic.Placement.Version - canvas.Placement.Version, region.Alpha, region.Clip);
    }

    void Write()
    {
        edition = Content.Edition;
        size = canvas.Size;
        mesh.Clear();
        batches.Clear();
        sources.Clear();
        footprints.Clear();
        foreach (var one in Content.Shown)
        {
            var triangles = one.Graphic.UpToDateMesh(out _);
            var source = SourceOf(one);
            sources.Add(source);
            if (source.Alpha > 0 && triangles.Corners.Count > 0) Write(one, triangles, source);
        }
        batches.Write(mesh);
    }

    void Write(in Shown shown, GraphicMesh triangles, in Source source)
    {
        var m = shown.Graphic.Placement.ToWorld * fromWorld;
        var way = new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        var look = shown.Graphic.Material.OrNone() is { shading: Shading.Grey } ? Paint.Grey : default;
        var corners = CollectionsMarshal.AsSpan(triangles.Corners);
        var vertices = mesh.AddVertices(corners.Length, out uint first);
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        Colour faded = new(1, 1, 1, source.Alpha), colour = default;
        Colour dimmed = new(source.Alpha, source.Alpha, source.Alpha, source.Alpha);
        uint packed = 0;
        for (int i = 0; i < vertices.Length; i++)
        {
            ref var corner = ref corners[i];
            if (i == 0 || corner.Colour != colour)
            {
                colour = corner.Colour;
                packed = (colour * (corner.Paint == Paint.Blended ? dimmed : faded)).Packed;
            }
            var place = Vector2.Transform(corner.Position, way);
            low = Vector2.Min(low, place);
            high = Vector2.Max(high, place);
            vertices[i] = new(place, packed, corner.Texture, corner.Paint + look);
        }

        // What a mask hides completely is left out.
        low = Vector2.Max(low, source.Clip.Low);
        high = Vector2.Min(high, source.Clip.High);
        if (low.X < high.X && low.Y < high.Y)
            batches.Add(new(shown.Graphic, Content.Regions[shown.Region].Masked, triangles, (int)first, low, high));
    }

    /// <param name="toClip">From the world to the graphics card's cube.</param>
    public void Draw(CanvasPrograms programs, in Matrix4x4 toClip)
    {
        var canvasToClip = canvas.Placement.ToWorld * toClip;
        foreach (ref readonly var batch in batches.All)
            Draw(programs, canvasToClip, batch, batch.FirstIndex, batch.IndexCount);
    }

    void Draw(CanvasPrograms programs, in Matrix4x4 canvasToClip, in Batch batch, int firstIndex, int count)
    {
        if (count == 0) return;
        var program = programs.For(batch.Picture, batch.Letters, isMasked: batch.Masked != 0);
        program.Use(canvasToClip, Content.Regions[batch.Masked].Clip);
        (batch.Letters?.Texture ?? batch.Picture)?.Bind();
        mesh.Draw(firstIndex, count);
    }
}
