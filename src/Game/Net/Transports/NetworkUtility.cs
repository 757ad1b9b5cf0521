using System.Net;
using System.Net.Sockets;

namespace Velmora.Net;

/// <summary>Addresses. Every question may take its time, and "" is the answer to what can't be found out.</summary>
public static class NetworkUtility
{
    public static string DomainToIP(string domain)
    {
        if (IPAddress.TryParse(domain, out var literal)) return literal.ToString();
        return Resolve(domain).FirstOrDefault()?.ToString() ?? "";
    }

    public static string GetLocalIPAddress() =>
        Resolve(Dns.GetHostName()).FirstOrDefault(a => a.AddressFamily == AddressFamily.InterNetwork)?.ToString() ?? "";

    static IPAddress[] Resolve(string name)
    {
        try { return Dns.GetHostAddresses(name); }
        catch (Exception e) when (e is SocketException or ArgumentException)
        {
            Debug.LogException(e);
            return [];
        }
    }
}
