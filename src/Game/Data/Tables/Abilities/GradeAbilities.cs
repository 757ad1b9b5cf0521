/*
 * Indexes the table of item grade abilities, so that what an item gains at a grade can be looked
 * up or rolled. IndexGradeAbilities puts random rows into a pool per hero and slot, and constant
 * rows under their item and grade. It has to run after table_gradeAbility is loaded and before the
 * lookups, which read only what it filled. A roll takes the constant ability if there is one and
 * draws from the pool otherwise; WorthOf ranks a roll by the rows of that same pool.
 */
using static Velmora.Data.ItemGradeAbilityInfo.EItemGradeAbilityType;

namespace Velmora.Data;

// What an item gains with each grade.
public sealed partial class AbilityInfoManager
{
    internal EItemGrade minGrade { get; private set; } = EItemGrade.eEnd;

    readonly Dictionary<(EHeroType, EEquipType), List<ItemGradeAbilityInfo>> dicRandomAbility = [];
    /// <summary>
    /// Of two rows with the same item and grade the first read stays; the later one is only logged.
    /// </summary>
    readonly Dictionary<(long ItemID, EItemGrade), ItemGradeAbilityInfo> dicConstantAbility = [];

    void IndexGradeAbilities()
    {
        foreach (var row in table_gradeAbility.GetCurrent().Values)
        {
            if (row.Grade < minGrade) minGrade = row.Grade;
            if (row.IsRandom)
            {
                var slot = (row.HeroType, row.EquipType);
                if (!dicRandomAbility.TryGetValue(slot, out var pool)) dicRandomAbility[slot] = pool = [];
                pool.Add(row);
            }
            else if (!dicConstantAbility.TryAdd((row.ItemID, row.Grade), row))
                Debug.LogError($"고정 Ability Key중복. ItemID : {row.ItemID}, ItemGrade : {row.Grade}");
        }
    }

    public bool IsConstantAbility(long itemID, EItemGrade grade) => dicConstantAbility.ContainsKey((itemID, grade));

    public ItemGradeAbilityData? ConstantItemGradeAbility(long itemID, EItemGrade grade) =>
        dicConstantAbility.GetValueOrDefault((itemID, grade))?.ToData();

    /// <summary>
    /// Returns the index's own list, or null without a pool. Callers must not reorder or change it.
    /// </summary>
    public List<ItemGradeAbilityInfo>? GetAbilityInfos(EHeroType heroType, EEquipType slot) =>
        dicRandomAbility.GetValueOrDefault((heroType, slot));

    public ItemGradeAbilityInfo? GetAbilityInfo(EHeroType heroType, EEquipType slot, EItemGrade grade) =>
        GetAbilityInfos(heroType, slot)?.Find(a => a.Grade == grade);

    public bool HaveItemAbility(EHeroType heroType, EEquipType slot, EItemGrade grade) =>
        GetAbilityInfo(heroType, slot, grade) is not null;

    /// <summary>Whether any grade up to the item's own gives an ability.</summary>
    public bool HaveItemAbility(DB_Item item)
    {
        for (var grade = minGrade; grade <= item.ItemGrade; grade++)
        {
            if (IsConstantAbility(item.ItemID, grade)) return true;
            if (item.info is { } info && HaveItemAbility(info.EquipCharacter, info.EquipType, grade)) return true;
        }
        return false;
    }

    /// <summary>
    /// Ranks rolls of one grade: more skill levels, a rarer ability, or a stat from a later range of rows is better.
    /// </summary>
    public long WorthOf(ItemGradeAbilityData roll, ItemInfo item)
    {
        var pool = GetAbilityInfos(item.EquipCharacter, item.EquipType)?.FindAll(row => row.Grade == roll.Grade) ?? [];
        // An ability's Param1 is its weight in the draw, so it is negated: weight 5 gives -5 and
        // beats weight 20 with -20. For a stat, Param0 to Param1 is a row's range: with rows 1-10
        // and 11-20, a roll of 14 is worth 11.
        return roll.AbilityType switch
        {
            eSkill => roll.Param1,
            eAbility => -pool.Find(row => row.Param0 == roll.Param0)?.Param1 ?? 0,
            _ => pool.Find(row => row.Param0 <= roll.Param0 && roll.Param0 <= row.Param1)?.Param0 ?? 0,
        };
    }

    /// <summary>Rolls a grade's ability, avoiding those that the item already has where possible.</summary>
    public ItemGradeAbilityData? RandomItemGradeAbility(
        long itemID, EHeroType heroType, EEquipType slot, EItemGrade grade, List<ItemGradeAbilityData> current)
    {
        if (IsConstantAbility(itemID, grade)) return ConstantItemGradeAbility(itemID, grade);
        // FindAll makes a new list, so the shuffle below leaves the index in its order.
        if (GetAbilityInfos(heroType, slot)?.FindAll(a => a.Grade == grade) is not { Count: > 0 } pool) return null;
        pool.Shuffle();
        if (pool[0].AbilityType == eAbility)
        {
            var lottery = new Lottery<ItemGradeAbilityInfo>(templateMode: true);
            foreach (var row in pool)
                if (!current.Exists(a => a.Param0 == row.Param0)) lottery.AddCase(row, row.Param1);
            // Without a winner the first shuffled row is taken, even if the item has it already.
            if (lottery.Decision(out var winner)) return winner.ToData();
            Debug.LogError("Random Ability Selection Error");
        }
        return pool[0].ToData();
    }
}
