namespace Velmora.Net;

/// <summary>An ad network that serves rewarded videos.</summary>
public interface IRewardedAdNetwork
{
    /// <param name="ready">May be called on any thread.</param>
    void Initialize(Action ready);

    IRewardedAd Make(string adUnitId);
}

/// <summary>One rewarded video. Its events may be raised on any thread.</summary>
public interface IRewardedAd
{
    event Action? Loaded, Opening, Closed;

    /// <summary>The argument is the network's error message.</summary>
    event Action<string>? FailedToLoad, FailedToShow;

    /// <summary>The player has watched enough to earn the reward.</summary>
    event Action<string, double>? EarnedReward;

    /// <param name="extras">As in "npa" = "1" for non-personalised ads.</param>
    void Load(params ReadOnlySpan<(string Name, string Value)> extras);

    bool IsLoaded { get; }

    void Show();

    /// <summary>The class name of the adapter that served it.</summary>
    string MediationAdapterClassName { get; }
}
