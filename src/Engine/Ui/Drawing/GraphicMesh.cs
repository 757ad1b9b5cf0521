using System.Numerics;

namespace Velmora.Engine;

/// <summary>The mesh of one graphic, rebuilt by its FillMesh when it has changed.</summary>
public sealed class GraphicMesh
{
    public List<Corner> Corners { get; } = [];

    /// <summary>The triangles, as three indices into <see cref="Corners"/> for each.</summary>
    public List<int> Triangles { get; } = [];

    public void Clear()
    {
        Corners.Clear();
        Triangles.Clear();
    }

    /// <param name="texture">The part of the texture that is shown, 0 to 1 from the upper left.</param>
    public void AddRect(Rect place, Rect texture, Colour colour, Vector2 paint = default) => AddPolygon([
        new(place.Low, colour, new(texture.X, texture.Y + texture.Height), paint),
        new(new(place.X, place.Y + place.Height), colour, texture.Low, paint),
        new(place.High, colour, new(texture.X + texture.Width, texture.Y), paint),
        new(new(place.X + place.Width, place.Y), colour, texture.High, paint)]);

    /// <summary>Adds a convex polygon, its corners in order. Fewer than three add nothing.</summary>
    public void AddPolygon(params ReadOnlySpan<Corner> around)
    {
        if (around.Length < 3) return;
        int first = Corners.Count;
        Corners.AddRange(around);
        for (int i = 2; i < around.Length; i++)
        {
            Triangles.Add(first);
            Triangles.Add(first + i - 1);
            Triangles.Add(first + i);
        }
    }

    public void Add(GraphicMesh other)
    {
        int first = Corners.Count;
        Corners.AddRange(other.Corners);
        foreach (int corner in other.Triangles) Triangles.Add(first + corner);
    }

    internal void RemoveFirst(int corners, int triangleCorners)
    {
        Corners.RemoveRange(0, corners);
        Triangles.RemoveRange(0, triangleCorners);
        for (int i = 0; i < Triangles.Count; i++) Triangles[i] -= corners;
    }
}
