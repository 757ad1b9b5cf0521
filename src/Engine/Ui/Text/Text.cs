using System.Numerics;

namespace Velmora.Engine;

public enum FontStyle { Normal, Bold }

/// <summary>
/// A text in the widget's rectangle, on the screen or in the world. Outlines and shadows come from
/// <see cref="TextOutline"/> and <see cref="TextShadow"/> on the same object.
/// </summary>
public partial class Text : Graphic, ISized
{
    /// <summary>The text that is shown.</summary>
    [Bindable]
    public string Content
    {
        get => number is null ? content : new(WriteNumber(stackalloc char[48]));
        set
        {
            ChangeText(ref number, null);
            ChangeText(ref content, value ?? "");
        }
    }

    [Authored("text")] string content = "";

    /// <summary>The number that is shown in place of the content.</summary>
    (long Value, string Before, string After, bool Grouped)? number;

    /// <summary>The font; none = that of the interface.</summary>
    [field: Authored("font")] public Font? Font { get; set => ChangeText(ref field, value); }

    /// <summary>The height of the letters in canvas units.</summary>
    [field: Authored("size")] public float FontSize { get; set => ChangeText(ref field, value); } = 28;

    /// <summary>The weight of the letters: bold for nearly everything, normal for long descriptions.</summary>
    [field: Authored("style")] public FontStyle Style { get; set => ChangeText(ref field, value); } = FontStyle.Bold;

    /// <summary>Where the lines stand in the rectangle.</summary>
    [field: Authored("alignment")]
    public Alignment Alignment { get; set => Change(ref field, value); } = Alignment.MiddleCentre;

    /// <summary>A line that is too long goes on in the next one. If not, it runs out of the rectangle.</summary>
    [field: Authored("wraps")] public bool Wraps { get; set => ChangeText(ref field, value); } = true;

    /// <summary>The distance from line to line, as a factor of the font's size.</summary>
    [field: Authored("lineHeight")] public float LineHeight { get; set => ChangeText(ref field, value); } = 1.2f;

    /// <summary>The letters take the largest size between minSize and maxSize at which everything fits.</summary>
    [field: Authored("bestFit")] public bool BestFit { get; set => ChangeText(ref field, value); }

    /// <summary>The smallest size of the letters with bestFit, in canvas units.</summary>
    [field: Authored("minSize")] public float MinSize { get; set => ChangeText(ref field, value); } = 20;

    /// <summary>The largest size of the letters with bestFit, in canvas units.</summary>
    [field: Authored("maxSize")] public float MaxSize { get; set => ChangeText(ref field, value); } = 40;

    /// <summary>
    /// Colour tags in the text count: &lt;color=#RRGGBB&gt;…&lt;/color&gt;. Switch it off for what players write.
    /// </summary>
    [field: Authored("rich")] public bool IsRich { get; set => ChangeText(ref field, value); } = true;

    readonly Letters letters = new();
    readonly List<TextLine> lines = [];
    bool textChanged = true;
    Vector2 brokenFor;

    Font UsedFont => Font.OrNone() ?? Fonts.Of(Style);

    /// <summary>The size that the letters have after the best fit.</summary>
    public float ShownSize { get { Break(); return shownSize; } }
    float shownSize;

    public int LineCount { get { Break(); return lines.Count; } }

    /// <summary>Shows a whole number without making a string of it, for what changes all through a battle.</summary>
    /// <param name="before">A sign or unit of a few characters, like <paramref name="after"/>.</param>
    /// <param name="grouped">The thousands are separated.</param>
    public void ShowNumber(long value, string before = "", string after = "", bool grouped = false) =>
        ChangeText(ref number, (value, before, after, grouped));

    /// <summary>The width of its longest line without wrapping, or its height in the present width.</summary>
    public float Preferred(Axis axis)
    {
        Read();
        float size = BestFit ? MaxSize : FontSize;
        Fill(size, axis == Axis.Horizontal ? float.PositiveInfinity : Placement.Size.X);
        if (axis == Axis.Vertical) return lines.Count * LineHeight * size;
        float longest = 0;
        foreach (var line in lines) longest = Math.Max(longest, line.Width);
        return longest * size;
    }

    /// <summary>The width that these characters would have in this text, for placing a caret.</summary>
    public float WidthOf(ReadOnlySpan<char> part)
    {
        var font = UsedFont;
        float width = 0;
        int before = 0;
        foreach (var rune in part.EnumerateRunes())
        {
            width += font.Width(rune.Value) + (before == 0 ? 0 : font.Between(before, rune.Value));
            before = rune.Value;
        }
        return width * ShownSize;
    }

    void Read()
    {
        if (!textChanged) return;
        textChanged = false;
        letters.Read(number is null ? content : WriteNumber(stackalloc char[48]), UsedFont, IsRich);
        brokenFor = new(-1);
    }

    ReadOnlySpan<char> WriteNumber(Span<char> room)
    {
        var (value, before, after, grouped) = number.GetValueOrDefault();
        before.CopyTo(room);
        value.TryFormat(room[before.Length..], out int digits, grouped ? "N0" : default);
        after.CopyTo(room[(before.Length + digits)..]);
        return room[..(before.Length + digits + after.Length)];
    }

    /// <summary>Breaks the text into lines, unless text and size are unchanged.</summary>
    void Break()
    {
        Read();
        var room = Placement.Size;
        if (brokenFor == room) return;
        if (BestFit) FindSize(room);
        else Fill(FontSize, room.X);
        brokenFor = room;
    }

    /// <summary>Finds the size for the best fit. Only whole ones are tried, so that like texts look alike.</summary>
    void FindSize(Vector2 room)
    {
        int low = (int)MinSize, high = Math.Max(low, (int)MaxSize);
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (Fits(middle, room)) low = middle; else high = middle - 1;
        }
        Fill(low, room.X);
    }

    bool Fits(float size, Vector2 room)
    {
        float maxHeight = Math.Max(room.Y, LineHeight * MinSize);
        if (!Fill(size, room.X) || lines.Count * LineHeight * size > maxHeight) return false;
        foreach (var line in lines) if (line.Width * size > room.X + 0.01f) return false;
        return true;
    }

    bool Fill(float size, float width)
    {
        shownSize = size;
        brokenFor = new(-1);
        return TextLines.Break(letters.All, Wraps && size > 0 ? width / size : float.PositiveInfinity, lines);
    }

    void ChangeText<T>(ref T field, T value)
    {
        if (!Replace(ref field, value)) return;
        textChanged = true;
        MeshChanged();
        if (IsOn) Layouts.WishChanged(Placement);
    }
}
