namespace Velmora.Battle;

/// <summary>The outcome of one hit, or of any other change of health.</summary>
public readonly record struct HitResult
{
    /// <summary>The change of health: negative for damage, positive for healing.</summary>
    public float fDamage { get; init; }

    public bool IsBaseAttack { get; init; }
    public bool bCritical { get; init; }

    /// <summary>The hit was a melee blow from behind.</summary>
    public bool backAttack { get; init; }

    /// <summary>Real seconds since the program's start at which the hit landed.</summary>
    public double fCurrentTime { get; init; }

    public Vector3 hitPos { get; init; }
    public SkillAssetRoot? skillAsset { get; init; }

    /// <summary>The hitting object's own record. Read it while the hit is handled, and don't keep it.</summary>
    public SkillUseData? skillUseData { get; init; }

    public bool IsDamage => fDamage < 0;

    /// <summary>A change of health at the unit's position, at this moment, that no skill has caused.</summary>
    public static HitResult Plain(float change, Entity unit) =>
        new() { fDamage = change, hitPos = unit.Position, fCurrentTime = Clock.RealTime };
}
