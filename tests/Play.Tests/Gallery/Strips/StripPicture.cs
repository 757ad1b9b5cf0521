using SkiaSharp;

namespace Velmora.Play.Tests.Strips;

/// <summary>The kept frames of a strip, cropped, and the pictures that are made of them.</summary>
sealed class StripPicture(string name, Rect place)
{
    const int TileWidth = 480, TileHeight = 540, Columns = 4, TitleHeight = 30, Gap = 2;

    /// <summary>The part of the view that a crop shows at least: a narrower one would only be blurred.</summary>
    const float NarrowestCrop = 0.6f;

    static readonly SKTypeface typeface = SKTypeface.FromFile(SystemFonts.Find("NanumSquareRoundB"));
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    readonly List<(SKImage Tile, string Label)> frames = [];

    public string Name => name;

    /// <summary>Whether a frame shows hardly any colours: then the camera saw nothing.</summary>
    public bool IsBlank { get; private set; }

    public void Add(Pixels view, float seconds)
    {
        var colours = Enumerable.Range(0, 2000).Select(i => BitConverter.ToInt32(view.Bytes, 4 * 401 * i));
        IsBlank |= colours.Distinct().Count() < 50;

        using var whole = SKImage.FromPixelCopy(Info(view.Width, view.Height), view.Bytes);
        using var tile = SKSurface.Create(Info(TileWidth, TileHeight));
        tile.Canvas.DrawImage(whole, Crop(view.Width, view.Height), SKRect.Create(TileWidth, TileHeight), smooth);
        frames.Add((tile.Snapshot(), $"{seconds:0.00} s"));
    }

    /// <summary>Saves the strip at full size, and keeps only the small row of it that a contact sheet shows.</summary>
    public SKImage Save(string folder)
    {
        using var full = Lay(Columns, scale: 1);
        Write(full, Path.Combine(folder, name + ".png"));
        var row = Lay(frames.Count, scale: (float)Columns / Math.Max(frames.Count, 2 * Columns));
        foreach (var (tile, _) in frames) tile.Dispose();
        return row;
    }

    public static void SaveSheet(IReadOnlyList<SKImage> rows, string path)
    {
        using var sheet = SKSurface.Create(Info(Columns * TileWidth, rows.Sum(row => row.Height)));
        foreach (var row in rows)
        {
            sheet.Canvas.DrawImage(row, 0, 0, smooth);
            sheet.Canvas.Translate(0, row.Height);
        }
        using var picture = sheet.Snapshot();
        Write(picture, path);
    }

    /// <summary>The smallest part of a tile's shape that holds the place, as far as the view's width allows.</summary>
    SKRect Crop(int viewWidth, int viewHeight)
    {
        const float Shape = (float)TileWidth / TileHeight;
        float wanted = Math.Max(place.Width * viewWidth, place.Height * viewHeight * Shape);
        float width = Math.Clamp(wanted, NarrowestCrop * viewWidth, viewWidth), height = width / Shape;
        float left = Math.Clamp(place.Centre.X * viewWidth - width / 2, 0, viewWidth - width);
        float top = Math.Clamp((1 - place.Centre.Y) * viewHeight - height / 2, 0, viewHeight - height);
        return SKRect.Create(left, top, width, height);
    }

    SKImage Lay(int columns, float scale)
    {
        int width = (int)(TileWidth * scale);
        int height = (int)(TileHeight * scale);
        int rows = (frames.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(Info(columns * width, TitleHeight + rows * height));
        surface.Canvas.Clear(SKColors.Black);
        Label(surface.Canvas, name, 0, 0);
        foreach (var (i, (tile, label)) in frames.Index())
        {
            int x = i % columns * width;
            int y = TitleHeight + i / columns * height;
            surface.Canvas.DrawImage(tile, SKRect.Create(x, y, width - Gap, height - Gap), smooth);
            Label(surface.Canvas, label, x, y);
        }
        return surface.Snapshot();
    }

    static void Label(SKCanvas canvas, string text, int x, int y)
    {
        using var font = new SKFont(typeface, 18);
        using var ink = new SKPaint { Color = SKColors.Black };
        canvas.DrawRect(x, y, font.MeasureText(text) + 12, 26, ink);
        ink.Color = SKColors.White;
        canvas.DrawText(text, x + 6, y + 20, SKTextAlign.Left, font, ink);
    }

    static SKImageInfo Info(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);

    static void Write(SKImage picture, string path)
    {
        using var pixels = picture.PeekPixels();
        using var file = File.Create(path);
        pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1));
    }
}
