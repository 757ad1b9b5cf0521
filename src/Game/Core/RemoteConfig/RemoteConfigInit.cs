using System.Globalization;

namespace Velmora.Core;

/// <summary>
/// Remote feature flags and numbers. Reading never blocks: the defaults apply until the service is ready.
/// </summary>
public sealed class RemoteConfigInit : MonoSingleton<RemoteConfigInit>
{
    static readonly Dictionary<string, object> defaults = new()
    {
        ["news"] = "",
        ["test"] = "value",
        ["Skill_OnlyButton"] = false,           // skills only by their buttons
        ["Start_OneCharacter"] = true,          // heroes have to be unlocked
        ["ads"] = false,                        // offers for watching a video
        ["cheap_gem_50"] = false,               // other prices in the shop
        ["infiniteBattle"] = true,              // the endless fight against a boss
        ["newuserLimitPackTime"] = 8.0,         // hours that a newcomer's pack can be bought
        ["forceWorld1_2"] = true,               // the guide leads on to the second chapter
        ["package_recommend"] = false,          // a pack is recommended after a talent's upgrade
        ["world3_new"] = false,                 // other scenes for the third world
    };

    static readonly TimeSpan cacheDutation = TimeSpan.FromHours(3);

    readonly IRemoteConfigService service;
    Dictionary<string, bool> dicABComplete = [];

    public RemoteConfigInit() : this(new RemoteConfigFile(Folders.Persistent)) { }
    public RemoteConfigInit(IRemoteConfigService service) => this.service = service;

    /// <summary>New values are being fetched.</summary>
    public bool nowSynch { get; private set; }

    public bool IsInit { get; private set; }

    /// <summary>New values were activated; later ones wait for the next run.</summary>
    public bool activeFetchResult { get; private set; }

    /// <param name="excuteCache">Fetches the newest values now.</param>
    public void InitializeService(bool excuteCache)
    {
        IsInit = true;
        service.SetDefaults(defaults);
        if (excuteCache) _Cache(_ApplyFetched);
    }

    /// <summary>This client's A/B test flags, which override the common ones; null = no test.</summary>
    public void SetABComplete(Dictionary<string, bool>? map) => dicABComplete = map ?? [];

    // ---- reading ----

    public bool GetBool(string key)
    {
        if (!IsInit) return defaults.GetValueOrDefault(key) is true;
        _Cache();
        return dicABComplete.TryGetValue(key, out bool tested)
            ? tested
            : bool.TryParse(service.GetValue(key), out bool value) && value;
    }

    public double GetDouble(string key)
    {
        if (!IsInit) return defaults.GetValueOrDefault(key) as double? ?? 0;
        _Cache();
        return double.TryParse(service.GetValue(key), CultureInfo.InvariantCulture, out double value) ? value : 0;
    }

    public long GetLong(string key) => (long)GetDouble(key);

    public string GetString(string key)
    {
        if (!IsInit) return defaults.GetValueOrDefault(key) as string ?? "";
        _Cache();
        return service.GetValue(key);
    }

    // ---- renewing ----

    void _Cache(Action? onFetchEnd = null)
    {
        if (!activeFetchResult) _ApplyFetched();
        if (nowSynch) return;
        var fetch = service.Fetch(cacheDutation);
        if (fetch.IsCompleted) onFetchEnd?.Invoke();
        else Await(fetch, onFetchEnd);
    }

    void Await(Task fetch, Action? onFetchEnd)
    {
        nowSynch = true;
        fetch.ContinueWith(_ => MainThread.Post(() =>
        {
            nowSynch = false;
            onFetchEnd?.Invoke();
        }), TaskScheduler.Default);
    }

    void _ApplyFetched()
    {
        if (service.HasFetched) activeFetchResult = service.Activate();
    }
}
