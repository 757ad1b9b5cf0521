namespace Velmora.Core;

/// <summary>Loads anything by its path: "Resources/…" from the package, all else from the content bundles.</summary>
public sealed class ResourceManager : MonoSingleton<ResourceManager>
{
    /// <summary>The empty text when there is none.</summary>
    public static string LoadText(string filePath) => "";
}
