namespace Velmora.DevTools;

/// <summary>A generated mesh as plain arrays, which need no graphics card. Its vertices lie in equal rows.</summary>
public sealed record GizmoMesh(
    string Name, int RowLength, Vector3[] Vertices, Vector3[] Normals, Vector2[] Uv, uint[] Triangles)
{
    public Bounds Bounds { get; } = Vertices.Aggregate(Bounds.None, (box, vertex) => box.With(vertex));

    /// <summary>Puts it on the graphics card. The caller disposes of the result.</summary>
    public Mesh ToMesh() => Mesh.Of<ModelVertex>([.. Vertices.Select(ForShaders)], Triangles);

    ModelVertex ForShaders(Vector3 position, int i) =>
        new(position, Normals[i], Uv[i], ContactShadow: 1, OutlineWidth: 0, Outward: Normals[i], Bones: default);
}
