namespace Velmora.Engine;

/// <summary>A drawn character.</summary>
/// <param name="Place">In sizes, from the pen's place on the baseline; with the room for outlines around it.</param>
/// <param name="Area">Its part of the sheet, in pixels from the upper left.</param>
readonly record struct Glyph(Rect Place, Rect Area)
{
    public bool IsEmpty => Area.Width == 0;
}
