namespace Velmora.Data;

/// <summary>The orders in which lists show items.</summary>
public static class ItemOrder
{
    /// <summary>By item type, then the higher grade first.</summary>
    public static int SortMaterial(DB_Item a, DB_Item b)
    {
        int byType = Nullable.Compare(a.info?.ItemType, b.info?.ItemType);
        return byType != 0 ? byType : b.ItemGrade.CompareTo(a.ItemGrade);
    }
}
