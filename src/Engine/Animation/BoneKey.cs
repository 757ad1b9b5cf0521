using System.Numerics;

namespace Velmora.Engine;

/// <summary>Place, turn and size of a bone relative to the one above it.</summary>
public record struct BoneKey(Vector3 Place, Quaternion Turn, Vector3 Size);
