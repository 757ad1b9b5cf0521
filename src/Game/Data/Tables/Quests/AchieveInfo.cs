namespace Velmora.Data;

/// <summary>A step of an achievement. Steps of one group follow each other.</summary>
public sealed class AchieveInfo : GameInfoBase
{
    /// <summary>The actions that an achievement can count.</summary>
    public enum AchieveActionType
    {
        eNone, eEnchant, eSellItem, eAccountLevel, eCharacterLevel, eAccountAbility, eRuneCompose, eBuyRune,
        eKillMonster, eDungeonClear, eGacha, eBuyAvatar, eSurvivalPlay, eElitePlay, eDungeonPlay,
        eBingoLineComplete, eBossOnlyDungeonPlay, eDailyQuestExp, eGradeUp, ePetGacha, eCount,
    }

    public long GroupID;

    /// <summary>The number of the step within its group, from 1 on.</summary>
    public long Order;

    public string RewardStringKey = "";
    public long RewardItemID;
    public AchieveActionType ActionType;

    /// <summary>How often the action must be done to finish the step.</summary>
    public long Param0;

    List<DB_Item>? expected;

    public override long OwnerID() => GroupID;

    public string nameKey => field ??= $"{ID}_AchieveName";
    public string descKey => field ??= $"{ID}_AchieveDesc";
    public long GetCountFactor() => Param0;

    /// <summary>What the step asks for, with its count filled in.</summary>
    public LocalizedKeyArgs Description => new(descKey, GetCountFactor());

    /// <summary>All items that the step can give.</summary>
    public List<DB_Item> listExpectReward
    {
        get
        {
            if (expected is not null) return expected;
            var items = new List<DB_Item>();
            var reward = GameInfoManager.Instance.reward.GetRewardInfo(RewardStringKey);
            foreach (var sub in reward?.GetSubInfos() ?? []) sub.GetRewardItemData(items);
            bool hasItem = RewardItemID != 0 && GameInfoManager.Instance.item.table.Find(RewardItemID) is not null;
            if (hasItem) items.Add(new() { ItemID = RewardItemID, ItemCount = 1 });
            if (items.Count > 0) return expected = items;
            Debug.LogError($"업적 보상 내역을 찾을 수 없음. ID : {ID}");
            return items;
        }
    }
}
