using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Velmora.DevTools;

/// <summary>One TCP connection that carries <see cref="BasicMessage"/>s. Its events may come on any thread.</summary>
public sealed class SocketClient : IDisposable
{
    readonly TcpClient tcp = new(AddressFamily.InterNetwork) { NoDelay = true };
    readonly Channel<byte[]> outbox = Channel.CreateUnbounded<byte[]>();
    readonly CancellationTokenSource disposal = new();

    public event Action? Connected;
    public event Action<BasicMessage>? Received;

    /// <summary>Raised with the reason when the peer has left or sent nonsense; not by <see cref="Dispose"/>.</summary>
    public event Action<string>? Closed;

    /// <exception cref="SocketException">Nobody listens there.</exception>
    public void Connect(IPEndPoint peer)
    {
        tcp.Connect(peer);
        var stream = tcp.GetStream();
        Connected?.Invoke();
        Task.Run(() => Receive(stream));
        Task.Run(() => Send(stream));
    }

    /// <summary>
    /// Queues a message and returns at once. Messages leave in order; after the connection has closed they are dropped.
    /// </summary>
    public void SendAsync(BasicMessage message) => outbox.Writer.TryWrite(message.ToFrame());

    async Task Receive(Stream stream)
    {
        string reason = "The peer has left.";
        try
        {
            while (await BasicMessage.Read(stream, disposal.Token) is { } message) Received?.Invoke(message);
        }
        catch (Exception e) when (EndsConnection(e)) { reason = e.Message; }

        if (disposal.IsCancellationRequested) return;
        Dispose();
        Closed?.Invoke(reason);
    }

    async Task Send(Stream stream)
    {
        try
        {
            await foreach (var frame in outbox.Reader.ReadAllAsync()) await stream.WriteAsync(frame, disposal.Token);
        }
        catch (Exception e) when (EndsConnection(e))
        {
            // Receiving fails too, and tells of it.
        }
    }

    internal static bool EndsConnection(Exception e) =>
        e is IOException or InvalidDataException or ObjectDisposedException or OperationCanceledException;

    public void Dispose()
    {
        disposal.Cancel();
        outbox.Writer.TryComplete();
        tcp.Dispose();
    }
}
