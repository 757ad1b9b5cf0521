using System.Numerics;
using SkiaSharp;
using Svg.Skia;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>
/// One picture as pixels, their colours multiplied with their opacity. A clear edge keeps its neighbours on a sheet
/// from bleeding into it when it is scaled.
/// </summary>
/// <param name="Size">The picture's size without the edge, in units of the interface's canvas.</param>
/// <param name="Scale">The number of pixels for each unit.</param>
sealed record Drawing(Pixels Pixels, Vector2 Size, float Scale)
{
    const int Edge = 1;

    /// <summary>
    /// Pixels for each unit: of vector pictures, as many as the largest
    /// picture of the game has; of painted ones, what painters use.
    /// </summary>
    const float Drawn = 1.5f, Painted = 2;

    /// <summary>The part of the pixels that lies inside the edge, from 0 to 1.</summary>
    public Rect Area => new(
        (float)Edge / Pixels.Width, (float)Edge / Pixels.Height,
        Size.X * Scale / Pixels.Width, Size.Y * Scale / Pixels.Height);

    public static Drawing Of(string file) => Path.GetExtension(file) == ".svg" ? OfVectors(file) : OfPixels(file);

    static Drawing OfVectors(string file)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{file} is no picture");
        return Draw(new(picture.CullRect.Width, picture.CullRect.Height), Drawn, canvas =>
        {
            canvas.Scale(Drawn);
            canvas.DrawPicture(picture);
        });
    }

    static Drawing OfPixels(string file)
    {
        using var image = SKImage.FromEncodedData(file) ?? throw new InvalidDataException($"{file} is no picture");
        return Draw(new Vector2(image.Width, image.Height) / Painted, Painted,
            canvas => canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default));
    }

    static unsafe Drawing Draw(Vector2 size, float scale, Action<SKCanvas> draw)
    {
        int width = (int)MathF.Ceiling(size.X * scale) + 2 * Edge;
        int height = (int)MathF.Ceiling(size.Y * scale) + 2 * Edge;
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Translate(Edge, Edge);
        draw(surface.Canvas);
        var pixels = new Pixels(width, height);
        fixed (byte* to = pixels.Bytes) surface.ReadPixels(info, (nint)to, info.RowBytes, 0, 0);
        return new(pixels, size, scale);
    }
}
