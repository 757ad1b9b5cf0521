using Raylib_cs;
using RayImage = Raylib_cs.Image;

namespace Velmora.Engine;

/// <summary>A picture in memory: four bytes a pixel (red, green, blue, alpha), rows from the top.</summary>
public sealed unsafe class Pixels(int width, int height, byte[] bytes)
{
    public int Width => width;
    public int Height => height;
    public byte[] Bytes => bytes;

    public Pixels(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    public static Pixels Load(string path) => Decode(File.ReadAllBytes(path), path);

    /// <param name="name">The name of the picture for messages.</param>
    public static Pixels Decode(ReadOnlySpan<byte> file, string name)
    {
        using var picture = new DecodedPicture(file, name);
        var pixels = new Pixels(picture.Width, picture.Height);
        picture.CopyTo(pixels.Bytes);
        return pixels;
    }

    /// <summary>Writes the picture to a PNG file.</summary>
    public void Save(string path)
    {
        fixed (byte* data = bytes)
        {
            var format = PixelFormat.UncompressedR8G8B8A8;
            var image = new RayImage { Data = data, Width = width, Height = height, Mipmaps = 1, Format = format };
            if (!Raylib.ExportImage(image, path)) throw new IOException($"{path}: the picture could not be written");
        }
    }
}
