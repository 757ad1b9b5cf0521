namespace Velmora.Data;

/// <summary>An account's progress in a daily quest.</summary>
[Table("GdDailyQuest")]
public sealed class DB_DailyQuest : IRecord<DB_DailyQuest>
{
    public const string SP_SelectAll = "P_GdDailyQuest_SEL_200601";
    public const string SP_Merge = "P_GdDailyQuest_MER_200601";
    public const string SP_Reset = "P_GdDailyQuest_UPD_Reset_200601";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long QuestID { get; set; }
    public int EventCount { get; set; }

    /// <summary>Whether the reward has been taken: 0 = not yet.</summary>
    public int RewardState { get; set; }

    public DailyQuestInfo? info => field ??= GameInfoManager.Instance.quest.table_DailyQuest.Find(QuestID);

    /// <summary>The progress in the quest, where 1 = done.</summary>
    public float progress => info is { } quest ? (float)EventCount / quest.Count : 0;

    /// <summary>The quest is done, and its reward has not been taken yet.</summary>
    public bool IsClaimable => progress >= 1 && RewardState == 0;

    public void CopyFrom(DB_DailyQuest other)
    {
        EventCount = other.EventCount;
        RewardState = other.RewardState;
    }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdDailyQuest` (
            `AccountUID` INTEGER NOT NULL,
            `QuestID` INTEGER NOT NULL,
            `EventCount` INTEGER DEFAULT 0,
            `RewardState` INTEGER DEFAULT 0,
            PRIMARY KEY (`AccountUID`, `QuestID`))
        """;
}
