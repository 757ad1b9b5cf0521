namespace Velmora.Data;

/// <summary>What an item does when it is used up. The row's id is the item's.</summary>
public sealed class ItemConsumeInfo : GameInfoBase
{
    public EConsumptionType ConsumeType = EConsumptionType.eNone;

    /// <summary>The hero experience that a potion gives.</summary>
    public long Param0 = -1;

    public long Param1 = -1, Param2 = -1;
}
