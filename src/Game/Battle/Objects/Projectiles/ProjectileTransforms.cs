namespace Velmora.Battle;

/// <summary>Where a projectile starts.</summary>
[ContentKind]
public sealed class ProjectileCreateTransform : RelativeTransform
{
    /// <summary>Units by which the start is moved toward the projectile's destination.</summary>
    [Authored] public RandomRangeValue dest;
}

/// <summary>Where a projectile flies to.</summary>
[ContentKind]
public sealed class ProjectileDestinationTransform : RelativeTransform
{
    /// <summary>
    /// The destination lies straight ahead of the projectile's start, as
    /// far away as "foward" says (0 = 1 unit); the pivot is not used.
    /// </summary>
    [Authored] public bool createDirection;

    /// <summary>This place as a target, which keeps its distance from whatever it follows.</summary>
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

        // Asking for the position now makes the target remember it, should it vanish before it is asked again.
        target.GetPosition();
        return target;
    }
}
