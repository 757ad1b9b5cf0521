namespace Velmora.NetLink;

/// <summary>A way for bytes between a client and a server. Its streams keep the order, and may break at any moment.</summary>
public interface ICarrier
{
    /// <summary>Throws an <see cref="IOException"/> when nobody is reached.</summary>
    Task<Stream> Connect(string address, int port, CancellationToken abort);

    /// <summary>From now on hands over the stream of every client that comes, each on a thread of its own.</summary>
    /// <param name="port">0 = any that is free.</param>
    IListener Listen(int port, Action<Stream> arrived);
}

/// <summary>An open port; to dispose it closes it. Streams that were handed over live on.</summary>
public interface IListener : IDisposable
{
    int Port { get; }
}
