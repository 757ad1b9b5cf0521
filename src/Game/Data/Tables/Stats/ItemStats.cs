namespace Velmora.Data;

// What a hero gains from items.
public sealed partial class StatInfo
{
    const int ItemsOfSet = 3;
    static readonly int[] setLevels = [40, 30, 20, 10];

    /// <summary>The bonus for three worn items of at least this level.</summary>
    /// <param name="index">The number of the set among those of its level, from 0 on.</param>
    public readonly record struct EnchantSetData(int enchant, int index);

    /// <summary>
    /// Adds everything that worn equipment gives. The avatar makes the basic stats of all of it stronger.
    /// </summary>
    /// <param name="setStat">The part of the sum that comes from sets.</param>
    public static void CalcEquipStat(List<DB_Item> items, StatInfo sum, out StatInfo setStat)
    {
        float factor = 1;
        if (items.Find(i => i.info?.EquipType == EEquipType.eAvatar) is { } avatar)
        {
            var ofAvatar = new StatInfo();
            AddItem(ofAvatar, avatar, 1);
            factor += ofAvatar.equipStatRate;
        }
        foreach (var item in items)
        {
            AddItem(sum, item, factor);
            ItemGradeAbilityData.UpdateStat(item, sum);
        }
        setStat = CaclEnchantSetAblity(GetEnchantSetEffect(items));
        sum.Add(setStat, 1);
    }

    static void AddItem(StatInfo sum, DB_Item item, float factor)
    {
        sum.AddWithItemStatFactor(item.info?.stat, factor);
        sum.Add(item.info?.gradeStat, (int)item.ItemGrade);
        sum.Add(item.info?.lvStat, item.GetLevel() - 1);
    }

    /// <summary>Adds everything that relics give. Their grade gives nothing of its own.</summary>
    public static void CalcRelicStat(List<DB_Item> items, StatInfo sum)
    {
        foreach (var item in items)
        {
            sum.AddWithItemStatFactor(item.info?.stat, 1);
            sum.Add(item.info?.lvStat, item.GetLevel() - 1);
            ItemGradeAbilityData.UpdateStat(item, sum);
        }
    }

    public static void CalcRuneStat(List<DB_Item> items, StatInfo sum, float factor)
    {
        foreach (var item in items) sum.Add(item.info?.stat, factor);
    }

    /// <summary>
    /// The level sets of the equipment, highest first. Each item counts for one set; leftovers may fill a lower one.
    /// </summary>
    public static List<EnchantSetData> GetEnchantSetEffect(List<DB_Item> items)
    {
        var sets = new List<EnchantSetData>();
        foreach (int level in setLevels)
        {
            int free = items.Count(i => i.GetLevel() >= level) - sets.Count * ItemsOfSet;
            for (int index = 0; index < free / ItemsOfSet; index++) sets.Add(new(level, index));
        }
        return sets;
    }

    public static StatInfo CaclEnchantSetAblity(List<EnchantSetData> sets) =>
        new() { atk_p = sets.Sum(set => 60f + 2 * set.enchant) };
}
