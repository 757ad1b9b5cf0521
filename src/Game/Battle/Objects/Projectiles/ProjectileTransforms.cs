namespace Velmora.Battle;

/// <summary>Where a projectile starts.</summary>
[ContentKind]
public sealed class ProjectileCreateTransform : RelativeTransform
{
    /// <summary>It starts this much farther toward its destination.</summary>
    [Authored] public RandomRangeValue dest;
}

/// <summary>Where a projectile is bound.</summary>
[ContentKind]
public sealed class ProjectileDestinationTransform : RelativeTransform
{
    /// <summary>Straight ahead of its start, as far as "foward" says (0 = 1), in place of a pivot.</summary>
    [Authored] public bool createDirection;

    /// <summary>This place as a target, which keeps its offset from whatever it follows.</summary>
    public TargetData ToTargetData(Placement parent, SkillUseData use)
    {
        var target = pivot switch
        {
            PivotType.SkillActivator => new TargetData(use.activatorEntity),
            PivotType.InputPosition => use.inputData,
            PivotType.SkillTarget => use.targetData,
            PivotType.Parent or PivotType.ParentGround => new TargetData(parent),
            _ => new TargetData(Vector3.Zero),
        };
        target.worldOffset += Calc(parent, use).Position - target.GetPosition();

        // A target remembers what it told last, should it vanish before it is asked again.
        target.GetPosition();
        return target;
    }
}
