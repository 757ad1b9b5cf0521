namespace Velmora.NetLink;

/// <summary>Why a join failed or a session ended. The values are sent on the wire: don't renumber.</summary>
public enum LinkFailure : byte
{
    None,

    /// <summary>No server was reached.</summary>
    NoConnection,

    /// <summary>The server was silent for too long while joining.</summary>
    TimedOut,

    /// <summary>The server refused the join.</summary>
    Denied,

    /// <summary>The server's certificate was not accepted.</summary>
    NotTrusted,

    /// <summary>The connection broke and reconnecting timed out.</summary>
    Lost,

    /// <summary>One side closed the session on purpose.</summary>
    Closed,

    /// <summary>Another client has signed in in this one's place.</summary>
    Replaced,

    /// <summary>The other side broke the protocol: a malformed or oversized frame, or too much backlog.</summary>
    BadMessage,
}

/// <param name="Comment">For the log.</param>
public readonly record struct LinkError(LinkFailure Kind, string Comment = "");

/// <summary>A failure that ends the session; reconnecting would not help.</summary>
public sealed class LinkException(LinkFailure kind, string comment) : Exception(comment)
{
    public LinkError Error => new(kind, Message);

    /// <summary>
    /// Whether a stream throws it because the other end has left or is silent, or because this end has closed it.
    /// </summary>
    internal static bool IsBrokenStream(Exception e) =>
        e is IOException or ObjectDisposedException or OperationCanceledException or TimeoutException;
}
