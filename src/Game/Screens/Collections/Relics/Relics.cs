using Velmora.Account;
using Velmora.Data;

namespace Velmora.Screens;

/// <summary>What the relic windows ask of a relic's row.</summary>
static class Relics
{
    /// <summary>The account's relic of that kind, or else a row for display only.</summary>
    public static DB_Item RowOf(ItemInfo kind) =>
        GameDataManager.Instance.data.inventory.FindItemByID(kind.ID)
        ?? new() { ItemID = kind.ID, ItemCount = 0, ItemLevel = 1, ItemGrade = kind.ItemMinGrade };

    public static bool IsOwned(DB_Item relic) => relic.ItemUID != 0;

    public static bool IsAtTop(DB_Item relic) => relic.GetLevel() >= relic.maxLevel;

    /// <summary>How many duplicates of a relic the account has. The row's count includes the relic itself.</summary>
    public static long Duplicates(DB_Item relic) => relic.ItemCount - 1;

    /// <summary>How many more duplicates the next level needs; 0 = there are enough.</summary>
    public static long MissingDuplicates(DB_Item relic) =>
        Math.Max(0, relic.GetReicLevelupExtraCount() - Duplicates(relic));
}
