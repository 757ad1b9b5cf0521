using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>
/// Packs the interface's typeface from the system: it is installed as a package and not kept in the project.
/// </summary>
static class Fonts
{
    /// <summary>Copies the typeface, unless a copy is there already.</summary>
    public static IEnumerable<string> Bring(Part package)
    {
        var folder = Directory.CreateDirectory(Path.Combine(package.Made, "UI", "Fonts")).FullName;
        foreach (var name in new[] { "NanumSquareRoundB", "NanumSquareRoundR" })
        {
            var copy = Path.Combine(folder, name + ".ttf");
            if (File.Exists(copy)) continue;
            if (SystemFonts.Find(name) is { } found) File.Copy(found, copy);
            else Warn("No font with Hangul is installed. On Debian: apt install fonts-nanum");
        }
        return Directory.GetFiles(folder);
    }

    static void Warn(string text) => Console.WriteLine($"ContentBuilder : warning : {text}");
}
