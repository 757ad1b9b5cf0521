using System.Text;

namespace Velmora.Core;

/// <summary>
/// Copies and opens the files of a bundle list. Lists are untrusted, so a path may not lead out of its folder.
/// Thread-safe; failures are logged.
/// </summary>
static class BundleFile
{
    public static Bundle? Open(string folder, CDNFiles.CDNFileInfo file) =>
        Open(Folders.Below(folder, file.path), 0, file.path);

    public static Bundle? Open(ZMBFile archive, CDNFiles.CDNFileInfo file) =>
        archive.GetFileInfo(file.path) is { } place
            ? Open(archive.filePath, place.start, file.path)
            : Open(null, 0, file.path);

    static Bundle? Open(string? place, long offset, string path)
    {
        try
        {
            if (place is null) throw new FileNotFoundException("it is not where its list belongs");
            return Bundle.Open(place, offset);
        }
        catch (Exception e) when (IsFailure(e))
        {
            Debug.LogError($"Bundle is null. Path : {place ?? path}, {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// Updates the local copy of a bundle. It is verified at each start: when the power fails, a file may keep its size
    /// without its bytes. A side file with its checksum is held open during the copying, so that of two programs that
    /// start together only one copies.
    /// </summary>
    /// <returns>
    /// The folder to open it from: the source's when copying fails. Null for a damaged or missing source.
    /// </returns>
    public static string? Copy(CDNFiles.CDNFileInfo file, string from, string to)
    {
        // A path that leads out of its folder is not copied: opening it will fail and log the error.
        if (Folders.Below(from, file.path) is not { } source || Folders.Below(to, file.path) is not { } copy) return to;
        try
        {
            if (File.Exists(copy) && IsWhole(copy, file)) return to;
            Utils.CreateFilesDirectory(copy);
            var side = copy + Utils.GetChecksumExt();
            using var mark = new FileStream(side, FileMode.Create, FileAccess.Write, FileShare.None);
            CopyVerified(file, source, copy);
            mark.Write(Encoding.UTF8.GetBytes(file.checksum));
            return to;
        }
        catch (Exception e) when (e is InvalidDataException or FileNotFoundException)
        {
            Debug.LogError($"{source} can't be used: {e.Message}");
            return null;
        }
        catch (Exception e) when (IsFailure(e))
        {
            Debug.LogWarning($"{source} can't be copied and is used where it is: {e.Message}");
            return from;
        }
    }

    static void CopyVerified(CDNFiles.CDNFileInfo file, string source, string copy)
    {
        var half = copy + ".new";
        try
        {
            File.Copy(source, half, overwrite: true);
            if (!IsWhole(half, file)) throw new InvalidDataException("it is not what the bundle list says");
            File.Move(half, copy, overwrite: true);
        }
        finally { File.Delete(half); }
    }

    static bool IsWhole(string copy, CDNFiles.CDNFileInfo file)
    {
        Utils.ExtractFileInfo(copy, out var checksum, out long size);
        return (checksum, size) == (file.checksum, file.size);
    }

    static bool IsFailure(Exception e) => e is InvalidDataException || e.IsFileError();
}
