using System.Collections.Concurrent;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>
/// The log of what clients do. Each line tells where its client is. When one network causes a flood of lines, few are
/// written, with the number of those that were left out.
/// </summary>
sealed class ClientLog
{
    readonly Lines infos = new(), warnings = new();
    readonly Allowance exceptions = NewAllowance();

    static Allowance NewAllowance() => new(500, pause: TimeSpan.FromSeconds(2));

    public void Info(RemoteNetwork from, string line) => infos.Write(from, line, static line => Debug.Log(line));
    public void Warn(RemoteNetwork from, string line) =>
        warnings.Write(from, line, static line => Debug.LogWarning(line));

    /// <summary>Notes an error of the server's own that a client has brought about.</summary>
    public void Exception(RemoteNetwork from, Exception e)
    {
        if (exceptions.TryUse(from)) FileTroubles.Log(e);
    }

    sealed class Lines
    {
        readonly Allowance allowance = NewAllowance();
        readonly ConcurrentDictionary<RemoteNetwork, int> leftOut = [];

        public void Write(RemoteNetwork from, string line, Action<string> write)
        {
            if (from.IsThisProgram) write(line);
            else if (!allowance.TryUse(from)) leftOut.AddOrUpdate(from, 1, static (_, count) => count + 1);
            else if (!leftOut.TryRemove(from, out int count)) write($"{line} [{from}]");
            else write($"{line} [{from}, {count} more lines left out]");
        }
    }
}
