using static Velmora.Core.ZURAdminSetting;

namespace Velmora.Core;

// The ways in which bundles are opened: routines that show their progress, or at once for who can't wait.
public static partial class ContentBundleLoader
{
    /// <summary>Folder of the bundles, in the package and in the player's data.</summary>
    const string BundleFolder = "ContentBundles";

    static EDefaultBundleLocation Location => ZURAdminSetting.Instance?.settings.bundleLocation ?? EDefaultBundleLocation.StreamingAssets;

    /// <summary>Where the bundles lie that came with the program: below a folder or in an archive. None when all are fetched.</summary>
    public static string? extraAssetsPath => Location == EDefaultBundleLocation.StreamingAssets ? Folders.Package : AndroidOBBHelper.GetMainObbFilePath();

    /// <summary>Those that came with the program, now. An archive waits for the patch scene, which may have newer ones.</summary>
    public static void LoadAll_FromStreamingAsset()
    {
        if (Location == EDefaultBundleLocation.Obb_Android) return;
        var steps = LoadAll_FromStreamingAsset(asynch: false, null, null);
        while (steps.MoveNext()) { }
    }

    /// <summary>Those that came with the program. They are opened in the player's folder; what is new or damaged there is copied first.</summary>
    public static IEnumerator<Wait?> LoadAll_FromStreamingAsset(bool asynch, Slider? progress, Text? progressText)
    {
        if (Location == EDefaultBundleLocation.Obb_Android) return LoadAll_FromOBBAsset(asynch, progress, progressText);
        if ((isLoaded && failCount == 0) || Location == EDefaultBundleLocation.CustomCDN) return Nothing();
        var source = Path.Combine(Folders.Package, BundleFolder);
        var copies = Path.Combine(Folders.Persistent, BundleFolder);
        return OpenAll(ReadList(source), file => BundleFile.Copy(file, source, copies) is { } folder ? BundleFile.Open(folder, file) : null, asynch, progress, progressText);
    }

    /// <summary>Those in the archive beside the program, opened where they lie.</summary>
    public static IEnumerator<Wait?> LoadAll_FromOBBAsset(bool asynch, Slider? progress, Text? progressText)
    {
        if (isLoaded || Location != EDefaultBundleLocation.Obb_Android) return Nothing();
        var builtIn = ReadBuiltIn(out var archive);
        return OpenAll(builtIn, file => BundleFile.Open(archive!, file), asynch, progress, progressText);
    }

    /// <summary>Those of a patch. What it did not have to fetch is taken from where the program brought it.</summary>
    public static IEnumerator<Wait?> LoadBundleFilesAsync(string dir, CDNFiles cdnFiles, Slider? progress, Text? progressText)
    {
        var builtIn = ReadBuiltIn(out var archive);
        return OpenAll(cdnFiles, Open, asynch: true, progress, progressText);

        Bundle? Open(CDNFiles.CDNFileInfo file)
        {
            if (!file.IsSame(builtIn.GetFile(file.path))) return BundleFile.Open(dir, file);
            return archive is null ? BundleFile.Open(builtIn.dir!, file) : BundleFile.Open(archive, file);
        }
    }

    /// <summary>Those of a list, all from one folder.</summary>
    public static IEnumerator<Wait?> LoadBundleFiles(string dir, CDNFiles cdnFiles, Slider? progress, Text? progressText) =>
        OpenAll(cdnFiles, file => BundleFile.Open(dir, file), asynch: true, progress, progressText);

    /// <summary>The bundles that came with the program and that a patch may leave there. Empty when it has to fetch them all.</summary>
    /// <param name="archive">Where they are, unless they lie in the list's folder. It is closed, but still knows their places.</param>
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
        (files.dir, files.sourceType) = (folder, CDNFiles.SourceType.StreamingAssets);
        return files;
    }

    /// <summary>Without a list there is simply nothing to open.</summary>
    static CDNFiles ReadList(string folder)
    {
        var file = Path.Combine(folder, "bundleInfo.txt");
        if (File.Exists(file)) return CDNFiles.Parse(File.ReadAllText(file), file);
        Debug.LogError($"There is no bundle list {file}");
        return new();
    }

    static IEnumerator<Wait?> Nothing() { yield break; }

    static IEnumerator<Wait?> OpenAll(CDNFiles list, Func<CDNFiles.CDNFileInfo, Bundle?> open, bool asynch, Slider? progress, Text? progressText)
    {
        int failed = list.files.Count == 0 ? 1 : 0;
        for (int done = 0; ; done++)
        {
            float part = list.files.Count == 0 ? 1 : (float)done / list.files.Count;
            if (progress.OrNone() is { } bar) bar.Share = part;
            if (progressText.OrNone() is { } text) text.Content = part.ToString("P0");
            if (done == list.files.Count) break;

            var file = list.files[done];
            var opening = Background.Run(() => open(file));
            if (asynch) yield return opening;
            loadedBundles[Path.GetFileName(file.path)] = opening.Result;
            if (opening.Result is null) failed++;
        }
        (isLoaded, failCount) = (true, failed);
    }
}
