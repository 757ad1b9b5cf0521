using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>
/// Where a client is connected: it gets the game server's address
/// and a login key at the entry, then plays at the game endpoint.
/// </summary>
public enum Endpoint { Entry, Game }

/// <summary>Why the server ends a connection.</summary>
public enum LeaveReason
{
    /// <summary>The player has reconnected on a new connection.</summary>
    Closed,

    /// <summary>Somebody else has signed in to the account.</summary>
    Replaced,
}

/// <summary>A connected client, and the account that it is signed in to.</summary>
public sealed class ServerConnection
{
    internal ServerConnection(Endpoint endpoint, Action<AnyPacket> answer, Action<LeaveReason> left, bool isDirect) =>
        (Endpoint, Answer, Left, IsDirect) = (endpoint, answer, left, isDirect);

    /// <summary>Where the client is.</summary>
    internal RemoteNetwork From { get; init; }

    internal Endpoint Endpoint { get; }
    internal Action<AnyPacket> Answer { get; }
    internal Action<LeaveReason> Left { get; }

    /// <summary>An in-process connection of a directly started scene; its requests carry no account or key.</summary>
    internal bool IsDirect { get; }

    /// <summary>The account that is signed in; 0 = none.</summary>
    internal long AccountUID
    {
        get;
        set
        {
            field = value;
            if (value != 0) LastAccountUID = value;
        }
    }

    /// <summary>The account that was signed in last, for the log: whoever is thrown out is signed out first.</summary>
    internal long LastAccountUID { get; private set; }

    /// <summary>Whether another connection has signed in to the account since.</summary>
    internal bool IsDismissed => AccountUID == 0 && LastAccountUID != 0;

    /// <summary>The login key that each request must carry.</summary>
    internal long Key { get; set; }

    /// <summary>The cached account parts; null after a failed request.</summary>
    internal AccountCache? Cache { get; set; }
}
