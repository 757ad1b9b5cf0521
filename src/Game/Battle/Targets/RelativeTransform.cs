namespace Velmora.Battle;

/// <summary>Where a spawned thing goes.</summary>
/// <param name="Anchor">The object to which the spawned thing may be attached; none for a bare point.</param>
public readonly record struct SpawnPlace(Vector3 Position, Vector3 Direction, Placement? Anchor);

/// <summary>Places what a skill spawns: from a pivot, with offsets and turns that may be random.</summary>
[ContentKind]
public class RelativeTransform
{
    public enum PivotType
    {
        /// <summary>The object that runs the script: the unit, or a projectile, dash or emitter.</summary>
        Parent,

        /// <summary>The point where the current target is at this moment.</summary>
        TargetPosition,

        /// <summary>The point on the ground (height 0) below the object that runs the script.</summary>
        ParentGround,

        /// <summary>The unit that used the skill.</summary>
        SkillActivator,

        /// <summary>The point or unit at which the skill was aimed.</summary>
        InputPosition,

        /// <summary>The current target. A projectile follows it if this is its destination.</summary>
        SkillTarget,

        /// <summary>The middle of the stage, with the world's axes.</summary>
        WorldPosition,
    }

    /// <summary>The place from which the offsets count.</summary>
    [Authored] public PivotType pivot;

    /// <summary>The bone of the pivot from which the offsets count, if the pivot is a unit.</summary>
    [Authored] public BoneTransform.BoneType createBone = BoneTransform.BoneType.LastBone;

    /// <summary>Units by which the place is moved to the right, upward and ahead, as the parent faces.</summary>
    [Authored] public RandomRangeValue right, up, foward;

    /// <summary>Degrees by which the direction is turned: clockwise, and downward.</summary>
    [Authored] public RandomRangeValue yRotation, xRotation;

    /// <summary>The offsets follow the world's axes instead of the way that the parent faces.</summary>
    [Authored] public bool useWorldFoward;

    public bool IsRandom =>
        right.IsRandom || up.IsRandom || foward.IsRandom || yRotation.IsRandom || xRotation.IsRandom;

    public SpawnPlace Calc(Placement parent, SkillUseData use)
    {
        var point = PivotPoint(parent, use, out var anchor);
        var axes = useWorldFoward || pivot == PivotType.WorldPosition ? Quaternion.Identity : parent.Rotation;
        point += Vector3.Transform(DrawOffset(), axes);

        var turn = Angles.ToRotation(new(xRotation.value, yRotation.value, 0));
        var heading = Angles.Looking(Vector3.Transform(Vector3.UnitZ, axes), Vector3.UnitY);
        return new(point, Vector3.Transform(Vector3.UnitZ, heading * turn), anchor);
    }

    /// <summary>Puts an object at this place.</summary>
    public void Calc(Placement placed, Placement parent, SkillUseData use)
    {
        var place = Calc(parent, use);
        placed.Forward = place.Direction;
        placed.Position = place.Position;
    }

    /// <summary>The place without a skill use: always seen from the parent, and without turning up or down.</summary>
    public SpawnPlace Calc(Placement parent)
    {
        var anchor = AnchorOn(parent);
        var axes = useWorldFoward ? Quaternion.Identity : parent.Rotation;
        var point = anchor.Position + Vector3.Transform(DrawOffset(), axes);
        return new(point, Vector3.Transform(Vector3.UnitZ, Angles.FromYaw(yRotation.value) * axes), anchor);
    }

    Vector3 PivotPoint(Placement parent, SkillUseData use, out Placement? anchor)
    {
        switch (pivot)
        {
            case PivotType.InputPosition: return use.inputData.GetBonePos(createBone, out anchor);
            case PivotType.TargetPosition or PivotType.SkillTarget:
                return use.targetData.GetBonePos(createBone, out anchor);
            case PivotType.SkillActivator: return (anchor = use.activatorEntity.GetBoneTransform(createBone)).Position;
            case PivotType.ParentGround: return (anchor = parent).Position.Flat;
            case PivotType.Parent: return (anchor = AnchorOn(parent)).Position;
        }
        anchor = null;
        return Vector3.Zero;
    }

    Placement AnchorOn(Placement parent) => parent.Object.Get<Entity>()?.GetBoneTransform(createBone) ?? parent;

    Vector3 DrawOffset()
    {
        float ahead = foward.value;
        return new(right.value, up.value, ahead);
    }
}
