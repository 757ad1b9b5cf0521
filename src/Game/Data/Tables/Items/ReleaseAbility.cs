namespace Velmora.Data;

/// <summary>The release material that rerolling an ability costs, and how much of it dismantling gives.</summary>
public sealed class ItemReleaseAbilityInfo : GameInfoBase
{
    public EEquipType EquipType = EEquipType.eNone;
    public EItemGrade ItemGrade;
    public long MaterialID;
    public EItemGrade MaterialGrade;
    public int MaterialCount;
    public int DecomposeMin, DecomposeMax;

    public override long OwnerID() => (long)EquipType;
}

/// <summary>Abilities that an item can carry in its name: lists of their ids, as in "12, 15".</summary>
public sealed class ItemAbilityInfo : GameInfoBase
{
    public long ItemID;
    public string Prefix = "", Suffix = "";

    public override long OwnerID() => ItemID;

    public int RandomPrefix() => GetRandomID(Prefix);
    public int RandomSuffix() => GetRandomID(Suffix);

    /// <summary>Draws one of the ids in such a list; -1 when there is none.</summary>
    public static int GetRandomID(string? text) =>
        int.TryParse((text ?? "").Split(',').RandomSelect(), out int id) ? id : -1;
}

public sealed partial class ItemInfoManager
{
    public ItemReleaseAbilityInfo? GetItemReleaseAbilityInfo(EEquipType eEquipType, EItemGrade eItemGrade) =>
        table_ReleaseAbility.FindByOwner((long)eEquipType)?.Find(r => r.ItemGrade == eItemGrade);
}
