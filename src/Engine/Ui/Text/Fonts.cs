namespace Velmora.Engine;

/// <summary>
/// The interface's font in two weights. It comes from content, or else one of the system serves for both.
/// </summary>
public static class Fonts
{
    static Font? bold, normal;

    public static Font Bold => bold ??= InContent("NanumSquareRoundB") ?? SystemFonts.OpenBest();
    public static Font Normal => normal ??= InContent("NanumSquareRoundR") ?? Bold;

    public static Font Of(FontStyle style) => style == FontStyle.Bold ? Bold : Normal;

    static Font? InContent(string name) => Assets.Load<Font>("Resources/UI/Fonts/" + name);

    internal static void Clear() => bold = normal = null;
}
