using static Velmora.Data.AchieveInfo;

namespace Velmora.Data;

/// <summary>A daily quest. Those that count daily points are the milestones of the progress bar.</summary>
public sealed class DailyQuestInfo : GameInfoBase
{
    public AchieveActionType ActionType;
    public int Count;

    /// <summary>The action that claiming the quest counts as; usually daily points.</summary>
    public AchieveActionType RewardActionType;
    public long RewardActionCount;

    /// <summary>The item that the quest gives; 0 = it gives <see cref="RewardName"/> instead.</summary>
    public long ItemID;
    public long ItemCount;

    public string RewardName = "";
    public int DisplayOrder;

    /// <summary>The title of the quest, with the count filled in if it has a placeholder.</summary>
    public LocalizedKeyArgs Title
    {
        get
        {
            var key = $"{ID}_DailyQuestTitle";
            return key.FromTable().Contains('{') ? new(key, Count) : new(key);
        }
    }
}

/// <summary>A reward for a score of the rank game.</summary>
public sealed class RankSeasonQuestInfo : GameInfoBase
{
    public enum EUIType { eNone, eNormal, eRankUp, eCount }

    /// <summary>The last season in which this row counts.</summary>
    public long LimitSeason;

    public int RankGroupID, RankScore;
    public EUIType UIType = EUIType.eNormal;
    public string ImagePath = "";
    public string RewardKey = "";
    public int RewardCount;
    public long RewardItemID;
    public int RewardItemCount;

    public string nameKey => field ??= $"{ID}_Name";
    public string descKey => field ??= $"{ID}_Desc";
}
