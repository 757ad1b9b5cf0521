namespace Velmora.Net;

/// <summary>Keeps values by name for all clients. Fetched ones count only from their activation on.</summary>
public interface IRemoteConfigService
{
    /// <summary>What counts where the service has nothing.</summary>
    void SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <param name="cacheExpiration">Values that are younger are good enough.</param>
    Task Fetch(TimeSpan cacheExpiration);

    bool HasFetched { get; }

    /// <returns>Whether there were new values.</returns>
    bool Activate();

    /// <summary>"" for an unknown name.</summary>
    string GetValue(string key);
}
