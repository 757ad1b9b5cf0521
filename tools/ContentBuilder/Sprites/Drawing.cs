using SkiaSharp;
using Svg.Skia;

namespace Velmora.ContentBuilder;

/// <summary>One vector picture as pixels: red, green, blue, alpha, rows from the top, colours multiplied with their opacity.</summary>
sealed record Drawing(string Name, int Width, int Height, byte[] Pixels)
{
    /// <summary>Pixels for each unit of the interface's canvas.</summary>
    public const float Scale = 2;

    public static Drawing Of(string file)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{file} is no picture");
        int width = (int)MathF.Ceiling(picture.CullRect.Width * Scale), height = (int)MathF.Ceiling(picture.CullRect.Height * Scale);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(Scale);
        surface.Canvas.DrawPicture(picture);

        var pixels = new byte[width * height * 4];
        unsafe
        {
            fixed (byte* to = pixels) surface.ReadPixels(info, (nint)to, width * 4, 0, 0);
        }
        return new(Path.GetFileNameWithoutExtension(file), width, height, pixels);
    }
}
