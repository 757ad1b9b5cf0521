namespace Velmora.NetLink;

/// <summary>Why a client is not, or no longer, with its server. The numbers travel.</summary>
public enum LinkFailure : byte
{
    None,

    /// <summary>No server was reached.</summary>
    NoConnection,

    /// <summary>The server was silent for too long while joining.</summary>
    TimedOut,

    /// <summary>The server does not want this client.</summary>
    Denied,

    /// <summary>The server is not the one that it should be.</summary>
    NotTrusted,

    /// <summary>The connection broke and could not be mended in time.</summary>
    Lost,

    /// <summary>One of the two has said goodbye.</summary>
    Closed,

    /// <summary>Somebody else has taken this client's place.</summary>
    Replaced,

    /// <summary>The other end sent what no honest end would: too much, or nonsense.</summary>
    BadMessage,
}

/// <param name="Comment">For the log.</param>
public readonly record struct LinkError(LinkFailure Kind, string Comment = "");

/// <summary>An end of a stay that no new connection can mend.</summary>
sealed class LinkException(LinkFailure kind, string comment) : Exception(comment)
{
    public LinkError Error => new(kind, Message);
}
