namespace Velmora.Net;

/// <summary>Sends requests to a server, and delivers its answers to the session.</summary>
public abstract class ClientTransportBase
{
    public enum STATE { NONE, TRY_CONNECT, TRY_LOGIN, WORKING }

    STATE _state;
    DateTime lastStateTime = LocalDateTime.UtcNow;
    List<AnyPacket> recieveQ = [];

    /// <summary>Gets every answer with its type name; the answer is null when the message is not one.</summary>
    public Action<string, BaseACK?>? handlePacket;

    /// <summary>Called when the transport gives up: no open request will be answered.</summary>
    public Action? lostForGood;

    protected bool HasGivenUp { get; private set; }

    public STATE state
    {
        get => _state;
        protected set
        {
            _state = value;
            lastStateTime = LocalDateTime.UtcNow;
        }
    }

    public float currentStateAccSec => (float)(LocalDateTime.UtcNow - lastStateTime).TotalSeconds;

    public abstract void SendPacket(BaseREQ request);

    /// <summary>Delivers the queued answers. Call it once a frame.</summary>
    public virtual void OnFrame()
    {
        if (recieveQ.Count == 0) return;
        // What handlers queue now is delivered in the next frame.
        var arrived = recieveQ;
        recieveQ = [];
        foreach (var packet in arrived) if (!string.IsNullOrEmpty(packet.type)) HandOver(packet);
    }

    /// <summary>Disconnects for good.</summary>
    public virtual void Close() { }

    /// <summary>
    /// The server is lost for good: tells the player why, and fails all open requests. During a sign-in he can then try
    /// again. Afterwards nothing that he does would count, so the message box leads back to the title.
    /// </summary>
    /// <param name="isFinal">The game ends in any case.</param>
    protected void GiveUp(LocalizedKeyArgs reason, bool isFinal = false)
    {
        if (HasGivenUp) return;
        Action? then = isFinal ? ZURAdmin.QuitApp : state == STATE.WORKING ? Runtime.Restart : null;
        HasGivenUp = true;
        state = STATE.NONE;
        Close();
        ClientSession.Screen?.Say(reason, then);
        lostForGood?.Invoke();
    }

    /// <summary>Queues an answer for the next frame. LOGIN_ACK delivers the whole queue at once.</summary>
    public void OnRecievePacket(AnyPacket packet)
    {
        recieveQ.Add(packet);
        if (packet.type == nameof(LOGIN_ACK)) OnFrame();
    }

    /// <summary>Delivers an answer at once.</summary>
    public void OnRecievePacket(BaseACK answer)
    {
        try { handlePacket?.Invoke(answer.GetType().Name, answer); }
        catch (Exception e) { Debug.LogException(e); }
    }

    /// <summary>Queues an error answer for a request that no server will answer.</summary>
    protected void OnNoAnswer(string request)
    {
        if (PacketTypes.Refuse(request) is { } refusal) recieveQ.Add(AnyPacket.FromBasePacket(refusal));
    }

    void HandOver(AnyPacket packet)
    {
        try { handlePacket?.Invoke(packet.type, PacketTypes.ReadAnswer(packet)); }
        catch (Exception e) { Debug.LogException(e); }
    }
}
