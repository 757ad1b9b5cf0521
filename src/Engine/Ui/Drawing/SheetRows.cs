namespace Velmora.Engine;

/// <summary>Packs rectangles into an atlas, row by row.</summary>
struct SheetRows(int width)
{
    int x, top, height;

    /// <summary>How high the taken part of the sheet is.</summary>
    public readonly int Bottom => top + height;

    public (int X, int Y) Take(int itsWidth, int itsHeight)
    {
        if (x + itsWidth > width)
        {
            x = 0;
            top = top + height + 1;
            height = 0;
        }
        height = Math.Max(height, itsHeight);
        x += itsWidth + 1;
        return (x - itsWidth - 1, top);
    }
}
