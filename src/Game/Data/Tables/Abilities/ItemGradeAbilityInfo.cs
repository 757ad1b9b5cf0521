namespace Velmora.Data;

/// <summary>What a grade adds to an item: always the same for one item, or one of several for a hero's slot.</summary>
public sealed class ItemGradeAbilityInfo : GameInfoBase
{
    public enum EItemGradeAbilityType { eNone, eSkill, eAbility, eStat, eEnd }

    /// <summary>The first grade that adds anything; <see cref="EItemGrade.eEnd"/> when none does.</summary>
    public static EItemGrade eMinGrade => GameInfoManager.Instance.ability.minGrade;

    /// <summary>Of a row that is no random one.</summary>
    public long ItemID;

    public bool IsRandom;
    public EHeroType HeroType;
    public EEquipType EquipType;
    public EItemGrade Grade;
    public EItemGradeAbilityType AbilityType;

    /// <summary>A stat row or a number of skill levels, from the first to the second; or an ability and its weight.</summary>
    public long Param0, Param1;

    /// <summary>Rolls the row. None when a hero has no skill to raise.</summary>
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
