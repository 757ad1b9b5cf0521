/*
 * At start, bakes enabled models without a skeleton into one mesh for each pair of material and
 * palette. OnStarted forms the groups and Combine merges one, in this object's own space, so the
 * result follows this object but not later moves of its sources.
 */
namespace Velmora.Battle;

/// <summary>When it starts, merges the boneless models below it into one for each material: fewer draw calls.</summary>
public sealed class MeshCombine : Component
{
    protected override void OnStarted()
    {
        var still = Object.GetAllBelow<ModelRenderer>()
            .Where(renderer => renderer is { Enabled: true, Part: not null, model.Skeleton: null });
        foreach (var group in still.GroupBy(renderer => (renderer.material, renderer.palette)))
            if (group.Count() > 1) Combine([.. group]);
    }

    void Combine(List<ModelRenderer> members)
    {
        Matrix4x4.Invert(Placement.ToWorld, out var fromWorld);
        List<ModelVertex> vertices = [];
        List<uint> indices = [];
        foreach (var member in members)
        {
            var mesh = member.Part!.Fine;
            // Row-vector order: the member's space to the world first, then into this object's
            // space.
            var way = member.Placement.ToWorld * fromWorld;
            // Must run before the member's vertices are added: after a first member of 24
            // vertices, the second's index 0 becomes 24.
            foreach (uint index in mesh.Indices) indices.Add(index + (uint)vertices.Count);
            foreach (var vertex in mesh.Vertices) vertices.Add(Moved(vertex, way));
            // Otherwise the member would be drawn twice.
            member.Enabled = false;
        }

        var part = new ModelPart("Combined", new(vertices.ToArray(), indices.ToArray()));
        var holder = new SceneObject(part.Name);
        holder.SetParent(Object, keepWorldPlace: false);
        var combined = holder.Add<ModelRenderer>();
        combined.model = new() { Parts = new Dictionary<string, ModelPart> { [part.Name] = part } };
        combined.material = members[0].material;
        combined.palette = members[0].palette;
    }

    static ModelVertex Moved(ModelVertex vertex, Matrix4x4 way) => vertex with
    {
        Position = Vector3.Transform(vertex.Position, way),
        Normal = Vector3.TransformNormal(vertex.Normal, way).Normalised,
        Outward = Vector3.TransformNormal(vertex.Outward, way).Normalised,
    };
}
