namespace Velmora.Engine;

static class TextWidth
{
    /// <summary>The width that these characters would take in the text's own letters.</summary>
    public static float WidthOf(this Text text, ReadOnlySpan<char> part) => part.Length * text.FontSize / 2;
}
