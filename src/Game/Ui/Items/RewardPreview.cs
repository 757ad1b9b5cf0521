using System.Runtime.CompilerServices;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// The items that a promised reward shows, at the grade in which they will be given. They are in no inventory.
/// </summary>
public static class RewardPreview
{
    /// <summary>
    /// The items of each reward. They are rolled once, so that a
    /// reward looks the same at every redraw and in every window.
    /// </summary>
    static readonly ConditionalWeakTable<RewardInfo, List<DB_Item>> rolled = [];

    /// <summary>An item for show; none if there is no such item.</summary>
    /// <param name="grade">The grade, which is raised to the lowest that such items have.</param>
    public static DB_Item? Item(long itemID, long count, EItemGrade grade = EItemGrade.eNormal)
    {
        if (GameInfoManager.Instance.item.table.Find(itemID) is not { } info) return null;
        if (grade < info.ItemMinGrade) grade = info.ItemMinGrade;
        return new() { ItemUID = -1, ItemID = itemID, ItemCount = count, ItemGrade = grade };
    }

    /// <summary>The item in a letter; none for a letter without one.</summary>
    public static DB_Item? Enclosed(DB_AccountPost letter) =>
        Item(letter.ItemID, letter.ItemCount, (EItemGrade)letter.ItemGrade);

    /// <summary>All items of a reward; empty if there is no such reward.</summary>
    public static IReadOnlyList<DB_Item> All(string? rewardKey) =>
        GameInfoManager.Instance.reward.GetRewardInfo(rewardKey) is { } reward ? rolled.GetValue(reward, Roll) : [];

    /// <summary>The first item of a reward, for a place with one slot.</summary>
    public static DB_Item? First(string? rewardKey) => All(rewardKey) is [var first, ..] ? first : null;

    public static DB_Item? Of(DailyQuestInfo quest) => Item(quest.ItemID, quest.ItemCount) ?? First(quest.RewardName);

    static List<DB_Item> Roll(RewardInfo reward) =>
        [.. reward.GetRandomReward()
            .Select(item => Item(item.ItemID, item.ItemCount, item.ItemGrade))
            .OfType<DB_Item>()];
}
