using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>
/// How often remote networks may do something: a number of times at once, and again after each pause. This program
/// itself may always. Thread-safe.
/// </summary>
sealed class Allowance(int atOnce, TimeSpan pause)
{
    const int FewNetworks = 1000;

    readonly Lock gate = new();

    /// <summary>When each network will have its whole allowance again, in milliseconds.</summary>
    readonly Dictionary<RemoteNetwork, long> wholeAgain = [];

    /// <summary>The number of networks above which those that have their whole allowance are forgotten.</summary>
    int crowd = FewNetworks;

    public bool TryUse(RemoteNetwork by)
    {
        if (by.IsThisProgram) return true;
        long now = Environment.TickCount64;
        long step = (long)pause.TotalMilliseconds;
        lock (gate)
        {
            long next = Math.Max(now, wholeAgain.GetValueOrDefault(by)) + step;
            if (next > now + atOnce * step) return false;
            wholeAgain[by] = next;
            if (wholeAgain.Count > crowd) Forget(now);
            return true;
        }
    }

    void Forget(long now)
    {
        foreach (var (network, time) in wholeAgain) if (time <= now) wholeAgain.Remove(network);
        crowd = Math.Max(FewNetworks, wholeAgain.Count * 2);
    }
}
