namespace Velmora.Engine;

/// <summary>
/// Loads content by path: "bundle/rest of path" without extension, or "Resources/rest" for the package. Paths ignore
/// case. Each path and type has one shared object, as long as anyone references it.
/// </summary>
public static class Assets
{
    // There is one reader at a time: other threads must not see half-filled objects.
    static readonly Lock gate = new();
    static readonly Dictionary<(Type Kind, string Path), WeakReference<object>> loaded = new(new ByKindAndPath());
    static readonly Queue<Action> later = new();
    static int depth;

    /// <summary>
    /// Loads a template (its object or a component), a data asset or a medium; null when there is none.
    /// </summary>
    public static T? Load<T>(string path) where T : class => (T?)Find(typeof(T), path);

    /// <summary>Loads something as <see cref="Load{T}"/> does, but in the background.</summary>
    public static AssetLoad<T> LoadLater<T>(string path) where T : class
    {
        var load = new AssetLoad<T>(path);
        Background.Run(load.Run);
        return load;
    }

    /// <summary>Creates a scene's root objects, anew at each call.</summary>
    public static IReadOnlyList<SceneObject> MakeScene(string name)
    {
        var path = Bundle.ScenePath(name)
            ?? throw new InvalidOperationException($"No open bundle has a scene \"{name}\"");
        var file = Bundle.Find(path, ParsedFiles.Extension)!.Value;
        var roots = Complete(() => ParsedFiles.Parse(file) is { } text ? TreeReader.ReadScene(text, path) : []);
        return (IReadOnlyList<SceneObject>)roots!;
    }

    public static bool HasScene(string name) => Bundle.ScenePath(name) is not null;

    // ---- for the readers ----

    /// <summary>
    /// Finds or loads an asset. During another load it may not be filled yet, which allows circular references.
    /// </summary>
    internal static object? Find(Type type, string path) => Complete(() =>
    {
        var media = Media.Of(type);
        var key = (media is null ? typeof(EngineObject) : type, path);
        if (!loaded.TryGetValue(key, out var held) || !held.TryGetTarget(out var one))
        {
            one = media is null ? AuthoredReader.Read(path) : ReadMedium(media, path);
            if (one is null) return null;
            loaded[key] = new(one);
        }
        return type.IsInstanceOfType(one) ? one : (one as SceneObject)?.Components.Find(type.IsInstanceOfType);
    });

    /// <summary>Defers filling an object's fields until all objects of the current load exist.</summary>
    internal static void Later(Action fill) => later.Enqueue(fill);

    static object? Complete(Func<object?> read)
    {
        lock (gate)
        {
            depth++;
            try
            {
                var one = read();
                while (depth == 1 && later.TryDequeue(out var fill)) fill();
                return one;
            }
            finally { depth--; }
        }
    }

    static object? ReadMedium(Media media, string path)
    {
        foreach (var extension in media.Extensions)
            if (Bundle.Find(path, extension) is { } file)
                return KeptFiles.Medium(media, file, () => ReadMedium(media, file));
        return null;
    }

    static object? ReadMedium(Media media, ContentFile file)
    {
        if (file.Read() is not { } bytes) return null;
        try
        {
            var one = media.Read(new MediaFile(file.Path, file.Extension, bytes));
            if (one is DataAsset asset) asset.ComesFrom(file.Path);
            return one;
        }
        catch (Exception e) { Mistakes.Add(new(file.Description, 1, 1, e.Message)); return null; }
    }

    /// <summary>A bundle was opened: forgets cached texts and errors, since it may supply what was missing.</summary>
    internal static void NewContent()
    {
        lock (gate) ParsedFiles.Forget();
        Mistakes.Forget();
        SpriteSheets.Forget();
    }

    /// <summary>
    /// Closes all content. A load that is under way in the background ends first: without its files it would report
    /// each of them as missing, and leave what it has read to the next run.
    /// </summary>
    internal static void Clear()
    {
        lock (gate)
        {
            Bundle.CloseAll();
            loaded.Clear();
            ParsedFiles.Forget();
        }
    }

    sealed class ByKindAndPath : IEqualityComparer<(Type Kind, string Path)>
    {
        public bool Equals((Type Kind, string Path) a, (Type Kind, string Path) b) =>
            a.Kind == b.Kind && a.Path.Equals(b.Path, StringComparison.OrdinalIgnoreCase);
        public int GetHashCode((Type Kind, string Path) key) =>
            key.Path.GetHashCode(StringComparison.OrdinalIgnoreCase);
    }
}
