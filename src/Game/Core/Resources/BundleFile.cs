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
    /// Updates the local copy of a bundle. A side file holds the checksum of a complete copy. It is held open during
    /// the copying, so that of two programs that start together only one copies.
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
            var side = copy + Utils.GetChecksumExt();
            // A copy gets its name only when it has been verified, so checking its size is enough.
            bool hasSameChecksum = File.Exists(copy) && File.Exists(side) && File.ReadAllText(side) == file.checksum;
            if (hasSameChecksum && new FileInfo(copy).Length == file.size) return to;
            Utils.CreateFilesDirectory(copy);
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
            Utils.ExtractFileInfo(half, out var checksum, out long size);
            if ((checksum, size) != (file.checksum, file.size))
                throw new InvalidDataException("it is not what the bundle list says");
            File.Move(half, copy, overwrite: true);
        }
        finally { File.Delete(half); }
    }

    static bool IsFailure(Exception e) => e is InvalidDataException || e.IsFileError();
}
