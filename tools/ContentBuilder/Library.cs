namespace Velmora.ContentBuilder;

/// <summary>Where everything lies: the authors' files, what is made of them, and the packed result.</summary>
/// <param name="game">For another program's content: the game's, whose parts it may add to.</param>
sealed class Library(string source, string target, Library? game = null)
{
    /// <summary>The folder of the authors' files.</summary>
    public string Source => source;

    /// <summary>The folder of the packed result.</summary>
    public string Target => target;

    /// <summary>The folder of the authors' files for the bundles, with a folder for each.</summary>
    public string BundleSource { get; } = Path.Combine(source, "bundles");

    public string BundleFolder { get; } = Directory.CreateDirectory(Path.Combine(target, "ContentBundles")).FullName;

    /// <summary>The list of all bundles with their checksums, for whoever brings them to the player.</summary>
    public string BundleList => Path.Combine(BundleFolder, "bundleInfo.txt");

    /// <summary>The licence of the packed typeface; there is no such file when none is packed.</summary>
    public string TypefaceLicence => Path.Combine(target, "made", "typeface.txt");

    public Part Package { get; } = new(
        "Resources", Path.Combine(source, "package"), Path.Combine(target, "made", "package"),
        Path.Combine(target, "Resources"), game?.Package);

    public IReadOnlyList<Part> Bundles => field ??= FindBundles();

    public IReadOnlyList<Part> Parts => field ??= [Package, .. Bundles];

    Part[] FindBundles()
    {
        if (!Directory.Exists(BundleSource)) return [];
        return
        [
            .. from path in Directory.GetDirectories(BundleSource).Order(StringComparer.Ordinal)
               let name = Path.GetFileName(path)
               select new Part(
                   name, path, Path.Combine(target, "made", name), Path.Combine(BundleFolder, name),
                   game?.Bundles.FirstOrDefault(part => part.Name == name)),
        ];
    }
}

/// <summary>A folder of content that becomes one bundle.</summary>
/// <param name="Source">The authors' folder.</param>
/// <param name="Made">What this program makes of their files; it is content as well.</param>
/// <param name="Packed">The bundle's file.</param>
/// <param name="Extends">Another part whose files this one holds too.</param>
sealed record Part(string Name, string Source, string Made, string Packed, Part? Extends = null)
{
    /// <summary>All folders from which the bundle's files come.</summary>
    public string[] Folders => [Source, Made, .. Extends?.Folders ?? []];

    public IEnumerable<string> Sources(string pattern) =>
        Directory.Exists(Source) ? Directory.EnumerateFiles(Source, pattern, SearchOption.AllDirectories) : [];

    /// <summary>The place in <see cref="Made"/> that corresponds to one in <see cref="Source"/>.</summary>
    public string MadeFrom(string source) => Path.GetFullPath(Path.GetRelativePath(Source, source), Made);

    /// <summary>How content names something in <see cref="Made"/>.</summary>
    public string PathOf(string made) => $"{Name}/{Path.GetRelativePath(Made, made).Replace('\\', '/')}";
}
