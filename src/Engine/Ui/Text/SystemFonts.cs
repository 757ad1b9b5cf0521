namespace Velmora.Engine;

/// <summary>Fonts that are installed on this machine.</summary>
public static class SystemFonts
{
    /// <summary>What suits the interface on the usual systems, best first. Any other font serves when none is there.</summary>
    static readonly string[] suitable =
    [
        "NanumSquareRoundB", "NanumGothicBold", "malgunbd", "AppleSDGothicNeo", "NotoSansCJK-Bold", "AppleGothic",
        "DejaVuSans-Bold", "NotoSans-Bold", "LiberationSans-Bold", "arialbd",
    ];

    /// <summary>The file of a font; null when it is not installed.</summary>
    /// <param name="name">The name of the font's file without extension.</param>
    public static string? Find(string name) => FindAll().GetValueOrDefault(name);

    /// <summary>Opens the most suitable font. Without Hangul the game can at least be read in English.</summary>
    internal static Font OpenBest()
    {
        var files = FindAll();
        var all = suitable.Where(files.ContainsKey).Select(name => files[name]).Concat(files.Values).ToList();
        var best = all.Find(file => Has(file, '가')) ?? all.Find(file => Has(file, 'a'))
            ?? throw new FileNotFoundException("The game comes without a font, and there is none on this system either");
        return new(File.ReadAllBytes(best), best);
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
