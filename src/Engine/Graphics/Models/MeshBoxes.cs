using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// A mesh as small boxes that move with its bones. They are rougher than its triangles, but quickly tested in any pose.
/// </summary>
sealed class MeshBoxes
{
    /// <summary>Units of the cells into which the triangles are sorted. Each cell becomes a box.</summary>
    const float CellSize = 0.5f;

    /// <summary>The boxes at rest, by the bones that they follow.</summary>
    readonly Bounds[][] boxesByBone;

    public MeshBoxes(ModelMesh mesh)
    {
        var boxes = new Dictionary<(int Bone, Vector3 Cell), Bounds>();
        var vertices = mesh.Vertices;
        var indices = mesh.Indices;
        for (int i = 0; i < indices.Length; i += 3)
        {
            ref readonly var first = ref vertices[(int)indices[i]];
            var triangle = Bounds.None
                .With(first.Position)
                .With(vertices[(int)indices[i + 1]].Position)
                .With(vertices[(int)indices[i + 2]].Position);
            var cell = (StrongestBone(first), Vector3.Round(triangle.Centre / CellSize));
            ref var box = ref CollectionsMarshal.GetValueRefOrAddDefault(boxes, cell, out bool isKnown);
            box = isKnown ? box.With(triangle) : triangle;
        }
        var byBone = boxes.ToLookup(box => box.Key.Bone, box => box.Value);
        boxesByBone = [.. Enumerable.Range(0, SurfaceBuffer.MostBones).Select(bone => byBone[bone].ToArray())];
    }

    static int StrongestBone(in ModelVertex vertex) => (int)(vertex.Bones.Z < 0.5f ? vertex.Bones.Y : vertex.Bones.X);

    /// <param name="bones">How each bone has moved from its rest; empty for a model that nobody moves.</param>
    public bool Meets(in Ray ray, ReadOnlySpan<Matrix4x4> bones, in Matrix4x4 place)
    {
        for (int bone = 0; bone < boxesByBone.Length; bone++)
        {
            if (boxesByBone[bone].Length == 0) continue;
            var toWorld = bone < bones.Length ? bones[bone] * place : place;
            if (!Matrix4x4.Invert(toWorld, out var toRest)) continue;
            var resting = new Ray(
                Vector3.Transform(ray.Origin, toRest), Vector3.TransformNormal(ray.Direction, toRest));
            if (MeetsAny(boxesByBone[bone], resting)) return true;
        }
        return false;
    }

    static bool MeetsAny(Bounds[] boxes, in Ray ray)
    {
        var perUnit = Bounds.PerUnit(ray);
        foreach (ref readonly var box in boxes.AsSpan())
            if (box.Meets(ray, perUnit, float.PositiveInfinity)) return true;
        return false;
    }
}
