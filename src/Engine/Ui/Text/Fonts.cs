namespace Velmora.Engine;

/// <summary>
/// The interface's font in two weights. It comes from content, or else one of the system serves for both.
/// </summary>
public static class Fonts
{
    static Font? bold, normal, spare;

    public static Font Bold => bold ??= InContent("NanumSquareRoundB") ?? SystemFonts.Open('a')
        ?? throw new FileNotFoundException("The game comes without a font, and there is none on this system either");

    public static Font Normal => normal ??= InContent("NanumSquareRoundR") ?? Bold;

    /// <summary>
    /// Has what the others lack: rare syllables and Hanja, or all of Korean where the system's other fonts know only
    /// Latin letters. It is read when a text needs it.
    /// </summary>
    internal static Font Spare => spare ??= InContent("NanumGothicBold") ?? SystemFonts.Open('가') ?? Bold;

    public static Font Of(FontStyle style) => style == FontStyle.Bold ? Bold : Normal;

    static Font? InContent(string name) => Assets.Load<Font>("Resources/UI/Fonts/" + name);

    internal static void Clear() => bold = normal = spare = null;
}
