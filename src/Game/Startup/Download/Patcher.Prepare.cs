namespace Velmora.Startup;

// Finds what has to be downloaded. A side file keeps the checksum that each download is to have,
// so that a partial file of an older version is never resumed.
public sealed partial class Patcher
{
    /// <summary>Compares a bundle list with the local files, and verifies the complete ones. Null on failure.</summary>
    /// <param name="patchFilePath">The list, which was downloaded before.</param>
    /// <param name="remoteRootUrl">Folder of the files on the server.</param>
    /// <param name="targetDir">Folder of the local files.</param>
    /// <param name="variantFilter">May change the list first.</param>
    /// <param name="localFileChecksumCheck">Ignored: complete files are always verified here.</param>
    public static Task<PatchList?> PrepareDownloadAsync(
        string patchFilePath, string remoteRootUrl, string targetDir,
        Action<CDNFiles>? variantFilter = null, bool localFileChecksumCheck = false)
    {
        var builtIn = ContentBundleLoader.ReadBuiltIn(out _);
        return Task.Run(() => NullOnFailure(() =>
        {
            var listed = Plan(patchFilePath, remoteRootUrl, targetDir, variantFilter);
            listed.files.RemoveAll(f => f.cdnFileInfo!.IsSame(builtIn.GetFile(f.cdnFileInfo.path)));
            Task.WaitAll(listed.files.Select(f => PrepareDownload_File(f.cdnFileInfo!, f)));
            return Missing(listed);
        }));
    }

    /// <summary>Does the same, but blocks, for tools. It ignores the bundles that came with the program.</summary>
    /// <param name="localFileChecksumCheck">Verify the checksums of complete files.</param>
    public static PatchList? PrepareDownload(
        string patchFilePath, string remoteRootUrl, string targetDir,
        Action<CDNFiles>? variantFilter = null, bool localFileChecksumCheck = false) => NullOnFailure(() =>
    {
        var listed = Plan(patchFilePath, remoteRootUrl, targetDir, variantFilter);
        foreach (var file in listed.files) InspectLocalFile(file, localFileChecksumCheck);
        return Missing(listed);
    });

    static PatchList? NullOnFailure(Func<PatchList> prepare)
    {
        try { return prepare(); }
        catch (Exception e)
        {
            Debug.LogException(e);
            return null;
        }
    }

    static PatchList Missing(PatchList listed) =>
        new() { files = listed.files.FindAll(f => f.localsize != f.cdnFileInfo!.size) };

    public static Task<PatchList.PatchFileInfo> PrepareDownload_File(
        CDNFiles.CDNFileInfo cdnFile, PatchList.PatchFileInfo download) => Task.Run(() =>
    {
        download.cdnFileInfo = cdnFile;
        InspectLocalFile(download, verify: true);
        return download;
    });

    /// <summary>Writes the list of all files below a folder, as a server offers it.</summary>
    /// <param name="customFilter">May remove paths from the list or add some.</param>
    public static void MakePatchFile(string targetDir, string patchFilePath, Action<List<string>>? customFilter = null)
    {
        List<string> paths = [.. Directory.EnumerateFiles(targetDir, "*", SearchOption.AllDirectories)];
        customFilter?.Invoke(paths);
        var list = new CDNFiles();
        foreach (var path in paths)
        {
            Utils.ExtractFileInfo(path, out var checksum, out long size);
            list.files.Add(new(Path.GetRelativePath(targetDir, path).Replace('\\', '/'), checksum, size));
        }
        File.WriteAllText(patchFilePath, Json.Write(list, indented: true));
    }

    /// <exception cref="InvalidDataException">The list is empty, or names files outside the folder.</exception>
    static PatchList Plan(string patchFilePath, string remoteRootUrl, string targetDir, Action<CDNFiles>? variantFilter)
    {
        var list = Json.Read<CDNFiles>(File.ReadAllText(patchFilePath));
        if (list is not { files.Count: > 0 }) throw new InvalidDataException(patchFilePath + " lists nothing");
        variantFilter?.Invoke(list);
        return new() { files = [.. list.files.Select(DownloadOf)] };

        PatchList.PatchFileInfo DownloadOf(CDNFiles.CDNFileInfo file) => new()
        {
            cdnFileInfo = file,
            localSavePath = Folders.Below(targetDir, file.path)
                ?? throw new InvalidDataException($"{patchFilePath} names a file outside its folder: {file.path}"),
            remoteUrl = $"{remoteRootUrl.TrimEnd('/')}/{file.path}",
        };
    }

    /// <summary>Notes how much of the file is already there, and deletes a local file that can't be used.</summary>
    static void InspectLocalFile(PatchList.PatchFileInfo download, bool verify)
    {
        var wanted = download.cdnFileInfo!;
        var local = download.localSavePath;
        var sideFile = local + Utils.GetChecksumExt();
        bool isSameVersion = File.Exists(sideFile) && File.ReadAllText(sideFile) == wanted.checksum;
        long size = File.Exists(local) ? new FileInfo(local).Length : 0;
        bool IsComplete() => size == wanted.size && (!verify || IsGood(local, wanted));

        Utils.CreateFilesDirectory(sideFile);
        if (isSameVersion && (size < wanted.size || IsComplete())) download.localsize = size;
        else File.Delete(local);
        if (!isSameVersion) File.WriteAllText(sideFile, wanted.checksum);
    }

    static bool IsGood(string local, CDNFiles.CDNFileInfo wanted)
    {
        if (wanted.size == 0) return true;
        Utils.ExtractFileInfo(local, out var checksum, out _);
        return checksum == wanted.checksum;
    }
}
