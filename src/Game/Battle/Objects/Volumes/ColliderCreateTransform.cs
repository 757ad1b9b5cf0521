namespace Velmora.Battle;

public enum ColliderType { None, BoxCollider, CapsuleCollider, SphereCollider }

/// <summary>The place and the shape of a step's volume.</summary>
[ContentKind]
public sealed class ColliderCreateTransform : RelativeTransform
{
    [Authored] public ColliderType shape = ColliderType.BoxCollider;

    /// <summary>A box's edges. For a sphere or capsule x is the diameter; a capsule is twice y high.</summary>
    [Authored] public Vector3 size = Vector3.One;

    /// <summary>The shape's middle, relative to the place.</summary>
    [Authored] public Vector3 center;
}
