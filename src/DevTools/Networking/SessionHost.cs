/*
 * Keeps the table of spawned objects and the list of connections, and ties them together through
 * observers and owners. Link threads only queue arrivals and fill inboxes; Pump then takes them up
 * in the frame and dispatches messages to the handlers, and SendChanges later tells observers what
 * has changed. Other programs' clients come through one link server, the own client through a
 * second one in memory. A handler that throws NonsenseException costs the sender its connection.
 */
using System.Collections.Concurrent;
using Velmora.NetLink;

namespace Velmora.DevTools;

/// <summary>Owns the shared objects and serves the clients. All of it runs in the frame.</summary>
public sealed class SessionHost : IDisposable
{
    readonly MemoryCarrier memory = new();
    readonly LinkServer others, own;
    readonly ConcurrentQueue<Connection> arrivals = new();
    readonly List<Connection> connections = [];
    readonly Dictionary<int, SharedObject> objects = [];
    /// <summary>
    /// Both are raised before use, so numbers start at 1 and id 0 keeps meaning "not spawned".
    /// </summary>
    int lastConnection, lastObject;

    /// <param name="port">0 = any that is free.</param>
    /// <exception cref="IOException">The port is taken.</exception>
    internal SessionHost(ICarrier carrier, int port, LinkLimits limits)
    {
        others = new(carrier, port, new Entrance(arrivals, isLocal: false), limits);
        own = new(memory, 0, new Entrance(arrivals, isLocal: true), limits);
        Handlers.Bind(MessageId.Command, OnCommand);
        Handlers.Bind(MessageId.Place, OnPlace);
    }

    public int Port => others.Port;

    public MessageHandlers Handlers { get; } = new();

    /// <summary>
    /// The own server was opened with port 0, so the number it got is read back here.
    /// </summary>
    internal void ConnectOwn(LinkClient client) => client.Connect(memory, "", own.Port);

    public void Dispose()
    {
        others.Dispose();
        own.Dispose();
        // Includes connections still queued, which Pump has not taken up. Closing an inbox also
        // releases a link thread that waits to put a message into it.
        foreach (var connection in connections.Concat(arrivals)) connection.Close(LinkFailure.Closed);
        foreach (var shared in objects.Values.ToArray()) Destroy(shared);
    }

    // ---- objects ----

    public SharedObject? Find(int id) => objects.GetValueOrDefault(id);

    /// <summary>Gives a new object its id, and shows it to those who may observe it.</summary>
    public void Spawn(SharedObject shared)
    {
        // The id and host are set before OnHostStarted, so the hook can use them, and values it
        // sets still travel with the spawn.
        shared.SharedId = ++lastObject;
        shared.Host = this;
        objects.Add(shared.SharedId, shared);
        shared.OnHostStarted();
        // Nobody observes it yet: this only clears the change bits, since a spawn carries all values.
        shared.SendValues();
        RebuildObservers(shared);
    }

    /// <summary>Spawns an object that takes this connection's commands, and leaves with it.</summary>
    public void AddPlayer(Connection connection, SharedObject player, short controllerId)
    {
        // The old player must go first: Destroy clears the entry by controller id, and would
        // otherwise take the new player out of the table.
        if (connection.Players.GetValueOrDefault(controllerId) is { } replaced) Destroy(replaced);
        connection.Players[controllerId] = player;
        // Set before Spawn, because the spawn message tells each client whether the object is its
        // own.
        player.Owner = connection;
        player.ControllerId = controllerId;
        Spawn(player);
    }

    /// <summary>Destroys an object on every peer.</summary>
    public void Destroy(SharedObject shared)
    {
        // A second call ends here, as does one for an object that was never spawned, whose id is
        // 0.
        if (!objects.Remove(shared.SharedId)) return;
        foreach (var connection in connections) shared.SetObserved(connection, false);
        shared.Owner?.Players.Remove(shared.ControllerId);
        shared.OnHostEnded();
        shared.Object.Active = false;
        shared.Object.Destroy();
    }

    /// <summary>
    /// Asks anew who observes each object. Call it when the answers
    /// of <see cref="SharedObject.MayObserve"/> have changed.
    /// </summary>
    public void RebuildObservers()
    {
        foreach (var shared in objects.Values) RebuildObservers(shared);
    }

    void RebuildObservers(SharedObject shared)
    {
        // SetObserved sends only when the answer differs from the last one, so asking again
        // without a change costs no messages.
        foreach (var connection in connections) shared.SetObserved(connection, shared.MayObserve(connection));
    }

    internal void SendChanges()
    {
        foreach (var shared in objects.Values)
        {
            // A value set three times since the last sending goes out once, with its latest
            // content.
            shared.SendValues();
            shared.SendPlaceToObservers();
        }
    }

    // ---- clients ----

    internal void Pump()
    {
        while (arrivals.TryDequeue(out var arrived))
        {
            arrived.Number = ++lastConnection;
            connections.Add(arrived);
        }
        // Runs backwards because Serve may remove the connection at i. If 1 of 0 to 2 goes, the
        // one from 2 moves down to 1, and it has been served already.
        for (int i = connections.Count - 1; i >= 0; i--) Serve(connections[i]);
    }

    void Serve(Connection connection)
    {
        try
        {
            // Takes at most one inbox's worth, 64 messages, so a client that keeps sending cannot
            // hold the frame; the rest waits for the next Pump.
            for (int n = 0; n < Connection.InboxSize && connection.TryTake(out var message); n++)
                Handlers.Dispatch(message, connection);
        }
        catch (NonsenseException nonsense)
        {
            Debug.LogWarning($"Client {connection.Number} is dropped: it sent {nonsense.Message}");
            connection.Close(LinkFailure.BadMessage);
            Remove(connection);
            return;
        }
        // Stays empty until the inbox is drained, so the last messages of a client that has left
        // are still carried out.
        if (connection.LeftBecause is not { } reason) return;
        Debug.Log($"Client {connection.Number} has left: {reason}");
        Remove(connection);
    }

    void Remove(Connection connection)
    {
        connections.Remove(connection);
        foreach (var shared in objects.Values) shared.SetObserved(connection, false);
        // Goes over a copy, because Destroy removes each player from this same table.
        foreach (var player in connection.Players.Values.ToArray()) Destroy(player);
    }

    void OnCommand(ReceivedMessage message)
    {
        var player = OwnedBySender(message);
        string name = message.Reader.Name();
        // Without a login, only a command that the object itself accepts by name gets through.
        if (player.Owner is not { IsLoggedIn: true } && !player.AcceptsBeforeLogin(name))
            throw new NonsenseException($"\"{name}\" before its login");
        if (!player.RunCommand(name, message.Reader)) throw new NonsenseException($"the unknown command \"{name}\"");
    }

    void OnPlace(ReceivedMessage message)
    {
        var player = OwnedBySender(message);
        // Ownership alone is not enough: the object's class must also leave its movement to the
        // owner.
        if (player.MovedBy != PlaceSource.Owner) throw new NonsenseException("a place for what it does not move");
        player.ReadPlace(message.Reader);
    }

    /// <summary>
    /// An unknown id and another client's object are treated alike. Reading the id here leaves the
    /// reader at the command name or the place.
    /// </summary>
    SharedObject OwnedBySender(ReceivedMessage message) =>
        Find(message.Reader.Int()) is { } shared && shared.Owner == message.Sender
            ? shared
            : throw new NonsenseException("an order for an object that is not its own");
}
