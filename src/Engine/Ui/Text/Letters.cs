namespace Velmora.Engine;

/// <summary>One character of a text.</summary>
/// <param name="Advance">The width that the letter takes, with its kerning, as a part of the font's size.</param>
/// <param name="Colour">The number of the letter's own colour; −1 = that of the text.</param>
readonly record struct Letter(int Character, float Advance, int Colour)
{
    public bool IsSpace => Character is ' ' or '\t';
    public bool EndsLine => Character == '\n';
}

/// <summary>A parsed text: characters with their widths, and colour tags resolved.</summary>
sealed class Letters
{
    const string Open = "<color=", Close = "</color>";

    readonly List<Letter> all = [];
    readonly List<Colour> colours = [];
    readonly Stack<int> open = new();

    public ReadOnlySpan<Letter> All => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(all);

    public Colour ColourOf(in Letter letter, Colour own) =>
        letter.Colour < 0 ? own : colours[letter.Colour] is var marked ? marked with { A = marked.A * own.A } : own;

    public void Read(ReadOnlySpan<char> text, Font font, bool isRich)
    {
        all.Clear(); colours.Clear(); open.Clear();
        while (!text.IsEmpty)
        {
            if (isRich && text[0] == '<' && ReadMark(ref text)) continue;
            System.Text.Rune.DecodeFromUtf16(text, out var rune, out int length);
            text = text[length..];
            Add(rune.Value, font);
        }
    }

    void Add(int character, Font font)
    {
        if (character == '\r') return;
        if (all.Count > 0 && all[^1] is { EndsLine: false } last)
            all[^1] = last with { Advance = last.Advance + font.Between(last.Character, character) };
        float advance = character == '\n' ? 0 : font.Width(character);
        all.Add(new(character, advance, open.TryPeek(out int colour) ? colour : -1));
    }

    /// <summary>Reads a colour tag. Anything else in angle brackets stays as text.</summary>
    bool ReadMark(ref ReadOnlySpan<char> text)
    {
        if (text.StartsWith(Close, StringComparison.OrdinalIgnoreCase) && open.TryPop(out _))
        {
            text = text[Close.Length..];
            return true;
        }
        if (!text.StartsWith(Open, StringComparison.OrdinalIgnoreCase)) return false;
        int end = text.IndexOf('>');
        if (end < 0 || !Colour.TryParse(text[Open.Length..end], out var colour)) return false;
        open.Push(colours.Count);
        colours.Add(colour);
        text = text[(end + 1)..];
        return true;
    }
}
