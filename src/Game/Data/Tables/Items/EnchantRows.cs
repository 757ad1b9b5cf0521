namespace Velmora.Data;

/// <summary>The scroll that levels up the items of a slot.</summary>
public sealed class ItemEnchantInfo : GameInfoBase
{
    public EEquipType EquipType = EEquipType.eNone;
    public long MaterialID;
}

/// <summary>What a level costs, whatever the item. Its id is the level.</summary>
public sealed class ItemEnchantLevel : GameInfoBase
{
    public int MaterialCount;

    /// <summary>For the step to this level.</summary>
    public int Gold;
}

/// <summary>What levels cost in scrolls, by tier.</summary>
public sealed class ItemFeedInfo : GameInfoBase
{
    public int Tier = 1, Level = 1;

    /// <summary>For the step from this level to the next.</summary>
    public int LevelupScroll;

    /// <summary>Scrolls refunded for dismantling an item of this level.</summary>
    public int TotalScroll;

    public int GetLevelupScrollCount() => LevelupScroll;
}

/// <summary>Scrolls given for dismantling an item, by tier and grade.</summary>
public sealed class ItemFeedGradeInfo : GameInfoBase
{
    public int Tier = 1;
    public EItemGrade Grade;
    public int ScrollCount;
}
