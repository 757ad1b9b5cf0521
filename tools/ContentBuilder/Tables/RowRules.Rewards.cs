/*
 * Checks rewards and their parts row by row through Each; since a part can give a further reward
 * by Give_RewardKey, rewards form a graph, which LeadsTo searches for loops.
 */
using Velmora.Data;

namespace Velmora.ContentBuilder.Tables;

sealed partial class RowRules
{
    void CheckRewards()
    {
        Each("reward", tables.reward.table, reward =>
        [
            names.Picture(reward.IconPath),
            reward.Grade == EItemGrade.eEnd ? null : names.Text($"{reward.ID}_Name", Title),
            Unless(reward.GetSubInfos() is { Count: > 0 }, "it holds nothing"),
            Unless(!LeadsTo(reward, reward, []), "it holds itself"),
            Unless(tables.item.table.Find(reward.ID) is null, "ID: an item has the same, and they share their texts"),
        ]);
        Each("rewardsub", tables.reward.subTable, part =>
        [
            names.Item(part.Give_ItemID),
            names.Reward(part.Give_RewardKey),
            names.Families(part.RuleBaseTag),
            Unless(tables.reward.GetRewardInfo(part.RewardID) is not null,
                $"RewardID: there is no reward {part.RewardID}"),
            Unless(part.Give_ItemID > 0 || part.Give_RewardKey != "" || part.HaveTags, "it gives nothing"),
            Unless(part.Drop_Rate > 0 || part.RandomPick_Ratio > 0 || IsChosen(part),
                "Drop_Rate, RandomPick_Ratio: it is never given"),
        ]);
    }

    /// <summary>
    /// Searches depth first for a way back to goal: if A gives B and B gives A, the search from A
    /// finds A by way of B. The set of seen IDs ends a loop that goal is not part of; that one is
    /// told at the rewards inside it. Keys that name no reward are dropped.
    /// </summary>
    bool LeadsTo(RewardInfo reward, RewardInfo goal, HashSet<long> seen) =>
        (reward.GetSubInfos() ?? [])
        .Select(part => tables.reward.GetRewardInfo(part.Give_RewardKey))
        .OfType<RewardInfo>()
        .Any(next => next == goal || (seen.Add(next.ID) && LeadsTo(next, goal, seen)));

    /// <summary>
    /// Parts of a select box need neither a rate nor a ratio. An unknown RewardID gives null here,
    /// hence false.
    /// </summary>
    bool IsChosen(RewardSubInfo part) => tables.reward.GetRewardInfo(part.RewardID)?.Type == ERewardType.eSelectBox;
}
