using Velmora.Data;

namespace Velmora.Account;

/// <summary>The account's points in the rank game, and the rewards of the season that they have reached. Seasons are months.</summary>
public sealed class AccountRankGameData : AccountPart
{
    const int SeasonOfPoints = -1;

    public DB_AccountRankGame rankgame = new();
    public List<DB_RankGameQuest> quests = [];

    public AccountRankGameData() { }
    public AccountRankGameData(long accountUID, IDatabase? database) : base(accountUID, database)
    {
        if (database is null) return;
        int season = LocalDateTime.UtcNow.GetMonthID();
        rankgame = Load<DB_AccountRankGame>(DB_AccountRankGame.SP_Select).FirstOrDefault() ?? new() { AccountUID = accountUID };
        // A clock that is set back brings no old season back: the next one would take points once more and pay its rewards again.
        if (rankgame.RankGameSeasonNo < season) ChangeRankGamePoint(rankgame.GetRankGamePoint(season), season);
        quests = Load<DB_RankGameQuest>(DB_RankGameQuest.SP_SelectAll, ("RankGameSeasonNo", rankgame.RankGameSeasonNo));
    }

    /// <summary>The best points stay: they tell where the season began, and what lies below is no reward of it.</summary>
    public void ChangeRankGamePoint(int point, int season)
    {
        (rankgame.RankGamePoint, rankgame.RankGameSeasonNo) = (point, season);
        database?.UpdateAccountRankGame(rankgame);
    }

    /// <param name="season">-1 = that of the points.</param>
    public DB_RankGameQuest? GetQuestData(int score, int season = SeasonOfPoints)
    {
        if (season == SeasonOfPoints) season = rankgame.RankGameSeasonNo;
        return quests.Find(q => q.QuestID == score && q.RankGameSeasonNo == season);
    }

    /// <summary>Marks what the points have reached in this season.</summary>
    public void UpdateQuest(int newScore, int season)
    {
        foreach (var info in GameInfoManager.Instance.quest.GetCurrentRankSeasonQuest(season) ?? [])
        {
            if (info.RankScore > newScore) continue;
            var quest = Find(info.RankScore);
            if (quest is null) quests.Add(quest = new() { AccountUID = accountUID, QuestID = info.RankScore });
            if (quest.RankGameSeasonNo == season && quest.EventCount == 1) continue;
            if (quest.RankGameSeasonNo != season) quest.RewardState = 0;
            (quest.RankGameSeasonNo, quest.EventCount) = (season, 1);
            database?.Update_RankGameQuest(quest);
        }
    }

    /// <summary>What an earlier season reached has no use any more.</summary>
    public void Merge(DB_AccountRankGame row)
    {
        rankgame = row;
        quests.RemoveAll(q => q.RankGameSeasonNo != row.RankGameSeasonNo);
    }

    public void MergeQuests(List<DB_RankGameQuest> rows)
    {
        foreach (var row in rows)
            if (Find(row.QuestID) is { } own) own.CopyFrom(row);
            else quests.Add(row);
    }

    DB_RankGameQuest? Find(int questID) => quests.Find(q => q.QuestID == questID);
}
