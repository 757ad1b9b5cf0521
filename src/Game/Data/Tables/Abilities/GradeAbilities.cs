namespace Velmora.Data;

// What an item gains with its grades.
public sealed partial class AbilityInfoManager
{
    internal EItemGrade minGrade = EItemGrade.eEnd;
    readonly Dictionary<(EHeroType, EEquipType), List<ItemGradeAbilityInfo>> dicRandomAbility = [];
    readonly Dictionary<(long ItemID, EItemGrade), ItemGradeAbilityInfo> dicConstantAbility = [];

    void IndexGradeAbilities()
    {
        foreach (var row in table_gradeAbility.GetCurrent().Values)
        {
            if (row.Grade < minGrade) minGrade = row.Grade;
            if (row.IsRandom)
                (dicRandomAbility.TryGetValue((row.HeroType, row.EquipType), out var pool) ? pool : dicRandomAbility[(row.HeroType, row.EquipType)] = []).Add(row);
            else if (!dicConstantAbility.TryAdd((row.ItemID, row.Grade), row))
                Debug.LogError($"고정 Ability Key중복. ItemID : {row.ItemID}, ItemGrade : {row.Grade}");
        }
    }

    public bool IsConstantAbility(long itemID, EItemGrade grade) => dicConstantAbility.ContainsKey((itemID, grade));

    public ItemGradeAbilityData? ConstantItemGradeAbility(long itemID, EItemGrade grade) => dicConstantAbility.GetValueOrDefault((itemID, grade))?.ToData();

    public List<ItemGradeAbilityInfo>? GetAbilityInfos(EHeroType heroType, EEquipType slot) => dicRandomAbility.GetValueOrDefault((heroType, slot));

    public ItemGradeAbilityInfo? GetAbilityInfo(EHeroType heroType, EEquipType slot, EItemGrade grade) => GetAbilityInfos(heroType, slot)?.Find(a => a.Grade == grade);

    public bool HaveItemAbility(EHeroType heroType, EEquipType slot, EItemGrade grade) => GetAbilityInfo(heroType, slot, grade) is not null;

    /// <summary>Some grade up to the item's own adds something.</summary>
    public bool HaveItemAbility(DB_Item item)
    {
        for (var grade = minGrade; grade <= item.ItemGrade; grade++)
            if (IsConstantAbility(item.ItemID, grade) || (item.info is { } info && HaveItemAbility(info.EquipCharacter, info.EquipType, grade))) return true;
        return false;
    }

    /// <summary>Rolls what a grade adds. An item gets no ability that it already has, as long as there is another.</summary>
    public ItemGradeAbilityData? RandomItemGradeAbility(long itemID, EHeroType heroType, EEquipType slot, EItemGrade grade, List<ItemGradeAbilityData> current)
    {
        if (IsConstantAbility(itemID, grade)) return ConstantItemGradeAbility(itemID, grade);
        if (GetAbilityInfos(heroType, slot)?.FindAll(a => a.Grade == grade) is not { Count: > 0 } pool) return null;
        pool.Shuffle();
        if (pool[0].AbilityType == ItemGradeAbilityInfo.EItemGradeAbilityType.eAbility)
        {
            var lottery = new Lottery<ItemGradeAbilityInfo>(templateMode: true);
            foreach (var row in pool)
                if (!current.Exists(a => a.Param0 == row.Param0)) lottery.AddCase(row, row.Param1);
            if (lottery.Decision(out var winner)) return winner.ToData();
            Debug.LogError("Random Ability Selection Error");
        }
        return pool[0].ToData();
    }
}
