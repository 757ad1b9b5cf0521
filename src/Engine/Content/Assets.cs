namespace Velmora.Engine;

/// <summary>
/// Everything authored, by path: "bundle/rest of path" without extension, or "Resources/rest" for what the package itself holds. Letter case does not matter.
/// There is one object for each path and kind as long as anyone holds it.
/// </summary>
public static class Assets
{
    // One reader at a time: what is half made must not be seen by others.
    static readonly Lock gate = new();
    static readonly Dictionary<(Type Kind, string Path), WeakReference<object>> loaded = new(new ByKindAndPath());
    static readonly Queue<Action> later = new();
    static int depth;

    /// <summary>A template (as its object or one of its components), a data asset or a medium; null when there is none of that path and kind.</summary>
    public static T? Load<T>(string path) where T : class => (T?)Find(typeof(T), path);

    /// <summary>The same in the background.</summary>
    public static AssetLoad<T> LoadLater<T>(string path) where T : class
    {
        var load = new AssetLoad<T>(path);
        Task.Run(load.Run);
        return load;
    }

    /// <summary>All loaded templates that carry a component of this class, as that component.</summary>
    public static List<T> TemplatesWith<T>() where T : class
    {
        var found = new List<T>();
        lock (gate)
            foreach (var held in loaded.Values)
                if (held.TryGetTarget(out var one) && one is SceneObject template) template.GetAllBelow(found, inactiveToo: true);
        return found;
    }

    /// <summary>Lets go of everything that nobody refers to any more. Media free what they hold outside in their finalizers.</summary>
    public static void ReleaseUnused()
    {
        lock (gate) Texts.Forget();
        GC.Collect();
        lock (gate)
            foreach (var (key, held) in loaded)
                if (!held.TryGetTarget(out _)) loaded.Remove(key);
    }

    /// <summary>A scene's top objects, made anew at each call.</summary>
    public static IReadOnlyList<SceneObject> MakeScene(string name)
    {
        var path = Bundle.ScenePath(name) ?? throw new InvalidOperationException($"No open bundle has a scene \"{name}\"");
        return (IReadOnlyList<SceneObject>)Complete(() => Texts.Parse(Bundle.Find(path, Texts.Extension)!.Value) is { } text ? TreeReader.ReadScene(text, path) : [])!;
    }

    public static bool HasScene(string name) => Bundle.ScenePath(name) is not null;

    // ---- for the readers ----

    /// <summary>What is asked for while something else is being read may itself not be filled yet: so references can go in circles.</summary>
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

    /// <summary>Postpones the filling of something that is made already, until everything around it is made too.</summary>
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
                return file.Read() is { } bytes ? ReadMedium(media, file, bytes) : null;
        return null;
    }

    static object? ReadMedium(Media media, ContentFile file, byte[] bytes)
    {
        try
        {
            var one = media.Read(new MediaFile(file.Path, file.Extension, bytes));
            if (one is DataAsset asset) asset.ComesFrom(file.Path);
            return one;
        }
        catch (Exception e) { Problems.Add(new(file.Description, 1, 1, e.Message)); return null; }
    }

    /// <summary>Another bundle may hold what was missing or broken.</summary>
    internal static void NewContent()
    {
        lock (gate) Texts.Forget();
        Problems.Forget();
        SpriteSheets.Forget();
    }

    internal static void Clear()
    {
        Bundle.CloseAll();
        lock (gate) { loaded.Clear(); Texts.Forget(); }
    }

    sealed class ByKindAndPath : IEqualityComparer<(Type Kind, string Path)>
    {
        public bool Equals((Type Kind, string Path) a, (Type Kind, string Path) b) => a.Kind == b.Kind && a.Path.Equals(b.Path, StringComparison.OrdinalIgnoreCase);
        public int GetHashCode((Type Kind, string Path) key) => key.Path.GetHashCode(StringComparison.OrdinalIgnoreCase);
    }
}
