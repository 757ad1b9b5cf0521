using System.Security.Cryptography;
using System.Text;

namespace Velmora.GameData;

/// <summary>
/// Names files that people have written by a hash. It is the same on every machine, unlike what is made of them:
/// processors differ a little in the pictures that they draw, and compilers in their code.
/// </summary>
static class SourceHash
{
    /// <param name="top">The files count by their names below this folder, wherever it lies.</param>
    public static string Of(string top, IEnumerable<string> files)
    {
        var lines =
            from file in files.Distinct().AsParallel()
            select $"{Path.GetRelativePath(top, file).Replace('\\', '/')} {Of(File.ReadAllBytes(file))}";
        return Of(Encoding.UTF8.GetBytes(string.Join('\n', lines.Order(StringComparer.Ordinal))));
    }

    /// <summary>
    /// Line ends may be those of Windows. Pictures and sounds need no exception: no two differ only in that.
    /// </summary>
    static string Of(ReadOnlySpan<byte> bytes)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var line in bytes.Split("\r\n"u8))
        {
            hash.AppendData(bytes[line]);
            hash.AppendData("\n"u8);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
