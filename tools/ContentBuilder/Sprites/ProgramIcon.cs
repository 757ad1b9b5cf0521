using SkiaSharp;
using Svg.Skia;

namespace Velmora.ContentBuilder;

/// <summary>Draws the picture that Windows shows for the program's file: an icon file around a PNG.</summary>
static class ProgramIcon
{
    const int Size = 256, Version = 1;

    public static void Draw(Library library)
    {
        var source = Path.Combine(library.Source, "package", "Title", "icon.svg");
        var icon = Path.Combine(library.Target, "made", "icon.ico");
        Workshop.Make(icon, [source], Version, () => File.WriteAllBytes(icon, Around(Png(source))));
    }

    static byte[] Png(string source)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(source) ?? throw new InvalidDataException($"{source} is no picture");
        float scale = Size / picture.CullRect.Width;
        using var png = new MemoryStream();
        svg.Save(png, SKColors.Transparent, SKEncodedImageFormat.Png, scaleX: scale, scaleY: scale);
        return png.ToArray();
    }

    static byte[] Around(byte[] png)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        // One icon. 0 stands for 256 pixels; then come its colour planes and the bits of a pixel.
        writer.Write([0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 1, 0, 32, 0]);
        writer.Write(png.Length);
        writer.Write((int)bytes.Length + sizeof(int));
        writer.Write(png);
        return bytes.ToArray();
    }
}
