using System.Net;
using System.Net.Sockets;

namespace Velmora.NetLink;

/// <summary>
/// Where a connection comes from, as limits count it: an IPv4 address, or the first 48 bits of an IPv6 address, since
/// many customers of providers can choose all others at will. The default value is this program itself.
/// </summary>
public readonly record struct RemoteNetwork
{
    const int PrefixBytes = 6;

    readonly IPAddress? start;

    public RemoteNetwork(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        var bytes = address.GetAddressBytes();
        if (bytes.Length > PrefixBytes) bytes.AsSpan(PrefixBytes).Clear();
        start = new(bytes);
    }

    public static RemoteNetwork Of(EndPoint? remote) => new(((IPEndPoint)remote!).Address);

    public bool IsThisProgram => start is null;

    public override string ToString() => start switch
    {
        null => "this program",
        { AddressFamily: AddressFamily.InterNetwork } => start.ToString(),
        _ => $"{start}/{PrefixBytes * 8}",
    };
}
