using static Velmora.Data.ItemGradeAbilityInfo;

namespace Velmora.Data;

/// <summary>An ability that one item has rolled for one of its grades. It is not changed afterwards.</summary>
public sealed class ItemGradeAbilityData
{
    const int LevelsOfGrade = 5;

    public EItemGrade Grade;
    public EItemGradeAbilityType AbilityType;

    /// <summary>The number of the stat row, the ability or the skill that the item gives.</summary>
    public long Param0 = -1;

    /// <summary>For a skill, the levels that it gains.</summary>
    public long Param1 = -1;

    /// <summary>The text in which item records store the ability, as in "eRare:eStat:12".</summary>
    public string DB_String =>
        AbilityType is EItemGradeAbilityType.eStat or EItemGradeAbilityType.eAbility
            ? $"{Grade}:{AbilityType}:{Param0}"
            : $"{Grade}:{AbilityType}:{Param0}:{Param1}";

    public static ItemGradeAbilityData? Parse_String(string text)
    {
        var parts = text.Split(':');
        long levels = -1;
        if (parts.Length < 3
            || !Enum.TryParse(parts[0], ignoreCase: true, out EItemGrade grade) || !Enum.IsDefined(grade)
            || !Enum.TryParse(parts[1], ignoreCase: true, out EItemGradeAbilityType kind) || !Enum.IsDefined(kind)
            || !long.TryParse(parts[2], out long what)
            || (parts.Length > 3 && !long.TryParse(parts[3], out levels))) return null;
        return new() { Grade = grade, AbilityType = kind, Param0 = what, Param1 = levels };
    }

    /// <summary>The item level from which an ability works.</summary>
    public int GetOpenItemLevel() => (int)Grade * LevelsOfGrade;

    /// <summary>
    /// Whether the item's level is high enough for the ability to work. Stats and skill levels work at any level.
    /// </summary>
    public bool IsEnable(DB_Item item) =>
        AbilityType != EItemGradeAbilityType.eAbility || item.GetLevel() >= GetOpenItemLevel();

    public AbilityInfo? abilityInfo =>
        AbilityType == EItemGradeAbilityType.eAbility ? field ??= GameInfoManager.Instance.ability.Get(Param0) : null;

    StatInfo? stat =>
        AbilityType == EItemGradeAbilityType.eStat
            ? field ??= GameInfoManager.Instance.stat.FindByStringKey(DB_String)
            : null;

    /// <summary>Adds the item's rolled stats. They apply from item level 1.</summary>
    public static void UpdateStat(DB_Item item, StatInfo sum)
    {
        foreach (var ability in item.gradeAbility) sum.Add(ability.stat, 1);
    }

    public LocalizedKeyArgs ToLocalizedKeyArgs(GradePalette? palette = null)
    {
        string colour = ItemInfoManager.GradeColourCode(Grade, palette);
        return new("아이템등급능력", colour, LocalizedKeyArgs.FromEnum(Grade), Detail() ?? LocalizedKeyArgs.FromString(""));
    }

    /// <summary>What the ability does, without the name of its grade.</summary>
    public LocalizedKeyArgs? Detail() => AbilityType switch
    {
        EItemGradeAbilityType.eStat => stat?.Present.Select(ItemInfoManager.StatLine).FirstOrDefault(),
        EItemGradeAbilityType.eAbility when abilityInfo is { } ability =>
            new("아이템등급능력_어빌", new LocalizedKeyArgs(ability.prefixKey)),
        EItemGradeAbilityType.eSkill when GameInfoManager.Instance.ability.Get(Param0) is { } skill =>
            new("아이템등급능력_스킬", new LocalizedKeyArgs(skill.suffixKey), Param1),
        _ => null,
    };
}
