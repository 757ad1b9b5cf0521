namespace Velmora.Data;

/// <summary>
/// The rows that one request changed. The store collects them, the answer carries them, and the client merges them.
/// </summary>
public sealed class AssetChangeData
{
    [ThreadStatic] static AssetChangeData? ofThisThread;
    [ThreadStatic] static string? commentOfThisThread;

    public DB_Account? dbAccount;
    public DB_AccountRankGame? dbRankGame;
    public List<DB_RankGameQuest> rankGameQuests = [];
    public List<ItemChangeData> itemChange = [];
    public List<DB_AccountKeyValue> keyvalue = [];
    public StagePlayData? playData;
    public List<DB_CharacterWorldClear> characterWorldClear = [];
    public List<DB_CharacterLastPlay> characterLastPlay = [];
    public List<AutoRechargeItemChangeData> autoRecharge = [];
    public List<DB_Character> character = [];
    public List<DB_CharacterSkill> characterSkill = [];
    public List<DB_AbilityData> ability = [];
    public List<DB_AccountPost> accountPost = [];
    public List<DB_AccountServerData> serverData = [];
    public List<DB_Achieve> achieve = [];
    public List<DB_DailyQuest> dailyQuest = [];
    public List<DB_EventBingoCell> bingoCell = [];
    public DB_BattlePass? battlePass;
    public DB_BattlePassClearData? battlePassClearData;

    /// <summary>This thread's change set. Each request starts a new one.</summary>
    public static AssetChangeData assetChangeData
    {
        get => ofThisThread ??= new();
        set => ofThisThread = value;
    }

    /// <summary>A tag for the items that are given from now on, as in "shopBonus".</summary>
    public static string changeComment
    {
        get => commentOfThisThread ?? "";
        set => commentOfThisThread = value;
    }

    /// <summary>The items without a tag that the request gave.</summary>
    public List<DB_Item> listObtainedItem => GetObtainedItem("");

    /// <summary>The items given with this tag, as new rows with the gained amounts, without hidden ones.</summary>
    public List<DB_Item> GetObtainedItem(string? comment)
    {
        var obtained = new List<DB_Item>();
        var table = GameInfoManager.Instance.item.table;
        foreach (var change in itemChange)
        {
            if (!change.Gave(comment) || table.Find(change.item.ItemID) is { Display: false }) continue;
            var row = obtained.Find(i => i.ItemUID == change.item.ItemUID);
            if (row is null) obtained.Add(row = EmptyCopy(change.item));
            row.ItemCount += change.deltaAmount;
        }
        foreach (var change in autoRecharge)
        {
            if (!change.Gave(comment) || table.Find(change.autoRechargeItemData.ItemID) is not { Display: true } info)
                continue;
            var row = obtained.Find(i => i.ItemID == info.ID);
            if (row is null) obtained.Add(row = new() { ItemID = info.ID, ItemGrade = info.ItemMinGrade });
            row.ItemCount += change.deltaAmount;
        }
        return obtained;
    }

    static DB_Item EmptyCopy(DB_Item item)
    {
        var copy = new DB_Item { ItemUID = item.ItemUID };
        copy.CopyFrom(item);
        copy.ItemCount = 0;
        return copy;
    }
}
