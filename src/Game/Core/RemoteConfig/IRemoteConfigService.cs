namespace Velmora.Core;

/// <summary>A remote configuration service. Fetched values take effect only after Activate.</summary>
public interface IRemoteConfigService
{
    /// <summary>The values for keys that the service does not set.</summary>
    void SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <param name="cacheExpiration">Cached values younger than this are not fetched again.</param>
    Task Fetch(TimeSpan cacheExpiration);

    bool HasFetched { get; }

    /// <returns>Whether there were new values.</returns>
    bool Activate();

    /// <summary>The value under a name; "" for an unknown one.</summary>
    string GetValue(string key);
}
