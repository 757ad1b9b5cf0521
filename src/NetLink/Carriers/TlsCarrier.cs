using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmora.NetLink;

/// <summary>Carries connections over TCP, encrypted by TLS.</summary>
public sealed class TlsCarrier : ICarrier
{
    static readonly TimeSpan greetingTime = TimeSpan.FromSeconds(10), acceptPause = TimeSpan.FromMilliseconds(50);

    /// <summary>The server's certificate. Clients need none.</summary>
    public X509Certificate2? Certificate { get; init; }

    /// <summary>
    /// The only certificate that a client accepts, as <see cref="ServerCertificate.FingerprintOf"/> gives it; "" = any
    /// that the system trusts.
    /// </summary>
    public string Fingerprint { get; init; } = "";

    /// <summary>Where a client connects while the server's name can't be resolved; "" = nowhere.</summary>
    public string SpareAddress { get; init; } = "";

    /// <summary>Whether only programs on this machine can connect.</summary>
    public bool LoopbackOnly { get; init; }

    /// <summary>How many connections clients may have open. More are closed before they cost anything.</summary>
    public Quota Connections { get; init; } = Quota.Unlimited;

    public async Task<Stream> Connect(string address, int port, CancellationToken abort)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await Reach(socket, address, port, abort);
            var stream = new SslStream(new NetworkStream(socket, ownsSocket: true), false, Trusts);
            await stream.AuthenticateAsClientAsync(new SslClientAuthenticationOptions { TargetHost = address }, abort);
            return stream;
        }
        catch (SocketException e)
        {
            socket.Dispose();
            throw new IOException($"{address}:{port} can't be reached: {e.Message}", e);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    async Task Reach(Socket socket, string address, int port, CancellationToken abort)
    {
        try { await socket.ConnectAsync(address, port, abort); }
        catch (SocketException e) when (SpareAddress != "" && IsUnknownName(e))
        {
            await socket.ConnectAsync(SpareAddress, port, abort);
        }
    }

    static bool IsUnknownName(SocketException failure) =>
        failure.SocketErrorCode is SocketError.HostNotFound or SocketError.TryAgain or SocketError.NoData;

    bool Trusts(object sender, X509Certificate? shown, X509Chain? chain, SslPolicyErrors errors)
    {
        var fingerprint = shown?.GetCertHashString(HashAlgorithmName.SHA256);
        bool isTrusted = Fingerprint == ""
            ? errors == SslPolicyErrors.None
            : Fingerprint.Equals(fingerprint, StringComparison.OrdinalIgnoreCase);
        return isTrusted
            ? true
            : throw new LinkException(
                LinkFailure.NotTrusted, $"The server shows an unknown certificate, {fingerprint}");
    }

    public IListener Listen(int port, Action<Stream, RemoteNetwork> arrived)
    {
        var listener = LoopbackOnly ? new(IPAddress.Loopback, port) : TcpListener.Create(port);
        try { listener.Start(); }
        catch (SocketException e)
        {
            throw new IOException($"Port {port} can't be opened. Is another server running? {e.Message}", e);
        }
        // The certificate's chain is looked up now, and not again for each client.
        var options = new SslServerAuthenticationOptions
        {
            ServerCertificateContext = SslStreamCertificateContext.Create(Certificate!, additionalCertificates: null),
        };
        // The socket is taken now: asked after its stop, the listener would open a new one that nobody closes.
        _ = Accept(listener.Server, socket => Greet(socket, options, arrived));
        return new Listener(listener);
    }

    static async Task Accept(Socket listening, Func<Socket, Task> greet)
    {
        while (true)
        {
            Socket socket;
            try { socket = await listening.AcceptAsync(); }
            catch (ObjectDisposedException) { return; }
            catch (SocketException)
            {
                // A client aborted while connecting, there are too many open sockets, or the listener has been stopped.
                await Task.Delay(acceptPause);
                continue;
            }
            _ = Task.Run(() => greet(socket));
        }
    }

    async Task Greet(
        Socket socket, SslServerAuthenticationOptions options, Action<Stream, RemoteNetwork> arrived)
    {
        var from = RemoteNetwork.Of(socket.RemoteEndPoint);
        if (!Connections.TryTake(from))
        {
            socket.Dispose();
            return;
        }
        var stream = new SslStream(new CountedStream(socket, () => Connections.GiveBackLater(from)));
        using var limit = new CancellationTokenSource(greetingTime);
        try
        {
            socket.NoDelay = true;
            await stream.AuthenticateAsServerAsync(options, limit.Token);
        }
        catch (Exception e)
            when (e is IOException or SocketException or AuthenticationException or OperationCanceledException)
        {
            stream.Dispose();       // the TLS handshake failed or timed out
            return;
        }
        arrived(stream, from);
    }

    sealed class CountedStream(Socket socket, Action closed) : NetworkStream(socket, ownsSocket: true)
    {
        int isClosed;

        protected override void Dispose(bool disposing)
        {
            base.Dispose(disposing);
            if (Interlocked.Exchange(ref isClosed, 1) == 0) closed();
        }
    }

    sealed class Listener(TcpListener listener) : IListener
    {
        public int Port { get; } = ((IPEndPoint)listener.LocalEndpoint).Port;
        public void Dispose() => listener.Stop();
    }
}
