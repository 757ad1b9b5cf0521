namespace Velmora.Startup;

/// <summary>The server's file differs from the partial local one.</summary>
public sealed class CdnBadReadException() : Exception("ResponseStream read problem.");

/// <summary>The server answered with a redirect while redirects are switched off.</summary>
public sealed class RedirectNotAllowedException(string uri) : Exception("Redirect not allowed")
{
    /// <summary>The target address without its query.</summary>
    public string openUrl => uri.Split('?')[0];
}
