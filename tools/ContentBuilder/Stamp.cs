using System.Security.Cryptography;
using System.Text;

namespace Velmora.ContentBuilder;

/// <summary>
/// Tells whether something has to be made again: a hidden file beside the result remembers what it was made from.
/// </summary>
static class Stamp
{
    /// <summary>Runs the work unless the files are the same as the last time, by name, size and time.</summary>
    /// <param name="version">
    /// The version of the work: another one when the same files would now give another result.
    /// </param>
    /// <returns>Whether it had to.</returns>
    public static bool Update(string made, IEnumerable<string> files, int version, Action work)
    {
        var stamp = Beside(made);
        var now = Of(files, version);
        if (File.Exists(stamp) && File.ReadAllText(stamp) == now) return false;
        Directory.CreateDirectory(Path.GetDirectoryName(made)!);
        File.Delete(stamp);
        work();
        File.WriteAllText(stamp, now);
        return true;
    }

    /// <summary>Removes a file that was made, with its stamp: should its source come back, it is made again.</summary>
    public static void Remove(string made)
    {
        File.Delete(made);
        File.Delete(Beside(made));
    }

    static string Beside(string made) => Path.Combine(Path.GetDirectoryName(made)!, $".{Path.GetFileName(made)}");

    static string Of(IEnumerable<string> files, int version)
    {
        var text = new StringBuilder().Append(version);
        foreach (var file in files.Order(StringComparer.Ordinal).Select(path => new FileInfo(path)))
            text.Append($"\n{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}");
        return Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
