namespace Velmora.Data;

/// <summary>The orders in which lists show items.</summary>
public static class ItemOrder
{
    /// <summary>Orders items by type, then by grade, the highest first.</summary>
    public static int SortMaterial(DB_Item a, DB_Item b)
    {
        int byType = Nullable.Compare(a.info?.ItemType, b.info?.ItemType);
        return byType != 0 ? byType : b.ItemGrade.CompareTo(a.ItemGrade);
    }

    /// <summary>
    /// Orders equipment by rating, the highest first, then by
    /// slot and hero; the same items by level, the highest first.
    /// </summary>
    public static int SortEquip(DB_Item a, DB_Item b) => EquipKey(a).CompareTo(EquipKey(b));

    /// <summary>
    /// Orders equipment for a hero who wears nothing yet: his own items first, by slot and grade, then as usual.
    /// </summary>
    public static Comparison<DB_Item> SortFirstEquip(EHeroType hero) => (a, b) =>
        FirstEquipKey(a, hero).CompareTo(FirstEquipKey(b, hero)) is not 0 and var order ? order : SortEquip(a, b);

    /// <summary>
    /// The key by which equipment is ordered. The item's id in it keeps
    /// its pieces together, so that their levels can be compared.
    /// </summary>
    static (int, int, int, int, long, int, int) EquipKey(DB_Item item) => item.info is not { } info
        ? default
        : (-item.GetEquipRating(), (int)info.EquipType, (int)info.EquipCharacter, -info.EquipTier, item.ItemID,
            -(int)item.ItemGrade, -item.ItemLevel);

    static (bool, int, int) FirstEquipKey(DB_Item item, EHeroType hero) =>
        item.info is { } info ? (info.EquipCharacter != hero, (int)info.EquipType, -(int)item.ItemGrade) : default;
}
