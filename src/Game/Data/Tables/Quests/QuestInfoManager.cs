/*
 * Loads the tables of missions, achievements, daily quests, attendance and rank seasons, and
 * answers look-ups over them. InitCollection must run before anything else, as the tables are null
 * until then. It also derives a sorted mission list, a list of clear missions, the season groups
 * and the steps of each achievement group. These hold the rows visible at that moment, whereas
 * FindGroup and GetDailyQuestTotalExp read the tables at each call and follow later changes of the
 * open tags.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Data;

/// <summary>Quests, missions, achievements and attendance.</summary>
public sealed class QuestInfoManager : IGameInfoCollection
{
    List<QuestInfo> listQuestInfo = [];
    /// <summary>
    /// The steps by GroupID, each list sorted by Order.
    /// </summary>
    readonly Dictionary<long, List<AchieveInfo>> dicAchieve = [];
    SeasonGroups<RankSeasonQuestInfo> rankSeasons = SeasonGroups<RankSeasonQuestInfo>.None;

    public GameInfoLoader<QuestInfo> table { get; private set; } = null!;
    public GameInfoLoader<QuestSubInfo> subTable { get; private set; } = null!;
    public GameInfoLoader<WorldClearMissionInfo> worldClearMissionTable { get; private set; } = null!;
    public GameInfoLoader<AttendanceInfo> attendanceTable { get; private set; } = null!;
    public GameInfoLoader<AchieveInfo> table_Achieve { get; private set; } = null!;
    public GameInfoLoader<DailyQuestInfo> table_DailyQuest { get; private set; } = null!;
    public GameInfoLoader<RankSeasonQuestInfo> table_RankSeasonQuest { get; private set; } = null!;

    public List<WorldClearMissionInfo> lstClearMissionTable { get; private set; } = [];

    public void InitCollection()
    {
        table = GameInfoLoader<QuestInfo>.Load("quest");
        // The owner index is what QuestInfo.subQuest reads; without it FindByOwner returns null
        // for each mission.
        subTable = GameInfoLoader<QuestSubInfo>.Load("questsub", byOwner: true);
        worldClearMissionTable = GameInfoLoader<WorldClearMissionInfo>.Load("worldclearmission");
        attendanceTable = GameInfoLoader<AttendanceInfo>.Load("attendance");
        table_Achieve = GameInfoLoader<AchieveInfo>.Load("Achieve", byOwner: true);
        table_DailyQuest = GameInfoLoader<DailyQuestInfo>.Load("DailyQuest", byOwner: true);
        table_RankSeasonQuest = GameInfoLoader<RankSeasonQuestInfo>.Load("RankSeasonQuest");

        // GetNextQuest takes the first match in this list, so sorting by id is what makes it the
        // nearest mission in the chain.
        listQuestInfo = [.. table.GetCurrent().Values.OrderBy(q => q.ID)];
        lstClearMissionTable = [.. worldClearMissionTable.GetCurrent().Values];
        // Negating the score turns the ascending sort around: 100 and 300 become -100 and -300, so
        // 300 comes first. The groups keep the order of the file, and the first whose limit
        // reaches the season wins: with limits 3 and 6, season 4 gets the group of 6, and so does
        // season 9, as the last group.
        rankSeasons = new(table_RankSeasonQuest, q => q.LimitSeason, q => -q.RankScore);
        IndexAchievements();
    }

    /// <summary>Notes which group each action counts for: the first one that names it.</summary>
    void IndexAchievements()
    {
        for (var action = AchieveActionType.eNone; action < AchieveActionType.eCount; action++)
        {
            // An action that no row names yields -1, which normally has no owner entry and is
            // passed over. If groups 5 and 8 both count an action and 5 comes first in the file,
            // this action indexes only 5. Several actions may lead to one group, hence TryAdd.
            long group = FindGroup(action);
            if (table_Achieve.FindByOwner(group) is { } steps)
                dicAchieve.TryAdd(group, [.. steps.OrderBy(s => s.Order)]);
        }
    }

    // ---- missions ----

    /// <summary>The hero's next mission after that one; null at the end of the chain.</summary>
    public QuestInfo? GetNextQuest(long lastQuest, EHeroType eHeroType_) =>
        listQuestInfo.Find(q => q.ID > lastQuest && (q.HeroType == EHeroType.eCommon || q.HeroType == eHeroType_));

    /// <summary>The chapter's mission for this hero, or else the one for any hero.</summary>
    public WorldClearMissionInfo? FindWorldClearMission(EWorld eWorld, int chapterNo_, EHeroType eMyChar)
    {
        var ofChapter = lstClearMissionTable.FindAll(m => m.World == (int)eWorld && m.StageNo == chapterNo_);
        // Without a row for this hero the chapter's first row in the file is taken, whatever its
        // HeroType; null means that the chapter has no row.
        return ofChapter.Find(m => m.HeroType == eMyChar) ?? ofChapter.FirstOrDefault();
    }

    /// <summary>The missions that bring a new hero.</summary>
    public List<WorldClearMissionInfo> GetRewardHeroMission() => lstClearMissionTable.FindAll(m => m.rewardHero != 0);

    // ---- achievements ----

    /// <summary>The group of achievements that counts this action; -1 = none does.</summary>
    public static long GetAchieveGroupID(AchieveActionType actionType_) =>
        GameInfoManager.Instance.quest.FindGroup(actionType_);

    long FindGroup(AchieveActionType action) =>
        table_Achieve.GetCurrent().Values.FirstOrDefault(a => a.ActionType == action)?.GroupID ?? -1;

    /// <summary>
    /// An unknown group is logged, but a missing step is not: asking for step 4 of a group with 3
    /// steps quietly gives null, which tells the caller that the group has ended.
    /// </summary>
    public AchieveInfo? GetAchieveInfo(long groupID_, long order_)
    {
        if (dicAchieve.TryGetValue(groupID_, out var steps)) return steps.Find(s => s.Order == order_);
        Debug.LogError($"AchieveInfo를 찾을 수 없음. GroupID : {groupID_}, Order : {order_}");
        return null;
    }

    /// <summary>
    /// Returns the very list that GetAchieveInfo searches, so callers must not change it.
    /// </summary>
    public List<AchieveInfo>? GetAchieveInfoGroup(long groupID_)
    {
        if (dicAchieve.TryGetValue(groupID_, out var steps)) return steps;
        Debug.LogError($"AchieveInfo를 찾을 수 없음. GroupID : {groupID_}");
        return null;
    }

    // ---- the day and the season ----

    /// <summary>How many daily points fill the progress bar.</summary>
    public int GetDailyQuestTotalExp() =>
        table_DailyQuest.GetCurrent().Values.LastOrDefault(q => q.ActionType == AchieveActionType.eDailyQuestExp)?.Count
            ?? 0;

    /// <summary>The rewards of a season, the highest score first.</summary>
    public List<RankSeasonQuestInfo>? GetCurrentRankSeasonQuest(long curSeason_) => rankSeasons.Of(curSeason_);

    /// <summary>
    /// The score must equal a row's RankScore; with rows for 100 and 300, a score of 250 gives
    /// null.
    /// </summary>
    public RankSeasonQuestInfo? GetRankSeasonQuest(long curSeason_, int score_) =>
        GetCurrentRankSeasonQuest(curSeason_)?.Find(q => q.RankScore == score_);
}
