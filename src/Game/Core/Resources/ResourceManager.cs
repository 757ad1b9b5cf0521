namespace Velmora.Core;

/// <summary>
/// Loads anything by its path: "Resources/…" from the package, all else from the content bundles. What is in its cache
/// stays loaded, until the lobby empties it.
/// </summary>
public sealed class ResourceManager : MonoSingleton<ResourceManager>
{
    const string PackageFolder = "Resources/";

    static readonly PerRun<Dictionary<string, object>> cache = new(() => []);
    static readonly PerRun<List<AsyncLoadingRequest>> loadingList = new(() => []);

    readonly record struct AsyncLoadingRequest(AssetLoad<EngineObject> request, string path);

    /// <summary>Loads an asset; null when there is none of that type at the path.</summary>
    /// <param name="addToCache_">Keeps the asset loaded. What comes from the package is kept in any case.</param>
    public static T? LoadOrCache<T>(string path_, bool addToCache_) where T : class
    {
        if (cache.Value.TryGetValue(path_, out var known)) return known as T;
        bool isPackage = path_.StartsWith(PackageFolder, StringComparison.Ordinal);
        var found = isPackage
            ? Assets.Load<T>(PackageFolder + AssetPath.WithoutExtension(path_.Replace(PackageFolder, "")))
            : ContentBundleLoader.LoadAsset<T>(path_);
        if (found is null) Debug.LogError("Resource Load fail : " + path_);
        else if (isPackage || addToCache_) cache.Value[path_] = found;
        return found;
    }

    /// <summary>Loads a text; the empty one when there is none.</summary>
    public static string LoadText(string filePath) =>
        LoadOrCache<TextAsset>(filePath.Replace("Assets/" + PackageFolder, PackageFolder), false)?.Text ?? "";

    /// <summary>Starts to load in the background what will soon be asked for.</summary>
    public static void Preload(string path_)
    {
        if (ContentBundleLoader.GetBundleFromPath(path_, out var name) is { } bundle)
            loadingList.Value.Add(new(bundle.LoadLater<EngineObject>(name), path_));
    }

    /// <summary>Whether every preload has finished or failed.</summary>
    public bool isLoadComplete()
    {
        loadingList.Value.RemoveAll(static l =>
        {
            if (l.request is { IsDone: true, Result: { } asset }) cache.Value.TryAdd(l.path, asset);
            return l.request.IsDone;
        });
        return loadingList.Value.Count == 0;
    }

    public static void ClearCache() => cache.Value.Clear();
}
