using Velmora.Data;

namespace Velmora.Account;

/// <summary>An account's rank game points and season rewards. A season is a calendar month.</summary>
public sealed class AccountRankGameData : AccountPart
{
    const int SeasonOfPoints = -1;

    public DB_AccountRankGame rankgame = new();
    public List<DB_RankGameQuest> quests = [];

    public AccountRankGameData() { }

    /// <param name="onSeasonEnd">Gets the rewards that were left unclaimed, if a season ends with this reading.</param>
    public AccountRankGameData(
        long accountUID, IDatabase? database, Action<List<RankSeasonQuestInfo>>? onSeasonEnd = null)
        : base(accountUID, database)
    {
        if (database is null) return;
        int season = LocalDateTime.UtcNow.GetMonthID();
        rankgame = Load<DB_AccountRankGame>(DB_AccountRankGame.SP_Select).FirstOrDefault()
            ?? new() { AccountUID = accountUID };
        LoadQuests();
        // The season never goes back when the clock is set back:
        // the next change would cut points and pay rewards again.
        if (rankgame.RankGameSeasonNo >= season) return;
        onSeasonEnd?.Invoke(ClaimableRewards());
        ChangeRankGamePoint(rankgame.GetRankGamePoint(season), season);
        LoadQuests();
    }

    void LoadQuests() => quests = LoadQuests(rankgame.RankGameSeasonNo);

    List<DB_RankGameQuest> LoadQuests(int season) =>
        Load<DB_RankGameQuest>(DB_RankGameQuest.SP_SelectAll, ("RankGameSeasonNo", season));

    /// <summary>
    /// Makes a season more than a month ahead the present one, with its points and claims. A clock far ahead has begun
    /// it, and until that month no other season would begin.
    /// </summary>
    public void ReturnFromFuture()
    {
        var now = LocalDateTime.UtcNow;
        if (rankgame.RankGameSeasonNo <= now.AddMonths(1).GetMonthID()) return;
        int season = now.GetMonthID();
        // Where this month's season had begun before, what it owed was posted when that clock ended it.
        foreach (var paid in LoadQuests(season))
        {
            paid.RewardState = 1;
            Store.Update_RankGameQuest(paid);
        }
        foreach (var quest in quests)
        {
            quest.RankGameSeasonNo = season;
            Store.Update_RankGameQuest(quest);
        }
        ChangeRankGamePoint(rankgame.RankGamePoint, season);
        LoadQuests();
    }

    /// <summary>Leaves RankGameMaxPoint alone: it marks the season's start, below which no rewards are paid.</summary>
    public void ChangeRankGamePoint(int point, int season)
    {
        rankgame.RankGamePoint = point;
        rankgame.RankGameSeasonNo = season;
        database?.UpdateAccountRankGame(rankgame);
    }

    /// <param name="season">The season of the reward; -1 = the account's current one.</param>
    public DB_RankGameQuest? GetQuestData(int score, int season = SeasonOfPoints)
    {
        if (season == SeasonOfPoints) season = rankgame.RankGameSeasonNo;
        return quests.Find(q => q.QuestID == score && q.RankGameSeasonNo == season);
    }

    /// <summary>Whether a reward counts as taken. Those below the points with which the season began do.</summary>
    public bool IsRewardReceived(RankSeasonQuestInfo info) =>
        info.RankScore < rankgame.RankGameMaxPoint || GetQuestData(info.RankScore) is { RewardState: not 0 };

    public bool IsEnableRecvReward(RankSeasonQuestInfo info) =>
        info.UIType == RankSeasonQuestInfo.EUIType.eNormal
        && !IsRewardReceived(info)
        && GetQuestData(info.RankScore) is { EventCount: not 0 };

    public List<RankSeasonQuestInfo> ClaimableRewards() =>
        GameInfoManager.Instance.quest.GetCurrentRankSeasonQuest(rankgame.RankGameSeasonNo)
            ?.FindAll(IsEnableRecvReward) ?? [];

    /// <summary>Marks the season rewards that the score has reached.</summary>
    public void UpdateQuest(int newScore, int season)
    {
        foreach (var info in GameInfoManager.Instance.quest.GetCurrentRankSeasonQuest(season) ?? [])
        {
            if (info.RankScore > newScore) continue;
            var quest = Find(info.RankScore);
            if (quest is null) quests.Add(quest = new() { AccountUID = accountUID, QuestID = info.RankScore });
            if (quest.RankGameSeasonNo == season && quest.EventCount == 1) continue;
            if (quest.RankGameSeasonNo != season) quest.RewardState = 0;
            quest.RankGameSeasonNo = season;
            quest.EventCount = 1;
            database?.Update_RankGameQuest(quest);
        }
    }

    /// <summary>Takes over a newer state of the row, and drops the rewards of other seasons.</summary>
    public void Merge(DB_AccountRankGame row)
    {
        rankgame = row;
        quests.RemoveAll(q => q.RankGameSeasonNo != row.RankGameSeasonNo);
    }

    public void MergeQuests(List<DB_RankGameQuest> rows)
    {
        foreach (var row in rows) Upsert(quests, Find(row.QuestID), row);
    }

    DB_RankGameQuest? Find(int questID) => quests.Find(q => q.QuestID == questID);
}
