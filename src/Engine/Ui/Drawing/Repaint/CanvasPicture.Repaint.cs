using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

// Paints only a part of the screen: finds where each graphic lies, and which of them a dirty area needs.
sealed partial class CanvasPicture
{
    /// <summary>
    /// The footprint of each graphic that is drawn, in the canvas's space. Made when first needed after a change.
    /// </summary>
    readonly List<Footprint> footprints = [];

    /// <summary>The bounds of each graphic in pixels, for this frame.</summary>
    readonly List<Rect> pixelBounds = [];

    int firstNumber;

    /// <param name="scale">How many pixels of the target there are for each pixel of the screen.</param>
    public void AddFootprints(DirtyTiles tiles, float scale)
    {
        var members = batches.Members;
        for (int i = footprints.Count; i < members.Length; i++) footprints.Add(FootprintOf(members[i]));

        var m = canvas.Placement.ToWorld;
        var toPixels = new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42) * scale;
        bool isUpright = m.M12 == 0 && m.M21 == 0;
        pixelBounds.Clear();
        for (int i = 0; i < members.Length; i++)
        {
            var (bounds, opaque, hash) = footprints[i];
            var texture = members[i].Graphic.Letters?.Texture ?? members[i].Graphic.Texture;
            pixelBounds.Add(Transform(bounds, toPixels));
            hash = HashCode.Combine(hash, toPixels, texture?.Id, texture?.Version);
            firstNumber = tiles.Add(new(pixelBounds[i], isUpright ? Transform(opaque, toPixels) : default, hash)) - i;
        }
    }

    Footprint FootprintOf(in CanvasBatches.Member member)
    {
        var vertices = mesh.Written(member.FirstVertex, member.Triangles.Corners.Count);
        var indices = CollectionsMarshal.AsSpan(member.Triangles.Triangles);
        var clip = Content.Regions[member.Masked].Clip;
        var hash = new HashCode();
        hash.AddBytes(MemoryMarshal.AsBytes(vertices));
        hash.AddBytes(MemoryMarshal.AsBytes(indices));
        hash.Add(clip);

        member.Graphic.Texture?.Bind();     // its first use tells where it is opaque
        var opaque = OpaquePart.Of(member.Graphic, vertices, indices);
        var low = Vector2.Max(opaque.Low, clip.Low + clip.Soft);
        var high = Vector2.Max(low, Vector2.Min(opaque.High, clip.High - clip.Soft));
        return new(Rect.Between(member.Low, member.High), Rect.Between(low, high), hash.ToHashCode());
    }

    /// <summary>The upright rectangle around a transformed one.</summary>
    static Rect Transform(Rect rect, in Matrix3x2 by)
    {
        var centre = Vector2.Transform(rect.Centre, by);
        var size = Vector2.Abs(by.X) * rect.Width + Vector2.Abs(by.Y) * rect.Height;
        return Rect.Between(centre - size / 2, centre + size / 2);
    }

    bool ShowsIn(int member, in DirtyArea area) =>
        firstNumber + member >= area.FirstSeen && pixelBounds[member].Overlaps(area.Pixels);

    /// <summary>Asks for the models that can be seen in the area; covered ones are not rendered at all.</summary>
    public void RequestModels(in DirtyArea area)
    {
        var members = batches.Members;
        for (int i = 0; i < members.Length; i++)
            if (members[i].Graphic is ModelPicture models && ShowsIn(i, area)) models.IsRequested = true;
    }

    /// <summary>Draws the graphics that show in the area; neighbours in the mesh share a draw call.</summary>
    public void Draw(CanvasPrograms programs, in Matrix4x4 toClip, in DirtyArea area)
    {
        var canvasToClip = canvas.Placement.ToWorld * toClip;
        var members = batches.Members;
        foreach (ref readonly var batch in batches.All)
        {
            int first = batch.FirstIndex, count = 0;
            for (int i = batch.First; i >= 0; i = members[i].Next)
            {
                int own = members[i].Triangles.Triangles.Count;
                if (ShowsIn(i, area))
                {
                    count += own;
                    continue;
                }
                Draw(programs, canvasToClip, batch, first, count);
                first = first + count + own;
                count = 0;
            }
            Draw(programs, canvasToClip, batch, first, count);
        }
    }
}
