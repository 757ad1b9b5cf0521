using System.Numerics;

namespace Velmora.Engine;

/// <summary>Place, turn and size of a bone relative to the one above it.</summary>
public record struct BoneKey(Vector3 Place, Quaternion Turn, Vector3 Size)
{
    /// <summary>Bones below this size are put away: eyes that are shut, an arrow that has flown.</summary>
    const float Gone = 0.01f;

    /// <summary>The way to another key. What appears or vanishes does so at once, halfway.</summary>
    public static BoneKey Between(in BoneKey a, in BoneKey b, float part)
    {
        bool appears = a.Size.X < Gone != b.Size.X < Gone;
        return new(
            Vector3.Lerp(a.Place, b.Place, part),
            Quaternion.Lerp(a.Turn, b.Turn, part),
            appears ? (part < 0.5f ? a.Size : b.Size) : Vector3.Lerp(a.Size, b.Size, part));
    }
}
