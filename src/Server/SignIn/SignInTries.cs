using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>
/// Limits password guessing. A network has five tries at an address in five minutes, so that a stranger locks out only
/// himself. All networks together have more, and so has one that tries many addresses. Thread-safe.
/// </summary>
public sealed class SignInTries(Func<DateTime> clock)
{
    const int OfNetworkAtAddress = 5, OfNetwork = 100, AtAddress = 100;
    static readonly TimeSpan span = TimeSpan.FromMinutes(5);

    readonly record struct Subject(RemoteNetwork? From, string? Email);

    readonly Lock gate = new();
    readonly Dictionary<Subject, (int Count, DateTime First)> tries = [];
    DateTime lastClearing;

    /// <summary>Checks and counts in one step, so that tries sent at the same time can't pass the limit.</summary>
    /// <returns>False when there were too many.</returns>
    public bool Take(string email, RemoteNetwork from = default)
    {
        lock (gate)
        {
            if (!IsRecent(lastClearing)) Clear();
            var counted = SubjectsOf(email, from);
            if (counted.Any(one => Recent(one.Subject).Count >= one.Limit)) return false;
            foreach (var (subject, _) in counted) Change(subject, 1);
            return true;
        }
    }

    /// <summary>Takes back a try that was never judged.</summary>
    public void GiveBack(string email, RemoteNetwork from = default)
    {
        lock (gate)
            foreach (var (subject, _) in SubjectsOf(email, from)) Change(subject, -1);
    }

    /// <summary>
    /// Forgets the network's tries at the address. Call it after the right password. It still counts as work that the
    /// network has caused.
    /// </summary>
    public void Reset(string email, RemoteNetwork from = default)
    {
        var pair = Pair(email, from);
        lock (gate)
        {
            tries.Remove(pair);
            Change(pair with { From = null }, -1);
        }
    }

    /// <summary>Case is ignored, as it is in addresses.</summary>
    static Subject Pair(string email, RemoteNetwork from) => new(from, email.ToUpperInvariant());

    /// <summary>Whose tries are counted, and how many each has.</summary>
    static (Subject Subject, int Limit)[] SubjectsOf(string email, RemoteNetwork from)
    {
        var pair = Pair(email, from);
        if (from.IsThisProgram) return [(pair, OfNetworkAtAddress)];
        return
        [
            (pair, OfNetworkAtAddress), (pair with { Email = null }, OfNetwork), (pair with { From = null }, AtAddress),
        ];
    }

    (int Count, DateTime First) Recent(Subject subject) =>
        tries.TryGetValue(subject, out var known) && IsRecent(known.First) ? known : (0, clock());

    void Change(Subject subject, int change)
    {
        var (count, first) = Recent(subject);
        if (count + change > 0) tries[subject] = (count + change, first);
        else tries.Remove(subject);
    }

    void Clear()
    {
        lastClearing = clock();
        foreach (var (subject, (_, first)) in tries) if (!IsRecent(first)) tries.Remove(subject);
    }

    /// <summary>
    /// Whether a try still counts. Time is measured in both directions:
    /// a clock that was set back must not lock an address for longer.
    /// </summary>
    bool IsRecent(DateTime time) => (clock() - time).Duration() < span;
}
