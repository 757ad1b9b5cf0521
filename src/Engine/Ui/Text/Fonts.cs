namespace Velmora.Engine;

/// <summary>
/// The interface's font in two weights. It comes from content, or else one of the system serves for both.
/// </summary>
public static class Fonts
{
    static Font? bold, normal, spare;

    public static Font Bold => bold ??= InContent("NanumSquareRoundB") ?? SystemFonts.OpenBest();
    public static Font Normal => normal ??= InContent("NanumSquareRoundR") ?? Bold;

    /// <summary>Has rare syllables and Hanja, which the others lack. It is read when a name needs it.</summary>
    internal static Font Spare => spare ??= InContent("NanumGothicBold") ?? Bold;

    public static Font Of(FontStyle style) => style == FontStyle.Bold ? Bold : Normal;

    static Font? InContent(string name) => Assets.Load<Font>("Resources/UI/Fonts/" + name);

    internal static void Clear() => bold = normal = spare = null;
}
