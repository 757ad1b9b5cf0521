using Velmora.Net;

namespace Velmora.Ui;

/// <summary>Plays a rewarded video for a screen. Input is blocked until it is over.</summary>
public sealed class UIScene_RewardAds : UIScene
{
    /// <summary>Gets a first video ready.</summary>
    public static void PreLoad() => RewardAdsManager.Instance.Init();

    /// <summary>A video can be offered.</summary>
    public static bool IsReady() => RewardAdsManager.Instance.isReady;

    public static void Show(Action onAdsFinish, Action? onClose = null, Action? onFail = null)
    {
        const string Name = nameof(UIScene_RewardAds);
        ClientSession.IncWaitingCount(Name);
        RewardAdsManager.Instance.ShowAds(
            () =>
            {
                onAdsFinish();
                ClientSession.DecWaitingCount(Name);
            },
            () =>
            {
                onFail?.Invoke();
                Debug.LogError("No video could be shown");
                UISystem.Instance.ShowMsgBox<UIMessageBox_OK>("UIMessageBox_OK")?.SetData(new("광고실패"));
                ClientSession.DecWaitingCount(Name);
            },
            () =>
            {
                onClose?.Invoke();
                ClientSession.DecWaitingCount(Name);
            });
    }

    /// <summary>The back key does not close it.</summary>
    public override void OnESC() { }
}
