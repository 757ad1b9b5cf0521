namespace Velmora.DevTools;

/// <summary>A received message, with its reader behind the id.</summary>
/// <param name="Sender">None on a client, where the host is the only sender.</param>
public readonly record struct ReceivedMessage(WireReader Reader, Connection? Sender);

/// <summary>What one side does with each message id.</summary>
public sealed class MessageHandlers
{
    readonly Dictionary<short, Action<ReceivedMessage>> byId = [];

    public void Bind(short id, Action<ReceivedMessage> handler) => byId[id] = handler;

    /// <exception cref="NonsenseException"/>
    internal void Dispatch(ReadOnlyMemory<byte> bytes, Connection? sender)
    {
        var reader = new WireReader(bytes, sender is null ? WireReader.LargestFromHost : WireReader.LargestFromClient);
        short id = reader.Short();
        if (!byId.TryGetValue(id, out var handler)) throw new NonsenseException($"the unknown message {id}");
        handler(new(reader, sender));
    }
}
