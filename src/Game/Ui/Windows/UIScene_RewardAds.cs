using Velmora.Net;

namespace Velmora.Ui;

/// <summary>Plays a rewarded video for a screen. Input is blocked until it is over.</summary>
public sealed class UIScene_RewardAds : UIScene
{
    const string WaitName = nameof(UIScene_RewardAds);

    /// <summary>
    /// Whether a video is running. The back key is ignored meanwhile:
    /// it would close the window that waits for the reward.
    /// </summary>
    public static bool IsRunning => ClientSession.IsWaitingFor(WaitName);

    /// <summary>Loads a first video, so that it can begin at once.</summary>
    public static void PreLoad() => RewardAdsManager.Instance.Init();

    /// <summary>Whether a video can be offered.</summary>
    public static bool IsReady() => RewardAdsManager.Instance.isReady;

    public static void Show(Action onAdsFinish, Action? onClose = null, Action? onFail = null)
    {
        ClientSession.IncWaitingCount(WaitName);
        RewardAdsManager.Instance.ShowAds(
            () =>
            {
                onAdsFinish();
                ClientSession.DecWaitingCount(WaitName);
            },
            () =>
            {
                onFail?.Invoke();
                Debug.LogError("No video could be shown");
                UISystem.Instance.ShowMsgBox<UIMessageBox_OK>()?.SetData(new("광고실패"));
                ClientSession.DecWaitingCount(WaitName);
            },
            () =>
            {
                onClose?.Invoke();
                ClientSession.DecWaitingCount(WaitName);
            });
    }

    /// <summary>Does nothing, so that the back key does not close the video.</summary>
    public override void OnESC() { }
}
