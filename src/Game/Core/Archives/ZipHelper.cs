using System.IO.Compression;
using System.Text;

namespace Velmora.Core;

/// <summary>Extracts files from zip archives. Entries whose path leads outside the target folder are skipped.</summary>
public static class ZipHelper
{
    static readonly PerRun<Encoding?> names = new();

    /// <summary>Reads entry names as UTF-8 from now on, even without the UTF-8 flag.</summary>
    public static void Init() => names.Value = Encoding.UTF8;

    /// <param name="targetFiles">Full names of the entries to take; null for all.</param>
    public static void DeCompression(string zipFileName, string extractDir, List<string>? targetFiles = null) =>
        EachFile(zipFileName, entry =>
    {
        if (targetFiles?.Contains(entry.FullName) != false && Folders.Below(extractDir, entry.FullName) is { } place)
            Write(entry, place);
        return true;
    });

    /// <summary>Extracts the entry with that full name or file name. Of several, the last one counts.</summary>
    public static void DeCompressionToPath(string zipFileName, string targetFileName, string targetFullPath) =>
        EachFile(zipFileName, entry =>
    {
        if (IsCalled(entry, targetFileName)) Write(entry, targetFullPath);
        return true;
    });

    /// <summary>The first entry with that full name or file name; null when there is none.</summary>
    public static byte[]? DeCompression_Byte(string zipFileName, string targetFileName)
    {
        byte[]? bytes = null;
        EachFile(zipFileName, entry =>
        {
            if (!IsCalled(entry, targetFileName)) return true;
            using var content = new MemoryStream();
            using (var packed = entry.Open()) packed.CopyTo(content);
            bytes = content.ToArray();
            return false;
        });
        return bytes;
    }

    public static string DeCompression_Text(string zipFileName, string targetFileName) =>
        DeCompression_Byte(zipFileName, targetFileName) is { } bytes ? Encoding.UTF8.GetString(bytes) : "";

    /// <param name="visit">Returns false to stop.</param>
    static void EachFile(string zipFileName, Func<ZipArchiveEntry, bool> visit)
    {
        using var zip = ZipFile.Open(zipFileName, ZipArchiveMode.Read, names.Value);
        foreach (var entry in zip.Entries)
            if (entry.Name != "" && !visit(entry)) return;
    }

    static bool IsCalled(ZipArchiveEntry entry, string name) => entry.FullName == name || entry.Name == name;

    static void Write(ZipArchiveEntry entry, string place)
    {
        Utils.CreateFilesDirectory(place);
        entry.ExtractToFile(place, overwrite: true);
    }
}
