namespace Velmora.Engine;

/// <summary>Fonts that are installed on this machine.</summary>
public static class SystemFonts
{
    /// <summary>What suits the interface on the usual systems, best first. Without any, another font serves.</summary>
    static readonly string[] suitable =
    [
        "NanumSquareRoundB", "NanumGothicBold", "malgunbd", "AppleSDGothicNeo", "NotoSansCJK-Bold", "AppleGothic",
        "DejaVuSans-Bold", "NotoSans-Bold", "LiberationSans-Bold", "arialbd", "NotoSans[wght]",
    ];

    /// <summary>The file of a font; null when it is not installed.</summary>
    /// <param name="name">The name of the font's file without extension.</param>
    public static string? Find(string name) => FindAll().GetValueOrDefault(name);

    /// <summary>Opens the most suitable font that has a character; null when none has it.</summary>
    internal static Font? Open(char character)
    {
        var files = FindAll();
        var best = suitable.Where(files.ContainsKey).Select(name => files[name]).Concat(files.Values)
            .FirstOrDefault(file => Has(file, character));
        return best is null ? null : new(File.ReadAllBytes(best), best);
    }

    /// <summary>Whether a font can be drawn and has the character. Of the file only its tables are read.</summary>
    static bool Has(string path, char character)
    {
        try
        {
            using var file = File.OpenRead(path);
            return new FontFile(file, path).Has(character);
        }
        catch (Exception e) when (e is InvalidDataException or ArgumentOutOfRangeException || e.IsFileError())
        {
            return false;
        }
    }

    /// <summary>The files of all fonts, by their names without extension.</summary>
    static Dictionary<string, string> FindAll()
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var folder in Folders.Where(Directory.Exists))
            foreach (var file in Directory.EnumerateFiles(folder, "*", everywhere))
                if (Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".ttc" or ".otf")
                    files.TryAdd(Path.GetFileNameWithoutExtension(file), file);
        return files;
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
