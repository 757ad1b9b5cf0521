using Velmora.NetLink;

namespace Velmora.Net;

// Connecting, retrying and failing over.
public sealed partial class NetLink_BaseSession
{
    const double PauseAfterFailure = 2;

    string ip = "", serverDomain = "";
    ushort port;
    byte[] reconnectData = [];
    double reconnectWaitEnd;
    bool isDeniedOnce;

    /// <summary>Called when the server denies the player for good.</summary>
    public Action? restartNeed;

    /// <summary>Called when somebody has signed in to the same account elsewhere.</summary>
    public Action? duplicatedLogin;

    /// <summary>Called to look for another server. It then calls <see cref="SetFailOverReconnectData"/>.</summary>
    public Action<NetLink_BaseSession>? failOver;

    /// <summary>Called when the server is lost. The last requests and answers may be lost too.</summary>
    public Action? lost;

    /// <summary>Sets the user data that is sent with every join.</summary>
    public void SetReconnectData(byte[] bytes) => reconnectData = bytes;

    public void SetFailOverReconnectData(byte[] bytes, string ip, ushort port)
    {
        reconnectData = bytes;
        this.ip = ip;
        this.port = port;
        if (state == ConnectionState.FAIL_OVER_TRY) state = ConnectionState.NONE;
    }

    /// <param name="ip">The address of the server; "" = as before.</param>
    /// <param name="port">The port of the server; 0 = as before.</param>
    /// <param name="serverDomain">
    /// The name of the server, which is looked up at every join; ""
    /// = none. While it can't be resolved, the IP address serves.
    /// </param>
    /// <returns>Whether a join has begun.</returns>
    public bool ConnectToServer(string ip, ushort port, string serverDomain)
    {
        if (state == ConnectionState.FAIL_OVER_TRY) state = ConnectionState.NONE;
        if (!string.IsNullOrEmpty(ip)) this.ip = ip;
        if (port != 0) this.port = port;
        this.serverDomain = serverDomain;
        return _ConnectToServer();
    }

    bool _ConnectToServer()
    {
        bool isDue = state == ConnectionState.NONE
            || (state == ConnectionState.FAIL && Clock.RealTime >= reconnectWaitEnd);
        if (!isDue) return false;
        lastSendReceiveTime = Clock.RealTime;
        state = ConnectionState.TRYING;
        // The certificate is issued for the domain.
        var address = serverDomain == "" ? ip : serverDomain;
        netClient.Connect(ServerCarrier.To(address, spareAddress: ip), address, port, reconnectData);
        return true;
    }

    void OnJoinServerComplete(LinkError error)
    {
        if (error.Kind == LinkFailure.None)
        {
            state = ConnectionState.SUCCESS;
            ServerTrust.Confirm();
            isDeniedOnce = false;
            return;
        }
        state = ConnectionState.FAIL;
        reconnectWaitEnd = Clock.RealTime + PauseAfterFailure;
        switch (error.Kind)
        {
            case LinkFailure.NoConnection: break;
            case LinkFailure.NotTrusted: ServerTrust.Deny(error.Comment); break;
            case LinkFailure.TimedOut: TryFailOver(); break;
            case LinkFailure.Denied when !isDeniedOnce: isDeniedOnce = true; break;
            case LinkFailure.Denied:
                if (TryFailOver()) break;
                state = ConnectionState.RESTART_NEED;
                restartNeed?.Invoke();
                break;
            default: Debug.LogError($"{error.Kind} {error.Comment}"); break;
        }
    }

    void OnLeaveServer(LinkError error)
    {
        state = ConnectionState.FAIL;

        // Answers that came before the loss count: their requests must neither fail nor be sent again.
        while (recieveQ.Count > 0) HandNextOver();
        if (state != ConnectionState.FAIL) return;

        if (error.Kind == LinkFailure.Replaced && duplicatedLogin is not null)
        {
            // Don't reconnect: the two clients would throw each other out for ever.
            state = ConnectionState.RESTART_NEED;
            duplicatedLogin();
            return;
        }
        if (error.Kind == LinkFailure.NotTrusted) ServerTrust.Deny(error.Comment);
        lost?.Invoke();
        TryFailOver();
    }

    bool TryFailOver()
    {
        if (failOver is null) return false;
        state = ConnectionState.FAIL_OVER_TRY;
        failOver(this);
        return true;
    }
}
