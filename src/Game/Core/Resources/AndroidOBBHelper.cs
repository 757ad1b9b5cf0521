using System.Globalization;
using System.Text.RegularExpressions;

namespace Velmora.Core;

/// <summary>Finds the archive of bundles that a store may lay beside the program: "main.12.….obb", the newest one.</summary>
public static partial class AndroidOBBHelper
{
    static string? mainObbPath;

    static AndroidOBBHelper() => Runtime.Ended += () => mainObbPath = null;

    /// <summary>None when there is no such archive.</summary>
    public static string? GetMainObbFilePath() => mainObbPath ??= GetAndroidExternalFilesDir("Android/obb/" + Application.Identifier) is { } folder
        ? Directory.EnumerateFiles(folder).Where(file => Version(file) >= 0).MaxBy(Version)
        : null;

    /// <summary>A folder beside the program; none when it is not there.</summary>
    public static string? GetAndroidExternalFilesDir(string findSubDir) => Path.Combine(Folders.Package, findSubDir) is var folder && Directory.Exists(folder) ? folder : null;

    static int Version(string file) =>
        MainArchive().Match(Path.GetFileName(file)) is { Success: true } match && int.TryParse(match.Groups["version"].ValueSpan, CultureInfo.InvariantCulture, out int version) ? version : -1;

    [GeneratedRegex(@"main.(?<version>\d+).")]
    private static partial Regex MainArchive();
}
