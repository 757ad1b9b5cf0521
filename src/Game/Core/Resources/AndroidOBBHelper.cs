using System.Globalization;
using System.Text.RegularExpressions;

namespace Velmora.Core;

/// <summary>
/// Finds the newest bundle archive, "main.12.….obb", that an app store may have put beside the program.
/// </summary>
public static partial class AndroidOBBHelper
{
    static readonly PerRun<string?> mainObbPath = new();

    /// <summary>The path of the archive; null when there is none.</summary>
    public static string? GetMainObbFilePath() => mainObbPath.Value ??= FindNewestArchive();

    static string? FindNewestArchive()
    {
        if (GetAndroidExternalFilesDir("Android/obb/" + Application.Identifier) is not { } folder) return null;
        return Directory.EnumerateFiles(folder).Where(file => Version(file) >= 0).MaxBy(Version);
    }

    /// <summary>A folder beside the program; null when it does not exist.</summary>
    public static string? GetAndroidExternalFilesDir(string findSubDir) =>
        Path.Combine(Folders.Package, findSubDir) is var folder && Directory.Exists(folder) ? folder : null;

    static int Version(string file)
    {
        var digits = MainArchive().Match(Path.GetFileName(file)).Groups["version"].ValueSpan;
        return int.TryParse(digits, CultureInfo.InvariantCulture, out int version) ? version : -1;
    }

    [GeneratedRegex(@"main.(?<version>\d+).")]
    private static partial Regex MainArchive();
}
