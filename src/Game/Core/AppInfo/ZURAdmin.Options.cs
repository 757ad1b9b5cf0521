/*
 * Serves the service's named options from a dictionary filled over the web. The request carries
 * the zone from m_VersionCheckResult, so a version check or login must have been answered first.
 * The first lookup loads everything and waits; later ones answer from the dictionary at once and
 * start a background refresh when it is older than cacheTime. Both ways end in _TextToOption,
 * which replaces the dictionary and its time stamp.
 */
using System.Text.Json;

namespace Velmora.Core;

// Options by name. They are cached, and refreshed in the background.
public sealed partial class ZURAdmin
{
    static readonly TimeSpan cacheTime = TimeSpan.FromSeconds(100);

    sealed class Option_Value
    {
        public string? Option { get; set; }
        public string? Value { get; set; }
    }

    readonly Dictionary<string, string> m_dicOptions = [];
    DateTime m_dtOptionCacheTime;
    Routine? optionRoutine;

    /// <summary>
    /// The value of an option; "" for one that is not set. The first call blocks until the options are loaded.
    /// </summary>
    public string GetOption(string key) => _CacheOption() ? m_dicOptions.GetValueOrDefault(key, "") : "";

    /// <summary>The value of an option that holds JSON; null when it can't be read.</summary>
    public T? GetOptionClass<T>(string key) where T : class
    {
        if (GetOption(key) is not { Length: > 0 } text) return null;
        try { return Json.Read<T>(text); }
        catch (JsonException e)
        {
            Debug.LogException(e);
            return null;
        }
    }

    /// <summary>Loads all options without blocking.</summary>
    public IEnumerator<Wait?> CacheOptionAsync()
    {
        if (m_VersionCheckResult is null) yield break;
        var request = OptionRequest();
        yield return request;
        // After a failed request the old values and their time stay, so a later lookup can start
        // another try.
        if (request.Error == "") _TextToOption(request.Text);
    }

    bool _CacheOption()
    {
        if (m_VersionCheckResult is null)
        {
            Debug.LogError("m_VersionCheckResult == null");
            return false;
        }
        // The time is still default until a load succeeds, so after a failure the next lookup
        // blocks again.
        if (m_dtOptionCacheTime == default) return LoadNow();
        bool isStale = LocalDateTime.UtcNow - m_dtOptionCacheTime > cacheTime;
        // One refresh runs at a time. A lookup at 101 seconds of age starts it but still gets the
        // old value.
        if (isStale && optionRoutine is null or { IsDone: true }) optionRoutine = Run(CacheOptionAsync());
        return true;
    }

    bool LoadNow()
    {
        var request = OptionRequest().Complete();
        return request.Error == "" && _TextToOption(request.Text);
    }

    WebRequest OptionRequest()
    {
        var zone = m_VersionCheckResult!.ZoneCode;
        var address = AddressOf(
            "GetOption", [("AppCode", Settings.AppCode), ("PublishCode", Settings.PublishCode), ("ZoneCode", zone)]);
        return new WebRequest(address) { TimeLimit = TimeLimit }.Send();
    }

    bool _TextToOption(string text)
    {
        if (Read<List<Option_Value?>>(text) is not { } options)
        {
            Debug.LogError("The options can't be read : " + text);
            return false;
        }
        m_dtOptionCacheTime = LocalDateTime.UtcNow;
        // Cleared only once the text is parsed, so an unreadable answer leaves the old options in
        // use.
        m_dicOptions.Clear();
        // Entries without a name are skipped; of duplicates the first one stays.
        foreach (var option in options)
            if (option is { Option: { } name } && !m_dicOptions.TryAdd(name, option.Value ?? ""))
                Debug.LogError($"RestOption Duplicate. Key : {name}, Value : {option.Value}");
        return true;
    }
}
