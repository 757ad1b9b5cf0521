namespace Velmora.Engine;

/// <summary>Fonts that are installed on this machine.</summary>
public static class SystemFonts
{
    /// <summary>Families with Latin and Hangul that come with the usual systems, best first.</summary>
    static readonly string[] substitutes =
    [
        "NanumSquareRoundB", "NanumSquareRoundR", "NanumGothicBold", "NanumGothic", "malgunbd", "malgun", "AppleGothic",
    ];

    /// <summary>The file of a font, or of the nearest substitute with Hangul; null when there is none.</summary>
    /// <param name="name">The name of the font's file without extension.</param>
    public static string? Find(string name)
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var folder in Folders.Where(Directory.Exists))
            foreach (var file in Directory.EnumerateFiles(folder, "*.ttf", everywhere))
                files.TryAdd(Path.GetFileNameWithoutExtension(file), file);
        foreach (var wanted in substitutes.Prepend(name)) if (files.TryGetValue(wanted, out var found)) return found;
        return null;
    }

    static IEnumerable<string> Folders
    {
        get
        {
            yield return Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
            if (OperatingSystem.IsLinux()) yield return "/usr/share/fonts";
            if (OperatingSystem.IsMacOS()) yield return "/System/Library/Fonts";
        }
    }
}
