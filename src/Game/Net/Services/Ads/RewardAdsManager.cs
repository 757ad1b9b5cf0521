namespace Velmora.Net;

/// <summary>Preloads a rewarded video and shows it on request. Callbacks are passed on to the main thread.</summary>
public sealed class RewardAdsManager : MonoSingleton<RewardAdsManager>
{
    /// <summary>Seconds to wait for a video that is still loading.</summary>
    const float TIME_OUT = 10;

    /// <summary>The cooldown before loading again after a failure.</summary>
    static readonly TimeSpan restAfterFailure = TimeSpan.FromMinutes(5);

    IRewardedAd? rewardedAd;
    Routine? m_funcWaitForAd;
    DateTime? lastLoadFail;
    Action? OnAdsFinished, OnAdsFailed, OnAdsClose;

    /// <summary>The network that delivers the videos. Set it before anything here is used.</summary>
    public static ref IRewardedAdNetwork Network => ref network.Value;
    static readonly PerRun<IRewardedAdNetwork> network = new(() => new SponsorBreaks());

    public bool isReady { get; private set; }

    /// <summary>The class name of the adapter that delivered the last video.</summary>
    public string mediationAdapterClassName { get; set; } = "";

    protected override void OnStarted() => Network.Initialize(() => MainThread.Post(CreateAndLoadRewardedAd));

    public void CreateAndLoadRewardedAd()
    {
        isReady = false;
        rewardedAd = Network.Make(ServiceSettings.Instance.adUnitId);
        rewardedAd.Loaded += () => isReady = true;
        rewardedAd.FailedToLoad += message =>
        {
            Debug.LogError("HandleRewardedAdFailedToLoad event received with message: " + message);
            MainThread.Post(() => lastLoadFail = DateTime.UtcNow);
        };
        rewardedAd.Opening += () => Debug.Log("HandleRewardedAdOpening event received");
        rewardedAd.FailedToShow += message =>
        {
            Debug.Log("HandleRewardedAdFailedToShow event received with message: " + message);
            MainThread.Post(() => Once(ref OnAdsFailed));
        };
        rewardedAd.EarnedReward += (type, amount) =>
        {
            Debug.Log($"HandleRewardedAdRewarded event received for {amount} {type}");
            MainThread.Post(() => Once(ref OnAdsFinished));
        };
        rewardedAd.Closed += () =>
        {
            Debug.Log("HandleRewardedAdClosed event received");
            MainThread.Post(() =>
            {
                Once(ref OnAdsClose);
                CreateAndLoadRewardedAd();
            });
        };
        if (Preferences.GetNumber("EUAgreement") == 0) rewardedAd.Load(("npa", "1")); else rewardedAd.Load();
    }

    /// <summary>Shows a video. Exactly one of onFinished and onFailed is called.</summary>
    public void ShowAds(Action onFinished, Action onFailed, Action onClose)
    {
        m_funcWaitForAd?.Stop();
        OnAdsFinished = onFinished;
        OnAdsFailed = onFailed;
        OnAdsClose = onClose;
        m_funcWaitForAd = Run(WaitForAd());
    }

    IEnumerator<Wait?> WaitForAd()
    {
        if (lastLoadFail is { } failure)
        {
            if (DateTime.UtcNow - failure >= restAfterFailure)
            {
                lastLoadFail = null;
                CreateAndLoadRewardedAd();
            }
            Once(ref OnAdsFailed);
            yield break;
        }
        for (float waitTime = 0; rewardedAd is not { IsLoaded: true }; waitTime += Clock.UnscaledFrameTime)
        {
            if (waitTime > TIME_OUT)
            {
                Once(ref OnAdsFailed);
                yield break;
            }
            yield return null;
        }
        mediationAdapterClassName = rewardedAd.MediationAdapterClassName;
        rewardedAd.Show();
    }

    static void Once(ref Action? step)
    {
        var taken = step;
        step = null;
        taken?.Invoke();
    }
}
