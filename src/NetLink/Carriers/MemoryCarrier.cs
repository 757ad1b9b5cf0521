using System.Collections.Concurrent;

namespace Velmora.NetLink;

/// <summary>Carries within this process. The address says nothing, only the port.</summary>
public sealed class MemoryCarrier : ICarrier
{
    /// <summary>The one on which the game and its own server meet.</summary>
    public static MemoryCarrier Common { get; } = new();

    readonly ConcurrentDictionary<int, Listener> listeners = new();

    /// <summary>Of the ports that are given to those who ask for any.</summary>
    int last = 1 << 16;

    public Task<Stream> Connect(string address, int port, CancellationToken abort)
    {
        if (!listeners.TryGetValue(port, out var listener)) throw new IOException($"Nobody listens on {port} in this program");
        var (mine, theirs) = MemoryStreamEnd.Pair();
        _ = Task.Run(() => listener.Arrived(theirs), abort);
        return Task.FromResult<Stream>(mine);
    }

    public IListener Listen(int port, Action<Stream> arrived)
    {
        var listener = new Listener(this, port == 0 ? Interlocked.Increment(ref last) : port, arrived);
        return listeners.TryAdd(listener.Port, listener) ? listener : throw new IOException($"Somebody already listens on {port} in this program");
    }

    sealed record Listener(MemoryCarrier Carrier, int Port, Action<Stream> Arrived) : IListener
    {
        public void Dispose() => Carrier.listeners.TryRemove(new(Port, this));
    }
}
