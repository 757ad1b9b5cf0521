namespace Velmora.Data;

/// <summary>A kind of dungeon: its entry ticket, its stage table and its rule asset.</summary>
public sealed class DungeonDef : GameInfoBase
{
    public DungeonType DungeonType;

    /// <summary>The first dungeon that is not special is the main one.</summary>
    public bool IsSpecial;

    /// <summary>Table of its stages; empty = has none.</summary>
    public string DataFileName = "";

    public long StartID;
    public long TicketID;

    /// <summary>The shop row that sells an entry; -1 = none.</summary>
    public long ShopInfoID = -1;

    /// <summary>The recharge item that limits bought entries; -1 = none.</summary>
    public long CashPlayLimit_ItemID = -1;

    public string RuleAssetPath = "", ImagePath = "";

    /// <summary>Items shown as its rewards.</summary>
    public long RewardID1, RewardID2, RewardID3;

    EngineObject? rule;

    public string nameKey => field ??= $"{ID}_DungeonName";
    public string descKey => field ??= $"{ID}_DungeonDesc";

    /// <summary>The three in their order; 0 = none.</summary>
    public long[] RewardIDs => [RewardID1, RewardID2, RewardID3];

    /// <summary>Several heroes play it one after another.</summary>
    public bool IsMultiCharDungeon => DungeonType == DungeonType.SURVIVAL;

    public long StageID(EDifficulty difficulty, EWorld world, int stageNo) =>
        StartID + (long)difficulty * 100000 + (long)world * 1000 + stageNo;

    /// <summary>Loads the dungeon's rule asset.</summary>
    public T? LoadRule<T>() where T : EngineObject =>
        (rule ??= ResourceManager.LoadOrCache<EngineObject>(RuleAssetPath, true)) as T;
}
