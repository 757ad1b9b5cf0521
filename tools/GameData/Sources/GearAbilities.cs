using static Velmora.Data.EEquipType;
using static Velmora.Data.EItemGrade;
using static Velmora.Data.ItemGradeAbilityInfo;
using static Velmora.Data.ItemGradeAbilityInfo.EItemGradeAbilityType;

namespace Velmora.GameData;

/// <summary>
/// What each grade adds to a piece of equipment: a stat for magic and rare ones, for unique weapons levels of a skill,
/// for legends an ability with a name (<see cref="LegendAbilities"/>).
/// </summary>
static class GearAbilities
{
    /// <summary>How large the rolled stats of each grade are, as a factor of those of magic pieces.</summary>
    static readonly float[] strength = [0, 1, 1.8f, 3, 4.5f];

    /// <summary>
    /// The two ranges of a stat: it comes weak or strong, equally
    /// often. An assist item prefers the later range of rows.
    /// </summary>
    static readonly (int RowOffset, float Factor)[] ranges = [(0, 0.8f), (100, 1.2f)];

    /// <summary>The stats that a magic piece can roll, on average. Their numbers are those of their rows.</summary>
    static readonly (EEquipType[] Slots, StatInfo[] Rolls)[] rolls =
    [
        ([eWeapon],
        [
            new() { normal_damage = 0.03f },
            new() { critical_ratio = 0.015f },
            new() { critical_damage = 0.05f },
            new() { skill_damage = 0.04f },
        ]),
        ([eSubWeapon],
        [
            new() { skill_damage = 0.03f },
            new() { hp_ratio = 0.02f },
            new() { mp_recovery_ratio = 0.05f },
            new() { pierce_p = 0.02f },
        ]),
        ([eArmor, eLowArmor, eBoots, eGloves, eHelmet],
        [
            new() { hp_ratio = 0.02f },
            new() { def_p = 0.01f },
            new() { melee_def = 0.02f },
            new() { range_def = 0.02f },
            new() { healRate = 0.027f },
            new() { evasion = 0.005f },
        ]),
        ([EEquipType.ePet],
        [
            new() { atk_p_ratio = 0.015f },
            new() { hp_ratio = 0.015f },
            new() { mp_recovery = 0.5f },
        ]),
        ([eAvatar],
        [
            new() { dungeonGoldRatio = 0.02f },
            new() { dungeonExpRatio = 0.02f },
        ]),
    ];

    public static void Write(Tables to)
    {
        int first = 1;
        foreach (var (slots, stats) in rolls)
        {
            foreach (var (rowOffset, factor) in ranges) WriteRange(to, slots, stats, first + rowOffset, factor);
            first += stats.Length;
        }
        foreach (var hero in Heroes.All)
        {
            Add(to, hero.Type, eWeapon, eUnique, eSkill, 1, 2);
            Add(to, hero.Type, eSubWeapon, eUnique, eSkill, 1, 2);
        }
    }

    static void WriteRange(Tables to, EEquipType[] slots, StatInfo[] stats, int first, float factor)
    {
        foreach (var slot in slots)
            foreach (var wearer in WearersOf(slot))
                foreach (var grade in GradesWithStat(slot))
                    Add(to, wearer, slot, grade, eStat, first, first + stats.Length - 1);

        for (var grade = eMagic; grade <= eLegend; grade++)
            foreach (var (no, stat) in stats.Index())
                to.stat.Add(Stats.Named(stat.Times(strength[(int)grade] * factor), $"{grade}:{eStat}:{first + no}"));
    }

    static IEnumerable<EHeroType> WearersOf(EEquipType slot) =>
        slot.IsWeapon() || slot == eAvatar ? Heroes.All.Select(hero => hero.Type) : [EHeroType.eCommon];

    static EItemGrade[] GradesWithStat(EEquipType slot) => slot switch
    {
        eWeapon or eSubWeapon => [eMagic, eRare],
        EEquipType.ePet or eAvatar => [eMagic, eRare, eUnique, eLegend],
        _ => [eMagic, eRare, eUnique],
    };

    /// <summary>Adds what a piece can roll.</summary>
    /// <param name="first">The first row of stats, the lowest level of a skill, or the id of an ability.</param>
    /// <param name="second">The last row, the highest level, or the weight of the ability.</param>
    public static void Add(
        Tables to, EHeroType wearer, EEquipType slot, EItemGrade grade,
        EItemGradeAbilityType kind, long first, long second) =>
        to.ItemGradeAbility.Add(new ItemGradeAbilityInfo
        {
            IsRandom = true, HeroType = wearer, EquipType = slot, Grade = grade,
            AbilityType = kind, Param0 = first, Param1 = second,
        });
}
