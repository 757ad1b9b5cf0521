using Velmora.Net;

namespace Brindle.CheatSystem;

/// <summary>A command of the console. Its arguments are its public properties, which keep their last values.</summary>
public abstract class BaseCheat
{
    static readonly List<string> noAliases = [];

    /// <summary>Other names by which the command can be called, beside that of its class.</summary>
    public virtual List<string> GetCommands() => noAliases;

    /// <summary>What the command does on the client.</summary>
    public virtual string Run() => "";

    /// <summary>Whether the command is sent to the server, and not run here.</summary>
    public virtual bool RunOnServer() => false;

    public virtual void Send() => ClientSession.Instance.Send_CHEAT_REQ(this);
}

/// <summary>Thrown when a command refuses a value.</summary>
public sealed class CheatValueException(string message) : Exception(message)
{
    public static CheatValueException NoSuchItem(int id) => new($"item id not found!! : {id}");
}
