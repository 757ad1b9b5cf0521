/*
 * Writes quest, achievement and mission progress into a fresh rich account and opens the window
 * that shows it. DailyQuests and Achievements walk the game's tables and ask a callback for the
 * state of each row, so an entry is little more than a rule from quest or group to progress.
 * Signing in has to come first, because it replaces the account that Goals reads, and the window
 * comes last.
 */
namespace Velmora.Play.Tests;

/// <summary>Daily quests, achievements and missions: under way, with the largest numbers, and finished.</summary>
static class QuestVisits
{
    /// <summary>
    /// For achievements under way, group 4 has 4 * 5 % 9 = 2 claimed steps and 4 % 6 * 0.2 = 0.8 of
    /// the next one. Group 5 reaches a share of 1, a full step not yet claimed; the highest numbers
    /// use a share of 6, six times what the step needs.
    /// </summary>
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Daily quests under way", () => DailyQuests(quest => quest.ID switch
        {
            1 or 3 or 9 or 101 => (quest.Count, true),
            4 or 102 => (quest.Count, false),
            2 => (96, false),
            > 102 => (45, false),
            _ => (0, false),
        })),
        ("Daily quests done", () => DailyQuests(quest => (quest.Count, true))),
        ("Achievements under way", () => Achievements(group => (Claimed: group * 5 % 9, Share: group % 6 * 0.2))),
        ("Achievements highest", () => Achievements(_ => (7, 6))),
        ("Achievements done", () => Achievements(_ => (8, 1))),
        ("Missions under way", () => Missions(cleared: 7)),
        ("Missions done", () => Missions(cleared: 20)),
    ];

    static QuestInfoManager Quests => GameInfoManager.Instance.quest;
    static AccountAchieve Goals => GameDataManager.Instance.data.account.achieveData;

    static SceneObject? DailyQuests(Func<DailyQuestInfo, (int Count, bool IsClaimed)> stateOf)
    {
        RichAccount.SignIn();
        foreach (var quest in Quests.table_DailyQuest.GetCurrent().Values)
        {
            var (count, isClaimed) = stateOf(quest);
            Goals.Merge(new DB_DailyQuest { QuestID = quest.ID, EventCount = count, RewardState = isClaimed ? 1 : 0 });
        }
        // The rich account is not the server's, whose answer to a due reset would replace these rows.
        var inventory = GameDataManager.Instance.data.inventory;
        inventory.FindAutoRechargeItem(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)?.UseAll();
        return UISystem.Instance.Show("UIPopup_DailyQuest");
    }

    /// <param name="stateOf">The steps that are claimed, and how much of the next one is done.</param>
    static SceneObject? Achievements(Func<long, (long Claimed, double Share)> stateOf)
    {
        RichAccount.SignIn();
        foreach (long group in AchieveChain.GroupIDs())
        {
            var (claimed, share) = stateOf(group);
            // The share refers to the first unclaimed step, hence claimed + 1. Past the last step
            // there is no info and the count becomes 0. The cast cuts off fractions: 0.2 of 7 is
            // 1.4 and gives 1.
            long count = (long)(share * (Quests.GetAchieveInfo(group, claimed + 1)?.GetCountFactor() ?? 0));
            Goals.Merge(new DB_Achieve { AchieveGroupID = group, AchieveCount = count, RewardCount = claimed });
        }
        return UISystem.Instance.Show("UIPopup_Achieve");
    }

    static SceneObject? Missions(int cleared)
    {
        RichAccount.SignIn();
        GameDataManager.Instance.currentChar.ClearMissionID = cleared;
        return UISystem.Instance.Show("UIPopup_Mission");
    }
}
