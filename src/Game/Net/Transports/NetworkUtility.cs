/*
 * Turns host names into address texts through the system's resolver, and learns the public address
 * from the reply of a web service.
 */
using System.Net;
using System.Net.Sockets;
using WebRequest = Velmora.Engine.WebRequest;

namespace Velmora.Net;

/// <summary>IP address look-ups. Each call blocks, and returns "" on failure.</summary>
public static class NetworkUtility
{
    const float TimeLimit = 10;

    /// <summary>
    /// An address literal skips the look-up and returns in normal form: "::0001" gives "::1". For a
    /// name, the first address found counts, be it IPv4 or IPv6.
    /// </summary>
    public static string DomainToIP(string domain) =>
        IPAddress.TryParse(domain, out var literal)
            ? literal.ToString()
            : Resolve(domain).FirstOrDefault()?.ToString() ?? "";

    /// <summary>This machine's address in the local network.</summary>
    public static string GetLocalIPAddress() =>
        Resolve(Dns.GetHostName()).FirstOrDefault(a => a.AddressFamily == AddressFamily.InterNetwork)?.ToString() ?? "";

    /// <summary>This machine's public address.</summary>
    public static string GetPublicIP(bool errorLog)
    {
        var request = new WebRequest(ServiceSettings.Instance.addressEcho) { TimeLimit = TimeLimit }.Send().Complete();
        if (request.Error == "") return request.Text.Trim();
        if (errorLog) Debug.LogException(new IOException(request.Error));
        return "";
    }

    static IPAddress[] Resolve(string name)
    {
        // A name that can't be resolved ends as an empty array, from which the callers'
        // FirstOrDefault makes null and then "".
        try { return Dns.GetHostAddresses(name); }
        catch (Exception e) when (e is SocketException or ArgumentException)
        {
            Debug.LogException(e);
            return [];
        }
    }
}
