using System.Security.Cryptography;
using SkiaSharp;
using Svg.Skia;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>One picture as pixels, their colours multiplied with their opacity.</summary>
sealed record Drawing(string Name, Pixels Pixels)
{
    /// <summary>Pixels for each unit of the interface's canvas: as many as the largest picture has.</summary>
    public const float Scale = 1.5f;

    public int Width => Pixels.Width;
    public int Height => Pixels.Height;

    /// <param name="shelf">Keeps what was drawn once, under the sum of its source: when one picture changes, only that one is drawn anew.</param>
    public static Drawing Of(string file, string shelf)
    {
        var kept = Path.Combine(shelf, $"{Convert.ToHexString(MD5.HashData(File.ReadAllBytes(file)))}_{Scale}.qoi");
        if (File.Exists(kept)) return new(Path.GetFileNameWithoutExtension(file), Pixels.Load(kept));
        var pixels = Path.GetExtension(file) == ".svg" ? Draw(file) : Read(file);
        File.WriteAllBytes(kept, Qoi.Encode(pixels.Width, pixels.Height, pixels.Bytes));
        return new(Path.GetFileNameWithoutExtension(file), pixels);
    }

    static Pixels Draw(string file)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{file} is no picture");
        var info = new SKImageInfo((int)MathF.Ceiling(picture.CullRect.Width * Scale), (int)MathF.Ceiling(picture.CullRect.Height * Scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(Scale);
        surface.Canvas.DrawPicture(picture);
        return PixelsOf(surface, info);
    }

    /// <summary>A painted picture has its pixels already.</summary>
    static Pixels Read(string file)
    {
        using var picture = SKBitmap.Decode(file) ?? throw new InvalidDataException($"{file} is no picture");
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var image = SKImage.FromBitmap(picture);
        surface.Canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        return PixelsOf(surface, info);
    }

    static unsafe Pixels PixelsOf(SKSurface surface, SKImageInfo info)
    {
        var pixels = new Pixels(info.Width, info.Height);
        fixed (byte* to = pixels.Bytes) surface.ReadPixels(info, (nint)to, info.RowBytes, 0, 0);
        return pixels;
    }
}
