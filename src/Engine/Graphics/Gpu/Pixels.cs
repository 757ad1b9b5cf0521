using System.Runtime.InteropServices;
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

    /// <param name="name">For messages.</param>
    public static Pixels Decode(ReadOnlySpan<byte> file, string name)
    {
        RayImage image;
        fixed (byte* data = file) fixed (byte* kind = Kind(file)) image = Raylib.LoadImageFromMemory((sbyte*)kind, data, file.Length);
        if (image.Data == null) throw new InvalidDataException($"{name}: not a picture that can be read (PNG and JPEG can)");
        Raylib.ImageFormat(&image, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new Pixels(image.Width, image.Height);
        Marshal.Copy((nint)image.Data, pixels.Bytes, 0, pixels.Bytes.Length);
        Raylib.UnloadImage(image);
        return pixels;
    }

    static ReadOnlySpan<byte> Kind(ReadOnlySpan<byte> file) => file is [0xFF, 0xD8, ..] ? ".jpg\0"u8 : file.StartsWith("qoif"u8) ? ".qoi\0"u8 : ".png\0"u8;

    /// <summary>Writes a PNG.</summary>
    public void Save(string path)
    {
        fixed (byte* data = bytes)
        {
            var image = new RayImage { Data = data, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            if (!Raylib.ExportImage(image, path)) throw new IOException($"{path}: the picture could not be written");
        }
    }
}
