namespace Velmora.DevTools;

/// <summary>Shows a capsule collider as a wire, in the size that it has at the start.</summary>
public sealed class CapsuleGizmo : Component
{
    const int Segments = 24;

    [Authored] public CapsuleCollider collider = null!;

    /// <summary>The template for each ring, and each line from pole to pole.</summary>
    [Authored] public Line wire = null!;

    protected override void OnStarted()
    {
        var mesh = GizmoHelper.GenerateCapsuleMesh(collider.Height, collider.Radius, Segments);
        var rings = mesh.Vertices.Chunk(mesh.RowLength).ToArray();

        // The first and last ring are the poles.
        foreach (var ring in rings[1..^1]) AddWire(ring);
        for (int column = 0; column < Segments; column++) AddWire(rings.Select(ring => ring[column]));
    }

    void AddWire(IEnumerable<Vector3> points)
    {
        var line = wire.Copy(collider.Object);
        line.Placement.LocalPosition = collider.Centre;
        line.points = [.. points];
    }
}
