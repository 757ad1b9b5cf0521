namespace Velmora.Server;

/// <summary>Limits password guessing: after five tries an address is locked for five minutes. Thread-safe.</summary>
public sealed class SignInTries(Func<DateTime> clock)
{
    const int Limit = 5;
    static readonly TimeSpan lockTime = TimeSpan.FromMinutes(5);

    readonly Lock gate = new();
    readonly Dictionary<string, (int Count, DateTime Last)> tries = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Checks and counts in one step, so that tries sent at the same time can't pass the limit.</summary>
    /// <returns>False while the address is locked.</returns>
    public bool Take(string email)
    {
        lock (gate)
        {
            int count = tries.TryGetValue(email, out var before) && IsRecent(before.Last) ? before.Count : 0;
            if (count >= Limit) return false;
            tries[email] = (count + 1, clock());
            return true;
        }
    }

    /// <summary>Forgets the address's tries. Call it after the right password.</summary>
    public void Reset(string email)
    {
        lock (gate) tries.Remove(email);
    }

    /// <summary>
    /// Whether a try still counts. Time is measured in both directions:
    /// a clock that was set back must not lock an address for longer.
    /// </summary>
    bool IsRecent(DateTime time) => (clock() - time).Duration() < lockTime;
}
