/*
 * Fills the DailyQuest table with two kinds of rows that work as a chain. A finished task rewards
 * an item and also eDailyQuestExp, and the milestones are quests that count this same action. Both
 * kinds pass through Add, which needs the row's ID to be set already.
 */
using static Velmora.Data.AchieveInfo.AchieveActionType;
using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>Daily quests: small tasks whose points fill a bar.</summary>
static class DailyQuests
{
    /// <param name="Points">The points that the task brings for the bar of the day.</param>
    sealed record Task(
        AchieveInfo.AchieveActionType Action, int Times, int Points, long Item, int Count, Localized Title);

    /// <summary>
    /// The points add up to 120 while the last milestone asks for 100, so a player can skip tasks
    /// worth 20 points. Keep the sum at 100 or more, or the bar can't be filled. Titles use {0}
    /// where Times is above 1.
    /// </summary>
    static readonly Task[] tasks =
    [
        new(eDungeonPlay, 3, 20, Gold, 2000, ("Set out on {0} adventures", "모험 {0}번 떠나기")),
        new(eKillMonster, 150, 20, Gold, 2000, ("Beat {0} foes, fairly", "적 {0}마리 정정당당히 물리치기")),
        new(eDungeonClear, 1, 15, Gems, 5, ("Win an adventure", "모험에서 한 번 이기기")),
        new(eEnchant, 3, 15, Gold, 1500, ("Level up gear {0} times", "장비 레벨 {0}번 올리기")),
        new(eSellItem, 3, 10, Gold, 1500, ("Take {0} old things apart", "낡은 물건 {0}개 분해하기")),
        new(eSurvivalPlay, 1, 10, Potions.Size(1), 2, ("Stay up for the Long Night", "긴 밤 새워 보기")),
        new(eElitePlay, 1, 10, Potions.Size(1), 2, ("Bother a champion on his day off", "쉬는 날의 챔피언 귀찮게 하기")),
        new(eBossOnlyDungeonPlay, 1, 10, Gold, 2000, ("Ask a boss for a rematch", "보스에게 재대결 신청하기")),
        new(eGacha, 1, 10, Gold, 1000, ("Rummage once", "한 번 뒤적거리기")),
    ];

    /// <summary>The milestones on the bar: points with what they bring. The last one fills it.</summary>
    static readonly (int Points, long Item, int Count)[] milestones =
        [(20, Gold, 3000), (40, Gems, 15), (60, Tickets.Play, 10), (80, Gems, 25), (100, Gems, 40)];

    public static void Write(Tables to)
    {
        foreach (var (no, task) in tasks.Index())
            Add(to, task.Title, new()
            {
                ID = no + 1, ActionType = task.Action, Count = task.Times,
                RewardActionType = eDailyQuestExp, RewardActionCount = task.Points,
                ItemID = task.Item, ItemCount = task.Count,
            });
        // Milestones take the IDs 101 to 105, clear of the tasks at 1 to 9. They share one title,
        // as only the number in it differs.
        foreach (var (no, (points, item, count)) in milestones.Index())
            Add(to, ("{0} points", "{0}점"), new()
            {
                ID = 101 + no, ActionType = eDailyQuestExp, Count = points, ItemID = item, ItemCount = count,
            });
    }

    static void Add(Tables to, Localized title, DailyQuestInfo row)
    {
        // The ID doubles as the place in the list, so tasks stand before milestones.
        row.DisplayOrder = (int)row.ID;
        to.DailyQuest.Add(row);
        // The ID makes the text key unique, as in "101_DailyQuestTitle".
        to.Say($"{row.ID}_DailyQuestTitle", title);
    }
}
