namespace PacketDef;

/// <summary>
/// An idempotent request. If the server is lost before it answers, the request is sent again automatically;
/// all other requests fail, and the player decides.
/// </summary>
public interface IRepeatable;
