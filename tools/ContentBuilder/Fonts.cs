using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>
/// Packs the interface's typeface from the system: it is installed as a package and not kept in the project. Fonts that
/// come without a licence may not be given away with the game; then players see one of their own system.
/// </summary>
static class Fonts
{
    const string Licence = "/usr/share/doc/fonts-nanum/copyright";

    /// <summary>Copies the typeface, unless a copy is there already, and its licence.</summary>
    public static IEnumerable<string> Bring(Library library)
    {
        File.Delete(library.TypefaceLicence);
        if (!File.Exists(Licence)) return [];
        File.Copy(Licence, library.TypefaceLicence);

        var folder = Directory.CreateDirectory(Path.Combine(library.Package.Made, "UI", "Fonts")).FullName;
        foreach (var name in new[] { "NanumSquareRoundB", "NanumSquareRoundR", "NanumGothicBold" })
        {
            var copy = Path.Combine(folder, name + ".ttf");
            if (!File.Exists(copy)) File.Copy(SystemFonts.Find(name)!, copy);
        }
        return Directory.GetFiles(folder);
    }
}
