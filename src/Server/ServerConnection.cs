namespace Velmora.Server;

/// <summary>Clients first ask at the entry where to play, and then play at the game endpoint.</summary>
public enum Endpoint { Entry, Game }

/// <summary>Why the server ends a connection.</summary>
public enum LeaveReason
{
    /// <summary>The player has come back on another one.</summary>
    Closed,

    /// <summary>Somebody else has signed in to the account.</summary>
    Replaced,
}

/// <summary>A client, and as whom it is known.</summary>
public sealed class ServerConnection
{
    internal ServerConnection(Endpoint endpoint, Action<AnyPacket> answer, Action<LeaveReason> left, bool isDirect) =>
        (Endpoint, Answer, Left, IsDirect) = (endpoint, answer, left, isDirect);

    internal Endpoint Endpoint { get; }
    internal Action<AnyPacket> Answer { get; }
    internal Action<LeaveReason> Left { get; }

    /// <summary>It can only come from this very program, and shows neither account nor key.</summary>
    internal bool IsDirect { get; }

    /// <summary>0 = nobody yet.</summary>
    internal long AccountUID { get; set; }

    /// <summary>What each of his requests has to show.</summary>
    internal long Key { get; set; }

    /// <summary>None after a request that failed.</summary>
    internal KnownParts? Known { get; set; }
}
