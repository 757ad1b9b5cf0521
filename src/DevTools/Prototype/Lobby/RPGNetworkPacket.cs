using System.Text.Json;
using PacketDef;

namespace Velmora.DevTools;

/// <summary>The prototype's JSON channel, which carries the game's own requests and answers by name.</summary>
public static class RPGNetworkPacket
{
    public enum PacketType : short { JsonPacketTypeReq = 1001, JsonPacketTypeAck = 1002 }

    public abstract class JsonPacket(PacketType id)
    {
        /// <summary>The short name of the message's class.</summary>
        public string type = "";

        public string json = "";

        /// <summary>Fills in both texts of the packet, and writes them.</summary>
        public WireWriter Write(BasePacket packet)
        {
            type = packet.GetType().Name;
            json = Json.Write(packet, indented: true);
            return new WireWriter((short)id).Text(type).Text(json);
        }

        /// <summary>
        /// Reads both texts of the packet. None when they name no message class, or the JSON does not fit it.
        /// </summary>
        public BasePacket? Read(WireReader reader)
        {
            type = reader.Name();
            json = reader.Text();
            try { return PacketTypes.Find(type) is { } known ? Json.Read(json, known) as BasePacket : null; }
            catch (Exception e) when (e is JsonException or NotSupportedException) { return null; }
        }
    }

    public sealed class JsonPacketReq() : JsonPacket(PacketType.JsonPacketTypeReq);

    public sealed class JsonPacketAck() : JsonPacket(PacketType.JsonPacketTypeAck);
}
