using Velmora.Data;

namespace PacketDef;

/// <summary>
/// A message between client and server. Class and field names are the wire format: never rename them.
/// </summary>
public abstract class BasePacket
{
    /// <summary>The type of the answer for which the wait spinner is shown; null = no spinner.</summary>
    public virtual Type? GetWaitingAck() => null;
}

/// <summary>A request X_REQ is answered by X_ACK, a notice X_NOT by nothing.</summary>
public abstract class BaseREQ : BasePacket
{
    // The sender's account and login key. The transport fills in both.
    public long AccountUID, LoginAuthKey;
}

/// <summary>A request that shows the wait spinner until its answer arrives.</summary>
public abstract class WaitingREQ<TAck> : BaseREQ where TAck : BaseACK
{
    public override Type GetWaitingAck() => typeof(TAck);
}

public enum PacketError { UnknownError = -1, Ok, BadRequest, HttpError }

public abstract class BaseACK : BasePacket
{
    public PacketError errorCode;

    /// <summary>The code under which the server's log tells more about the error.</summary>
    public string? errorLogCode;

    /// <summary>
    /// The text that tells the player what went wrong. Servers send its key, since they don't know his language.
    /// </summary>
    public string? errorDesc;

    public bool IsError() => errorCode != PacketError.Ok || !string.IsNullOrEmpty(errorDesc);

    public static string BuildErrorLogCode(string packetName, long accountUID, string connectIP) =>
        $"{packetName}:{LocalDateTime.UtcNow}:{accountUID}";
}

/// <summary>An answer that brings the rows which the request has changed.</summary>
public abstract class ChangeACK : BaseACK
{
    public AssetChangeData changes = new();
}

/// <summary>The envelope in which every message is sent.</summary>
public sealed class AnyPacket
{
    /// <summary>Name of the message's class.</summary>
    public string type = "";

    /// <summary>The message as JSON.</summary>
    public string json = "";

    public static AnyPacket FromBasePacket(BasePacket packet) =>
        new() { type = packet.GetType().Name, json = Json.Write(packet) };
}
