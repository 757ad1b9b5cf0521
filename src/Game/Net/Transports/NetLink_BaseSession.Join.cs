using Velmora.NetLink;

namespace Velmora.Net;

// Getting to a server, and what to do when it is not to be had.
public sealed partial class NetLink_BaseSession
{
    const double PauseAfterFailure = 2;

    string ip = "", serverDomain = "";
    ushort port;
    byte[] reconnectData = [];
    double reconnectWaitEnd;
    bool isDeniedOnce;

    /// <summary>The server denies the player for good.</summary>
    public Action? restartNeed;

    /// <summary>Somebody has signed in to the same account elsewhere.</summary>
    public Action? duplicatedLogin;

    /// <summary>Looks for another server and then calls <see cref="SetFailOverReconnectData"/>.</summary>
    public Action<NetLink_BaseSession>? failOver;

    /// <summary>The server is lost, and with it perhaps the last messages and answers.</summary>
    public Action? lost;

    /// <summary>Shown to the server at every join.</summary>
    public void SetReconnectData(byte[] bytes) => reconnectData = bytes;

    public void SetFailOverReconnectData(byte[] bytes, string ip, ushort port)
    {
        (reconnectData, this.ip, this.port) = (bytes, ip, port);
        if (state == ConnectionState.FAIL_OVER_TRY) state = ConnectionState.NONE;
    }

    /// <param name="ip">"" = as before.</param>
    /// <param name="port">0 = as before.</param>
    /// <param name="serverDomain">Asked for its address at every join; "" = none.</param>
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
        bool isDue = state == ConnectionState.NONE || (state == ConnectionState.FAIL && Clock.RealTime >= reconnectWaitEnd);
        if (!isDue || Device.Reachability == Reachability.None) return false;
        lastSendReceiveTime = Clock.RealTime;
        state = ConnectionState.TRYING;
        var address = _GetServerIP();
        netClient.Connect(ServerCarrier.To(address), address, port, reconnectData);
        return true;
    }

    /// <summary>A domain that can be found goes by its name: that is what its certificate speaks of.</summary>
    string _GetServerIP() => !string.IsNullOrEmpty(serverDomain) && NetworkUtility.DomainToIP(serverDomain) != "" ? serverDomain : ip;

    void OnJoinServerComplete(LinkError error)
    {
        if (error.Kind == LinkFailure.None)
        {
            (state, isDeniedOnce) = (ConnectionState.SUCCESS, false);
            return;
        }
        state = ConnectionState.FAIL;
        reconnectWaitEnd = Clock.RealTime + PauseAfterFailure;
        switch (error.Kind)
        {
            case LinkFailure.NoConnection: break;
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
        if (error.Kind == LinkFailure.Replaced && duplicatedLogin is not null)
        {
            // Coming back would throw the other one out, and so on for ever.
            state = ConnectionState.RESTART_NEED;
            duplicatedLogin();
            return;
        }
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
