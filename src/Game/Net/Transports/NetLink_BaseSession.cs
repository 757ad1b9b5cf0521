using System.Text;
using System.Text.Json;
using Velmora.NetLink;

namespace Velmora.Net;

/// <summary>
/// A connection to one server. It connects when a message is queued, and reconnects when the server is lost.
/// Each frame it sends one message and delivers one answer, so a burst of answers never stalls a frame.
/// Its timers use real time, since the device's clock may be set back. All of it runs on the main thread.
/// </summary>
public sealed partial class NetLink_BaseSession
{
    public enum ConnectionState
    {
        NONE,
        TRYING,
        SUCCESS,

        /// <summary>The connection broke, and the session reconnects.</summary>
        OFFLINE,

        /// <summary>The next join comes after a pause.</summary>
        FAIL,

        DISCONNECTING,

        /// <summary>The server denies this player, and there is no fail-over.</summary>
        RESTART_NEED,

        /// <summary>The session's owner looks for another server.</summary>
        FAIL_OVER_TRY,
    }

    readonly LinkClient netClient = new();
    readonly List<AnyPacket> sendQ = [];
    readonly Queue<AnyPacket> recieveQ = [];
    double lastSendReceiveTime;
    float autoDisconectSec = float.PositiveInfinity;

    public ConnectionState state { get; private set; }

    /// <summary>Called with each answer; with null for a message that is not one.</summary>
    public Action<BaseACK?>? processRecievePacket;

    /// <summary>Tells whether an answer is due. Then the session doesn't rest, however long the machine has slept.</summary>
    public Func<bool>? awaitsAnswer;

    public NetLink_BaseSession()
    {
        netClient.Joined += OnJoinServerComplete;
        netClient.Left += OnLeaveServer;
        netClient.Online += () => state = ConnectionState.SUCCESS;
        netClient.Offline += () => state = ConnectionState.OFFLINE;
        netClient.Received += OnReceiveUserMessage;
    }

    /// <summary>Disconnects after this many idle seconds, until the next message is queued.</summary>
    public void SetAutoDisconnect(float sec) => autoDisconectSec = sec;

    public void OnFrame()
    {
        if (sendQ.Count > 0) _ConnectToServer();
        netClient.Pump();
        SendNext();
        HandNextOver();
        QueueWhatIsDue();
        if (IsIdle) Disconnect();
    }

    bool IsIdle =>
        state == ConnectionState.SUCCESS
        && sendQ.Count == 0
        && Clock.RealTime - lastSendReceiveTime > autoDisconectSec
        && awaitsAnswer?.Invoke() != true;

    /// <summary>Disconnects after sending what the link has already taken.</summary>
    public void Disconnect()
    {
        netClient.Disconnect();
        state = ConnectionState.NONE;
    }

    // ---- sending ----

    /// <summary>Queues a message. This works in any state; it is sent once there is a connection.</summary>
    public void SendPacket(AnyPacket packet)
    {
        lastSendReceiveTime = Clock.RealTime;
        sendQ.Add(packet);
    }

    /// <summary>Queues a message at the front.</summary>
    public void SendPacketFirst(AnyPacket packet) => sendQ.Insert(0, packet);

    void SendNext()
    {
        if (state != ConnectionState.SUCCESS || sendQ.Count == 0) return;
        lastSendReceiveTime = Clock.RealTime;
        if (netClient.Send(Encoding.UTF8.GetBytes(Json.Write(sendQ[0])))) sendQ.RemoveAt(0);
    }

    // ---- delayed sending ----

    readonly record struct DelayPacket(AnyPacket any, double Due);

    readonly List<DelayPacket> sendDelayQ = [];

    public void SendPacketWithDelay(AnyPacket packet, float delaySec) =>
        sendDelayQ.Add(new(packet, Clock.RealTime + delaySec));

    void QueueWhatIsDue()
    {
        foreach (var packet in sendDelayQ) if (packet.Due <= Clock.RealTime) SendPacket(packet.any);
        sendDelayQ.RemoveAll(static p => p.Due <= Clock.RealTime);
    }

    /// <summary>Whether the message has not gone out yet.</summary>
    public bool IsWaiting(AnyPacket packet) => sendQ.Contains(packet) || sendDelayQ.Exists(d => d.any == packet);

    // ---- receiving ----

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
        if (PacketTypes.Find(packet.type) is null)
        {
            Debug.LogError("타입 찾기 실패 : PacketDef." + packet.type);
            return;
        }
        try { processRecievePacket?.Invoke(PacketTypes.ReadAnswer(packet)); }
        catch (Exception e) { Debug.LogException(e); }
    }
}
