using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>How a run ended and what the server paid for it: all that the result windows show.</summary>
public sealed record RunResult
{
    /// <summary>The server's tag on the rewards of a first clear.</summary>
    public const string FirstClearTag = "misssion";

    /// <summary>The server's tag on the boss's equipment.</summary>
    const string BossTag = "boss_equip";

    public EGameEndReason endReason { get; init; }
    public long charUID { get; init; }

    /// <summary>The changes that the end of the run has brought. They are merged into the account already.</summary>
    public required AssetChangeData assetChanges { get; init; }

    public bool showNewRecord { get; init; }

    /// <summary>The run that has ended, with the server's totals as its history.</summary>
    public required StagePlayData playData { get; init; }

    /// <summary>The account's total experience before the run was paid.</summary>
    public long oldAccountExp { get; init; }

    /// <inheritdoc cref="oldAccountExp"/>
    public long oldCharExp { get; init; }

    /// <summary>The account's points in rank games before the run was paid.</summary>
    public DB_AccountRankGame? oldAccountRankGameData { get; init; }

    /// <summary>The player's place on the board after the run.</summary>
    public RankData? rank { get; init; }

    /// <summary>The hero whom the run has unlocked, as the number of an <see cref="EHeroType"/>; -1 = none.</summary>
    public int newHeroType { get; init; } = -1;

    /// <summary>The item that was won on a special card, after the run was paid; none if there was none.</summary>
    public DB_Item? extraItem { get; init; }

    public bool IsWon => endReason == EGameEndReason.Win;

    public List<DB_Item> BossItems() => assetChanges.GetObtainedItem(BossTag);

    public List<DB_Item> FirstClearRewards() => assetChanges.GetObtainedItem(FirstClearTag);

    /// <summary>All rewards but those of a first clear.</summary>
    public List<DB_Item> Rewards()
    {
        List<DB_Item> rewards = [.. assetChanges.listObtainedItem, .. BossItems()];
        if (extraItem is not null) rewards.Add(extraItem);
        return rewards;
    }
}
