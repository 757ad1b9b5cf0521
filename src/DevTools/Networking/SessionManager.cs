using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Velmora.NetLink;

namespace Velmora.DevTools;

/// <summary>
/// Runs a host, a client or both. Programs that share a data folder find the host's certificate there, and so can meet.
/// </summary>
public abstract class SessionManager : Component
{
    const string Loopback = "127.0.0.1", CertificateFile = "PrototypeHost.pfx";
    const short FirstControllerId = 0;

    /// <summary>A peer whose window was killed is gone after the recovery time.</summary>
    static readonly LinkLimits limits = new() { LongestMessage = 1 << 20, RecoveryTime = TimeSpan.FromSeconds(2) };

    /// <summary>The port at which the host listens, on this machine only; 0 = any free port.</summary>
    [Authored] public int port = 8110;

    public SessionHost? Host { get; private set; }

    public SessionClient? Client { get; private set; }

    public static X509Certificate2 LoadCertificate() =>
        ServerCertificate.LoadOrMake(Path.Combine(Folders.Persistent, CertificateFile));

    // ---- hooks ----

    /// <summary>The templates of all that the host can spawn, one of each class.</summary>
    protected abstract IReadOnlyList<SharedObject> Templates { get; }

    /// <summary>Makes the first player object of a connection.</summary>
    protected abstract SharedObject CreatePlayer();

    /// <summary>Called when the host has started. An <see cref="IOException"/> here makes the start fail.</summary>
    protected abstract void OnHostStarted(SessionHost host);

    protected abstract void OnClientStarted(SessionClient client);

    protected abstract void OnClientConnect();

    /// <summary>Called when the client could not join, or when its session has ended.</summary>
    protected abstract void OnClientDisconnect(LinkFailure lastError);

    /// <summary>Called when the client has left because the host has sent nonsense.</summary>
    protected abstract void OnClientError(int errorCode);

    protected abstract void OnStartFailed(string reason);

    // ---- starting and stopping; each start ends the session before it ----

    /// <summary>Starts a host without a client of its own.</summary>
    public bool StartServer() => TryStart(() =>
    {
        Host = new(new TlsCarrier { Certificate = LoadCertificate(), LoopbackOnly = true }, port, limits);
        Host.Handlers.Bind(MessageId.AddPlayer, OnAddPlayer);
        OnHostStarted(Host);
    });

    /// <summary>Starts a host and joins it. None when that has failed.</summary>
    protected SessionClient? StartHost()
    {
        if (StartServer()) Host!.ConnectOwn(NewClient().Link);
        return Client;
    }

    protected void StartClient() => TryStart(() =>
    {
        using var certificate = LoadCertificate();
        var carrier = new TlsCarrier { Fingerprint = ServerCertificate.FingerprintOf(certificate) };
        NewClient().Link.Connect(carrier, Loopback, port);
    });

    bool TryStart(Action start)
    {
        Stop();
        try
        {
            start();
            return true;
        }
        catch (Exception e) when (e is CryptographicException || e.IsFileError())
        {
            Stop();
            Debug.LogWarning(e.Message);
            OnStartFailed(e.Message);
            return false;
        }
    }

    SessionClient NewClient()
    {
        Client = new(Templates, Host, limits);
        Client.Link.Joined += OnJoined;
        Client.Link.Left += OnLeft;
        OnClientStarted(Client);
        return Client;
    }

    void Stop()
    {
        Client?.Dispose();
        Host?.Dispose();
        Client = null;
        Host = null;
    }

    protected override void OnDestroyed() => Stop();

    // ---- the session ----

    protected override void OnFrame()
    {
        Host?.Pump();
        try { Client?.Link.Pump(); }
        catch (NonsenseException nonsense)
        {
            Debug.LogWarning($"The host is left: it sent {nonsense.Message}");
            Stop();
            OnClientError((int)LinkFailure.BadMessage);
        }
    }

    protected override void OnLate()
    {
        Host?.SendChanges();
        Client?.SendChanges();
    }

    void OnJoined(LinkError error)
    {
        if (error.Kind != LinkFailure.None)
        {
            OnLeft(error);
            return;
        }
        Client?.Send(new WireWriter(MessageId.AddPlayer).Short(FirstControllerId));
        OnClientConnect();
    }

    void OnLeft(LinkError error)
    {
        Stop();
        OnClientDisconnect(error.Kind);
    }

    void OnAddPlayer(ReceivedMessage message)
    {
        short controllerId = message.Reader.Short();
        if (message.Sender is not { Players.Count: 0 } connection) throw new NonsenseException("a second AddPlayer");
        Host?.AddPlayer(connection, CreatePlayer(), controllerId);
    }
}
