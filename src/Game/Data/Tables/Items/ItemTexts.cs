namespace Velmora.Data;

// The texts that describe an item's stats and abilities.
public sealed partial class ItemInfoManager
{
    /// <summary>The item's grade and, if only one hero can wear it, his name: "Magic · Ironveil only".</summary>
    public static LocalizedKeyArgs GradeAndWearer(DB_Item item)
    {
        var grade = LocalizedKeyArgs.FromEnum(item.ItemGrade);
        return item.info is { ItemType: EItemType.eEquip, EquipCharacter: not EHeroType.eCommon and var hero }
            ? new("UI_ITEM_GRADE_HERO", grade, LocalizedKeyArgs.FromEnum(hero))
            : grade;
    }

    /// <summary>A line for each thing that equipment or a rune does; null for all else.</summary>
    public static LocalizedKeyArgs? ItemAttrString(DB_Item itemData)
    {
        if (itemData.info?.ItemType is not (EItemType.eEquip or EItemType.eRune)) return null;
        var lines = new List<LocalizedKeyArgs>();
        ItemStatString(itemData, lines);
        GetSpecialAttrs(itemData, lines);
        return new(lines);
    }

    /// <summary>Adds a line for each stat at the item's grade and level, as its popup shows them.</summary>
    public static void ItemStatString(DB_Item itemData, List<LocalizedKeyArgs> lstAttrs)
    {
        if (itemData.info is not { ItemType: EItemType.eEquip or EItemType.eRune }) return;
        lstAttrs.AddRange(StatToKeyArgs(itemData.GetStats()));
        if (PetLine(itemData) is { } pet) lstAttrs.Add(pet);
    }

    /// <summary>The share of its hero's strength with which a pet fights; null for other items.</summary>
    public static LocalizedKeyArgs? PetLine(DB_Item item) =>
        item.info?.EquipType == EEquipType.ePet && GameInfoManager.Instance.unit.table_Pet.Find(item.ItemID) is { } pet
            ? new("펫능력치", PetInfo.GetStatRatio(pet, item).ToString("P2"), pet.LevelStatRatio.ToString("P2"))
            : null;

    /// <summary>A line for each stat that is not 0.</summary>
    public static List<LocalizedKeyArgs> StatToKeyArgs(StatInfo stats) => [.. stats.Present.Select(StatLine)];

    internal static LocalizedKeyArgs StatLine((EStatCategory Kind, float Value) stat) =>
        new("아이템스탯", LocalizedKeyArgs.FromEnum(stat.Kind), StatInfo.ValueToString(stat.Kind, stat.Value));

    /// <summary>Adds a line for each grade with an ability: the one that was rolled, or its possible kind.</summary>
    public static void GetSpecialAttrs(DB_Item itemData, List<LocalizedKeyArgs> listAttr_, GradePalette? palette = null)
    {
        for (var grade = ItemGradeAbilityInfo.eMinGrade; grade <= itemData.ItemGrade; grade++)
        {
            if (itemData.GetGradeAbility(grade) is { } rolled)
            {
                var line = rolled.ToLocalizedKeyArgs(palette);
                bool works = rolled.IsEnable(itemData);
                listAttr_.Add(works ? line : new("UI_ITEM_GRADE_ABILITY_LOW_LEVEL", rolled.GetOpenItemLevel(), line));
            }
            else if (itemData.info is { } info)
                GetSpecialAttrs(info.ID, info.EquipCharacter, info.EquipType, grade, listAttr_, palette);
        }
    }

    /// <summary>Describes the kind of ability that a grade can roll.</summary>
    public static void GetSpecialAttrs(
        long itemID_, EHeroType eHeroType, EEquipType eEquipType, EItemGrade eItemGrade_,
        List<LocalizedKeyArgs> listAttr_, GradePalette? palette = null)
    {
        var ability = GameInfoManager.Instance.ability;
        var kind = ability.GetAbilityInfo(eHeroType, eEquipType, eItemGrade_)?.AbilityType;
        bool isWeaponOrAvatar = eEquipType.IsWeapon() || eEquipType == EEquipType.eAvatar;
        var key = ability.IsConstantAbility(itemID_, eItemGrade_) ? "아이템고유어빌" : kind switch
        {
            ItemGradeAbilityInfo.EItemGradeAbilityType.eStat => "아이템추가스탯",
            ItemGradeAbilityInfo.EItemGradeAbilityType.eAbility when isWeaponOrAvatar => "아이템속성해방가능",
            ItemGradeAbilityInfo.EItemGradeAbilityType.eAbility => "아이템추가어빌",
            ItemGradeAbilityInfo.EItemGradeAbilityType.eSkill => "아이템스킬레벨증가",
            _ => null,
        };
        if (key is not null)
            listAttr_.Add(new(key, GradeColourCode(eItemGrade_, palette), LocalizedKeyArgs.FromEnum(eItemGrade_)));
    }
}
