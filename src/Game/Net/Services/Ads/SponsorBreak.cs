namespace Velmora.Net;

/// <summary>The built-in stand-in for an ad network: a short break in place of a video, with the same reward.</summary>
sealed class SponsorBreaks : IRewardedAdNetwork
{
    public void Initialize(Action ready) => ready();

    public IRewardedAd Make(string adUnitId) => new SponsorBreak();
}

sealed class SponsorBreak : IRewardedAd
{
    const string Card = "Resources/UI/ShortBreak";

    public event Action? Loaded, Opening, Closed;
    public event Action<string>? FailedToLoad { add { } remove { } }
    public event Action<string>? FailedToShow;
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
        if (ResourceManager.LoadOrCache<SceneObject>(Card, true)?.Copy().Get<BreakCard>() is not { } card)
        {
            FailedToShow?.Invoke("There is no card");
            return;
        }
        // The game waits for the end of the break, also if the scene changes meanwhile.
        Scenes.Keep(card.Object);
        Opening?.Invoke();
        card.Ended += () =>
        {
            EarnedReward?.Invoke("break", 1);
            Closed?.Invoke();
        };
    }
}
