using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>
/// The pieces of a stage that stand at about the same depth, merged into one mesh. The stage is painted in strips, and
/// each strip needs only a few rows.
/// </summary>
sealed class PieceRow((StagePiece Piece, ModelPart Part)[] pieces)
{
    /// <summary>Units that a row of pieces is deep.</summary>
    public const float Depth = 2;

    /// <summary>The box around each piece, in the stage's own space.</summary>
    readonly Bounds[] boxes = Array.ConvertAll(pieces, BoxAround);

    Mesh? mesh;

    /// <summary>The box around all pieces, hidden or not, in the stage's own space.</summary>
    public Bounds Box { get; } = pieces.Aggregate(Bounds.None, (box, one) => box.With(BoxAround(one)));

    static Bounds BoxAround((StagePiece Piece, ModelPart Part) one) => one.Part.Box.Transformed(one.Piece.ToWorld);

    /// <summary>Whether a ball that moves along the ray would touch the box of a piece, hidden or not.</summary>
    public bool MayStop(in Ray ray, Vector3 perUnit, float radius)
    {
        foreach (var box in boxes)
            if (box.Grown(radius).Meets(ray, perUnit, float.PositiveInfinity)) return true;
        return false;
    }

    public bool Has(string piece) => pieces.Any(one => one.Piece.piece == piece);

    /// <summary>Forgets the merged mesh, so that it is made anew when it is drawn next.</summary>
    public void ForgetMesh()
    {
        mesh?.Dispose();
        mesh = null;
    }

    public Mesh MeshWithout(HashSet<string> hidden) => mesh ??= Join(
        [.. from one in pieces where !hidden.Contains(one.Piece.piece) select (one.Piece, one.Part.Fine)]);

    /// <summary>Merges the pieces. It is optimised from the first call, since every stage begins with it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Mesh Join((StagePiece Piece, ModelMesh Mesh)[] standing)
    {
        using var vertexMemory = new PassingMemory<ModelVertex>(standing.Sum(s => s.Mesh.Vertices.Length));
        using var indexMemory = new PassingMemory<uint>(standing.Sum(s => s.Mesh.Indices.Length));
        Span<ModelVertex> vertices = vertexMemory.Span;
        Span<uint> indices = indexMemory.Span;
        int vertex = 0, index = 0;
        foreach (var (piece, mesh) in standing)
        {
            uint first = (uint)vertex;
            Matrix4x4 place = piece.ToWorld, turn = Matrix4x4.CreateRotationY(piece.yaw * Angles.ToRadians);
            foreach (ref readonly var v in mesh.Vertices)
                vertices[vertex++] = v with
                {
                    Position = Vector3.Transform(v.Position, place),
                    Normal = Vector3.TransformNormal(v.Normal, turn),
                    Outward = Vector3.TransformNormal(v.Outward, turn),
                };
            foreach (uint i in mesh.Indices) indices[index++] = first + i;
        }
        return Mesh.Of<ModelVertex>(vertices, indices);
    }
}
