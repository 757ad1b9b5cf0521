/*
 * Forwards the local address lookup to NetworkUtility from the messages' namespace.
 */
using Velmora.Net;

namespace PacketDef;

public static class NetWorkHelper
{
    /// <inheritdoc cref="NetworkUtility.GetLocalIPAddress"/>
    public static string GetLocalIPAddress() => NetworkUtility.GetLocalIPAddress();
}
