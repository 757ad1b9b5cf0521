namespace Velmora.Core;

/// <summary>
/// One file of a bundle list: copied and opened. Lists may come from outside, so none leads out of its folder.
/// All of it runs on any thread; a failure is told to the log.
/// </summary>
static class BundleFile
{
    public static Bundle? Open(string folder, CDNFiles.CDNFileInfo file) => Open(Folders.Below(folder, file.path), 0, file.path);

    public static Bundle? Open(ZMBFile archive, CDNFiles.CDNFileInfo file) => archive.GetFileInfo(file.path) is { } place ? Open(archive.filePath, place.start, file.path) : Open(null, 0, file.path);

    static Bundle? Open(string? place, long offset, string path)
    {
        try { return Bundle.Open(place ?? throw new FileNotFoundException("it is not where its list belongs"), offset); }
        catch (Exception e) when (IsFailure(e)) { Debug.LogError($"Bundle is null. Path : {place ?? path}, {e.Message}"); return null; }
    }

    /// <summary>Brings a copy up to date. Beside it lies the checksum of the file that it is a whole copy of.</summary>
    /// <returns>The folder to open the bundle from: that of the original when the disk has no room for a copy. None for a damaged one.</returns>
    public static string? Copy(CDNFiles.CDNFileInfo file, string from, string to)
    {
        if (Folders.Below(from, file.path) is not { } source || Folders.Below(to, file.path) is not { } copy) return to;      // to open it will fail, and tell
        var (side, half) = (copy + Utils.GetChecksumExt(), copy + ".new");
        try
        {
            // Nothing but a checked copy ever gets this name, so a look at the size is enough.
            if (File.Exists(copy) && File.Exists(side) && File.ReadAllText(side) == file.checksum && new FileInfo(copy).Length == file.size) return to;
            Utils.CreateFilesDirectory(copy);
            File.Delete(side);
            File.Copy(source, half, overwrite: true);
            Utils.ExtractFileInfo(half, out var checksum, out long size);
            if ((checksum, size) != (file.checksum, file.size)) throw new InvalidDataException("it is not what the bundle list says");
            File.Move(half, copy, overwrite: true);
            File.WriteAllText(side, checksum);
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
        finally { if (File.Exists(half)) File.Delete(half); }
    }

    static bool IsFailure(Exception e) => e is IOException or InvalidDataException or UnauthorizedAccessException;
}
