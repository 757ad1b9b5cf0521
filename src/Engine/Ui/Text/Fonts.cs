namespace Velmora.Engine;

/// <summary>The interface's own fonts: one round family in two weights. Content brings them; without content a font of the system with the same letters serves.</summary>
public static class Fonts
{
    static Font? bold, normal;

    public static Font Bold => bold ??= Find("NanumSquareRoundB");
    public static Font Normal => normal ??= Find("NanumSquareRoundR");

    public static Font Of(FontStyle style) => style == FontStyle.Bold ? Bold : Normal;

    static Font Find(string name) => Assets.Load<Font>("Resources/UI/Fonts/" + name) ?? FromSystem(name);

    static Font FromSystem(string name)
    {
        var path = SystemFonts.Find(name) ?? throw new FileNotFoundException($"No font \"{name}\" in the content, and none with Hangul on this system");
        return new(File.ReadAllBytes(path), path);
    }

    internal static void Clear() => (bold, normal) = (null, null);
}
