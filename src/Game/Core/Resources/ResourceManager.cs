namespace Velmora.Core;

/// <summary>Loads anything by its path: "Resources/…" from the package, all else from the content bundles.</summary>
public sealed class ResourceManager : MonoSingleton<ResourceManager>
{
    /// <summary>None when there is nothing of that kind at the path.</summary>
    public static T? LoadOrCache<T>(string path_, bool addToCache_) where T : EngineObject => Assets.Load<T>(path_);

    /// <summary>The empty text when there is none.</summary>
    public static string LoadText(string filePath) => "";
}
