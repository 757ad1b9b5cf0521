using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>Being hit and healed.</summary>
public abstract partial class Entity
{
    /// <summary>Seconds between two hit effects on a unit; hits in between are only heard.</summary>
    const float HitEffectGap = 0.3f;

    record struct HitHistory(SkillInfo? skill, double lastTime);

    /// <summary>The effect that is played when the unit evades a hit.</summary>
    [Authored] public FXInfoBase? evadeFX;

    /// <summary>The last hit by each attacker, whose <see cref="uid"/> is the key.</summary>
    readonly Dictionary<long, HitHistory> lstHistory = [];

    double lastDamageEffect = double.MinValue;

    /// <summary>The health that the unit has regained so far.</summary>
    float regained;

    /// <summary>Called after each damaging hit that was not absorbed.</summary>
    public event Action<HitResult, SkillUseData>? onDamage;

    /// <summary>Whether a hit can land. Heals always do; other hits need an enemy who does not evade.</summary>
    public virtual bool IsHitable(Entity other, DamageData damageData)
    {
        if (damageData.IsHeal()) return true;
        return other.team != team && !HasProperty(EntityProperty.Evasion) && !EvadesByChance();
    }

    bool EvadesByChance()
    {
        bool evades = statManager.finalStat.evasion is > 0 and var evasion && evasion > Chance.Part;
        if (evades) FXHandler.CreateInstance(evadeFX, this);
        return evades;
    }

    /// <summary>Handles one hit of a skill's object; false when it did not land.</summary>
    /// <param name="collisionObject">
    /// The object that hit. Its forward direction pushes, and tells a blow from behind.
    /// </param>
    public virtual bool OnDamage(
        Entity attacker, Placement collisionObject, DamageData damageData, Vector3 hitPos, SkillUseData use)
    {
        if (!IsHitable(attacker, damageData)) return false;
        var info = damageData.damageInfo;
        use.NoteHit(this);

        var hit = DamageRule._CalcDamage(attacker, this, collisionObject.Forward, damageData, use);
        hit = hit with { hitPos = hitPos };
        if (!damageData.IsHeal() && !HasProperty(EntityProperty.Invincible))
        {
            skillManager.OnDamage(hit, use);
            attacker.OrNone()?.skillManager.OnAttack(hit, this, use);
        }

        // Asked after the passives: one of them may have raised a guard against this very blow.
        bool isAbsorbed = HasProperty(EntityProperty.Invincible);
        if (!isAbsorbed || damageData.IsHeal()) CreateDamageEffect(info.hitFX, hitPos, info.hitFXScale);
        ChangeHP(hit.fDamage, attacker, hit);
        if (hit.IsDamage && !isAbsorbed)
        {
            ReactToHit(attacker, collisionObject, damageData, hit);
            onDamage?.Invoke(hit, use);
        }

        if (!(isAbsorbed && info.buff?.buffProperty == BuffProperty.Debuff)) AddNewBuff(info.buff, use);
        return true;
    }

    void ReactToHit(Entity attacker, Placement collisionObject, DamageData damageData, in HitResult hit)
    {
        var info = damageData.damageInfo;
        ShowHit(info, -hit.fDamage);
        if (!HasProperty(EntityProperty.SuperArmor))
        {
            bool isFromPoint = info.hitForceType == DamageInfo.EForceType.CollistionPoint;
            var direction = isFromPoint ? (Position - hit.hitPos).Flat.Normalised : collisionObject.Forward;
            AddForce(direction, info.hitForce, info.hitForceY, info.AdjustForceFromAngle);
            StopFrame(this, damageData, bAttacker: false);
        }
        StopFrame(attacker, damageData, bAttacker: true);
    }

    /// <summary>The one way in which health changes with a number, a record and, at 0, a death.</summary>
    /// <param name="change">Negative for damage; cut to a whole number.</param>
    /// <param name="skillEntity">The unit that caused the change.</param>
    public void ChangeHP(float change, Entity? skillEntity, HitResult? hitResult = null)
    {
        if (change < 0 && HasProperty(EntityProperty.Invincible)) return;
        if (change > 0 && IsDead) return;
        if (change > 0 && IsMonster) change = Math.Min(change, HealingLeft);

        int before = statManager.hp;
        statManager.ChangeHP(change);
        regained += Math.Max(0, statManager.hp - before);
        int shown = (int)Math.Abs(change);

        // Regeneration at full health would fill the picture with numbers that mean nothing.
        if (shown == 0 || (change > 0 && statManager.hp == before)) return;

        var hit = hitResult ?? HitResult.Plain(change, this);
        BattleScene.Instance?.Numbers?.CreateDamageText(shown, hit, this);
        if (HasController) battleRecord.UpdateTake(hit);
        if (skillEntity is { HasController: true }) skillEntity.battleRecord.UpdateGive(hit);

        bool wasKilled = before > 0 && statManager.hp == 0;
        if (wasKilled && !skillManager.Revival()) Die(skillEntity, DestoryReason.HP, hit);
    }

    /// <summary>
    /// Foes regain their full health once at most, or those who heal each other would outlast a weak hero for ever.
    /// </summary>
    float HealingLeft => Math.Max(0, statManager.MaxHP - regained);

    /// <summary>Whether this hit may hurt a hero: not if the same attacker's same skill has just done so.</summary>
    public bool CheckHitIgnoreTimePass(SkillUseData use)
    {
        if (!HasController || use.skill is not { fHitIgnoreTime: > 0 } skill) return true;
        ref var last = ref CollectionsMarshal.GetValueRefOrAddDefault(lstHistory, use.activatorEntity.uid, out _);
        if (last.skill == skill && Clock.GameTime < last.lastTime + skill.fHitIgnoreTime) return false;
        last = new(skill, Clock.GameTime);
        return true;
    }

    public void CreateDamageEffect(SceneObject? effectTemplate, Vector3 position, float scale)
    {
        if (!effectTemplate) return;
        if (Clock.RealTime - lastDamageEffect > HitEffectGap)
        {
            lastDamageEffect = Clock.RealTime;
            FXHandler.CreateInstance(effectTemplate, position, scale);
        }
        else effectTemplate.Get<AudioInstanceSpawner>()?.SpawnAudio(Placement);
    }
}
