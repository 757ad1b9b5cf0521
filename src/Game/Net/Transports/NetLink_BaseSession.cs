using System.Text;
using System.Text.Json;
using Velmora.NetLink;

namespace Velmora.Net;

/// <summary>
/// A connection to one server. It joins when there is something to say, and joins again when it has lost the server.
/// In a frame it sends one message and hands over one answer, so a burst of answers never holds up the picture.
/// Its pauses are real time: a device's clock may be set back at any moment.
/// </summary>
public sealed partial class NetLink_BaseSession
{
    public enum ConnectionState
    {
        NONE,
        TRYING,
        SUCCESS,

        /// <summary>The connection broke and is being mended.</summary>
        OFFLINE,

        /// <summary>The next join comes after a pause.</summary>
        FAIL,

        DISCONNECTING,

        /// <summary>The server does not want this player, and there is no other.</summary>
        RESTART_NEED,

        /// <summary>The owner looks for another server.</summary>
        FAIL_OVER_TRY,
    }

    readonly LinkClient netClient = new();
    readonly Lock sendLock = new();
    readonly List<AnyPacket> sendQ = [];
    readonly Queue<AnyPacket> recieveQ = [];
    double lastSendReceiveTime;
    float autoDisconectSec = float.PositiveInfinity;

    public ConnectionState state { get; private set; }

    /// <summary>Takes the answers; none for a message that is no answer.</summary>
    public Action<BaseACK?>? processRecievePacket;

    public NetLink_BaseSession()
    {
        netClient.Joined += OnJoinServerComplete;
        netClient.Left += OnLeaveServer;
        netClient.Online += () => state = ConnectionState.SUCCESS;
        netClient.Offline += () => state = ConnectionState.OFFLINE;
        netClient.Received += OnReceiveUserMessage;
    }

    /// <summary>Seconds without a word after which the connection rests until there is something to say.</summary>
    public void SetAutoDisconnect(float sec) => autoDisconectSec = sec;

    public void OnFrame()
    {
        if (HasToSend) _ConnectToServer();
        netClient.Pump();
        SendNext();
        HandNextOver();
        QueueWhatIsDue();
        if (state == ConnectionState.SUCCESS && !HasToSend && Clock.RealTime - lastSendReceiveTime > autoDisconectSec) Disconnect();
    }

    /// <summary>Says what the server has accepted already, and goes.</summary>
    public void Disconnect()
    {
        netClient.Disconnect();
        state = ConnectionState.NONE;
    }

    // ---- out ----

    bool HasToSend { get { lock (sendLock) return sendQ.Count > 0; } }

    /// <summary>In any state: the message waits until the server is there.</summary>
    public void SendPacket(AnyPacket packet)
    {
        lock (sendLock)
        {
            lastSendReceiveTime = Clock.RealTime;
            sendQ.Add(packet);
        }
    }

    /// <summary>Before all others.</summary>
    public void SendPacketFirst(AnyPacket packet)
    {
        lock (sendLock) sendQ.Insert(0, packet);
    }

    void SendNext()
    {
        if (state != ConnectionState.SUCCESS) return;
        lock (sendLock)
        {
            if (sendQ.Count == 0) return;
            lastSendReceiveTime = Clock.RealTime;
            if (netClient.Send(Encoding.UTF8.GetBytes(Json.Write(sendQ[0])))) sendQ.RemoveAt(0);
        }
    }

    // ---- later ----

    readonly record struct DelayPacket(AnyPacket any, double Due);

    readonly List<DelayPacket> sendDelayQ = [];

    public void SendPacketWithDelay(AnyPacket packet, float delaySec)
    {
        lock (sendDelayQ) sendDelayQ.Add(new(packet, Clock.RealTime + delaySec));
    }

    void QueueWhatIsDue()
    {
        lock (sendDelayQ)
        {
            if (sendDelayQ.Count == 0) return;
            foreach (var packet in sendDelayQ) if (packet.Due <= Clock.RealTime) SendPacket(packet.any);
            sendDelayQ.RemoveAll(static p => p.Due <= Clock.RealTime);
        }
    }

    /// <summary>The message has not gone out yet.</summary>
    public bool IsWaiting(AnyPacket packet)
    {
        lock (sendDelayQ)
            lock (sendLock) return sendQ.Contains(packet) || sendDelayQ.Exists(d => d.any == packet);
    }

    // ---- in ----

    void OnReceiveUserMessage(ReadOnlyMemory<byte> message)
    {
        lastSendReceiveTime = Clock.RealTime;
        try
        {
            var text = Encoding.UTF8.GetString(message.Span);
            if (Json.Read<AnyPacket>(text) is { } packet) recieveQ.Enqueue(packet);
            else Debug.LogError("AnyPacket Deserialize Fail : " + text);
        }
        catch (JsonException e) { Debug.LogException(e); }
    }

    void HandNextOver()
    {
        if (!recieveQ.TryDequeue(out var packet)) return;
        if (PacketTypes.Find(packet.type) is not { } type)
        {
            Debug.LogError("타입 찾기 실패 : PacketDef." + packet.type);
            return;
        }
        try { processRecievePacket?.Invoke(Json.Read(packet.json, type) as BaseACK); }
        catch (Exception e) { Debug.LogException(e); }
    }
}
