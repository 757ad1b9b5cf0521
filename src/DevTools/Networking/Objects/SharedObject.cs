using System.Runtime.CompilerServices;

namespace Velmora.DevTools;

/// <summary>
/// An object of the host, with a copy on each client that observes it. The host's own client has no copies: there one
/// object plays both parts.
/// </summary>
public abstract partial class SharedObject : Component
{
    /// <summary>The object's number, the same on all peers; 0 until it is spawned.</summary>
    public int SharedId { get; internal set; }

    /// <summary>The number that tells the player objects of one connection apart.</summary>
    public short ControllerId { get; internal set; }

    /// <summary>The connection whose player the object is. Known only on the host.</summary>
    public Connection? Owner { get; internal set; }

    /// <summary>Whether the object is a player object of this program's client.</summary>
    public bool IsLocalPlayer { get; internal set; }

    /// <summary>The host in this program on which the object is spawned; none elsewhere.</summary>
    public SessionHost? Host { get; internal set; }

    /// <summary>This program's client, while it observes the object; none otherwise.</summary>
    public SessionClient? Client { get; internal set; }

    // ---- hooks ----

    /// <summary>Whether a connection may observe the object. The host asks whenever observers are rebuilt.</summary>
    protected internal abstract bool MayObserve(Connection connection);

    /// <summary>Called on the host when the object is spawned, before any client hears of it.</summary>
    protected internal virtual void OnHostStarted() { }

    protected internal virtual void OnHostEnded() { }

    /// <summary>Called on a client when the object's place and values have arrived.</summary>
    protected internal virtual void OnClientStarted() { }

    // ---- commands, from the owner to the host ----

    /// <summary>Begins the command of the calling method. Add its arguments, then <see cref="SendToHost"/>.</summary>
    protected WireWriter Command([CallerMemberName] string name = "") => Begin(MessageId.Command).Text(name);

    protected void SendToHost(WireWriter command) => Client?.Send(command);

    /// <summary>Reads the arguments and carries the command out. False for an unknown one.</summary>
    protected internal virtual bool RunCommand(string name, WireReader arguments) => false;

    protected internal virtual bool AcceptsBeforeLogin(string command) => false;

    // ---- targeted calls, from the host to one client ----

    /// <summary>Begins the call of the calling method. Add its arguments, then <see cref="SendToOwner"/>.</summary>
    protected WireWriter Call([CallerMemberName] string name = "") => Begin(MessageId.Call).Text(name);

    /// <summary>Sends the call. Values that have changed go first, so that the call can rely on them.</summary>
    protected void SendToOwner(WireWriter call)
    {
        SendValues();
        Owner?.Send(call);
    }

    /// <summary>Reads the arguments and carries the call out. False for an unknown one.</summary>
    protected internal virtual bool RunCall(string name, WireReader arguments) => false;

    WireWriter Begin(short messageId) => new WireWriter(messageId).Int(SharedId);
}
