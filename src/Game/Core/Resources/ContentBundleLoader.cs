namespace Velmora.Core;

/// <summary>
/// Loads assets from the open content bundles by path: "GameCommon/Skill/Shot" is "Skill/Shot" in the bundle
/// "gamecommon". The patch scene chooses where bundles are opened from; a load before that opens the built-in ones.
/// </summary>
public static partial class ContentBundleLoader
{
    /// <summary>Folders that always mean the bundle of their name, even while that is missing.</summary>
    static readonly string[] fixedKeys =
    [
        "abresources", "shopicon", "ui", "itemicon", "flagicon",
        "world_corvane_new", "world_oslith", "world_dunmere", "world_corvane", "world_varnel", "world_quillon",
        "world_murrow", "world_pellith",
        "world_dunmere2", "world_specialdungeon", "world_rankgame", "world_texture",
        "gamecommon", "entity_pet", "entity_char", "entity_commonskill", "effect",
    ];

    static readonly PerRun<Dictionary<string, Bundle?>> bundles = new(() => []);
    static readonly PerRun<HashSet<string>> loadFailList = new(() => []);
    static readonly PerRun<bool> isLoaded = new();
    static readonly PerRun<int> failed = new();

    static Dictionary<string, Bundle?> loadedBundles => bundles.Value;

    /// <summary>How many bundles of the last list could not be opened. An unreadable list counts as one.</summary>
    public static int failCount => failed.Value;

    public static void LoadAll_BundlePath()
    {
        foreach (var key in fixedKeys) loadedBundles.TryAdd(key, null);
    }

    /// <summary>Adds a bundle that no list names.</summary>
    public static void Add(Bundle bundle) => loadedBundles[bundle.Name] = bundle;

    /// <summary>
    /// Loads an asset by its path; null when the path belongs to no bundle, or the bundle has no such asset.
    /// </summary>
    public static T? LoadAsset<T>(string assetFilePath) where T : class
    {
        var path = Normal(assetFilePath);
        if (!Find(path, out var bundle, out var name)) return null;
        var asset = bundle?.Load<T>(name) ?? bundle?.Load<T>(name[(name.LastIndexOf('/') + 1)..]);
        if (asset is not null) return asset;
        if (loadFailList.Value.Add(path)) Debug.LogError("Load Fail : " + path);
        return null;
    }

    /// <param name="name">The asset's path inside the bundle.</param>
    public static Bundle? GetBundleFromPath(string assetFilePath, out string name)
    {
        Find(Normal(assetFilePath), out var bundle, out name);
        return bundle;
    }

    public static AssetLoad<EngineObject>? LoadAssetAsync(string bundleName, string name) =>
        loadedBundles.GetValueOrDefault(bundleName)?.LoadLater<EngineObject>(name);

    static string Normal(string path) => path.Replace('\\', '/').Replace("Assets/", "");

    /// <summary>
    /// Finds the bundle of a path. The longest run of folders that
    /// names one decides, even when another would have the asset.
    /// </summary>
    static bool Find(string path, out Bundle? bundle, out string name)
    {
        LoadAll_BundlePath();
        if (!isLoaded.Value && Runtime.IsRunning) LoadAll_FromStreamingAsset();
        for (int slash = path.LastIndexOf('/'); slash > 0; slash = path.LastIndexOf('/', slash - 1))
        {
            if (!loadedBundles.TryGetValue(path[..slash].Replace('/', '_').ToLowerInvariant(), out bundle)) continue;
            name = AssetPath.WithoutExtension(path[(slash + 1)..]);
            return true;
        }
        bundle = null;
        name = "";
        return false;
    }
}
