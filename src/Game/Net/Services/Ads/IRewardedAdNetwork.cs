namespace Velmora.Net;

/// <summary>An ad network that serves rewarded videos.</summary>
public interface IRewardedAdNetwork
{
    /// <param name="ready">Called when the network is ready, perhaps on another thread.</param>
    void Initialize(Action ready);

    IRewardedAd Make(string adUnitId);
}

/// <summary>One rewarded video. Its events may be raised on any thread.</summary>
public interface IRewardedAd
{
    event Action? Loaded, Opening, Closed;

    /// <summary>Raised on a failure, with the network's error message.</summary>
    event Action<string>? FailedToLoad, FailedToShow;

    /// <summary>Raised when the player has watched enough to earn the reward.</summary>
    event Action<string, double>? EarnedReward;

    /// <param name="extras">Options for the network, as in "npa" = "1" for non-personalised ads.</param>
    void Load(params ReadOnlySpan<(string Name, string Value)> extras);

    bool IsLoaded { get; }

    void Show();

    /// <summary>The class name of the adapter that delivered the video.</summary>
    string MediationAdapterClassName { get; }
}
