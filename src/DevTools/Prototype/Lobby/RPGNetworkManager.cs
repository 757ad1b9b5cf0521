using PacketDef;
using Velmora.NetLink;

namespace Velmora.DevTools;

using static Velmora.DevTools.RPGNetworkPacket;

/// <summary>The prototype's session: its templates, who hears of success and failure, and the JSON channel.</summary>
public sealed class RPGNetworkManager : SessionManager
{
    /// <param name="packet">None when the message could not be decoded.</param>
    public delegate void PacketHandler(ReceivedMessage message, BasePacket? packet);

    [Authored] public RPGLobbyPlayer templateLobbyPlayer = null!;
    [Authored] public BattlePlayer templateBattlePlayer = null!;
    [Authored] public BattleMonster templateMonster = null!;
    [Authored] public NetworkedProjectile templateProjectile = null!;

    /// <summary>The handlers of the JSON channel, by the short name of the message's class.</summary>
    readonly Dictionary<string, PacketHandler> customHandler = [], onetimeHandler = [];

    Action? onClientConnected;
    Action<string>? onClientConnectFail;

    /// <summary>The manager that started last.</summary>
    public static RPGNetworkManager instance { get; private set; } = null!;

    /// <summary>The host's accounts. They are loaded when hosting starts.</summary>
    public PrototypeAccounts Accounts { get; private set; } = null!;

    protected override IReadOnlyList<SharedObject> Templates =>
        [templateLobbyPlayer, templateBattlePlayer, templateMonster, templateProjectile];

    protected override void OnStarted() => instance = this;

    // ---- the session ----

    /// <returns>The host's own client; none when hosting has failed.</returns>
    public SessionClient? StartHost(Action onSucess, Action<string> onFail)
    {
        onClientConnected = onSucess;
        onClientConnectFail = onFail;
        return StartHost();
    }

    public void StartClient(Action onSucess, Action<string> onFail)
    {
        onClientConnected = onSucess;
        onClientConnectFail = onFail;
        StartClient();
    }

    protected override SharedObject CreatePlayer() => templateLobbyPlayer.Copy();

    protected override void OnHostStarted(SessionHost host)
    {
        Accounts = new(Folders.Persistent);
        host.Handlers.Bind((short)PacketType.JsonPacketTypeReq, OnRequest);
    }

    protected override void OnClientStarted(SessionClient client) =>
        client.Handlers.Bind((short)PacketType.JsonPacketTypeAck, OnAcknowledgement);

    protected override void OnClientConnect() => onClientConnected?.Invoke();

    protected override void OnClientDisconnect(LinkFailure lastError)
    {
        Debug.LogError("OnClientDisconnect");
        onClientConnectFail?.Invoke(lastError.ToString());
    }

    protected override void OnClientError(int errorCode) => onClientConnectFail?.Invoke($"Error:{errorCode}");

    protected override void OnStartFailed(string reason) => onClientConnectFail?.Invoke(reason);

    // ---- the JSON channel ----

    public void AddCustomHandler<T>(PacketHandler handler) where T : BasePacket =>
        customHandler[typeof(T).Name] = handler;

    /// <summary>Adds a handler for an acknowledgement. It is dropped at its first call.</summary>
    public void AddOneTimeHandler<T>(PacketHandler handler) where T : BasePacket =>
        onetimeHandler[typeof(T).Name] = handler;

    public void SendToServer(BaseREQ request) => Client?.Send(new JsonPacketReq().Write(request));

    public void SendToClient(Connection connection, BaseACK ack) => connection.Send(new JsonPacketAck().Write(ack));

    /// <summary>Shows an acknowledgement's error in a box. False when it has none.</summary>
    public bool DisplayError(BaseACK ack)
    {
        if (ack.IsError()) ShowError(ack.errorDesc ?? "");
        return ack.IsError();
    }

    public static void ShowError(string text) => MessageBoxes.Ask(LocalizedKeyArgs.FromString(text), () => { });

    void OnRequest(ReceivedMessage message)
    {
        var request = new JsonPacketReq();
        var packet = request.Read(message.Reader);
        if (customHandler.TryGetValue(request.type, out var handler)) handler(message, packet);
        else LogUnhandled(request);
    }

    void OnAcknowledgement(ReceivedMessage message)
    {
        var ack = new JsonPacketAck();
        var packet = ack.Read(message.Reader);
        if (customHandler.TryGetValue(ack.type, out var handler)) handler(message, packet);
        if (onetimeHandler.Remove(ack.type, out var once)) once(message, packet);
        if (handler is null && once is null) LogUnhandled(ack);
    }

    static void LogUnhandled(JsonPacket packet) => Debug.LogError(packet.type + "의 핸들러가 정의되지 않음");
}
