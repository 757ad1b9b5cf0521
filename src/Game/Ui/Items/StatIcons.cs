/*
 * Turns a stat category into its icon by picking a shared short name, building a sprite path from
 * it and loading that through the resource cache.
 */
using Velmora.Data;
using static Velmora.Data.EStatCategory;

namespace Velmora.Ui;

/// <summary>The picture beside a stat. Related stats share one.</summary>
public static class StatIcons
{
    /// <summary>
    /// For example, eMoveSpeed gives "stat_speed" and so loads
    /// "Resources/UI/Sprites/icon_stat_speed".
    /// </summary>
    public static Sprite? Of(EStatCategory kind) =>
        ResourceManager.LoadOrCache<Sprite>($"Resources/UI/Sprites/icon_{NameOf(kind)}", true);

    /// <summary>
    /// A kind without an arm here falls through to the attack picture and raises no error, so a new
    /// non-attack stat needs its own entry.
    /// </summary>
    static string NameOf(EStatCategory kind) => kind switch
    {
        eHP or eHPRatio or eHealRate or eHealPlus or eLevelupHeal => "stat_hp",
        eAttack_M or eAttack_M_Ratio or ePierce_M or eMPRatio or eManaRecovery or eManaRecoveryPlus => "stat_mp",
        eDefense_P or eDefense_M or eCriticalDefense or eMeleeDefense or eRangeDefense => "stat_def",
        eDefense_BodyCollision or eDefense_Projectile or eDefense_Collider => "stat_def",
        eCriticalRatio or eCriticalDamage => "stat_crit",
        eAttackSpeed or eMoveSpeed or eAnimSpeed or eEvasion or eCooltimeReduceRatio => "stat_speed",
        eDropGoldCount or eDungeonGoldRatio => "gold",
        eDungeonExpRatio => "exp",
        eEquipStatRate => "star",
        _ => "stat_atk",
    };
}
