using System.Globalization;

namespace Velmora.Engine;

/// <summary>
/// The caret and selection in a line of text. It never stands inside a grapheme of several code units.
/// </summary>
sealed class TextCursor
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>The other end of the selected part; equal to the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);
    public string Marked => Text[Start..End];

    /// <summary>Sets another text. A caret behind the last letter stays there, any other where it was.</summary>
    public void Replace(string text)
    {
        Caret = Anchor = Caret == Text.Length ? text.Length : Math.Min(Caret, text.Length);
        Text = text;
    }

    /// <summary>Writes over the selected part, as much as fits below the limit; 0 = no limit.</summary>
    public void Insert(string typed, int limit)
    {
        int length = Fitting(typed, limit > 0 ? limit - Text.Length + End - Start : int.MaxValue);
        int caret = Start + length;
        Text = string.Concat(Text.AsSpan(0, Start), typed.AsSpan(0, length), Text.AsSpan(End));
        Caret = Anchor = caret;
    }

    /// <summary>The part of a text, in whole letters, that is no longer than the room.</summary>
    public static int Fitting(string text, int room)
    {
        int length = 0;
        while (length < text.Length && Next(text, length) is var next && next <= room) length = next;
        return length;
    }

    /// <summary>Deletes the selected part, or the letter before or after the caret.</summary>
    public void Delete(bool forward)
    {
        if (Caret == Anchor) Anchor = forward ? Next(Text, Caret) : Previous(Text, Caret);
        Insert("", 0);
    }

    public void GoTo(int place, bool mark)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!mark) Anchor = Caret;
    }

    /// <summary>Moves the caret by one letter. Without marking, it first collapses a selection to that end.</summary>
    public void Step(bool forward, bool mark)
    {
        if (!mark && Caret != Anchor) GoTo(forward ? End : Start, mark);
        else GoTo(forward ? Next(Text, Caret) : Previous(Text, Caret), mark);
    }

    /// <summary>The next place between two letters.</summary>
    public int After(int place) => Next(Text, place);

    public void MarkAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    static int Next(string text, int from) =>
        from >= text.Length ? text.Length : from + StringInfo.GetNextTextElementLength(text, from);

    static int Previous(string text, int from)
    {
        int last = 0;
        for (int i = 0; i < from; i = Next(text, i)) last = i;
        return last;
    }
}
