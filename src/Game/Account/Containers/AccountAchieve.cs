using Velmora.Data;
using static Velmora.Data.AchieveInfo;

namespace Velmora.Account;

/// <summary>An account's progress in achievements, daily quests and the bingo event.</summary>
public sealed partial class AccountAchieve : AccountPart
{
    /// <summary>The id of the daily quests' reminder notification.</summary>
    public const int NOTIFICATION_ID = 3000;

    public long AccountUID { get => accountUID; set => accountUID = value; }

    public List<DB_Achieve> listAchieve = [];
    public List<DB_DailyQuest> listDailyQuest = [];
    public List<DB_EventBingoCell> listEventBingo = [];

    public AccountAchieve() { }
    public AccountAchieve(long accountUID, IDatabase? database) : base(accountUID, database)
    {
        listAchieve = Load<DB_Achieve>(DB_Achieve.SP_SelectAll);
        listDailyQuest = Load<DB_DailyQuest>(DB_DailyQuest.SP_SelectAll);
        listEventBingo = Load<DB_EventBingoCell>(DB_EventBingoCell.SP_SelectAll);
    }

    /// <summary>Counts something that the player did.</summary>
    public void UpdateAchieve(AchieveActionType actionType, long count)
    {
        _UpdateAchieve(actionType, count);
        _UpdateDailyQuest(actionType, count);
    }

    // ---- achievements ----

    public DB_Achieve? Find(long groupID) => listAchieve.Find(a => a.AchieveGroupID == groupID);

    public bool Contains(AchieveActionType actionType) =>
        QuestInfoManager.GetAchieveGroupID(actionType) is > 0 and var group && Find(group) is not null;

    /// <summary>
    /// Counts an action. For achievements that ask for a level the
    /// count replaces the old one; for all others it is added.
    /// </summary>
    void _UpdateAchieve(AchieveActionType actionType, long count)
    {
        long group = QuestInfoManager.GetAchieveGroupID(actionType);
        if (count == 0 || group <= 0) return;
        var row = Find(group);
        if (row is null) listAchieve.Add(row = new() { AccountUID = accountUID, AchieveGroupID = group });
        bool isLevel = actionType is AchieveActionType.eAccountLevel
            or AchieveActionType.eCharacterLevel or AchieveActionType.eAccountAbility;
        if (isLevel && row.AchieveCount == count) return;
        row.AchieveCount = isLevel ? count : row.AchieveCount + count;
        database?.UpdateAchieve(row);
    }

    public void Merge(DB_Achieve row) => Upsert(listAchieve, Find(row.AchieveGroupID), row);

    // ---- quests of the day ----

    public DB_DailyQuest? FindDailyQuest(long questID) => listDailyQuest.Find(q => q.QuestID == questID);

    void _UpdateDailyQuest(AchieveActionType actionType, long count)
    {
        foreach (var info in GameInfoManager.Instance.quest.table_DailyQuest.GetCurrent().Values)
        {
            if (info.ActionType != actionType) continue;
            var row = FindDailyQuest(info.ID);
            if (row is null) listDailyQuest.Add(row = new() { AccountUID = accountUID, QuestID = info.ID });
            row.EventCount = (int)Math.Min(info.Count, row.EventCount + count);
            database?.UpdateDailyQuest(row);
        }
    }

    /// <summary>Clears the progress and the claims of all daily quests.</summary>
    public void ResetDailyQuest()
    {
        foreach (var row in listDailyQuest)
        {
            row.EventCount = 0;
            row.RewardState = 0;
        }
        database?.ResetDailyQuest(accountUID, listDailyQuest);
    }

    /// <summary>The daily quest points that the player has gathered today.</summary>
    public long GetDailyQuestExp() =>
        listDailyQuest.Where(q => q.info?.ActionType == AchieveActionType.eDailyQuestExp).Select(q => q.EventCount)
            .DefaultIfEmpty().Max();

    /// <summary>Whether the rewards of all daily quests have been taken.</summary>
    public bool IsAllClearDailyQuest() => listDailyQuest.TrueForAll(q => q.RewardState != 0);

    public void Merge(DB_DailyQuest row) => Upsert(listDailyQuest, FindDailyQuest(row.QuestID), row);
}
