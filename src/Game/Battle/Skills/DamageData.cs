namespace Velmora.Battle;

/// <summary>Which of the victim's defences counts against a hit.</summary>
public enum DamageType { eNone, eCollider, eProjectile, eBuff, eBodyCollision }

/// <summary>The hits of one object: their settings, and what has changed since it was spawned.</summary>
public sealed class DamageData(DamageType eDamageType)
{
    public readonly DamageType eDamageType = eDamageType;

    /// <summary>The factor of the damage that changes during the object's life: bounces and shields lower it.</summary>
    public float fDamageChangeRatio = 1;

    /// <summary>How often these hits have given their attacker a hit stop.</summary>
    public int ApplyHitCount;

    public DamageInfo damageInfo { get; private set; } = null!;

    /// <summary>Prepares the record for the next use of its pooled object.</summary>
    public DamageData Set(DamageInfo info, float damageChangeRatio)
    {
        damageInfo = info;
        fDamageChangeRatio = damageChangeRatio;
        ApplyHitCount = 0;
        return this;
    }

    public bool IsHeal() => damageInfo.atk < 0;
}
