using System.Security.Cryptography;

namespace Velmora.Core;

/// <summary>File helpers for downloading and copying bundles.</summary>
public static class Utils
{
    /// <summary>The extension of the side file that holds a bundle's expected checksum.</summary>
    public static string GetChecksumExt() => ".md5";

    /// <exception cref="IOException">The file can't be read.</exception>
    public static void ExtractFileInfo(string filePath, out string checksum, out long size)
    {
        using var file = File.OpenRead(filePath);
        checksum = Convert.ToHexString(MD5.HashData(file));
        size = file.Length;
    }

    public static void CreateDirectory(string dir) => Directory.CreateDirectory(dir);

    /// <summary>Creates the folder of a file path.</summary>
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
