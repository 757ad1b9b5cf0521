using System.Net;
using System.Net.Sockets;

namespace Velmora.DevTools;

/// <summary>Sends every <see cref="BasicMessage"/> back while it is enabled. Only this machine can reach it.</summary>
public sealed class EchoPeer : Component
{
    /// <summary>The port at which the peer listens; 0 = any free one, which then stands here.</summary>
    [Authored] public int port = SampleClient.UsualPort;

    /// <summary>The text that tells where the peer listens, or why it does not.</summary>
    [Authored] public Text state = null!;

    TcpListener? listener;
    CancellationTokenSource? stop;

    protected override void OnEnabled()
    {
        listener = new(IPAddress.Loopback, port);
        try { listener.Start(); }
        catch (SocketException e)
        {
            state.Content = $"No echo peer on port {port}: {e.Message}";
            return;
        }
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
        state.Content = $"An echo peer listens on {listener.LocalEndpoint}.";

        stop = new();
        var accepting = listener;
        var stopped = stop.Token;
        Task.Run(() => Accept(accepting, stopped));
    }

    protected override void OnDisabled()
    {
        stop?.Cancel();
        listener?.Dispose();
    }

    static async Task Accept(TcpListener listener, CancellationToken stopped)
    {
        try
        {
            while (true) _ = Echo(await listener.AcceptSocketAsync(stopped), stopped);
        }
        catch (Exception) when (stopped.IsCancellationRequested) { }
        catch (SocketException e) { Log.Warn($"The echo peer accepts no more clients: {e.Message}"); }
    }

    static async Task Echo(Socket socket, CancellationToken stopped)
    {
        using var stream = new NetworkStream(socket, ownsSocket: true);
        try
        {
            while (await BasicMessage.Read(stream, stopped) is { } message)
                await stream.WriteAsync(message.ToFrame(), stopped);
        }
        catch (Exception e) when (SocketClient.EndsConnection(e))
        {
            if (!stopped.IsCancellationRequested) Log.Warn($"The echo peer drops a client: {e.Message}");
        }
    }
}
