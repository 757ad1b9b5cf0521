using System.Collections.Concurrent;

namespace Velmora.NetLink;

/// <summary>Carries connections within this process. The address is ignored; only the port counts.</summary>
public sealed class MemoryCarrier : ICarrier
{
    /// <summary>The carrier that the game and its built-in server share.</summary>
    public static MemoryCarrier Common { get; } = new();

    readonly ConcurrentDictionary<int, Listener> listeners = new();

    /// <summary>The last port that was assigned for a request of port 0.</summary>
    int last = 1 << 16;

    public Task<Stream> Connect(string address, int port, CancellationToken abort)
    {
        if (!listeners.TryGetValue(port, out var listener))
            throw new IOException($"Nobody listens on {port} in this program");
        var (mine, theirs) = MemoryStreamEnd.Pair();
        _ = Task.Run(() => listener.Arrived(theirs, default), abort);
        return Task.FromResult<Stream>(mine);
    }

    public IListener Listen(int port, Action<Stream, RemoteNetwork> arrived)
    {
        var listener = new Listener(this, port == 0 ? Interlocked.Increment(ref last) : port, arrived);
        return listeners.TryAdd(listener.Port, listener)
            ? listener
            : throw new IOException($"Somebody already listens on {port} in this program");
    }

    sealed record Listener(MemoryCarrier Carrier, int Port, Action<Stream, RemoteNetwork> Arrived)
        : IListener
    {
        public void Dispose() => Carrier.listeners.TryRemove(new(Port, this));
    }
}
