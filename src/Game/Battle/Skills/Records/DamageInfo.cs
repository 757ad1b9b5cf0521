namespace Velmora.Battle;

/// <summary>What a hit does to its victim.</summary>
[ContentKind]
public sealed class DamageInfo
{
    /// <summary>Along the hitting object's facing, or away from the point of the hit.</summary>
    public enum EForceType { Direction, CollistionPoint }

    /// <summary>Factor of the user's attack; negative heals.</summary>
    [Authored] public float atk = 1;

    /// <summary>The object ends when it has hit this many units; 0 = no limit.</summary>
    [Authored] public int hitCount = 1;

    /// <summary>Given to the victim after the hit.</summary>
    [Authored] public BuffAsset? buff;

    /// <summary>Knock-back; negative pulls. At mass 70 nothing moves below 4.7; 10 slides 0.3, 15 slides 1.1.</summary>
    [Authored] public float hitForce = 0.1f;

    /// <summary>Lift. At mass 70 nothing rises below 6.9; 16 throws 1.4 high.</summary>
    [Authored] public float hitForceY;

    [Authored] public EForceType hitForceType;

    /// <summary>A victim who is already sliding takes less than half the push.</summary>
    [Authored] public bool AdjustForceFromAngle = true;

    /// <summary>Hit stop of the victim and of the attacker, in seconds.</summary>
    [Authored] public float fHitStopSecond, fAttackerHitStopSecond;

    /// <summary>The effect at the point of the hit.</summary>
    [Authored, PlaysOnce] public SceneObject? hitFX;

    [Authored] public float hitFXScale = 1;

    /// <summary>The victim flashes.</summary>
    [Authored] public bool applyHitColor = true;

    [Authored, Links("hitCountLevel")]
    public EntityParameterLinkInfoList parameters = new();

    public int GetFinalHitCount(SkillUseData use) =>
        hitCount + (int)parameters.GetNumber(use.activatorEntity, "hitCountLevel", use);
}
