/*
 * Serves configuration values from a local JSON file in two stages: Fetch parses it into a pending
 * set, then Activate copies that over the strings GetValue reads.
 */
using System.Globalization;
using System.Text.Json;

namespace Velmora.Core;

/// <summary>
/// The stand-in for a remote service: reads "RemoteConfig.json" in a data folder, as in {"ads": true}.
/// </summary>
public sealed class RemoteConfigFile(string folder) : IRemoteConfigService
{
    readonly Dictionary<string, string> active = [];
    Dictionary<string, JsonElement>? fetched;

    public void SetDefaults(IReadOnlyDictionary<string, object> defaults)
    {
        // TryAdd keeps values already active, so defaults set after Activate don't undo it.
        foreach (var (key, value) in defaults)
            active.TryAdd(key, Convert.ToString(value, CultureInfo.InvariantCulture)!);
    }

    public bool HasFetched => fetched is not null;

    public Task Fetch(TimeSpan cacheExpiration)
    {
        // Read at most once per instance, whatever the expiration; even an empty result counts as
        // fetched.
        fetched ??= Read(Path.Combine(folder, "RemoteConfig.json"));
        return Task.CompletedTask;
    }

    static Dictionary<string, JsonElement> Read(string file)
    {
        try
        {
            if (!File.Exists(file)) return [];
            return Json.Read<Dictionary<string, JsonElement>>(File.ReadAllText(file)) ?? [];
        }
        catch (Exception e) when (e is JsonException || e.IsFileError())
        {
            Debug.LogError($"{file} is broken and counts as empty: {e.Message}");
            return [];
        }
    }

    public bool Activate()
    {
        // Needs an earlier Fetch, as fetched is null until then. A JSON true becomes "True",
        // replacing a default's "False".
        foreach (var (key, value) in fetched!) active[key] = value.ToString();
        return true;
    }

    public string GetValue(string key) => active.GetValueOrDefault(key, "");
}
