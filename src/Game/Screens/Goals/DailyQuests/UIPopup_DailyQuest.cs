using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Today's open tasks, below the bar of the points that they bring and its milestones.</summary>
public sealed class UIPopup_DailyQuest : UIPopup
{
    [Authored] public LayoutGroup grid = null!;
    [Authored] public UIComponent_DailyQuest_GridItem gridTemplate = null!;

    /// <summary>The day's points, as a bar and as a number.</summary>
    [Authored] public Bar progress = null!;
    [Authored] public CountedText totalScore = null!;

    /// <summary>The milestones on the bar, from the left.</summary>
    [Authored] public List<UIComponent_DailyQuest_RewardButton> lstRewardButton = [];

    /// <summary>The time until the next day's quests.</summary>
    [Authored] public RemainTimeText remianTime = null!;

    /// <summary>What is shown when all tasks are claimed, and until then.</summary>
    [Authored] public SceneObject goComplete = null!, goIng = null!;

    /// <summary>The effect that plays when points are gained.</summary>
    [Authored] public SceneObject scoreBurst = null!;
    [Authored] public AudioInstance audioScore = null!;

    readonly ZDataFlagChecker dcDailyQuestChange = new(-1);
    long? shownScore;

    /// <summary>A claim is on its way and not shown yet. The rows are out of date meanwhile.</summary>
    bool isClaiming;

    static TotalGameData Data => GameDataManager.Instance.data;
    static QuestInfoManager Quests => GameInfoManager.Instance.quest;

    protected override void OnStarted()
    {
        ClientSession.Instance.RESET_DAILY_DATA_IF_NEED();
        _UpdateUIs();
    }

    protected override void OnFrame()
    {
        // The points arrive after the reward's box has closed, so that the player sees the bar fill.
        if (!MessageBoxes.IsAnyOpen && dcDailyQuestChange.Check(Data.dfDailyQuestChange)) _UpdateUIs();
    }

    void Claim(long questID)
    {
        if (isClaiming) return;
        isClaiming = true;
        ClientSession.Instance.Send_DAILY_QUEST_REWARD_REQ(questID, onFail: () => isClaiming = false);
    }

    // ---- what it shows ----

    void _UpdateUIs()
    {
        dcDailyQuestChange.Check(Data.dfDailyQuestChange);
        isClaiming = false;
        _UpdateRemianTime();
        ShowScore();

        var all = Quests.table_DailyQuest.GetCurrent().Values.Select(StateOf).ToList();
        ShowMilestones(all.FindAll(IsMilestone));
        ShowTasks(all.FindAll(quest => !IsMilestone(quest) && quest.RewardState == 0));
    }

    /// <summary>The state of a quest. One without a row has not been begun.</summary>
    static DB_DailyQuest StateOf(DailyQuestInfo quest) =>
        Data.account.achieveData.FindDailyQuest(quest.ID) ?? new() { QuestID = quest.ID };

    static bool IsMilestone(DB_DailyQuest quest) =>
        quest.info?.ActionType == AchieveInfo.AchieveActionType.eDailyQuestExp;

    void _UpdateRemianTime() =>
        remianTime.SetNextReset(Data.inventory.FindAutoRechargeItem(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST));

    void ShowScore()
    {
        long score = Data.account.achieveData.GetDailyQuestExp(), total = Quests.GetDailyQuestTotalExp();
        totalScore.Show(score);
        progress.Value = total > 0 ? (float)score / total : 0;
        if (score > shownScore)
        {
            scoreBurst.Active = true;
            AudioInstance.Play2D(audioScore);
        }
        shownScore = score;
    }

    void ShowMilestones(List<DB_DailyQuest> milestones)
    {
        foreach (var (i, button) in lstRewardButton.Index())
        {
            button.SetVisible(i < milestones.Count);
            if (i < milestones.Count) button.SetData(milestones[i], Claim);
        }
    }

    void ShowTasks(List<DB_DailyQuest> tasks)
    {
        tasks.Sort(SortQuest);
        // The rows are bound to ids, which outlast the account's rows.
        var rows = grid.Rebuild(gridTemplate.Object, tasks.ConvertAll(task => task.QuestID));
        foreach (var (i, row) in rows.Index()) row.Get<UIComponent_DailyQuest_GridItem>()?.SetData(tasks[i], Claim);
        goComplete.Active = tasks.Count == 0;
        goIng.Active = tasks.Count > 0;
    }

    /// <summary>Orders quests: what is nearest to its goal comes first.</summary>
    public static int SortQuest(DB_DailyQuest a, DB_DailyQuest b) =>
        (b.progress, a.info?.DisplayOrder).CompareTo((a.progress, b.info?.DisplayOrder));
}
