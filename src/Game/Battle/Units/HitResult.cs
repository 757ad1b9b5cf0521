namespace Velmora.Battle;

/// <summary>The outcome of one hit, or of any other change of health.</summary>
public readonly record struct HitResult
{
    /// <summary>Negative for damage, positive for healing.</summary>
    public float fDamage { get; init; }

    public bool IsBaseAttack { get; init; }
    public bool bCritical { get; init; }

    /// <summary>A melee blow from behind.</summary>
    public bool backAttack { get; init; }

    /// <summary>Real seconds since the start.</summary>
    public double fCurrentTime { get; init; }

    public Vector3 hitPos { get; init; }
    public SkillAssetRoot? skillAsset { get; init; }

    /// <summary>The hitting object's own record: read it while the hit is handled, don't keep it.</summary>
    public SkillUseData? skillUseData { get; init; }

    public bool IsDamage => fDamage < 0;

    /// <summary>A change at the unit's position, now, that no skill caused.</summary>
    public static HitResult Plain(float change, Entity unit) =>
        new() { fDamage = change, hitPos = unit.Position, fCurrentTime = Clock.RealTime };
}
