/*
 * Turns the host's messages into objects in this program. The link hands each message to the
 * handler bound to its id: a spawn enters an object in the table, values, places and calls look it
 * up there, and a despawn takes it out. When the host runs in this program, its own objects stand
 * in the table, so nothing is copied, read into them or destroyed from here.
 */
using Velmora.NetLink;

namespace Velmora.DevTools;

/// <summary>Keeps copies of the objects that the host lets it observe. All of it runs in the frame.</summary>
public sealed class SessionClient : IDisposable
{
    readonly IReadOnlyList<SharedObject> templates;
    readonly SessionHost? ownHost;
    readonly Dictionary<int, SharedObject> objects = [];

    /// <param name="templates">All that the host can spawn, one of each class.</param>
    /// <param name="ownHost">The host in this program, whose objects it uses in place of copies.</param>
    internal SessionClient(IReadOnlyList<SharedObject> templates, SessionHost? ownHost, LinkLimits limits)
    {
        (this.templates, this.ownHost, Link) = (templates, ownHost, new(limits));
        Link.Received += message => Handlers.Dispatch(message, sender: null);
        Handlers.Bind(MessageId.Spawn, message => OnSpawn(message.Reader));
        Handlers.Bind(MessageId.Despawn, message => Forget(message.Reader.Int()));
        // Arguments are evaluated left to right, in the order of the message: Meant takes the id,
        // Packed the change bits, and the values follow. Bits of 5 announce the first and the
        // third value.
        Handlers.Bind(MessageId.Values, message => Meant(message).ReadValues(message.Reader, message.Reader.Packed()));
        Handlers.Bind(MessageId.Place, message => Meant(message).ReadPlace(message.Reader));
        Handlers.Bind(MessageId.Call, OnCall);
    }

    public MessageHandlers Handlers { get; } = new();

    internal LinkClient Link { get; }

    public void Send(WireWriter message) => Link.Send(message.Bytes);

    public void Dispose()
    {
        Link.Disconnect();
        // Goes over a copy of the keys, because Forget removes from the table.
        foreach (int id in objects.Keys.ToArray()) Forget(id);
    }

    internal void SendChanges()
    {
        // With the host in the same program the object moved here is the host's own, so there is
        // no place to report.
        if (ownHost is not null) return;
        foreach (var shared in objects.Values) shared.SendPlaceToHost();
    }

    void OnSpawn(WireReader reader)
    {
        // The reads must keep the order in which SharedObject.SpawnFor writes: id, class name, own
        // flag, controller id, place, values.
        int id = reader.Int();
        var className = reader.Name();
        bool isOwn = reader.Flag();
        var controllerId = reader.Short();
        if (objects.ContainsKey(id)) throw new NonsenseException($"object {id} twice");

        // The own host may have destroyed the object while this message was on its way.
        if ((ownHost is null ? CopyOf(className) : ownHost.Find(id)) is not { } shared) return;
        objects.Add(id, shared);
        shared.SharedId = id;
        shared.Client = this;
        shared.IsLocalPlayer = isOwn;
        shared.ControllerId = controllerId;
        // The host's own object already has its place and values, so the rest of the message stays
        // unread.
        if (ownHost is null)
        {
            shared.ReadPlace(reader);
            shared.ReadValues(reader);
        }
        shared.OnClientStarted();
    }

    SharedObject CopyOf(string className) =>
        templates.FirstOrDefault(template => template.GetType().Name == className)?.Copy()
        ?? throw new NonsenseException($"an object of the unknown class \"{className}\"");

    void Forget(int id)
    {
        // An unknown id is passed over: the spawn before it is skipped if the own host had already
        // destroyed the object.
        if (!objects.Remove(id, out var shared)) return;
        shared.Client = null;
        if (ownHost is null) shared.Object.Destroy();
    }

    void OnCall(ReceivedMessage message)
    {
        var shared = Meant(message);
        var name = message.Reader.Name();
        if (!shared.RunCall(name, message.Reader)) throw new NonsenseException($"the unknown call \"{name}\"");
    }

    /// <summary>
    /// Takes the id off the reader, so it must run before anything else of the message is read.
    /// </summary>
    SharedObject Meant(ReceivedMessage message) =>
        objects.GetValueOrDefault(message.Reader.Int()) ?? throw new NonsenseException("news of an unknown object");
}
