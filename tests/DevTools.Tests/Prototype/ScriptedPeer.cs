/*
 * Plays one end of a network session by hand, so that a test can check the real game at the other
 * end message by message. Both kinds of peer put what arrives into a shared inbox, and `Await`
 * plays frames while it takes messages out until the wanted one turns up. `ScriptedClient` joins a
 * host that the game already runs, whereas `ScriptedHost` must exist before the game connects as a
 * client. Awaiting consumes: messages passed over are gone, so a test has to await them in the
 * order of their arrival.
 */
using System.Collections.Concurrent;
using Velmora.NetLink;

namespace Velmora.DevTools.Tests;

/// <summary>The other program of a session, played by a test: it speaks the wire format over loopback.</summary>
abstract class ScriptedPeer(Developer developer) : IDisposable
{
    protected readonly ConcurrentQueue<ReadOnlyMemory<byte>> inbox = new();

    public abstract void Send(WireWriter message);

    public abstract void Dispose();

    /// <summary>
    /// Called on each pass of a wait. The host leaves it empty because its link calls `Received` by
    /// itself; the client has to pump its link to get messages.
    /// </summary>
    protected virtual void Pump() { }

    /// <summary>Plays until such a message comes, and passes over all before it.</summary>
    /// <param name="objectId">The object that it must be about.</param>
    public WireReader Await(short messageId, int? objectId = null)
    {
        WireReader? found = null;
        developer.Until(() =>
        {
            Pump();
            // Once a match is found the loop stops before it dequeues again, so later messages
            // stay for the next wait.
            while (found is null && inbox.TryDequeue(out var bytes))
                if (new WireReader(bytes) is var reader && reader.Short() == messageId)
                    found = objectId is null || reader.Int() == objectId ? reader : null;
            return found is not null;
        });
        return found!;
    }

    /// <summary>Waits for the next command or call of that name, and returns its arguments.</summary>
    public WireReader Await(short messageId, int objectId, string name)
    {
        while (true)
            if (Await(messageId, objectId) is var reader && reader.Text() == name) return reader;
    }

    public static WireWriter Place(int objectId, Vector3 position) =>
        new WireWriter(MessageId.Place).Int(objectId).Vector(position).Rotation(Quaternion.Identity);
}

sealed class ScriptedClient : ScriptedPeer
{
    public sealed record Spawn(
        int Id, string Class, bool IsOwn, short ControllerId, Vector3 Position, WireReader Values);

    readonly Developer developer;
    readonly LinkClient link = new();
    LinkFailure? end;

    /// <summary>Joins the running host, and waits for its lobby player.</summary>
    public ScriptedClient(Developer developer) : base(developer)
    {
        this.developer = developer;
        // Both handlers are attached before connecting, so that nothing from the link can be
        // missed.
        link.Received += inbox.Enqueue;
        link.Left += error => end = error.Kind;
        using var certificate = SessionManager.LoadCertificate();
        // The client expects the certificate that the session manager loads, identified by its
        // fingerprint.
        var carrier = new TlsCarrier { Fingerprint = ServerCertificate.FingerprintOf(certificate) };
        link.Connect(carrier, "127.0.0.1", RPGNetworkManager.instance.Host!.Port);
        Send(new WireWriter(MessageId.AddPlayer).Short(0));
        // The first spawn that arrives is taken for the lobby player.
        Lobby = AwaitSpawn().Id;
    }

    /// <summary>The id of the client's lobby player.</summary>
    public int Lobby { get; }

    public static WireWriter Command(int objectId, string name) =>
        new WireWriter(MessageId.Command).Int(objectId).Text(name);

    public bool Login(string id, string password)
    {
        Send(Command(Lobby, "CmdLogin").Text(id).Text(password));
        return Await(MessageId.Call, Lobby, "TargetRpcLogin").Flag();
    }

    public Spawn AwaitSpawn()
    {
        var reader = Await(MessageId.Spawn);
        // Arguments are evaluated from left to right, so these reads follow the order on the wire.
        // `Values` is the same reader, which the next line moves past the rotation, to the start
        // of the object's values.
        var spawn = new Spawn(reader.Int(), reader.Text(), reader.Flag(), reader.Short(), reader.Vector(), reader);
        reader.Rotation();
        return spawn;
    }

    /// <summary>
    /// The reason is kept in `end`, so a link that ended during an earlier wait is reported as
    /// well.
    /// </summary>
    public LinkFailure? AwaitEnd()
    {
        developer.Until(() =>
        {
            Pump();
            return end is not null;
        });
        return end;
    }

    public override void Send(WireWriter message) => link.Send(message.Bytes);

    protected override void Pump() => link.Pump();

    public override void Dispose() => link.Disconnect();
}

sealed class ScriptedHost : ScriptedPeer, ILinkHost
{
    readonly LinkServer server;
    /// <summary>
    /// Set when a client is admitted, and replaced by a later one. `Send` fails before that, so
    /// await a message from the client first.
    /// </summary>
    LinkPeer? client;

    /// <summary>Listens where the scene's Client button leads.</summary>
    public ScriptedHost(Developer developer) : base(developer)
    {
        // Port 0 lets the system pick a free port, which the next line gives to the game before it
        // connects.
        server = new(new TlsCarrier { Certificate = SessionManager.LoadCertificate(), LoopbackOnly = true }, 0, this);
        RPGNetworkManager.instance.port = server.Port;
    }

    /// <summary>A message that spawns an object, up to its values.</summary>
    public static WireWriter Spawn(int id, string className, bool isOwn) =>
        new WireWriter(MessageId.Spawn).Int(id).Text(className).Flag(isOwn).Short(0)
            .Vector(Vector3.Zero).Rotation(Quaternion.Identity);

    public static WireWriter Call(int objectId, string name) => new WireWriter(MessageId.Call).Int(objectId).Text(name);

    public override void Send(WireWriter message) => client!.Send(message.Bytes);

    public override void Dispose() => server.Dispose();

    Task<bool> ILinkHost.Admit(LinkPeer peer, ReadOnlyMemory<byte> userData)
    {
        client = peer;
        return Task.FromResult(true);
    }

    Task ILinkHost.Received(LinkPeer peer, ReadOnlyMemory<byte> message)
    {
        inbox.Enqueue(message);
        return Task.CompletedTask;
    }

    void ILinkHost.Left(LinkPeer peer, LinkError why) { }
    void ILinkHost.Dropped(RemoteNetwork from, Exception why) => Debug.LogException(why);
}
