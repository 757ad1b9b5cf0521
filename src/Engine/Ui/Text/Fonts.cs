namespace Velmora.Engine;

/// <summary>
/// The interface's font in two weights. It comes from content, or else from a system font with Hangul.
/// </summary>
public static class Fonts
{
    static Font? bold, normal;

    public static Font Bold => bold ??= Find("NanumSquareRoundB");
    public static Font Normal => normal ??= Find("NanumSquareRoundR");

    public static Font Of(FontStyle style) => style == FontStyle.Bold ? Bold : Normal;

    static Font Find(string name) => Assets.Load<Font>("Resources/UI/Fonts/" + name) ?? FromSystem(name);

    static Font FromSystem(string name)
    {
        var path = SystemFonts.Find(name)
            ?? throw new FileNotFoundException(
                $"No font \"{name}\" in the content, and none with Hangul on this system");
        return new(File.ReadAllBytes(path), path);
    }

    internal static void Clear()
    {
        bold = null;
        normal = null;
    }
}
