namespace Velmora.Data;

/// <summary>The scroll that levels up the items of a slot.</summary>
public sealed class ItemEnchantInfo : GameInfoBase
{
    public EEquipType EquipType = EEquipType.eNone;
    public long MaterialID;
}

/// <summary>The gold that a level costs, whatever the item. The row's id is the level.</summary>
public sealed class ItemEnchantLevel : GameInfoBase
{
    public int MaterialCount;

    /// <summary>The gold that the step to this level costs.</summary>
    public int Gold;
}

/// <summary>The scrolls that levels cost, by tier.</summary>
public sealed class ItemFeedInfo : GameInfoBase
{
    public int Tier = 1, Level = 1;

    /// <summary>The scrolls that the step from this level to the next costs.</summary>
    public int LevelupScroll;

    /// <summary>The scrolls that dismantling an item of this level gives back.</summary>
    public int TotalScroll;

    public int GetLevelupScrollCount() => LevelupScroll;
}

/// <summary>The scrolls that dismantling an item gives, by tier and grade.</summary>
public sealed class ItemFeedGradeInfo : GameInfoBase
{
    public int Tier = 1;
    public EItemGrade Grade;
    public int ScrollCount;
}
