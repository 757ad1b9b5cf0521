namespace Velmora.NetLink;

/// <summary>
/// Shares something out between remote networks, so that none of them takes all. This program itself has no limit.
/// Thread-safe.
/// </summary>
/// <param name="each">How much one network may have at a time.</param>
/// <param name="inAll">How much all of them together may have.</param>
public sealed class Quota(long each, long inAll)
{
    public static Quota Unlimited { get; } = new(long.MaxValue, long.MaxValue);

    /// <summary>Raised when somebody gets nothing.</summary>
    public event Action<RemoteNetwork>? Refused;

    readonly Lock gate = new();
    readonly Dictionary<RemoteNetwork, long> taken = [];
    long sum;

    /// <returns>False when there is not that much left.</returns>
    public bool TryTake(RemoteNetwork by, long amount = 1)
    {
        if (by.IsThisProgram || amount == 0 || this == Unlimited) return true;
        lock (gate)
        {
            long own = taken.GetValueOrDefault(by);
            if (amount <= each - own && amount <= inAll - sum)
            {
                taken[by] = own + amount;
                sum += amount;
                return true;
            }
        }
        Refused?.Invoke(by);
        return false;
    }

    public void GiveBack(RemoteNetwork by, long amount = 1)
    {
        if (by.IsThisProgram || amount == 0 || this == Unlimited) return;
        lock (gate)
        {
            sum -= amount;
            if ((taken[by] -= amount) == 0) taken.Remove(by);
        }
    }

    /// <summary>
    /// Gives one back after a second. With it a quota of connections also bounds how many a network opens in a second.
    /// </summary>
    public async void GiveBackLater(RemoteNetwork by)
    {
        await Task.Delay(TimeSpan.FromSeconds(1));
        GiveBack(by);
    }
}
