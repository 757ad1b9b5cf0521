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

    /// <summary>What follows one bone, at rest.</summary>
    readonly record struct Limb(int Bone, Bounds Whole, Bounds[] Boxes);

    readonly Limb[] limbs;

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
        limbs =
        [
            .. from box in boxes
               group box.Value by box.Key.Bone into limb
               select new Limb(limb.Key, limb.Aggregate((all, box) => all.With(box)), [.. limb]),
        ];
    }

    static int StrongestBone(in ModelVertex vertex) => (int)(vertex.Bones.Z < 0.5f ? vertex.Bones.Y : vertex.Bones.X);

    /// <param name="bones">How each bone has moved from its rest; empty for a model that nobody moves.</param>
    public bool Meets(in Ray ray, ReadOnlySpan<Matrix4x4> bones, in Matrix4x4 place)
    {
        if (!Matrix4x4.Invert(place, out var toModel)) return false;
        var near = Moved(ray, toModel);
        var perUnit = Bounds.PerUnit(near);
        foreach (ref readonly var limb in limbs.AsSpan())
        {
            var pose = limb.Bone < bones.Length ? bones[limb.Bone] : Matrix4x4.Identity;
            if (!limb.Whole.Transformed(pose).Meets(near, perUnit, float.PositiveInfinity)) continue;
            if (Matrix4x4.Invert(pose, out var toRest) && MeetsAny(limb.Boxes, Moved(near, toRest))) return true;
        }
        return false;
    }

    /// <summary>The ray in another space, where its direction may have another length.</summary>
    static Ray Moved(in Ray ray, in Matrix4x4 by) =>
        new(Vector3.Transform(ray.Origin, by), Vector3.TransformNormal(ray.Direction, by));

    static bool MeetsAny(Bounds[] boxes, in Ray ray)
    {
        var perUnit = Bounds.PerUnit(ray);
        foreach (ref readonly var box in boxes.AsSpan())
            if (box.Meets(ray, perUnit, float.PositiveInfinity)) return true;
        return false;
    }
}
