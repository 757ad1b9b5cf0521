namespace Velmora.Data;

/// <summary>The level and element of a rune. The row's id is the item's.</summary>
public sealed class RuneInfo : GameInfoBase
{
    public int Level;
    public ERuneType RuneType;

    /// <summary>The chance, 0 to 1, that joining runes makes one of this level.</summary>
    public float ComposeSuccessRate;

    /// <summary>A rune of the level that joining gives; none at the highest level.</summary>
    public RuneInfo? NextLevel => GameInfoManager.Instance.item.table_Rune.FindByOwner(Level + 1)?.FirstOrDefault();

    public override long OwnerID() => Level;
}

/// <summary>The ability that enough runes of one element give.</summary>
public sealed class RuneSetAbility : GameInfoBase
{
    public int Count;

    /// <summary>The id of the ability that the set gives.</summary>
    public long ResourceID;

    public ERuneType RuneType;

    public override long OwnerID() => (long)RuneType;

    public bool IsEnable(List<DB_Item> listItems) =>
        listItems.Count > 0 && listItems.Count(rune => rune.runeInfo?.RuneType == RuneType) >= Count;

    /// <summary>The abilities of all sets that these runes make.</summary>
    public static List<long> GetSetAbility(List<DB_Item> listItems, GameInfoLoader<RuneSetAbility> table_) =>
        [.. table_.GetCurrent().Values.Where(set => set.IsEnable(listItems)).Select(set => set.ResourceID)];
}
