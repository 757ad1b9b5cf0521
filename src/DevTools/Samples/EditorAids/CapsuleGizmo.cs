namespace Velmora.DevTools;

/// <summary>Shows a capsule collider as a wire over a faint skin, in the size that it has at the start.</summary>
public sealed class CapsuleGizmo : Component
{
    const int Segments = 24;

    [Authored] public CapsuleCollider collider = null!;

    /// <summary>The template for each ring, and each line from pole to pole.</summary>
    [Authored] public Line wire = null!;

    /// <summary>The template for the mesh. By its winding only the far wall is drawn, which veils nothing.</summary>
    [Authored] public ModelRenderer skin = null!;

    protected override void OnStarted()
    {
        var capsule = GizmoHelper.GenerateCapsuleMesh(collider.Height, collider.Radius, Segments);
        var parts = new Dictionary<string, ModelPart> { [capsule.Name] = capsule };
        OnCollider(skin).model = new() { Parts = parts };

        var rings = capsule.Fine.Vertices.ToArray().Select(vertex => vertex.Position).Chunk(Segments + 1).ToArray();

        // The first and last ring are the poles.
        foreach (var ring in rings[1..^1]) AddWire(ring);
        for (int column = 0; column < Segments; column++) AddWire(rings.Select(ring => ring[column]));
    }

    void AddWire(IEnumerable<Vector3> points) => OnCollider(wire).points = [.. points];

    T OnCollider<T>(T template) where T : Component
    {
        var copy = template.Copy(collider.Object);
        copy.Placement.LocalPosition = collider.Centre;
        return copy;
    }
}
