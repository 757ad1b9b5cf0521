using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// Shows the particles, trails and lines that stand below it as a part of its window: in the order, under the masks and with the fades of its place.
/// Effects are made in world units: give theirs a scale of about 100.
/// </summary>
public sealed class EffectGraphic : Graphic
{
    /// <summary>Room is kept in steps, so that the canvas is not laid out anew in each picture.</summary>
    const int RoomStep = 3 * 256;

    static EffectBatch? batch;

    readonly List<EffectRenderer> effects = [];
    readonly DrawOrder<EffectRenderer> order = new();

    public EffectGraphic() => TakesHits = false;

    internal override bool IsStale => true;

    protected override void FillMesh(GraphicMesh mesh)
    {
        batch ??= new();
        batch.Begin(Camera.Ui);
        effects.Clear();
        Object.GetAllBelow(effects);
        order.Clear();
        foreach (var effect in effects) if (effect.IsOn) order.Add(effect);
        order.Sort();
        for (int i = 0; i < order.Count; i++) order[i].Write(batch);

        var triangles = batch.Triangles;
        if (triangles.IndexCount == 0 || !Matrix4x4.Invert(Placement.ToWorld, out var toLocal)) return;
        foreach (ref readonly var v in triangles.Written(0, triangles.VertexCount))
        {
            var at = Vector3.Transform(v.Position, toLocal);
            mesh.Corners.Add(new(new(at.X, at.Y), Straight(v.Colour) * Colour, default, Paint.Plain));
        }
        foreach (uint index in triangles.WrittenIndices(0, triangles.IndexCount)) mesh.Triangles.Add((int)index);
        FillRoom(mesh.Corners);
        FillRoom(mesh.Triangles);
    }

    /// <summary>With nothing: triangles without size.</summary>
    static void FillRoom<T>(List<T> list) where T : struct
    {
        int count = list.Count;
        CollectionsMarshal.SetCount(list, (count + RoomStep - 1) / RoomStep * RoomStep);
        CollectionsMarshal.AsSpan(list)[count..].Clear();
    }

    /// <summary>Canvases only paint: light becomes a thin veil of its colour.</summary>
    static Colour Straight(uint premultiplied)
    {
        var c = new Vector4(premultiplied & 255, premultiplied >> 8 & 255, premultiplied >> 16 & 255, premultiplied >> 24) / 255;
        float cover = Math.Max(Math.Max(c.X, c.Y), Math.Max(c.Z, c.W));
        return cover == 0 ? default : new(c.X / cover, c.Y / cover, c.Z / cover, cover);
    }
}
