/*
 * Checks what players work towards: quests, world missions, attendance, achievements, daily
 * quests, season quests and the battle pass. CheckGoals goes through the tables one by one and
 * ends with CheckSeasons for the last two. Texts, items, rewards and pictures are looked up
 * through names. Since names lets an id of 0 or an empty key pass as "none", rows that must give
 * something have a rule for that as well.
 */
using Velmora.Data;
using static Velmora.Data.AchieveInfo.AchieveActionType;

namespace Velmora.ContentBuilder.Tables;

sealed partial class RowRules
{
    void CheckGoals()
    {
        var quests = tables.quest;
        Each("quest", quests.table, quest =>
        [
            names.Text($"{quest.ID}_QuestName", Line),
            Unless(quest.subQuest is not null, "no row of questsub tells what it asks for"),
            .. quest.rewards.Select(reward => names.Item(reward.ItemID)),
        ]);
        Each("worldclearmission", quests.worldClearMissionTable, mission =>
        [
            names.Text($"{mission.ID}_WorldClearMissionName", Line),
            .. mission.rewards.Select(reward => names.Item(reward.ItemID)),
        ]);
        // The item's id alone is not enough: a count of 0 would leave the day empty.
        Each("attendance", quests.attendanceTable, day =>
        [
            names.Item(day.ItemID),
            Unless(day.ItemCount > 0, "ItemCount: it gives nothing"),
        ]);
        // Steps of a group must ask for ever more. The step before is looked up by Order - 1; if
        // it is missing, the comparison with null is false and the mistake is told. After a step
        // that asks for 20, one that asks for 20 again fails and 21 passes.
        Each("Achieve", quests.table_Achieve, step =>
        [
            names.Text(step.nameKey, Title),
            names.Text(step.descKey, Line),
            names.Reward(step.RewardStringKey),
            names.Item(step.RewardItemID),
            Unless(step.Order == 1 || quests.GetAchieveInfo(step.GroupID, step.Order - 1)?.Param0 < step.Param0,
                "Order, Param0: the step before it is missing or asks for more"),
        ]);
        // A task may give an item, a reward or both. It must also add to the day's points, except
        // for the tasks that are themselves fulfilled by those points.
        Each("DailyQuest", quests.table_DailyQuest, task =>
        [
            names.Text($"{task.ID}_DailyQuestTitle", Line),
            names.Item(task.ItemID),
            names.Reward(task.RewardName),
            Unless(task.ItemID > 0 || task.RewardName != "", "it brings nothing"),
            Unless(task.ActionType is not (eAccountLevel or eCharacterLevel or eAccountAbility),
                "ActionType: levels are not counted by the day"),
            Unless(task.ActionType == eDailyQuestExp || GivesPoints(task),
                "RewardActionType: it gives no points"),
        ]);
        CheckSeasons();
    }

    /// <summary>
    /// Both are needed: the right kind of reward and a count above zero.
    /// </summary>
    static bool GivesPoints(DailyQuestInfo task) =>
        task is { RewardActionType: eDailyQuestExp, RewardActionCount: > 0 };

    void CheckSeasons()
    {
        // Only steps of the normal kind must bring something; for other kinds an empty reward is
        // accepted.
        Each("RankSeasonQuest", tables.quest.table_RankSeasonQuest, step =>
        [
            names.Text(step.nameKey, Title),
            names.Text(step.descKey, Line),
            names.Picture(step.ImagePath),
            names.Item(step.RewardItemID),
            names.Reward(step.RewardKey),
            Unless(step.UIType != RankSeasonQuestInfo.EUIType.eNormal || step.RewardItemID > 0 || step.RewardKey != "",
                "it brings nothing"),
        ]);
        // All three tracks must be filled at every level, which is stricter than the item checks
        // above the rule, where 0 passes.
        Each("BattlePass", tables.battlePass.table, level =>
        [
            names.Item(level.FreeRewardID),
            names.Item(level.CashRewardID),
            names.Item(level.SpecialRewardID),
            Unless(level is { FreeRewardID: > 0, CashRewardID: > 0, SpecialRewardID: > 0 },
                "an empty track locks all later levels"),
        ]);
    }
}
