namespace Velmora.Startup;

// What is to be fetched. Beside each file lies the checksum that it is to have, so a part of an older version is never continued.
public sealed partial class Patcher
{
    /// <summary>Compares a bundle list with the files that are here; all that seem whole are read through. None when that fails.</summary>
    /// <param name="patchFilePath">The list, which was fetched before.</param>
    /// <param name="remoteRootUrl">Folder of the files on the server.</param>
    /// <param name="targetDir">Folder where they are to lie.</param>
    /// <param name="variantFilter">May change the list first.</param>
    /// <param name="localFileChecksumCheck">Whole files are read through in any case.</param>
    public static Task<PatchList?> PrepareDownloadAsync(string patchFilePath, string remoteRootUrl, string targetDir, Action<CDNFiles>? variantFilter = null, bool localFileChecksumCheck = false)
    {
        var builtIn = ContentBundleLoader.ReadBuiltIn(out _);
        return Task.Run(() => OrNone(() =>
        {
            var listed = Plan(patchFilePath, remoteRootUrl, targetDir, variantFilter);
            listed.files.RemoveAll(f => f.cdnFileInfo!.IsSame(builtIn.GetFile(f.cdnFileInfo.path)));
            Task.WaitAll(listed.files.Select(f => PrepareDownload_File(f.cdnFileInfo!, f)));
            return Missing(listed);
        }));
    }

    /// <summary>The same at once, for tools. It knows nothing of bundles that came with the program.</summary>
    /// <param name="localFileChecksumCheck">Read through what seems whole.</param>
    public static PatchList? PrepareDownload(string patchFilePath, string remoteRootUrl, string targetDir, Action<CDNFiles>? variantFilter = null, bool localFileChecksumCheck = false) => OrNone(() =>
    {
        var listed = Plan(patchFilePath, remoteRootUrl, targetDir, variantFilter);
        foreach (var file in listed.files) Look(file, localFileChecksumCheck);
        return Missing(listed);
    });

    static PatchList? OrNone(Func<PatchList> prepare)
    {
        try { return prepare(); }
        catch (Exception e)
        {
            Debug.LogException(e);
            return null;
        }
    }

    static PatchList Missing(PatchList listed) => new() { files = listed.files.FindAll(f => f.localsize != f.cdnFileInfo!.size) };

    public static Task<PatchList.PatchFileInfo> PrepareDownload_File(CDNFiles.CDNFileInfo cdnFile, PatchList.PatchFileInfo download) => Task.Run(() =>
    {
        download.cdnFileInfo = cdnFile;
        Look(download, isChecked: true);
        return download;
    });

    /// <summary>Writes the list of all files below a folder, as a server offers it.</summary>
    /// <param name="customFilter">May take paths away or add some.</param>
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

    /// <exception cref="InvalidDataException">It is no list of bundles, or it names files outside the folder.</exception>
    static PatchList Plan(string patchFilePath, string remoteRootUrl, string targetDir, Action<CDNFiles>? variantFilter)
    {
        if (Json.Read<CDNFiles>(File.ReadAllText(patchFilePath)) is not { files.Count: > 0 } list) throw new InvalidDataException(patchFilePath + " lists nothing");
        variantFilter?.Invoke(list);
        return new()
        {
            files = [.. list.files.Select(file => new PatchList.PatchFileInfo
            {
                cdnFileInfo = file,
                localSavePath = Folders.Below(targetDir, file.path) ?? throw new InvalidDataException($"{patchFilePath} names a file outside its folder: {file.path}"),
                remoteUrl = $"{remoteRootUrl.TrimEnd('/')}/{file.path}",
            })],
        };
    }

    /// <summary>Finds how much of a file is here, and deletes what is of no use.</summary>
    static void Look(PatchList.PatchFileInfo download, bool isChecked)
    {
        var (wanted, local, side) = (download.cdnFileInfo!, download.localSavePath, download.localSavePath + Utils.GetChecksumExt());
        bool isOfThis = File.Exists(side) && File.ReadAllText(side) == wanted.checksum;
        long size = File.Exists(local) ? new FileInfo(local).Length : 0;
        Utils.CreateFilesDirectory(side);
        if (isOfThis && (size < wanted.size || (size == wanted.size && (!isChecked || IsGood(local, wanted))))) download.localsize = size;
        else File.Delete(local);
        if (!isOfThis) File.WriteAllText(side, wanted.checksum);
    }

    static bool IsGood(string local, CDNFiles.CDNFileInfo wanted)
    {
        if (wanted.size == 0) return true;
        Utils.ExtractFileInfo(local, out var checksum, out _);
        return checksum == wanted.checksum;
    }
}
