using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Shows the particles, trails and lines that stand below it as a part of its window: in the order, under the masks and
/// with the fades of its place.
/// Effects are made in world units: give theirs a scale of about 100.
/// </summary>
public sealed class EffectGraphic : Graphic
{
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
        var tint = new Vector4(Colour.R, Colour.G, Colour.B, 1) * Colour.A;
        foreach (ref readonly var v in triangles.Written(0, triangles.VertexCount))
        {
            var at = Vector3.Transform(v.Position, toLocal);
            var colour = new Vector4(v.Colour & 255, v.Colour >> 8 & 255, v.Colour >> 16 & 255, v.Colour >> 24) / 255;
            mesh.Corners.Add(new(new(at.X, at.Y), colour * tint, default, Paint.Blended));
        }
        foreach (uint index in triangles.WrittenIndices(0, triangles.IndexCount)) mesh.Triangles.Add((int)index);
    }
}
