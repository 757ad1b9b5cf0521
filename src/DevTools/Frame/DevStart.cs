using Velmora.Launcher;

namespace Velmora.DevTools;

/// <summary>
/// Starts the engine as <see cref="Start"/> does, with the developers' classes and content beside the game's.
/// </summary>
public static class DevStart
{
    public static void Scene(string name, params EnginePart[] parts) => SceneAlone(name, Start.WithServer(parts));

    /// <summary>Starts a scene without a server, for those that send no requests.</summary>
    public static void SceneAlone(string name, params EnginePart[] parts)
    {
        Kinds.Register(typeof(DevStart).Assembly);
        Start.Scene(name, OpenContent, parts);
    }

    /// <summary>The developers' package holds the game's too, and takes its place.</summary>
    static void OpenContent()
    {
        Bundle.Open(Path.Combine(ContentFolder, Package.Name));
        foreach (string file in BundleFiles) ContentBundleLoader.Add(Bundle.Open(file));
    }

    public static IEnumerable<string> BundleFiles =>
        Directory.GetFiles(Path.Combine(ContentFolder, "ContentBundles")).Where(file => !Path.HasExtension(file));

    static string ContentFolder { get; } = Folders.FindContent("devcontent");
}
