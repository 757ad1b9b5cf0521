/*
 * Loads rewards and their sub-rows, and finds a reward by its id or through an index of string
 * keys. InitCollection must run before any lookup, as the tables are null until then. The sub-rows
 * are loaded by owner, so that a reward can find its own by RewardID.
 */
namespace Velmora.Data;

/// <summary>The tables of rewards, and what monsters drop.</summary>
public sealed partial class RewardManager : IGameInfoCollection
{
    Dictionary<string, RewardInfo> stringKeyTable = [];

    public GameInfoLoader<RewardInfo> table { get; private set; } = null!;
    public GameInfoLoader<RewardSubInfo> subTable { get; private set; } = null!;

    public void InitCollection()
    {
        OpenTagManager.onChange += RebuildStringKeyTable;
        table = GameInfoLoader<RewardInfo>.Load("reward");
        subTable = GameInfoLoader<RewardSubInfo>.Load("rewardsub", byOwner: true);
        RebuildStringKeyTable();
    }

    /// <summary>
    /// Builds a new index instead of editing the old one, so keys that are gone don't linger.
    /// </summary>
    public void RebuildStringKeyTable() =>
        stringKeyTable = table.IndexBy(reward => reward.StringKey, reward => reward.StringKey != "");

    /// <summary>Readies all rewards for their first draw. A stage does so while it loads.</summary>
    public void Prepare()
    {
        foreach (var reward in table.GetCurrent().Values) reward.Prepare();
    }

    public RewardInfo? GetRewardInfo(long id) => table.Find(id);

    /// <summary>
    /// A null, empty or unknown key gives null.
    /// </summary>
    public RewardInfo? GetRewardInfo(string? stringKey) =>
        string.IsNullOrEmpty(stringKey) ? null : stringKeyTable.GetValueOrDefault(stringKey);
}
