using static Velmora.Core.ZURAdminSetting;

namespace Velmora.Core;

// Opening the bundles: in routines that show their progress, or blocking.
public static partial class ContentBundleLoader
{
    /// <summary>The folder of the bundles, in the package and in the player's data.</summary>
    const string BundleFolder = "ContentBundles";

    static EDefaultBundleLocation Location =>
        ZURAdminSetting.Instance?.settings.bundleLocation ?? EDefaultBundleLocation.StreamingAssets;

    /// <summary>The folder or archive of the bundles that came with the program; null when there is none.</summary>
    public static string? extraAssetsPath =>
        Location == EDefaultBundleLocation.StreamingAssets ? Folders.Package : AndroidOBBHelper.GetMainObbFilePath();

    /// <summary>
    /// Opens the built-in bundles, blocking. An archive is left to the patch scene, which may have newer bundles.
    /// </summary>
    public static void LoadAll_FromStreamingAsset()
    {
        if (Location == EDefaultBundleLocation.Obb_Android) return;
        var steps = LoadAll_FromStreamingAsset(asynch: false, null, null);
        while (steps.MoveNext()) { }
    }

    /// <summary>
    /// Opens the built-in bundles where they lie, blocking: a scene that is started directly needs no copies.
    /// </summary>
    public static void LoadAllInPlace()
    {
        var source = Path.Combine(Folders.Package, BundleFolder);
        var steps = OpenAll(ReadList(source), file => BundleFile.Open(source, file), asynch: false, null, null);
        while (steps.MoveNext()) { }
    }

    /// <summary>
    /// Opens the built-in bundles from the player's data folder, first copying those that are new or damaged there.
    /// </summary>
    public static IEnumerator<Wait?> LoadAll_FromStreamingAsset(bool asynch, Slider? progress, Text? progressText)
    {
        if (Location == EDefaultBundleLocation.Obb_Android) return LoadAll_FromOBBAsset(asynch, progress, progressText);
        if ((isLoaded.Value && failCount == 0) || Location == EDefaultBundleLocation.CustomCDN) return Nothing();
        var source = Path.Combine(Folders.Package, BundleFolder);
        var copies = Path.Combine(Folders.Persistent, BundleFolder);
        return OpenAll(ReadList(source), CopyAndOpen, asynch, progress, progressText);

        Bundle? CopyAndOpen(CDNFiles.CDNFileInfo file) =>
            BundleFile.Copy(file, source, copies) is { } folder ? BundleFile.Open(folder, file) : null;
    }

    /// <summary>Opens the bundles of the archive beside the program, in place.</summary>
    public static IEnumerator<Wait?> LoadAll_FromOBBAsset(bool asynch, Slider? progress, Text? progressText)
    {
        if (isLoaded.Value || Location != EDefaultBundleLocation.Obb_Android) return Nothing();
        var builtIn = ReadBuiltIn(out var archive);
        return OpenAll(builtIn, file => BundleFile.Open(archive!, file), asynch, progress, progressText);
    }

    /// <summary>Opens the bundles of a patch; unchanged ones are opened from the built-in files.</summary>
    public static IEnumerator<Wait?> LoadBundleFilesAsync(
        string dir, CDNFiles cdnFiles, Slider? progress, Text? progressText)
    {
        var builtIn = ReadBuiltIn(out var archive);
        return OpenAll(cdnFiles, Open, asynch: true, progress, progressText);

        Bundle? Open(CDNFiles.CDNFileInfo file)
        {
            if (!file.IsSame(builtIn.GetFile(file.path))) return BundleFile.Open(dir, file);
            return archive is null ? BundleFile.Open(builtIn.dir!, file) : BundleFile.Open(archive, file);
        }
    }

    /// <summary>Opens the bundles of a list, all from one folder.</summary>
    public static IEnumerator<Wait?> LoadBundleFiles(
        string dir, CDNFiles cdnFiles, Slider? progress, Text? progressText) =>
        OpenAll(cdnFiles, file => BundleFile.Open(dir, file), asynch: true, progress, progressText);

    /// <summary>The list of built-in bundles that a patch need not download; empty when it must download all.</summary>
    /// <param name="archive">
    /// The archive that holds them, if any. It is closed, but its file offsets can still be read.
    /// </param>
    public static CDNFiles ReadBuiltIn(out ZMBFile? archive)
    {
        archive = null;
        if (Location == EDefaultBundleLocation.Obb_Android && extraAssetsPath is { } path)
        {
            try
            {
                using var opened = archive = new ZMBFile(path);
                var list = CDNFiles.Parse(archive.GetFileText("bundleInfo.txt"), path);
                list.sourceType = CDNFiles.SourceType.OBB;
                return list;
            }
            catch (FileLoadException e) { Debug.LogException(e); }
        }
        if (Location != EDefaultBundleLocation.StreamingAssets_iOS_Live) return new();
        var folder = Path.Combine(Folders.Package, BundleFolder);
        var files = ReadList(folder);
        files.dir = folder;
        files.sourceType = CDNFiles.SourceType.StreamingAssets;
        return files;
    }

    /// <summary>Reads the list of bundles in a folder. A missing one is logged and counts as empty.</summary>
    static CDNFiles ReadList(string folder)
    {
        var file = Path.Combine(folder, "bundleInfo.txt");
        if (File.Exists(file)) return CDNFiles.Parse(File.ReadAllText(file), file);
        Debug.LogError($"There is no bundle list {file}");
        return new();
    }

    static IEnumerator<Wait?> Nothing() { yield break; }

    static IEnumerator<Wait?> OpenAll(
        CDNFiles list, Func<CDNFiles.CDNFileInfo, Bundle?> open, bool asynch, Slider? progress, Text? progressText)
    {
        // Most bundles open in a millisecond: a frame takes as many as fit into it.
        const int MillisecondsAFrame = 12;
        long frameEnd = Environment.TickCount64 + MillisecondsAFrame;
        int fails = list.files.Count == 0 ? 1 : 0;

        // All begin at once, since verifying a bundle takes a while.
        var openings = asynch ? list.files.ConvertAll(file => Background.Run(() => open(file))) : null;
        for (int done = 0; ; done++)
        {
            float part = list.files.Count == 0 ? 1 : (float)done / list.files.Count;
            if (progress.OrNone() is { } bar) bar.Share = part;
            if (progressText.OrNone() is { } text) text.Content = part.ToString("P0");
            if (done == list.files.Count) break;

            var file = list.files[done];
            var opening = openings?[done];
            if (opening?.EndsWithin(frameEnd - Environment.TickCount64) == false)
            {
                yield return opening;
                frameEnd = Environment.TickCount64 + MillisecondsAFrame;
            }
            var bundle = loadedBundles[Path.GetFileName(file.path)] = opening is null ? open(file) : opening.Result;
            if (bundle is null) fails++;
        }
        isLoaded.Value = true;
        failed.Value = fails;
    }
}
