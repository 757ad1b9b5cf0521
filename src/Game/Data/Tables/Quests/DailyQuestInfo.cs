using static Velmora.Data.AchieveInfo;

namespace Velmora.Data;

/// <summary>A quest for today. Those that count the day's points are the milestones of its bar.</summary>
public sealed class DailyQuestInfo : GameInfoBase
{
    public AchieveActionType ActionType;
    public int Count;

    /// <summary>What the finished quest counts for in turn, as a rule the day's points.</summary>
    public AchieveActionType RewardActionType;
    public long RewardActionCount;

    /// <summary>0 = gives <see cref="RewardName"/> instead.</summary>
    public long ItemID;
    public long ItemCount;

    public string RewardName = "";
    public int DisplayOrder;

    /// <summary>With the count, where the text has a place for it.</summary>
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

    /// <summary>The last season in which the row holds.</summary>
    public long LimitSeason;

    public int RankGroupID, RankScore;
    public EUIType UIType = EUIType.eNormal;
    public string ImagePath = "";
    public string RewardKey = "";
    public int RewardCount;
    public int RewardItemID, RewardItemCount;

    public string nameKey => field ??= $"{ID}_Name";
    public string descKey => field ??= $"{ID}_Desc";
}
