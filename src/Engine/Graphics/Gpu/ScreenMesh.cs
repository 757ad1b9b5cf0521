using System.Numerics;

namespace Velmora.Engine;

/// <summary>A rectangle over the whole target, for programs that work on every pixel.</summary>
static class ScreenMesh
{
    public static Mesh Make() => Mesh.Of<Corner>([new(new(-1, -1)), new(new(1, -1)), new(new(1, 1)), new(new(-1, 1))], [0, 1, 2, 0, 2, 3]);

    readonly record struct Corner(Vector2 Place) : IVertex
    {
        static readonly VertexPart[] parts = [new(2)];
        static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
    }
}
