using Velmora.Data;

namespace PacketDef;

/// <summary>Anything that client and game server say to each other. The class's name is its name on the wire, so names and fields never change.</summary>
public abstract class BasePacket
{
    /// <summary>The answer for which the player has to wait; null = play goes on meanwhile.</summary>
    public virtual Type? GetWaitingAck() => null;
}

/// <summary>A request X_REQ is answered by X_ACK, a notice X_NOT by nothing.</summary>
public abstract class BaseREQ : BasePacket
{
    // Who asks. The transport fills in both.
    public long AccountUID, LoginAuthKey;
}

/// <summary>A request whose answer the player has to wait for.</summary>
public abstract class WaitingREQ<TAck> : BaseREQ where TAck : BaseACK
{
    public override Type GetWaitingAck() => typeof(TAck);
}

public enum PacketError { UnknownError = -1, Ok, BadRequest, HttpError }

public abstract class BaseACK : BasePacket
{
    public PacketError errorCode;

    /// <summary>Finds the failure in the server's log.</summary>
    public string? errorLogCode;

    /// <summary>What the player reads of a failure.</summary>
    public string? errorDesc;

    public bool IsError() => errorCode != PacketError.Ok || !string.IsNullOrEmpty(errorDesc);

    public static string BuildErrorLogCode(string packetName, long accountUID, string connectIP) => $"{packetName}:{LocalDateTime.UtcNow}:{accountUID}";
}

/// <summary>An answer that brings the rows which the request has changed.</summary>
public abstract class ChangeACK : BaseACK
{
    public AssetChangeData changes = new();
}

/// <summary>How every message travels.</summary>
public sealed class AnyPacket
{
    /// <summary>Name of the message's class.</summary>
    public string type = "";

    /// <summary>The message as text.</summary>
    public string json = "";

    public static AnyPacket FromBasePacket(BasePacket packet) => new() { type = packet.GetType().Name, json = Json.Write(packet) };
}
