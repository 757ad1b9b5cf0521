namespace Velmora.ContentBuilder;

/// <summary>Packs the interface's typeface from the system: it is installed as a package and not kept in the project.</summary>
static class Fonts
{
    static readonly (string Name, string[] Files)[] wanted =
    [
        ("Regular", ["NanumSquareRoundR.ttf", "NanumGothic.ttf", "NotoSansCJK-Regular.ttc", "NotoSansKR-Regular.otf", "AppleSDGothicNeo.ttc", "malgun.ttf"]),
        ("Bold", ["NanumSquareRoundB.ttf", "NanumGothicBold.ttf", "NotoSansCJK-Bold.ttc", "NotoSansKR-Bold.otf", "AppleSDGothicNeo.ttc", "malgunbd.ttf"]),
    ];

    static IEnumerable<string> Folders =>
    [
        "/usr/share/fonts", "/usr/local/share/fonts", "/System/Library/Fonts", "/Library/Fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts), Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".fonts"),
    ];

    /// <summary>Copies the first typeface that the system has. A copy that is there already stays.</summary>
    public static IEnumerable<string> Bring(Part package)
    {
        var folder = Directory.CreateDirectory(Path.Combine(package.Made, "Fonts")).FullName;
        foreach (var (name, files) in wanted)
        {
            if (Directory.GetFiles(folder, name + ".*").Length > 0) continue;
            if (files.SelectMany(Find).FirstOrDefault() is { } found) File.Copy(found, Path.Combine(folder, name + Path.GetExtension(found)));
            else Console.WriteLine($"ContentBuilder : warning : No font with Hangul is installed for \"{name}\": on Debian, apt install fonts-nanum");
        }
        return Directory.GetFiles(folder);
    }

    static IEnumerable<string> Find(string file) =>
        Folders.Where(Directory.Exists).SelectMany(f => Directory.EnumerateFiles(f, file, new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true }));
}
