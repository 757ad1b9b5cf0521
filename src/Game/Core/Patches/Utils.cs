using System.Security.Cryptography;

namespace Velmora.Core;

/// <summary>What all who move bundle files need.</summary>
public static class Utils
{
    /// <summary>Ends the name of the file beside a bundle that holds the checksum it should have.</summary>
    public static string GetChecksumExt() => ".md5";

    /// <exception cref="IOException">The file can't be read.</exception>
    public static void ExtractFileInfo(string filePath, out string checksum, out long size)
    {
        using var file = File.OpenRead(filePath);
        (checksum, size) = (Convert.ToHexString(MD5.HashData(file)), file.Length);
    }

    public static void CreateDirectory(string dir) => Directory.CreateDirectory(dir);

    /// <summary>Makes the folder in which a file is to lie.</summary>
    public static void CreateFilesDirectory(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) CreateDirectory(folder);
    }

    public static void RecursiveDelete(string baseDir)
    {
        if (Directory.Exists(baseDir)) Directory.Delete(baseDir, recursive: true);
    }

    public static string ByteToString(long bytes) => bytes switch
    {
        > 1 << 20 => $"{bytes / (double)(1 << 20):N1} Mb",
        > 1 << 10 => $"{bytes / (double)(1 << 10):N1} Kb",
        _ => $"{bytes:N1} B",
    };
}
