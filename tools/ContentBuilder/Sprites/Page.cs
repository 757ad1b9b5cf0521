namespace Velmora.ContentBuilder;

/// <summary>A texture that many drawings share. A clear gap around each keeps its neighbours from bleeding into it when it is scaled.</summary>
sealed class Page
{
    /// <summary>Only a drawing that is larger itself gets a larger page, all for itself.</summary>
    const int Largest = 2048;
    const int Gap = 2;

    public int Width { get; private set; } = Gap;
    public int Height { get; private set; } = Gap;
    public List<(Drawing Drawing, int X, int Y)> Places { get; } = [];

    int shelfTop = Gap, shelfEnd = Gap;

    /// <summary>Tall ones first, in rows: little room is lost, and the result is always the same.</summary>
    public static List<Page> Arrange(IEnumerable<Drawing> drawings)
    {
        var pages = new List<Page> { new() };
        foreach (var drawing in drawings.OrderByDescending(d => d.Height).ThenByDescending(d => d.Width))
            if (!pages[^1].TryPlace(drawing))
            {
                pages.Add(new());
                pages[^1].TryPlace(drawing);
            }
        return pages;
    }

    bool TryPlace(Drawing d)
    {
        var (x, y) = (shelfEnd, shelfTop);
        if (x + d.Width + Gap > Largest) (x, y) = (Gap, Height);
        if (Places.Count > 0 && (x + d.Width + Gap > Largest || y + d.Height + Gap > Largest)) return false;
        Places.Add((d, x, y));
        (shelfEnd, shelfTop) = (x + d.Width + Gap, y);
        (Width, Height) = (Math.Max(Width, shelfEnd), Math.Max(Height, y + d.Height + Gap));
        return true;
    }

    public byte[] Paint()
    {
        var page = new byte[Width * Height * 4];
        foreach (var (d, x, y) in Places)
            for (int row = 0; row < d.Height; row++)
                d.Pixels.Bytes.AsSpan(row * d.Width * 4, d.Width * 4).CopyTo(page.AsSpan(((y + row) * Width + x) * 4));
        return page;
    }
}
