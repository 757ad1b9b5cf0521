using Velmora.Data;

namespace Velmora.Account;

/// <summary>An account's rank game points and season rewards. A season is a calendar month.</summary>
public sealed class AccountRankGameData : AccountPart
{
    const int SeasonOfPoints = -1;

    public DB_AccountRankGame rankgame = new();
    public List<DB_RankGameQuest> quests = [];

    int Season => rankgame.RankGameSeasonNo;

    public AccountRankGameData() { }

    /// <param name="firstSeason">When the game's first season began.</param>
    /// <param name="onSeasonEnd">Gets the rewards that were left unclaimed, if a season ends with this reading.</param>
    public AccountRankGameData(
        long accountUID, IDatabase? database, DateTime firstSeason = default,
        Action<List<RankSeasonQuestInfo>>? onSeasonEnd = null)
        : base(accountUID, database)
    {
        if (database is null) return;
        var now = LocalDateTime.UtcNow;
        int season = now.GetMonthID();
        rankgame = Load<DB_AccountRankGame>(DB_AccountRankGame.SP_Select).FirstOrDefault()
            ?? new() { AccountUID = accountUID };
        quests = Load<DB_RankGameQuest>(
            DB_RankGameQuest.SP_SelectAll, ("RankGameSeasonNo", rankgame.RankGameSeasonNo));
        // Before the first season it is this clock that is wrong, as after a battery has run out: the season goes on.
        bool goesOn = now < firstSeason && rankgame.RankGameSeasonNo > 0;
        if (rankgame.RankGameSeasonNo != season && !goesOn) Open(season, onSeasonEnd);
    }

    /// <summary>
    /// Opens this month's season. Each keeps its points and claims, so that it goes on as it was if a clock that was
    /// wrong is set right.
    /// </summary>
    void Open(int season, Action<List<RankSeasonQuestInfo>>? onSeasonEnd)
    {
        if (Season > 0) Keep(this);
        var kept = Load<DB_RankSeason>(DB_RankSeason.SP_Select)
            .ConvertAll(row => Json.Read<AccountRankGameData>(row.DataJSON)!);
        var known = kept.Find(its => its.Season == season);
        if (season > Season)
        {
            // Not only the last one: a clock that was ahead may have opened some in which the player was away.
            foreach (var begun in kept.Where(its => its.Season <= season)) PayUnclaimed(begun, onSeasonEnd);
            Begin(season, known);
        }
        else GoBackTo(season, known);
        foreach (var quest in quests)
        {
            quest.RankGameSeasonNo = season;
            Store.Update_RankGameQuest(quest);
        }
        ChangeRankGamePoint(rankgame.RankGamePoint, season);
    }

    /// <param name="known">
    /// The season as a clock that was ahead has left it. What was won and claimed in it counts.
    /// </param>
    void Begin(int season, AccountRankGameData? known)
    {
        int start = rankgame.GetRankGamePoint(season);
        quests = known?.quests ?? [];
        rankgame.RankGamePoint = Math.Max(DB_AccountRankGame.MIN_SCORE, start + (known?.rankgame.Won ?? 0));
    }

    void GoBackTo(int season, AccountRankGameData? known)
    {
        if (known is not null)
        {
            (rankgame, quests) = (known.rankgame, known.quests);
            return;
        }
        // A month of which nothing is known. What was won and reached since waits in the season that is left, and what
        // an earlier version has stored of this one was paid when it ended.
        rankgame.UndoSeasonStart();
        quests.AddRange(Load<DB_RankGameQuest>(DB_RankGameQuest.SP_SelectAll, ("RankGameSeasonNo", season)));
        foreach (var quest in quests) quest.RewardState = 1;
    }

    void PayUnclaimed(AccountRankGameData season, Action<List<RankSeasonQuestInfo>>? onSeasonEnd)
    {
        var unclaimed = season.ClaimableRewards();
        if (unclaimed.Count == 0) return;
        onSeasonEnd?.Invoke(unclaimed);
        foreach (var reward in unclaimed) season.GetQuestData(reward.RankScore)!.RewardState = 1;
        Keep(season);
    }

    void Keep(AccountRankGameData season)
    {
        using var connection = Store.GetConnection(0);
        connection.MergeSP(new DB_RankSeason
        {
            AccountUID = accountUID, RankGameSeasonNo = season.rankgame.RankGameSeasonNo, DataJSON = Json.Write(season),
        }, "");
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
