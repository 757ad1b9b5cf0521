namespace Velmora.Battle;

public enum ColliderType { None, BoxCollider, CapsuleCollider, SphereCollider }

/// <summary>The place, the shape and the size of a volume.</summary>
[ContentKind]
public sealed class ColliderCreateTransform : RelativeTransform
{
    [Authored] public ColliderType shape = ColliderType.BoxCollider;

    /// <summary>
    /// The size of the shape. For a box these are its edges; for a sphere
    /// or capsule x is the diameter, and a capsule is twice y high.
    /// </summary>
    [Authored] public Vector3 size = Vector3.One;

    /// <summary>The middle of the shape, relative to the place.</summary>
    [Authored] public Vector3 center;
}
