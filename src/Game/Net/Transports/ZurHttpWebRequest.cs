namespace Velmora.Net;

/// <summary>Web requests that can go to a service's internal host. Its access token is sent only over HTTPS.</summary>
public static class ZurHttpWebRequest
{
    public const string ZUR_API_HEADER_KEY = "zurkey";

    /// <param name="arrArg">Texts that are appended to the address, unescaped.</param>
    /// <returns>The request, not yet sent.</returns>
    public static WebRequest Create(bool bInsideZUR, string strBaseURL, params string[] arrArg)
    {
        var address = (bInsideZUR ? Inside(strBaseURL) : strBaseURL) + string.Concat(arrArg);
        var request = new WebRequest(address);
        if (bInsideZUR && IsSafe(address))
            request.Headers[ZUR_API_HEADER_KEY] = ServiceSettings.Instance.internalApiToken;
        return request;
    }

    /// <summary>The address of the same service in the internal network.</summary>
    static string Inside(string address)
    {
        address = address.TrimEnd('/');
        int port = address.LastIndexOf(':');
        if (port > address.IndexOf(':')) address = address[..port];
        return address + ServiceSettings.Instance.internalApiHost;
    }

    static bool IsSafe(string address) => new Uri(address) is { Scheme: "https" } or { IsLoopback: true };
}
