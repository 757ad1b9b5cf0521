namespace Velmora.Data;

/// <summary>An ability that a grade gives: fixed for one item, or one of a random pool for a hero's slot.</summary>
public sealed class ItemGradeAbilityInfo : GameInfoBase
{
    public enum EItemGradeAbilityType { eNone, eSkill, eAbility, eStat, eEnd }

    /// <summary>The first grade that adds an ability; <see cref="EItemGrade.eEnd"/> when none does.</summary>
    public static EItemGrade eMinGrade => GameInfoManager.Instance.ability.minGrade;

    /// <summary>The item that has this ability for certain; unused in rows of a random pool.</summary>
    public long ItemID;

    public bool IsRandom;
    public EHeroType HeroType;
    public EEquipType EquipType;
    public EItemGrade Grade;
    public EItemGradeAbilityType AbilityType;

    /// <summary>
    /// For stats and skills, the range of stat rows or skill levels. For abilities, the id and its weight in the draw.
    /// </summary>
    public long Param0, Param1;

    /// <summary>Draws what an item gets from this row. Null when the hero has no skill to raise.</summary>
    public ItemGradeAbilityData? ToData()
    {
        var data = new ItemGradeAbilityData { Grade = Grade, AbilityType = AbilityType };
        switch (AbilityType)
        {
            case EItemGradeAbilityType.eStat:
                data.Param0 = Chance.Within(Param0, Param1);
                break;
            case EItemGradeAbilityType.eAbility:
                data.Param0 = Param0;
                break;
            case EItemGradeAbilityType.eSkill:
                var skills = GameInfoManager.Instance.ability.GetActiveSkill(HeroType);
                if (skills.Count == 0) return null;
                skills.Shuffle();
                data.Param0 = skills[0].ID;
                data.Param1 = Chance.Within(Param0, Param1);
                break;
        }
        return data;
    }
}
