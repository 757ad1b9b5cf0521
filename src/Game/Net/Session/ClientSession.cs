using Velmora.Account;
using Velmora.Data;

namespace Velmora.Net;

/// <summary>
/// The client's session with the game server. Each Send_ makes a request. What the answer changes is merged into the
/// account first; then the answer goes to the request's onRecieve, or without one to the Recv_ of its name, if there
/// is one. If the request is refused or the server is lost for good, a message box tells the player, and then the
/// request's onFail is called, once. A request with onRefused gets the server's reason there, in place of the box:
/// for what the player has typed and can correct.
/// </summary>
public sealed partial class ClientSession : MonoSingleton<ClientSession>
{
    /// <summary>The port on which the entry server listens.</summary>
    public const ushort EntryPort = 8009;

    readonly PlayerSignIn signIn = new();
    readonly PendingRequests pendingRequests = new();
    readonly Dictionary<string, Action<BaseACK>> handler = [];
    GameDataManager dataManager = null!;

    /// <summary>The connection to the server; null until a player signs in.</summary>
    public ClientTransportBase? transport { get; private set; }

    public ExternalLoginID? LoginID => signIn.Identity;

    /// <summary>The e-mail address that signs in to the account; empty if it has none.</summary>
    public string LinkedEmail => signIn.LinkedEmail;

    /// <summary>The sign-in channel, remembered for the next start.</summary>
    public ELoginChannelCode eLoginChannelCode { get => signIn.Channel; set => signIn.Channel = value; }

    /// <summary>Whether the player has signed in and the account is here.</summary>
    public bool IsReadyForStart => signIn.IsComplete;

    /// <summary>Whether the player is signed in and connected, and no answer is due.</summary>
    public bool IsAtRest =>
        IsReadyForStart && pendingRequests.IsEmpty && transport?.state == ClientTransportBase.STATE.WORKING;

    public static ISessionScreen? Screen
    {
        get => screen.Value;
        set
        {
            screen.Value = value;
            _UpdateWaitingUI();
        }
    }

    static readonly PerRun<ISessionScreen?> screen = new();

    /// <summary>True while a scene was started directly, without a sign-in.</summary>
    public static bool singlePlay => isSinglePlay.Value;
    static readonly PerRun<bool> isSinglePlay = new(true);

    /// <summary>Signs players in from now on, as the login scene does.</summary>
    public static void EndSinglePlay() => isSinglePlay.Value = false;

    /// <summary>Opens the transport to the server. Sign in with <see cref="Send_LOGIN_REQ"/> next.</summary>
    public void InitSession(ExternalLoginID LoginID)
    {
        signIn.Identity = LoginID;
        transport?.Close();
        FailPendingRequests();
        transport = singlePlay ? new ClientTransport_LocalServer() : ConnectToServer(LoginID);
        transport.handlePacket = HandlePacket;
        transport.lostForGood = FailPendingRequests;
        dataManager = GameDataManager.Instance;
        dataManager.rankData.SendRequest = (board, changeNo) =>
            Send_RANK_DATA_REQ(board, topData: true, myData: true, changeNo);
        TotalGameData.ReportLevel = Velmora_Analytics.LevelUp;
        AddHandlers();
    }

    /// <summary>Ends the connection of a sign-in that has failed.</summary>
    public void EndSession()
    {
        transport?.Close();
        transport = null;
    }

    /// <summary>Says farewell: the server would else wait for the player to come back, and then call him lost.</summary>
    protected override void _OnApplicationQuit() => transport?.Close();

    /// <summary>Adds the handlers of answers that do more than change the account.</summary>
    void AddHandlers()
    {
        AddHandler<LOGIN_ACK>(Recv_LOGIN_ACK);
        AddHandler<CHEAT_ACK>(Recv_CHEAT_ACK);
        AddHandler<EQUIP_CHAR_ITEM_ACK>(Recv_EQUIP_CHAR_ITEM_ACK);
        AddHandler<DELETE_GAME_PLAYDATA_ACK>(Recv_DELETE_GAME_PLAYDATA_ACK);
        AddHandler<PLAY_GAME_ACK>(Recv_PLAY_GAME_ACK);
        AddHandler<MERCHANT_BUY_ACK>(Recv_MERCHANT_BUY_ACK);
        AddHandler<SPAWN_NEXT_CHAR_ACK>(Recv_SPAWN_NEXT_CHAR_ACK);
        AddHandler<POSTBOX_UPDATE_ACK>(Recv_POSTBOX_UPDATE_ACK);
        AddHandler<ATTENDANCE_ACK>(Recv_ATTENDANCE_ACK);
        AddHandler<REGISTER_INVITER_ACK>(Recv_REGISTER_INVITER_ACK);
        AddHandler<CONFIRM_FRIEND_ACK>(Recv_CONFIRM_FRIEND_ACK);
        AddHandler<DAILY_QUEST_REWARD_ACK>(Recv_DAILY_QUEST_REWARD_ACK);
        AddHandler<RESET_DAILY_DATA_ACK>(Recv_RESET_DAILY_DATA_ACK);
        AddHandler<EVENT_BINGO_CELL_REWARD_ACK>(Recv_EVENT_BINGO_CELL_REWARD_ACK);
        AddHandler<SHOP_BUYITEM_ACK>(Recv_SHOP_BUYITEM_ACK);
        AddHandler<RANK_DATA_ACK>(Recv_RANK_DATA_ACK);
    }

    ClientTransport_NetLink ConnectToServer(ExternalLoginID id)
    {
        var service = ZURAdmin.Instance;
        var (address, domain) = service.m_LoginResult is null
            ? (ZURAdminSetting.Instance?.settings.serverip ?? "", "")
            : (service.GetOption("server"), service.GetOption("serverDomain"));
        return new(id, address, domain, EntryPort) { lostAccount = () => ReadAccountAgain(id) };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ServerTrust.Lost = static () => Screen?.Say(new("Server:NotTrusted"));
    }

    protected override void OnFrame() => transport?.OnFrame();

    // ---- requests ----

    public void SendPacket(BaseREQ req, Action? onFail = null, Action<string>? onRefused = null)
    {
        if (PacketTypes.AnswerTo(req.GetType().Name) is { } answer) pendingRequests.Add(new(answer, onFail, onRefused));
        IncWaitingCount(req.GetWaitingAck());
        transport!.SendPacket(req);
    }

    /// <param name="callback">Gets the next answer of that kind, in place of the kind's own handler.</param>
    public void SendPacket<T>(
        BaseREQ req, Action<BaseACK>? callback, Action? onFail = null, Action<string>? onRefused = null)
        where T : BaseACK
    {
        if (callback is not null) pendingRequests.SetCallback(typeof(T).Name, callback);
        SendPacket(req, onFail, onRefused);
    }

    void Send<T>(WaitingREQ<T> req, Action<BaseACK>? callback, Action? onFail, Action<string>? onRefused = null)
        where T : BaseACK =>
        SendPacket<T>(req, callback, onFail, onRefused);

    // ---- answers ----

    /// <summary>Sets the handler for answers of that type whose request had no callback.</summary>
    public void AddHandler<T>(Action<BaseACK> callback) where T : BaseACK => handler[typeof(T).Name] = callback;

    public void HandlePacket(string packetType, BaseACK? baseAck)
    {
        DecWaitingCount(packetType);
        var (request, callback) = pendingRequests.Close(packetType);
        callback ??= handler.GetValueOrDefault(packetType);

        if (baseAck is not null && baseAck.IsError())
        {
            Fail(request, baseAck);
            return;
        }
        if (baseAck is ChangeACK answer) Merge(answer.changes);
        if (baseAck is not null && callback is not null) callback(baseAck);
        else if (baseAck is not ChangeACK) Debug.LogError(packetType + "의 핸들러가 정의되지 않음");
    }

    /// <summary>Merges an answer's changes into the account. Screens notice them by the change flags.</summary>
    void Merge(AssetChangeData changes)
    {
        long expBefore = dataManager.data.account.dbAccount.AccountExp;
        dataManager.data.MergeAssetChange(changes);
        ReportAccountExp(expBefore);
    }

    /// <summary>Tells the platform's achievements if the account has gained experience since it had that much.</summary>
    void ReportAccountExp(long before)
    {
        long now = dataManager.data.account.dbAccount.AccountExp;
        if (now != before) GoogleAchievements.Instance.OnAccountExpChange(before, now);
    }

    static void Fail(PendingRequests.Request request, BaseACK error)
    {
        // An error of the server's own still gets the box, with the code by which it is found in the log.
        bool isRefusal = error.errorCode == PacketError.BadRequest;
        if (isRefusal && request.OnRefused is { } tell) tell(error.errorDesc ?? "");
        else HandleError(error);
        request.OnFail?.Invoke();
    }

    /// <summary>No answer will come any more: ends the waits and calls the failure actions.</summary>
    void FailPendingRequests()
    {
        var failed = pendingRequests.CloseAll();
        foreach (var request in failed) DecWaitingCount(request.Answer);
        foreach (var request in failed) request.OnFail?.Invoke();
    }

    /// <summary>Shows the message box of an error answer, and returns whether it was one.</summary>
    public static bool HandleError(BaseACK baseAck)
    {
        if (!baseAck.IsError()) return false;
        // Without an answer there is no code either.
        var code = string.IsNullOrEmpty(baseAck.errorLogCode) ? "" : $"\nCode : {baseAck.errorLogCode}";
        Screen?.Say(LocalizedKeyArgs.FromString(baseAck.errorDesc + code));
        return true;
    }
}
