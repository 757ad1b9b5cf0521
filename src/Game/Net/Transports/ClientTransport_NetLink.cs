using System.Text;

namespace Velmora.Net;

/// <summary>
/// The transport to a remote or the built-in game server. It first asks the entry server for the game server's address;
/// requests are queued until that answer arrives.
/// </summary>
public sealed class ClientTransport_NetLink : ClientTransportBase
{
    const float DelayOfFirstRequests = 1, PauseAfterRefusal = 5, RestAfter = 10000;
    const int MostConnectErrors = 3, MostTokens = 3;

    readonly NetLink_BaseSession entrySession = new(), gameSession = new();
    readonly List<BaseREQ> gameServerSendWaitPackets = [];
    readonly SentRequests sentRequests;
    readonly ExternalLoginID id;

    /// <summary>The request that the entry server has not answered yet.</summary>
    AnyPacket? entryRequest;

    /// <summary>The game server's address, the account and its key; null until the entry server has answered.</summary>
    CONNECT_ACK? connectInfo;

    int connectErrors, tokensUsed;
    bool isClosed;

    /// <summary>Called when the game server is lost after sign-in: the client's copy may have missed changes.</summary>
    public Action? lostAccount;

    public ClientTransport_NetLink(ExternalLoginID LoginID, string ip, string serverDomain, ushort port)
    {
        id = LoginID;
        state = STATE.TRY_CONNECT;
        entrySession.processRecievePacket = EntryServer_RecievePacket;
        entrySession.lost = AskEntryAgain;
        entrySession.ConnectToServer(ip, port, serverDomain);
        AskToConnect();

        sentRequests = new(gameSession);
        gameSession.processRecievePacket = GameServer_RecievePacket;
        gameSession.restartNeed = GameServer_RejectConnection;
        gameSession.duplicatedLogin = GameServer_DuplicatedConnection;
        gameSession.failOver = GameServer_FailOverStart;
        gameSession.lost = GameServer_Lost;
        gameSession.awaitsAnswer = () => sentRequests.HasAny;
        gameSession.SetAutoDisconnect(RestAfter);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (HasGivenUp) return;
        entrySession.OnFrame();
        gameSession.OnFrame();
    }

    public override void Close()
    {
        isClosed = true;
        entrySession.Disconnect();
        gameSession.Disconnect();
    }

    public override void SendPacket(BaseREQ request)
    {
        if (HasGivenUp) OnNoAnswer(request.GetType().Name);
        else if (connectInfo is null) gameServerSendWaitPackets.Add(request);
        else gameSession.SendPacket(Stamp(request));
    }

    AnyPacket Stamp(BaseREQ request)
    {
        request.LoginAuthKey = connectInfo!.authkey;
        request.AccountUID = connectInfo.AccountUID;
        var packet = AnyPacket.FromBasePacket(request);
        sentRequests.Add(request, packet);
        return packet;
    }

    // ---- the entry server ----

    void AskToConnect()
    {
        tokensUsed++;
        AskEntry(new CONNECT_REQ
        {
            ID = id,
            deviceID = Device.UniqueId,
            platform = (int)Device.Platform,
            CountryCode = ZURAdmin.Instance.countryCode,
            zurAdminLoginToken = ZURAdmin.Instance.loginToken,
        });
    }

    void AskEntry(BaseREQ request) => entrySession.SendPacket(entryRequest = AnyPacket.FromBasePacket(request));

    /// <summary>Asks the entry server again, since it was lost before it answered.</summary>
    void AskEntryAgain()
    {
        if (entryRequest is { } request && !entrySession.IsWaiting(request)) entrySession.SendPacket(request);
    }

    void EntryServer_RecievePacket(BaseACK? answer)
    {
        switch (answer)
        {
            case CONNECT_ACK when answer.errorCode == PacketError.BadRequest && tokensUsed < MostTokens:
                ZURAdmin.Instance.Run(AskWithNewToken(answer));
                break;
            case CONNECT_ACK or GAME_SERVER_FAILOVER_ACK when answer.errorCode == PacketError.BadRequest:
                OnRefused(answer, isFinal: answer is CONNECT_ACK);
                break;
            case CONNECT_ACK when answer.IsError(): OnConnectError(answer); break;
            case GAME_SERVER_FAILOVER_ACK when answer.IsError(): AskEntryLater(); break;
            case CONNECT_ACK connected: OnConnected(connected); break;
            case GAME_SERVER_FAILOVER_ACK { connectInfo: { } other }: OnFailOver(other); break;
        }
    }

    /// <summary>
    /// Signs in to the app-information service again, since its tokens last for a day, and no longer than the server.
    /// </summary>
    IEnumerator<Wait?> AskWithNewToken(BaseACK refusal)
    {
        entryRequest = null;
        var service = ZURAdmin.Instance;
        yield return service.Run(service.Login(static _ => { }, static e => Debug.LogException(e)));
        if (isClosed) yield break;
        if (service.IsLoginSuccess) AskToConnect();
        else GiveUp(LocalizedKeyArgs.FromString(refusal.errorDesc ?? ""));
    }

    /// <summary>
    /// Gives up, since the entry server refuses the player, as after a sign-in elsewhere or during maintenance.
    /// Retrying would not help.
    /// </summary>
    void OnRefused(BaseACK answer, bool isFinal)
    {
        entryRequest = null;
        GiveUp(LocalizedKeyArgs.FromString(answer.errorDesc ?? ""), isFinal);
    }

    /// <summary>
    /// Handles an error of the entry server. A remote one may only be
    /// busy; the built-in one says at once what the player can do.
    /// </summary>
    void OnConnectError(BaseACK answer)
    {
        if (!BuiltInServer.IsInUse && ++connectErrors < MostConnectErrors) AskEntryLater();
        else GiveUp(LocalizedKeyArgs.FromString(answer.errorDesc ?? ""));
    }

    void AskEntryLater() => entrySession.SendPacketWithDelay(entryRequest!, PauseAfterRefusal);

    void OnConnected(CONNECT_ACK answer)
    {
        entryRequest = null;
        if (connectInfo is null)
        {
            connectInfo = answer;
            LocalDateTime.Initialize(answer.serverUTCTime);
            state = STATE.TRY_LOGIN;
            gameSession.ConnectToServer(answer.ip, answer.port, "");
            foreach (var request in gameServerSendWaitPackets)
                gameSession.SendPacketWithDelay(Stamp(request), DelayOfFirstRequests);
            gameServerSendWaitPackets.Clear();
        }
        entrySession.Disconnect();
    }

    void OnFailOver(CONNECT_ACK other)
    {
        entryRequest = null;
        connectInfo = other;
        gameSession.SetFailOverReconnectData(ReconnectData(other.AccountUID), other.ip, other.port);
    }

    byte[] ReconnectData(long accountUID) =>
        Encoding.UTF8.GetBytes(
            Json.Write(new RECONNECT_INFO
            {
                AccountUID = accountUID, LoginKey = connectInfo!.authkey, version = Application.Version,
            }));

    // ---- the game server ----

    void GameServer_RecievePacket(BaseACK? answer)
    {
        if (answer is null) return;
        sentRequests.Answered(answer);
        if (answer is LOGIN_ACK login && !login.IsError())
        {
            state = STATE.WORKING;
            gameSession.SetReconnectData(ReconnectData(login.dbAccount.AccountUID));
        }
        OnRecievePacket(answer);
    }

    void GameServer_Lost()
    {
        foreach (var failed in sentRequests.Repeat()) OnNoAnswer(failed);
        if (state == STATE.WORKING && !sentRequests.HasLogin) lostAccount?.Invoke();
    }

    void GameServer_FailOverStart(NetLink_BaseSession session) =>
        AskEntry(new GAME_SERVER_FAILOVER_REQ
        {
            AccountUID = connectInfo!.AccountUID, authkey = connectInfo.authkey, version = Application.Version,
        });

    void GameServer_RejectConnection() => GiveUp(new("UI_서버접속거부"));

    void GameServer_DuplicatedConnection() => GiveUp(new("UI_중복접속"), isFinal: true);
}
