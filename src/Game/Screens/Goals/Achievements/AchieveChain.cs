using Velmora.Account;
using Velmora.Data;

namespace Velmora.Screens;

/// <summary>How far the account is in one chain of achievements, at the moment when it was read.</summary>
/// <param name="Count">How often its action was done.</param>
/// <param name="Claimed">The number of steps whose reward is taken.</param>
/// <param name="Step">The step after those; none when the chain is finished.</param>
public readonly record struct AchieveChain(long GroupID, long Count, long Claimed, AchieveInfo? Step)
{
    static QuestInfoManager Quests => GameInfoManager.Instance.quest;

    /// <summary>The chains, one for each action that has one, in the order of the actions.</summary>
    public static List<long> GroupIDs() =>
        [.. Enum.GetValues<AchieveInfo.AchieveActionType>()
            .Select(QuestInfoManager.GetAchieveGroupID)
            .Where(id => id >= 0)];

    public static AchieveChain Of(long groupID)
    {
        var own = GameDataManager.Instance.data.account.achieveData.Find(groupID);
        long claimed = own?.RewardCount ?? 0;
        return new(groupID, own?.AchieveCount ?? 0, claimed, Quests.GetAchieveInfo(groupID, claimed + 1));
    }

    public List<AchieveInfo> Steps => Quests.GetAchieveInfoGroup(GroupID) ?? [];

    /// <summary>How far the present step is: 1 at its goal, and more beyond it.</summary>
    public float Progress => Step?.GetCountFactor() is > 0 and var goal ? (float)Count / goal : 0;
}
