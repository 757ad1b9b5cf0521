namespace Velmora.Engine;

/// <summary>
/// A unit of content that is opened as a whole: a packed file, or source folders during the content build. Its files
/// are found at "bundle/rest of path". The package is the bundle "Resources" and is opened first.
/// </summary>
public sealed class Bundle
{
    static readonly Dictionary<string, Bundle> open = new(StringComparer.OrdinalIgnoreCase);

    internal FileSet Files { get; }

    Bundle(string name, FileSet files)
    {
        (Name, Files) = (name, files);
        Scenes = files.Names.Select(SceneIn).OfType<string>().ToArray();
        lock (open) open[name] = this;
        Assets.NewContent();
    }

    public string Name { get; }

    /// <summary>The scenes in it, by name.</summary>
    public IReadOnlyList<string> Scenes { get; }

    /// <summary>
    /// Opens a packed bundle, which may lie inside a larger file. It replaces an open one of the same name.
    /// </summary>
    /// <exception cref="InvalidDataException">The file is cut off, damaged or no bundle.</exception>
    public static Bundle Open(string file, long offset = 0)
    {
        var files = new PackedFiles(file, offset);
        return new(files.Name, files);
    }

    /// <summary>Opens unpacked source folders. When several have the same file, the first one wins.</summary>
    public static Bundle OpenFolder(string name, params ReadOnlySpan<string> folders) =>
        new(name, new FolderFiles(folders));

    /// <summary>
    /// The extensions of all files that the game can read. Others may lie in source folders. This loads every class.
    /// </summary>
    public static IEnumerable<string> Extensions =>
        [ParsedFiles.Extension, ModelFile.MeshExtension, .. Kinds.AllTypes().SelectMany(Media.ExtensionsOf)];

    /// <summary>Writes a bundle.</summary>
    /// <param name="files">Names inside the bundle, and contents.</param>
    public static void Pack(string target, string name, IReadOnlyList<(string Name, byte[] Bytes)> files) =>
        PackedFiles.Write(target, name, files);

    /// <summary>The files of a packed bundle, for programs without the engine. The bundle is not registered.</summary>
    /// <exception cref="InvalidDataException">The file is cut off, damaged or no bundle.</exception>
    public static IReadOnlyList<(string Name, byte[] Bytes)> Unpack(string file)
    {
        using var files = new PackedFiles(file, 0);
        return [.. files.Names.Select(name => (name, files.Read(name)))];
    }

    /// <summary>Loads an asset as <see cref="Assets.Load{T}"/> does, by its path inside this bundle.</summary>
    public T? Load<T>(string name) where T : class => Assets.Load<T>($"{Name}/{name}");

    /// <inheritdoc cref="Assets.LoadLater{T}"/>
    public AssetLoad<T> LoadLater<T>(string name) where T : class => Assets.LoadLater<T>($"{Name}/{name}");

    // ---- for the readers ----

    /// <summary>The name of the scene that a file of the bundle describes; null for other files.</summary>
    internal static string? SceneIn(string file) =>
        file.StartsWith("Scenes/", StringComparison.OrdinalIgnoreCase)
        && file.EndsWith(".jsonc", StringComparison.Ordinal)
            ? Path.GetFileNameWithoutExtension(file)
            : null;

    internal static ContentFile? Find(string path, string extension)
    {
        int slash = path.IndexOf('/');
        if (slash < 0) return null;
        Bundle? bundle;
        lock (open) if (!open.TryGetValue(path[..slash], out bundle)) return null;
        return bundle.Files.Find($"{path.AsSpan(slash + 1)}.{extension}") is { } name ? new(bundle, name) : null;
    }

    internal static bool Has(string path, string extension) => Find(path, extension) is not null;

    /// <summary>The paths of all files of an extension, as content writes them.</summary>
    internal static IEnumerable<string> Paths(params IReadOnlyList<string> extensions)
    {
        Bundle[] all;
        lock (open) all = [.. open.Values];
        return from bundle in all
               from name in bundle.Files.Names
               where extensions.Contains(Path.GetExtension(name).TrimStart('.'))
               select new ContentFile(bundle, name).Path;
    }

    internal static string? ScenePath(string scene)
    {
        lock (open)
            foreach (var bundle in open.Values)
                if (bundle.Scenes.Contains(scene)) return $"{bundle.Name}/Scenes/{scene}";
        return null;
    }

    internal static void CloseAll() { lock (open) open.Clear(); }
}

/// <summary>One file of an open bundle.</summary>
readonly record struct ContentFile(Bundle Bundle, string Name)
{
    /// <summary>The path by which content refers to the file.</summary>
    public string Path => $"{Bundle.Name}/{Name.AsSpan(0, Name.LastIndexOf('.'))}";

    public string Extension => System.IO.Path.GetExtension(Name).TrimStart('.').ToLowerInvariant();
    public string Description => Bundle.Files.Describe(Name);

    /// <summary>Reports a mistake and returns null when the file can't be read.</summary>
    public byte[]? Read()
    {
        try { return Bundle.Files.Read(Name); }
        catch (Exception e) when (IsFault(e))
        {
            Tell(e);
            return null;
        }
    }

    /// <summary>Reads a part of it. Reports a mistake and returns false when that is not possible.</summary>
    /// <param name="sum">The <see cref="Checksum"/> that this part must have.</param>
    public bool Read(int start, Span<byte> into, uint sum)
    {
        try
        {
            Bundle.Files.Read(Name, start, into);
            return Checksum.Of(into) == sum ? true : throw new InvalidDataException("It is damaged");
        }
        catch (Exception e) when (IsFault(e))
        {
            Tell(e);
            return false;
        }
    }

    static bool IsFault(Exception e) => e is InvalidDataException || e.IsFileError();

    void Tell(Exception e) => Mistakes.Add(new(Description, 1, 1, e.Message));
}
