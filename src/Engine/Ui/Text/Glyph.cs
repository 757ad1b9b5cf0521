namespace Velmora.Engine;

/// <summary>A drawn character.</summary>
/// <param name="Place">
/// The rectangle of the letter as seen from the pen's place on the
/// baseline, in parts of the font's size. It has room for outlines.
/// </param>
/// <param name="Area">The letter's part of the sheet, in pixels from the upper left.</param>
readonly record struct Glyph(Rect Place, Rect Area)
{
    public bool IsEmpty => Area.Width == 0;
}
