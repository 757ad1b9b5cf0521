using Raylib_cs;
using RayImage = Raylib_cs.Image;

namespace Velmora.Engine;

/// <summary>
/// A decoded image before its upload. It lives in native memory: the managed heap would keep its megabytes for long.
/// </summary>
readonly unsafe struct DecodedPicture : IDisposable
{
    readonly RayImage image;

    public int Width => image.Width;
    public int Height => image.Height;

    /// <summary>The OpenGL pixel format of the data.</summary>
    public uint Colours => HasAlpha ? Gl.Rgba : Gl.Rgb;

    /// <summary>Whether there are four bytes for each pixel instead of three.</summary>
    bool HasAlpha => image.Format == PixelFormat.UncompressedR8G8B8A8;

    /// <summary>The pixels, in rows from the top.</summary>
    public byte* Data => (byte*)image.Data;

    /// <param name="name">The name of the picture for messages.</param>
    public DecodedPicture(ReadOnlySpan<byte> file, string name)
    {
        RayImage decoded;
        fixed (byte* data = file, kind = Kind(file))
            decoded = Raylib.LoadImageFromMemory((sbyte*)kind, data, file.Length);
        if (decoded.Data == null)
            throw new InvalidDataException($"{name}: not a picture that can be read (PNG and JPEG can)");
        if (decoded.Format != PixelFormat.UncompressedR8G8B8)
            Raylib.ImageFormat(&decoded, PixelFormat.UncompressedR8G8B8A8);
        image = decoded;
    }

    static ReadOnlySpan<byte> Kind(ReadOnlySpan<byte> file) =>
        file is [0xFF, 0xD8, ..] ? ".jpg\0"u8 : file.StartsWith("qoif"u8) ? ".qoi\0"u8 : ".png\0"u8;

    /// <param name="pixels">Gets four bytes for each pixel.</param>
    public void CopyTo(Span<byte> pixels)
    {
        var from = new ReadOnlySpan<byte>(Data, Width * Height * (HasAlpha ? 4 : 3));
        if (HasAlpha) { from.CopyTo(pixels); return; }
        for (int i = 0, to = 0; i < from.Length; i += 3, to += 4)
        {
            pixels[to] = from[i];
            pixels[to + 1] = from[i + 1];
            pixels[to + 2] = from[i + 2];
            pixels[to + 3] = 255;
        }
    }

    /// <summary>Makes the picture the window's icon. That needs an alpha channel.</summary>
    public void SetAsWindowIcon()
    {
        if (HasAlpha) Raylib.SetWindowIcon(image);
    }

    public void Dispose() => Raylib.UnloadImage(image);
}
