namespace Velmora.Net;

/// <summary>Nobody advertises here: instead of a video there is a short break, and the reward is the same.</summary>
sealed class SponsorBreaks : IRewardedAdNetwork
{
    public void Initialize(Action ready) => ready();

    public IRewardedAd Make(string adUnitId) => new SponsorBreak();
}

sealed class SponsorBreak : IRewardedAd
{
    const float Seconds = 6;

    public event Action? Loaded, Opening, Closed;
    public event Action<string>? FailedToLoad { add { } remove { } }
    public event Action<string>? FailedToShow { add { } remove { } }
    public event Action<string, double>? EarnedReward;

    public bool IsLoaded { get; private set; }

    public string MediationAdapterClassName => GetType().FullName!;

    public void Load(params ReadOnlySpan<(string Name, string Value)> extras)
    {
        IsLoaded = true;
        Loaded?.Invoke();
    }

    public void Show()
    {
        IsLoaded = false;
        RewardAdsManager.Instance.Run(TakeABreak());
    }

    IEnumerator<Wait?> TakeABreak()
    {
        Opening?.Invoke();
        yield return Wait.RealSeconds(Seconds);
        EarnedReward?.Invoke("break", 1);
        Closed?.Invoke();
    }
}
