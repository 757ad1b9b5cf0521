/*
 * Brings the bundles on the device up to the CDN's list, then opens them. StartPatch runs
 * PatchFromCDN, whose passes fetch the list and run Download and, if that succeeds, Verify. Both
 * report through patchComplete, which decides whether the loop ends or begins another pass. Halt
 * and StopRoutines take effect at the next yield, so a yield has to follow them before any code
 * that must not run.
 */
using Velmora.Net;

namespace Velmora.Startup;

// Content from the CDN: a version file names the patch folder, and a list in that folder names the bundles.
public sealed partial class Velmora_PatchScene
{
    /// <summary>
    /// The folders of patches by version. The app-information service may name them, so that no version file is needed.
    /// </summary>
    public sealed class PatchPaths
    {
        /// <param name="version">The whole name of a version file.</param>
        /// <param name="path">The address of the patch folder.</param>
        public sealed record PatchPath(string version = "", string path = "");

        public List<PatchPath> paths = [];

        /// <summary>
        /// The name must match exactly, and the first match wins. Without a match the path is empty
        /// and the result false, which makes PatchFromCDN download the version file instead.
        /// </summary>
        public bool GetVersionPath(string versionFile, out string path)
        {
            var found = paths.Find(p => p.version == versionFile);
            path = found?.path ?? "";
            return found is not null;
        }
    }

    const string ListFile = "bundleInfo.txt";
    const int FilesAtOnce = 4, MostPasses = 3;

    /// <summary>
    /// Stays null while no bundle had to be fetched. OnDestroyed cancels the download through it.
    /// </summary>
    Patcher? patcher;
    bool patchComplete;
    int checksumFailCount;

    static string VersionFile => $"Android_{Application.Version}.txt";
    static string PatchFolder => Path.Combine(Folders.Persistent, "ContentBundles");
    /// <summary>
    /// Download, Verify and the final loading read this same copy, so they agree on the bundles.
    /// </summary>
    static string LocalList => Path.Combine(PatchFolder, ListFile);

    /// <summary>Downloads what is missing and opens all bundles. A failed pass is repeated a few times.</summary>
    IEnumerator<Wait?> PatchFromCDN(string baseUrl, PatchPaths? paths)
    {
        for (int pass = 1; ; pass++)
        {
            patchComplete = false;
            patchProgress.Share = 0;
            patchText.Content = "";
            yield return null;

            Velmora_Analytics.LogEventPatch("Patch_VersionFileStart");
            if (paths is null || !paths.GetVersionPath(VersionFile, out var folder))
            {
                patchText.Content = StringManager.Instance.GetString("System_FileDownloader_005");
                var local = Path.Combine(Folders.Persistent, VersionFile);
                yield return Run(DownloadPatchFile(Join(baseUrl, VersionFile), local));
                // Trimmed because a line break at the end of the file would otherwise get into the
                // addresses built from it.
                folder = File.ReadAllText(local).Trim();
            }
            Velmora_Analytics.LogEventPatch("Patch_VersionFileEnd");

            // The list is written into this folder, and writing a file does not create its folder.
            Utils.CreateDirectory(PatchFolder);
            patchText.Content = StringManager.Instance.GetString("System_FileDownloader_005") + "-2";
            Velmora_Analytics.LogEventPatch("Patch_BundleInfoStart");
            yield return Run(DownloadPatchFile(Join(folder, ListFile), LocalList));
            Velmora_Analytics.LogEventPatch("Patch_BundleInfoEnd");

            yield return Run(Download(folder));
            if (patchComplete) yield return Run(Verify(folder));
            if (patchComplete) break;
            // After the third failed pass the routine ends at the wait below, so it never reaches
            // the loading of bundles. The status line keeps its last message.
            if (pass == MostPasses) StopRoutines();
            yield return Wait.Seconds(3);
        }

        Velmora_Analytics.LogEventPatch("Patch_BundleLoadStart");
        var bundles = CDNFiles.Parse(File.ReadAllText(LocalList), LocalList);
        yield return Run(ContentBundleLoader.LoadBundleFilesAsync(PatchFolder, bundles, patchProgress, patchText));
        Velmora_Analytics.LogEventPatch("Patch_BundleLoadEnd");
        if (checksumFailCount > 0) Velmora_Analytics.LogEventPatch("Patch_TryOnewMoreEnd");
    }

    IEnumerator<Wait?> Download(string folder)
    {
        // Compares the list with the files in the patch folder; the result holds only what must be
        // fetched. A total size of 0 completes the pass without a patcher.
        var missing = Patcher.PrepareDownloadAsync(LocalList, folder, PatchFolder);
        yield return Wait.For(missing);
        if (missing.Result is not { } list)
        {
            Debug.LogError("PatchFromCDN|patchList == null");
            Halt("error : " + ListFile);
            yield return null;
        }
        else if (list.GetTotalPatchSize() > 0)
        {
            patcher = new();
            // Pause is static and outlives a patcher, so it is set anew before each start.
            Patcher.Pause = consent.IsOnCarrier || AsksForSize;
            patcher.StartDownload(FilesAtOnce, list);
            yield return Run(_UpdateProgress());
            patchComplete = patcher.error is null;
        }
        else patchComplete = true;
    }

    /// <summary>Verifies all files. Those with a wrong checksum are downloaded again, but only once.</summary>
    IEnumerator<Wait?> Verify(string folder)
    {
        var different = Patcher.PrepareDownloadAsync(LocalList, folder, PatchFolder);
        yield return Wait.For(different);
        // Nothing left to fetch means that the files match, and patchComplete stays true. A null
        // result counts as a mismatch.
        if (different.Result is { } list && list.GetTotalPatchSize() <= 0) yield break;

        patchComplete = false;
        // The first mismatch raises the count from 0 to 1 and returns, so PatchFromCDN makes
        // another pass. A second one goes on to the halt below.
        if (checksumFailCount++ == 0)
        {
            Velmora_Analytics.LogEventPatch("Patch_TryOnewMoreStart");
            Debug.LogError("PatchFromCDN checksum not match 1 more time!!!");
            yield break;
        }
        var files = different.Result?.files ?? [];
        var names = string.Concat(files.Select(f => f.cdnFileInfo!.path + "\n"));
        Debug.LogErrorFormat("PatchFromCDN checksum not match - {0} files.\n{1}", files.Count, names);
        Halt($"patch failed. ({files.Count}) file(s)");
        yield return null;
    }

    /// <summary>
    /// Both "a/" and "a" give "a/file". Path.Combine would put a backslash into the address on
    /// Windows.
    /// </summary>
    static string Join(string folder, string file) => folder.EndsWith('/') ? folder + file : $"{folder}/{file}";
}
