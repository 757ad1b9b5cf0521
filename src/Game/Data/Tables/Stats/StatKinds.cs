/*
 * Gives access to a stat of a StatInfo by its kind, as a reference through which the field can be
 * read and written. Find names the field for each kind in a switch; it runs once per kind, when
 * the table of offsets is built from StatInfo.Zero. From then on Of only adds the stored offset to
 * the address of hp. StatInfo builds its sums, resets and lookups on this, and uses IsRate to
 * choose how a value is rounded and shown.
 */
using System.Runtime.CompilerServices;

namespace Velmora.Data;

/// <summary>Maps each stat kind to its field in <see cref="StatInfo"/>, and says which stats are percentages.</summary>
static class StatKinds
{
    /// <summary>
    /// eEnd is the number of kinds and not a stat itself. GetStat and SetStat check this before
    /// they call Of.
    /// </summary>
    public static bool IsStat(EStatCategory kind) => kind is >= 0 and < EStatCategory.eEnd;

    // Stats are summed at every hit and change of equipment: a table of field offsets is four times as fast as a
    // switch.
    static readonly nint[] places = [.. Enumerable.Range(0, (int)EStatCategory.eEnd).Select(OffsetOf)];

    /// <summary>
    /// The distance in bytes from hp, so 0 for eHP. It may be negative, as the runtime can order
    /// fields differently from the source. An offset measured on Zero fits every StatInfo, because
    /// the class is sealed and all its instances share one layout.
    /// </summary>
    static nint OffsetOf(int kind) =>
        Unsafe.ByteOffset(ref StatInfo.Zero.hp, ref Find(StatInfo.Zero, (EStatCategory)kind));

    /// <summary>
    /// A kind outside the table throws IndexOutOfRangeException. Writing through the reference does
    /// not set dirty; that is left to the caller.
    /// </summary>
    public static ref float Of(StatInfo s, EStatCategory kind) => ref Unsafe.AddByteOffset(ref s.hp, places[(int)kind]);

    /// <summary>
    /// A new kind below eEnd needs a case here. Without one the default branch throws while the
    /// table is built, and every use of Of then fails, not just that for the new kind.
    /// </summary>
    static ref float Find(StatInfo s, EStatCategory kind)
    {
        switch (kind)
        {
            case EStatCategory.eHP: return ref s.hp;
            case EStatCategory.eHPRatio: return ref s.hp_ratio;
            case EStatCategory.eAttack_P: return ref s.atk_p;
            case EStatCategory.eDefense_P: return ref s.def_p;
            case EStatCategory.eAttack_M: return ref s.atk_m;
            case EStatCategory.eDefense_M: return ref s.def_m;
            case EStatCategory.eCriticalRatio: return ref s.critical_ratio;
            case EStatCategory.eCriticalDefense: return ref s.critical_def;
            case EStatCategory.eCriticalDamage: return ref s.critical_damage;
            case EStatCategory.eManaRecovery: return ref s.mp_recovery;
            case EStatCategory.eAttackSpeed: return ref s.attackSpeed;
            case EStatCategory.eMoveSpeed: return ref s.moveSpeed;
            case EStatCategory.eEvasion: return ref s.evasion;
            case EStatCategory.eHealRate: return ref s.healRate;
            case EStatCategory.eAnimSpeed: return ref s.animSpeed;
            case EStatCategory.eEquipStatRate: return ref s.equipStatRate;
            case EStatCategory.eLevelupHeal: return ref s.levelupHeal;
            case EStatCategory.eHealPlus: return ref s.healPlus;
            // Despite its name this is a factor on mana recovery: 10 with a value of 0.2 gives 12
            // per second.
            case EStatCategory.eManaRecoveryPlus: return ref s.mp_recovery_ratio;
            case EStatCategory.eSkillDamage: return ref s.skill_damage;
            case EStatCategory.eNormalDamage: return ref s.normal_damage;
            case EStatCategory.eMeleeDamage: return ref s.melee_damage;
            case EStatCategory.eMeleeDefense: return ref s.melee_def;
            case EStatCategory.eRangeDamage: return ref s.range_damage;
            case EStatCategory.eRangeDefense: return ref s.range_def;
            case EStatCategory.eMPRatio: return ref s.mp_ratio;
            case EStatCategory.eDropGoldCount: return ref s.dropGoldCount;
            case EStatCategory.eDefense_BodyCollision: return ref s.def_bodyCollision;
            case EStatCategory.eDefense_Projectile: return ref s.def_proj;
            case EStatCategory.eDefense_Collider: return ref s.def_collider;
            case EStatCategory.ePierce_P: return ref s.pierce_p;
            case EStatCategory.ePierce_M: return ref s.pierce_m;
            case EStatCategory.eDungeonGoldRatio: return ref s.dungeonGoldRatio;
            case EStatCategory.eDungeonExpRatio: return ref s.dungeonExpRatio;
            case EStatCategory.eCooltimeReduceRatio: return ref s.cooltimeReduceRatio;
            case EStatCategory.eAttack_P_Ratio: return ref s.atk_p_ratio;
            case EStatCategory.eAttack_M_Ratio: return ref s.atk_m_ratio;
            default: throw new ArgumentOutOfRangeException(nameof(kind), kind, null);
        }
    }

    /// <summary>
    /// Lists the exceptions, so a new kind counts as a percentage unless it is added here. Rates
    /// are stored as fractions: 0.015 is shown as 1.50%, while a kind in this list, other than mana
    /// recovery, is shown as a whole number.
    /// </summary>
    public static bool IsRate(EStatCategory kind) => IsStat(kind) && kind is not (
        EStatCategory.eHP or EStatCategory.eAttack_P or EStatCategory.eAttack_M or EStatCategory.eCriticalDefense
        or EStatCategory.eManaRecovery or EStatCategory.eMoveSpeed or EStatCategory.eAnimSpeed
        or EStatCategory.eLevelupHeal or EStatCategory.eHealPlus or EStatCategory.eDropGoldCount);
}
