namespace Velmora.Net;

/// <summary>A network that pays for watched videos.</summary>
public interface IRewardedAdNetwork
{
    /// <param name="ready">On any thread.</param>
    void Initialize(Action ready);

    IRewardedAd Make(string adUnitId);
}

/// <summary>One video. It tells what happens to it on any thread.</summary>
public interface IRewardedAd
{
    event Action? Loaded, Opening, Closed;

    /// <summary>With the network's own words.</summary>
    event Action<string>? FailedToLoad, FailedToShow;

    /// <summary>The player has seen enough of it.</summary>
    event Action<string, double>? EarnedReward;

    /// <param name="extras">As in "npa" = "1": nothing personal.</param>
    void Load(params ReadOnlySpan<(string Name, string Value)> extras);

    bool IsLoaded { get; }

    void Show();

    /// <summary>Class of whoever has served it.</summary>
    string MediationAdapterClassName { get; }
}
