namespace Velmora.Startup;

/// <summary>The server's file is not the one of which a part is here already.</summary>
public sealed class CdnBadReadException() : Exception("ResponseStream read problem.");

/// <summary>The server sends the caller elsewhere, and this is not allowed now.</summary>
public sealed class RedirectNotAllowedException(string uri) : Exception("Redirect not allowed")
{
    /// <summary>Where to, without what stands behind a question mark.</summary>
    public string openUrl => uri.Split('?')[0];
}
