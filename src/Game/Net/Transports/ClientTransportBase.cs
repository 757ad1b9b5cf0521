namespace Velmora.Net;

/// <summary>Brings requests to a server and answers to the session.</summary>
public abstract class ClientTransportBase
{
    public enum STATE { NONE, TRY_CONNECT, TRY_LOGIN, WORKING }

    STATE _state;
    DateTime lastStateTime = LocalDateTime.UtcNow;
    List<AnyPacket> recieveQ = [];

    /// <summary>Takes every answer with its name; none when it could not be read as one.</summary>
    public Action<string, BaseACK?>? handlePacket;

    /// <summary>Called when the transport gives up: no open request will be answered.</summary>
    public Action? lostForGood;

    protected bool HasGivenUp { get; private set; }

    public STATE state
    {
        get => _state;
        protected set => (_state, lastStateTime) = (value, LocalDateTime.UtcNow);
    }

    public float currentStateAccSec => (float)(LocalDateTime.UtcNow - lastStateTime).TotalSeconds;

    public abstract void SendPacket(BaseREQ request);

    /// <summary>Once a frame: hands over what has come.</summary>
    public virtual void OnFrame()
    {
        if (recieveQ.Count == 0) return;
        // Handlers may bring more: that is for the next time.
        var arrived = recieveQ;
        recieveQ = [];
        foreach (var packet in arrived) if (!string.IsNullOrEmpty(packet.type)) HandOver(packet);
    }

    /// <summary>Another transport has taken over.</summary>
    public virtual void Close() { }

    /// <summary>The server is lost for good: tells the player why, and fails all open requests.</summary>
    /// <param name="then">Called when the player closes the message box.</param>
    protected void GiveUp(LocalizedKeyArgs reason, Action? then = null)
    {
        if (HasGivenUp) return;
        HasGivenUp = true;
        state = STATE.NONE;
        Close();
        ClientSession.Screen?.Say(reason, then);
        lostForGood?.Invoke();
    }

    /// <summary>For the next frame; with it goes everything when the player has signed in.</summary>
    public void OnRecievePacket(AnyPacket packet)
    {
        recieveQ.Add(packet);
        if (packet.type == nameof(LOGIN_ACK)) OnFrame();
    }

    /// <summary>At once.</summary>
    public void OnRecievePacket(BaseACK answer)
    {
        try { handlePacket?.Invoke(answer.GetType().Name, answer); }
        catch (Exception e) { Debug.LogException(e); }
    }

    /// <summary>Whoever waits for an answer gets one, also when there was no server.</summary>
    protected void OnNoAnswer(string request)
    {
        if (PacketTypes.Refuse(request, StringManager.Instance.GetString("Server:Busy")) is { } refusal) recieveQ.Add(AnyPacket.FromBasePacket(refusal));
    }

    void HandOver(AnyPacket packet)
    {
        try { handlePacket?.Invoke(packet.type, PacketTypes.Find(packet.type) is { } type ? Json.Read(packet.json, type) as BaseACK : null); }
        catch (Exception e) { Debug.LogException(e); }
    }
}
