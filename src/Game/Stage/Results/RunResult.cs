using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>How a run ended and what the server paid for it: all that the result windows show.</summary>
public sealed record RunResult
{
    /// <summary>The server's tags on the boss's equipment and on the rewards of a first clear.</summary>
    const string BossTag = "boss_equip", FirstClearTag = "misssion";

    public EGameEndReason endReason { get; init; }
    public long charUID { get; init; }

    /// <summary>Already merged into the account.</summary>
    public required AssetChangeData assetChanges { get; init; }

    public bool showNewRecord { get; init; }

    /// <summary>The run that has ended, with the server's totals as its history.</summary>
    public required StagePlayData playData { get; init; }

    /// <summary>Total experience before the run was paid.</summary>
    public long oldAccountExp { get; init; }

    /// <inheritdoc cref="oldAccountExp"/>
    public long oldCharExp { get; init; }

    public RankData? rank { get; init; }

    /// <summary>The <see cref="EHeroType"/> that the run has unlocked; -1 = none.</summary>
    public int newHeroType { get; init; } = -1;

    /// <summary>What was won on a special card, after the run was paid.</summary>
    public DB_Item? extraItem { get; init; }

    public bool IsWon => endReason == EGameEndReason.Win;

    public List<DB_Item> BossItems() => assetChanges.GetObtainedItem(BossTag);

    public List<DB_Item> FirstClearRewards() => assetChanges.GetObtainedItem(FirstClearTag);

    /// <summary>Everything but the rewards of a first clear.</summary>
    public List<DB_Item> Rewards()
    {
        List<DB_Item> rewards = [.. assetChanges.listObtainedItem, .. BossItems()];
        if (extraItem is not null) rewards.Add(extraItem);
        return rewards;
    }
}
