namespace Velmora.NetLink;

/// <summary>
/// Opens byte streams between client and server. A stream keeps the order, but may break at any time.
/// </summary>
public interface ICarrier
{
    /// <summary>Connects to a server. Throws an <see cref="IOException"/> when none is listening.</summary>
    Task<Stream> Connect(string address, int port, CancellationToken abort);

    /// <summary>
    /// Starts listening. The callback gets each new client's stream and where it comes from, on a background thread.
    /// </summary>
    /// <param name="port">0 = any that is free.</param>
    IListener Listen(int port, Action<Stream, RemoteNetwork> arrived);
}

/// <summary>An open port. Disposing it stops listening; accepted streams stay open.</summary>
public interface IListener : IDisposable
{
    int Port { get; }
}
