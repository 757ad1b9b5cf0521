using System.Numerics;

namespace Velmora.Engine;

public partial class Text
{
    /// <summary>
    /// How much bold letters are thickened, and how much with an outline,
    /// which makes them look thinner; in parts of the font's size.
    /// </summary>
    const float BoldGrowth = 0.7f / 64, OutlinedGrowth = 1 / 64f;

    int sheetEdition;

    internal override GlyphSheet Letters => UsedFont.Sheet;
    internal override bool IsStale => sheetEdition != UsedFont.Sheet.Edition;

    protected override void FillMesh(GraphicMesh mesh)
    {
        Break();
        TextOutline? outline = null;
        foreach (var c in Object.Components) if (c is TextOutline { IsOn: true } found) outline = found;
        float growth = Style == FontStyle.Normal ? 0 : outline is null ? BoldGrowth : OutlinedGrowth;
        float edge = growth + (outline?.WidthAt(shownSize) / shownSize ?? 0);

        // All shadows lie below all outlines, and these below all faces: a letter never covers its neighbour.
        foreach (var c in Object.Components)
            if (c is TextShadow { IsOn: true } shadow and not TextOutline)
                AddLetters(mesh, shadow.WayAt(shownSize), edge, shadow.Colour);
        if (outline is not null) AddLetters(mesh, Vector2.Zero, edge, outline.Colour);
        AddLetters(mesh, Vector2.Zero, growth, null);
        sheetEdition = UsedFont.Sheet.Edition;
    }

    /// <param name="colour">The colour of the letters; none = each has its own.</param>
    void AddLetters(GraphicMesh mesh, Vector2 way, float growth, Colour? colour)
    {
        var font = UsedFont;
        var rect = Placement.Rect;
        var all = letters.All;
        float line = LineHeight * shownSize, spare = rect.Height - line * lines.Count;
        float top = rect.High.Y - spare * Alignment.Before(Axis.Vertical);
        float baseline = top - (LineHeight + font.Ascent - font.Descent) / 2 * shownSize;
        foreach (var (first, count, width) in lines)
        {
            float indent = (rect.Width - width * shownSize) * Alignment.Before(Axis.Horizontal);
            var pen = new Vector2(rect.X + indent, baseline) + way;
            foreach (var letter in all.Slice(first, count))
            {
                var own = letters.ColourOf(letter, Colour);
                if (own.A > 0 && font.Sheet[letter.Character] is { IsEmpty: false } glyph)
                {
                    var corner = pen + glyph.Place.Low * shownSize;
                    var size = glyph.Place.Size * shownSize;
                    var tint = colour is { } c ? c with { A = c.A * own.A } : own;
                    mesh.AddRect(new(corner.X, corner.Y, size.X, size.Y), glyph.Area, tint, Paint.Glyph(growth));
                }
                pen.X += letter.Advance * shownSize;
            }
            baseline -= line;
        }
    }
}
