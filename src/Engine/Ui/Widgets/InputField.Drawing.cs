using System.Numerics;

namespace Velmora.Engine;

/// <summary>Shows the text, the caret and the selected part.</summary>
public partial class InputField
{
    /// <summary>Seconds from one showing of the caret to the next.</summary>
    const float Blink = 1;

    /// <summary>Canvas units that are kept free for the caret behind the last letter.</summary>
    const float CaretRoom = 6;

    double caretSince;

    protected internal override void OnFrame()
    {
        if (caret) caret.Object.Active = IsFocused && (Clock.RealTime - caretSince) % Blink < Blink / 2;
    }

    void ShowText()
    {
        caretSince = Clock.RealTime;
        if (placeholder) placeholder.Active = text == "";
        if (marking) marking.Object.Active = IsFocused && cursor.Start < cursor.End;
        if (!label) return;
        label.Content = password ? new string('●', text.Length) : text;

        float at = WidthTo(cursor.Caret), slid = Slide(at);
        label.Placement.AnchoredPosition = label.Placement.AnchoredPosition with { X = slid };
        if (caret) caret.AnchoredPosition = caret.AnchoredPosition with { X = slid + at };
        if (!marking) return;
        marking.AnchoredPosition = marking.AnchoredPosition with { X = slid + WidthTo(cursor.Start) };
        marking.SetSize(Axis.Horizontal, WidthTo(cursor.End) - WidthTo(cursor.Start));
    }

    /// <summary>How far a long text is scrolled, so that the caret stays visible.</summary>
    float Slide(float caretAt)
    {
        if (!IsFocused || label!.Object.Parent?.Placement is not RectPlacement window) return 0;
        float room = window.Size.X - CaretRoom, mostUseful = MathF.Min(0, room - WidthTo(text.Length));
        return label.Placement.AnchoredPosition.X.Held(MathF.Max(mostUseful, -caretAt), MathF.Min(0, room - caretAt));
    }

    /// <summary>The place between two letters that is nearest to a point of the screen.</summary>
    int PlaceAt(Vector2 point)
    {
        if (!label) return text.Length;
        float x = label.Placement.ScreenToLocal(point).X - label.Placement.Rect.X;
        int best = 0;
        for (int i = 0; i <= text.Length; i = cursor.After(i))
        {
            if (MathF.Abs(WidthTo(i) - x) <= MathF.Abs(WidthTo(best) - x)) best = i;
            if (i == text.Length) break;
        }
        return best;
    }

    float WidthTo(int place) => label ? label.WidthOf(label.Content.AsSpan(0, place)) : 0;
}
