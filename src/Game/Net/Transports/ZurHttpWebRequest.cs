namespace Velmora.Net;

/// <summary>Web requests that can also go to the internal twin of a service. The key to it travels encrypted only.</summary>
public static class ZurHttpWebRequest
{
    public const string ZUR_API_HEADER_KEY = "zurkey";

    /// <param name="arrArg">What follows the address, as it stands.</param>
    /// <returns>Not yet sent.</returns>
    public static WebRequest Create(bool bInsideZUR, string strBaseURL, params string[] arrArg)
    {
        var address = (bInsideZUR ? Inside(strBaseURL) : strBaseURL) + string.Concat(arrArg);
        var request = new WebRequest(address);
        if (bInsideZUR && IsSafe(address)) request.Headers[ZUR_API_HEADER_KEY] = ServiceSettings.Instance.internalApiToken;
        return request;
    }

    /// <summary>The same host in the internal network, where another port is open.</summary>
    static string Inside(string address)
    {
        address = address.TrimEnd('/');
        int port = address.LastIndexOf(':');
        if (port > address.IndexOf(':')) address = address[..port];
        return address + ServiceSettings.Instance.internalApiHost;
    }

    static bool IsSafe(string address) => new Uri(address) is { Scheme: "https" } or { IsLoopback: true };
}
