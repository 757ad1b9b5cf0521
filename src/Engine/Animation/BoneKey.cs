using System.Numerics;

namespace Velmora.Engine;

/// <summary>Position, rotation and scale of a bone relative to its parent.</summary>
public record struct BoneKey(Vector3 Place, Quaternion Turn, Vector3 Size)
{
    /// <summary>The scale below which a bone is hidden: shut eyes, an arrow that was shot.</summary>
    const float Gone = 0.01f;

    /// <summary>Interpolates two keys. A bone that appears or vanishes does so at once, halfway.</summary>
    public static BoneKey Between(in BoneKey a, in BoneKey b, float part)
    {
        bool appears = a.Size.X < Gone != b.Size.X < Gone;
        return new(
            Vector3.Lerp(a.Place, b.Place, part),
            Quaternion.Lerp(a.Turn, b.Turn, part),
            appears ? (part < 0.5f ? a.Size : b.Size) : Vector3.Lerp(a.Size, b.Size, part));
    }
}
