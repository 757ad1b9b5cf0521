namespace Velmora.DevTools;

/// <summary>Who moves an object, and so tells the others where it is.</summary>
public enum PlaceSource { Nobody, Owner, Host }

// How observers learn of the object, of its values and of its place.
public abstract partial class SharedObject
{
    const ulong AllValues = ulong.MaxValue;

    readonly HashSet<Connection> observers = [];
    (Vector3, Quaternion) toldPlace;

    protected internal virtual PlaceSource MovedBy => PlaceSource.Nobody;

    /// <summary>The synchronised values. The first has change bit 1, the second bit 2, the third bit 4.</summary>
    protected abstract Synced[] ListValues();

    Synced[] Values => field ??= ListValues();

    // ---- observers ----

    internal void SetObserved(Connection connection, bool isObserved)
    {
        if (isObserved && observers.Add(connection)) connection.Send(SpawnFor(connection));
        if (!isObserved && observers.Remove(connection)) connection.Send(Begin(MessageId.Despawn));
    }

    WireWriter SpawnFor(Connection connection)
    {
        var spawn = Begin(MessageId.Spawn).Text(GetType().Name).Flag(connection == Owner).Short(ControllerId);
        return WriteValues(WritePlace(spawn), AllValues);
    }

    /// <summary>Sends a message to all observers but the host's own client, which shares the object.</summary>
    void SendToCopies(WireWriter message, Connection? except = null)
    {
        foreach (var observer in observers)
            if (!observer.IsLocal && observer != except) observer.Send(message);
    }

    // ---- values ----

    internal void SendValues()
    {
        ulong bits = 0;
        for (int i = 0; i < Values.Length; i++)
        {
            if (Values[i].HasChanged) bits |= 1ul << i;
            Values[i].HasChanged = false;
        }
        if (bits != 0) SendToCopies(WriteValues(Begin(MessageId.Values).Packed(bits), bits));
    }

    WireWriter WriteValues(WireWriter writer, ulong bits)
    {
        for (int i = 0; i < Values.Length; i++)
            if ((bits >> i & 1) != 0) Values[i].Write(writer);
        return writer;
    }

    internal void ReadValues(WireReader reader, ulong bits = AllValues)
    {
        for (int i = 0; i < Values.Length; i++)
            if ((bits >> i & 1) != 0) Values[i].Read(reader);
    }

    // ---- place ----

    internal void SendPlaceToObservers()
    {
        if (MovedBy != PlaceSource.Nobody && NewPlace() is { } place)
            SendToCopies(place, except: MovedBy == PlaceSource.Owner ? Owner : null);
    }

    internal void SendPlaceToHost()
    {
        if (MovedBy == PlaceSource.Owner && IsLocalPlayer && NewPlace() is { } place) SendToHost(place);
    }

    /// <summary>A message with the object's new place; none if it stands where it stood at the last call.</summary>
    WireWriter? NewPlace()
    {
        var place = (Position, Placement.Rotation);
        if (place == toldPlace) return null;
        toldPlace = place;
        return WritePlace(Begin(MessageId.Place));
    }

    WireWriter WritePlace(WireWriter writer) => writer.Vector(Position).Rotation(Placement.Rotation);

    internal void ReadPlace(WireReader reader) => Placement.Place(reader.Vector(), reader.Rotation());
}
