namespace PacketDef;

/// <summary>
/// A request that has the same effect once and twice. When the server is lost before it has answered, it is simply asked again;
/// the player has to decide on all others.
/// </summary>
public interface IRepeatable;
