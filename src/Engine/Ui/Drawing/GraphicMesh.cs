using System.Numerics;

namespace Velmora.Engine;

/// <summary>The triangles of one graphic. It fills them when it has changed; whoever overrides that step may change or replace them.</summary>
public sealed class GraphicMesh
{
    public List<Corner> Corners { get; } = [];

    /// <summary>Three corners make a triangle.</summary>
    public List<int> Triangles { get; } = [];

    public void Clear()
    {
        Corners.Clear();
        Triangles.Clear();
    }

    /// <param name="texture">The part of the texture, 0 to 1 from the upper left.</param>
    public void AddRect(Rect place, Rect texture, Colour colour, Vector2 paint = default) => AddQuad(
        new(place.Low, colour, new(texture.X, texture.Y + texture.Height), paint),
        new(new(place.X, place.Y + place.Height), colour, texture.Low, paint),
        new(place.High, colour, new(texture.X + texture.Width, texture.Y), paint),
        new(new(place.X + place.Width, place.Y), colour, texture.High, paint));

    /// <summary>Corners in turn, around the area.</summary>
    public void AddQuad(in Corner a, in Corner b, in Corner c, in Corner d)
    {
        int first = Corners.Count;
        Corners.Add(a); Corners.Add(b); Corners.Add(c); Corners.Add(d);
        Triangles.Add(first); Triangles.Add(first + 1); Triangles.Add(first + 2);
        Triangles.Add(first); Triangles.Add(first + 2); Triangles.Add(first + 3);
    }
}
