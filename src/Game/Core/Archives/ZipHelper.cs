using System.IO.Compression;
using System.Text;

namespace Velmora.Core;

/// <summary>Takes files out of zip archives. Entries that would land outside their target are passed over.</summary>
public static class ZipHelper
{
    static Encoding? names;

    /// <summary>From now on names without a mark of their own count as UTF-8.</summary>
    public static void Init() => names = Encoding.UTF8;

    /// <param name="targetFiles">Full names of the entries to take; none for all.</param>
    public static void DeCompression(string zipFileName, string extractDir, List<string>? targetFiles = null) => EachFile(zipFileName, entry =>
    {
        if (targetFiles?.Contains(entry.FullName) != false && Folders.Below(extractDir, entry.FullName) is { } place) Write(entry, place);
        return true;
    });

    /// <summary>Takes what has that full name or file name. The last one stays.</summary>
    public static void DeCompressionToPath(string zipFileName, string targetFileName, string targetFullPath) => EachFile(zipFileName, entry =>
    {
        if (IsCalled(entry, targetFileName)) Write(entry, targetFullPath);
        return true;
    });

    /// <summary>The first entry of that full name or file name; none when there is no such.</summary>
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

    /// <param name="visit">False ends the walk.</param>
    static void EachFile(string zipFileName, Func<ZipArchiveEntry, bool> visit)
    {
        using var zip = ZipFile.Open(zipFileName, ZipArchiveMode.Read, names);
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
