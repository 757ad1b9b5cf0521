namespace Velmora.Battle;

/// <summary>What a hit does to its victim.</summary>
[ContentKind]
public sealed class DamageInfo
{
    /// <summary>Where a hit pushes: the way that the hitting object faces, or away from the point of the hit.</summary>
    public enum EForceType { Direction, CollistionPoint }

    /// <summary>The damage, as a factor of the user's attack; negative heals.</summary>
    [Authored] public float atk = 1;

    /// <summary>The number of units that the hitting object may hit before it ends; 0 = no limit.</summary>
    [Authored] public int hitCount = 1;

    /// <summary>The buff that the victim gets after the hit.</summary>
    [Authored] public BuffAsset? buff;

    /// <summary>
    /// The force that pushes the victim back; negative pulls. A unit of mass
    /// 70 does not move below 4.7, slides 0.35 units at 10, and 1.2 at 15.
    /// </summary>
    [Authored] public float hitForce = 0.1f;

    /// <summary>
    /// The force that lifts the victim. A unit of mass 70 does not rise below 6.9, and is thrown 1.8 units high at 16.
    /// </summary>
    [Authored] public float hitForceY;

    [Authored] public EForceType hitForceType;

    /// <summary>A victim who is already sliding takes less than half of the push.</summary>
    [Authored] public bool AdjustForceFromAngle = true;

    /// <summary>Seconds of hit stop for the victim, and for the attacker.</summary>
    [Authored] public float fHitStopSecond, fAttackerHitStopSecond;

    /// <summary>The effect that is played at the point of the hit.</summary>
    [Authored, PlaysOnce] public SceneObject? hitFX;

    [Authored] public float hitFXScale = 1;

    /// <summary>The victim flashes when it is hit.</summary>
    [Authored] public bool applyHitColor = true;

    [Authored, Links("hitCountLevel")]
    public EntityParameterLinkInfoList parameters = new();

    public int GetFinalHitCount(SkillUseData use) =>
        hitCount + (int)parameters.GetNumber(use.activatorEntity, "hitCountLevel", use);
}
