/*
 * Derives facts from enum values alone, except for the colour of a grade, which ItemInfoManager
 * supplies.
 */
namespace Velmora.Data;

/// <summary>Helpers for the game's enums.</summary>
public static class EnumExt
{
    public static Colour GetGradeColor(this EItemGrade grade) => ItemInfoManager.GetGradeColor(grade);

    public static bool IsRangeClass(this EHeroClassType type) =>
        type is EHeroClassType.eHealer or EHeroClassType.eSniper or EHeroClassType.eWizard;

    /// <summary>
    /// Follows the member order: eNormal gives 0, eLegend 20.
    /// </summary>
    public static float GradeStatValue(this EItemGrade grade) => (int)grade * 5f;

    public static bool IsWeapon(this EEquipType slot) => slot is EEquipType.eWeapon or EEquipType.eSubWeapon;

    /// <summary>
    /// Any slot numbered between these two counts as armour.
    /// </summary>
    public static bool IsArmor(this EEquipType slot) => slot is >= EEquipType.eArmor and <= EEquipType.eHelmet;
}
