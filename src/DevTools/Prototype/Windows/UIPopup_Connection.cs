namespace Velmora.DevTools;

/// <summary>The prototype's first step: host a session, or join one.</summary>
public sealed class UIPopup_Connection : PrototypePopup
{
    [Authored] public Button btnHost = null!, btnClient = null!;

    protected override void OnStarted()
    {
        btnHost.Click.Listen(() => RPGNetworkManager.instance.StartHost(OnSucess, OnError));
        btnClient.Click.Listen(() => RPGNetworkManager.instance.StartClient(OnSucess, OnError));
    }

    void OnSucess()
    {
        Destory();
        UISystem.Instance.Show(nameof(UIPopup_Login));
    }

    /// <summary>
    /// Shows an error, also when a session ends long after this popup has closed: then the player starts over.
    /// </summary>
    void OnError(string error)
    {
        var windows = UISystem.Instance;
        if (nowClose)
        {
            windows.CloseAll(UISystem.UIDef.EType.Scene);
            windows.CloseAll(UISystem.UIDef.EType.Popup);
            windows.Show(nameof(UIPopup_Connection));
        }
        RPGNetworkManager.ShowError(error);
    }
}
