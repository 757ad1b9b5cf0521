namespace Velmora.Data;

/// <summary>A kind of dungeon: its entry ticket, its stage table and its rule asset.</summary>
public sealed class DungeonDef : GameInfoBase
{
    public DungeonType DungeonType;

    /// <summary>The dungeon is an extra one. The first dungeon that is not special is the main one.</summary>
    public bool IsSpecial;

    /// <summary>The name of the table with the dungeon's stages; empty = it has none.</summary>
    public string DataFileName = "";

    public long StartID;
    public long TicketID;

    /// <summary>The offer of the shop that sells an entry; -1 = none.</summary>
    public long ShopInfoID = -1;

    /// <summary>The recharge item that limits how many entries can be bought; -1 = none does.</summary>
    public long CashPlayLimit_ItemID = -1;

    public string RuleAssetPath = "", ImagePath = "";

    /// <summary>The items that are shown as the dungeon's rewards; 0 = none.</summary>
    public long RewardID1, RewardID2, RewardID3;

    EngineObject? rule;

    public string nameKey => field ??= $"{ID}_DungeonName";
    public string descKey => field ??= $"{ID}_DungeonDesc";

    /// <summary>The items that are shown as the dungeon's rewards, in their order; 0 = none.</summary>
    public long[] RewardIDs => [RewardID1, RewardID2, RewardID3];

    /// <summary>Whether several heroes play the dungeon one after another.</summary>
    public bool IsMultiCharDungeon => DungeonType == DungeonType.SURVIVAL;

    public long StageID(EDifficulty difficulty, EWorld world, int stageNo) =>
        StartID + (long)difficulty * 100000 + (long)world * 1000 + stageNo;

    /// <summary>Loads the dungeon's rule asset.</summary>
    public T? LoadRule<T>() where T : EngineObject =>
        (rule ??= ResourceManager.LoadOrCache<EngineObject>(RuleAssetPath, true)) as T;
}
