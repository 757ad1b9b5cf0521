using System.Runtime.CompilerServices;

namespace Velmora.DevTools;

/// <summary>
/// An object of the host, with a copy on each client that observes it. The host's own client has no copies: there one
/// object plays both parts.
/// </summary>
public abstract partial class SharedObject : Component
{
    /// <summary>The same on all peers; 0 until it is spawned.</summary>
    public int SharedId { get; internal set; }

    /// <summary>Tells the player objects of one connection apart.</summary>
    public short ControllerId { get; internal set; }

    /// <summary>The connection whose player it is. Known only on the host.</summary>
    public Connection? Owner { get; internal set; }

    /// <summary>It is a player object of this program's client.</summary>
    public bool IsLocalPlayer { get; internal set; }

    /// <summary>Set while it is spawned on this program's host.</summary>
    public SessionHost? Host { get; internal set; }

    /// <summary>Set while this program's client observes it.</summary>
    public SessionClient? Client { get; internal set; }

    // ---- hooks ----

    /// <summary>Asked on the host whenever observers are rebuilt.</summary>
    protected internal abstract bool MayObserve(Connection connection);

    /// <summary>Before any client hears of it.</summary>
    protected internal virtual void OnHostStarted() { }

    protected internal virtual void OnHostEnded() { }

    /// <summary>Its place and values have arrived.</summary>
    protected internal virtual void OnClientStarted() { }

    // ---- commands, from the owner to the host ----

    /// <summary>The calling method's command. Add its arguments, then <see cref="SendToHost"/>.</summary>
    protected WireWriter Command([CallerMemberName] string name = "") => Begin(MessageId.Command).Text(name);

    protected void SendToHost(WireWriter command) => Client?.Send(command);

    /// <summary>Reads the arguments and carries the command out. False for an unknown one.</summary>
    protected internal virtual bool RunCommand(string name, WireReader arguments) => false;

    protected internal virtual bool AcceptsBeforeLogin(string command) => false;

    // ---- targeted calls, from the host to one client ----

    /// <summary>The calling method's call. Add its arguments, then <see cref="SendToOwner"/>.</summary>
    protected WireWriter Call([CallerMemberName] string name = "") => Begin(MessageId.Call).Text(name);

    /// <summary>Values that have changed go first, so that the call can rely on them.</summary>
    protected void SendToOwner(WireWriter call)
    {
        SendValues();
        Owner?.Send(call);
    }

    /// <summary>Reads the arguments and carries the call out. False for an unknown one.</summary>
    protected internal virtual bool RunCall(string name, WireReader arguments) => false;

    WireWriter Begin(short messageId) => new WireWriter(messageId).Int(SharedId);
}
