using System.Buffers.Binary;

namespace Velmora.Engine;

public enum TextureKind
{
    Colour,
    /// <summary>One byte for each pixel, read as red, as for the coverage of glyphs.</summary>
    Single,
    Depth,

    /// <summary>A depth texture for a shadow sampler, with filtered comparison.</summary>
    Shadow,
}

public enum TextureFilter { Smooth, Sharp, Mipmapped }

/// <summary>
/// A texture. It is uploaded at its first use, so that content loads fast, and without a window too.
/// The first row of its pixels is the upper one: v = 0.
/// </summary>
public sealed unsafe class Texture : DataAsset, IMedium<Texture>
{
    static readonly uint[] bound = new uint[8];
    static uint slotInUse;

    readonly TextureKind kind;
    readonly Pixels? pixels;
    readonly byte[]? file;
    GpuHandle? handle;
    OpaqueBlocks? opaque;

    /// <summary>Counts the changes of the texture's pixels.</summary>
    internal int Version;

    public int Width { get; }
    public int Height { get; }

    /// <summary>How the texture is filtered. Set it before the first use.</summary>
    public TextureFilter Filter { get; set; }

    /// <summary>The texture repeats beyond its edges. If not, the pixels at the edge go on.</summary>
    public bool Repeats { get; init; }

    /// <summary>Makes an empty texture, to be filled with <see cref="Update"/>.</summary>
    public Texture(int width, int height, TextureKind kind = TextureKind.Colour) =>
        (Width, Height, this.kind) = (width, height, kind);

    public Texture(Pixels pixels) : this(pixels.Width, pixels.Height) => this.pixels = pixels;

    Texture(int width, int height, byte[] file) : this(width, height) => this.file = file;

    /// <summary>
    /// Makes a texture from the bytes of a PNG, JPEG or QOI file. They
    /// are decoded on upload and kept, so that it can be uploaded again.
    /// </summary>
    /// <param name="name">The name of the texture for messages.</param>
    public static Texture Decode(byte[] file, string name)
    {
        // PNG and QOI have their size at a fixed offset; other formats have to be decoded at once.
        int at = file.Length < 24 ? 0
            : file.AsSpan(1).StartsWith("PNG"u8) ? 16
            : QoiReader.CanRead(file) ? 4
            : 0;
        if (at == 0) return new(Pixels.Decode(file, name)) { Name = name };
        var size = file.AsSpan(at, 8);
        int width = BinaryPrimitives.ReadInt32BigEndian(size), height = BinaryPrimitives.ReadInt32BigEndian(size[4..]);
        return new(width, height, file) { Name = name };
    }

    static IReadOnlyList<string> IMedium<Texture>.Extensions { get; } = ["qoi", "png", "jpg"];
    static Texture IMedium<Texture>.Read(MediaFile file) => Decode(file.Bytes, file.Path);

    public static Texture Load(string path) => Decode(File.ReadAllBytes(path), path);

    /// <summary>Binds it to a texture unit.</summary>
    public void Bind(int slot = 0)
    {
        uint id = GpuId;
        if (bound[slot] == id) return;
        Activate((uint)slot);
        Gl.BindTexture(Gl.Texture2D, bound[slot] = id);
    }

    /// <summary>Replaces a part of the pixels, in rows from the top. Without a window it does nothing.</summary>
    public void Update(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (!Gpu.IsReady) return;
        int needed = width * height * (kind == TextureKind.Colour ? 4 : 1);
        if (pixels.Length < needed)
            throw new ArgumentException($"{width} × {height} pixels take {needed} bytes, not {pixels.Length}");
        fixed (byte* data = pixels) Update(x, y, width, height, data, kind == TextureKind.Colour ? Gl.Rgba : Gl.Red);
    }

    void Update(int x, int y, int width, int height, byte* pixels, uint colours)
    {
        Bind();
        Activate(0);
        Gl.TexSubImage2D(Gl.Texture2D, 0, x, y, width, height, colours, Gl.Byte, pixels);
        NoteOpacity(x, y, width, height, pixels, colours);
        Version++;
    }

    void NoteOpacity(int x, int y, int width, int height, byte* data, uint colours)
    {
        if (kind != TextureKind.Colour || data is null) return;
        var rgba = new ReadOnlySpan<byte>(data, colours == Gl.Rgba ? width * height * 4 : 0);
        (opaque ??= new(Width, Height)).Update(x, y, width, height, rgba);
    }

    /// <summary>
    /// Whether nothing shines through a part of the texture, which is
    /// given from 0 to 1. False as long as the texture was never used.
    /// </summary>
    internal bool IsOpaque(Rect area) => opaque is not null && !Repeats && opaque.Covers(area);

    /// <summary>Copies its pixels into another texture, such as an atlas, without being uploaded itself.</summary>
    internal void CopyTo(Texture other, int x, int y)
    {
        if (!Gpu.IsReady) return;
        if (file is null) fixed (byte* data = pixels?.Bytes) other.Update(x, y, Width, Height, data, Gl.Rgba);
        else if (QoiReader.CanRead(file)) CopyStrips(file, other, x, y);
        else
        {
            using var picture = Decode(file);
            if (picture.Data != null) other.Update(x, y, Width, Height, picture.Data, picture.Colours);
        }
    }

    void CopyStrips(byte[] qoi, Texture to, int x, int y)
    {
        const int LargestStrip = 512 * 512;     // the largest sprite of an atlas fits in one piece
        var reader = new QoiReader(qoi);
        int rowsAtOnce = Math.Min(Height, LargestStrip / Width / OpaqueBlocks.Side * OpaqueBlocks.Side);
        using var memory = new PassingMemory<uint>(rowsAtOnce * Width);
        var strip = memory.Span;
        bool isWhole = true;
        for (int top = 0; top < Height; top += rowsAtOnce)
        {
            int rows = Math.Min(rowsAtOnce, Height - top);
            isWhole &= reader.Read(strip[..(rows * Width)]);
            fixed (uint* data = strip) to.Update(x, y + top, Width, rows, (byte*)data, Gl.Rgba);
        }
        if (!isWhole) Log.Error($"{AssetPath}: the picture ends early");
    }

    /// <summary>Decodes a file. A broken one is logged and gives an empty image; the game goes on.</summary>
    DecodedPicture Decode(byte[] file)
    {
        try { return new(file, AssetPath); } catch (InvalidDataException e) { Log.Error(e.Message); return default; }
    }

    /// <summary>Decodes the file from which the texture was loaded.</summary>
    internal DecodedPicture Decode() => file is null ? default : Decode(file);

    internal uint GpuId => (handle ?? Create()).Id;

    GpuHandle Create()
    {
        var made = handle = new GpuHandle(GpuKind.Texture);
        Activate(0);
        Gl.BindTexture(Gl.Texture2D, bound[0] = made.Id);
        Fill();
        if (Filter == TextureFilter.Mipmapped) Gl.GenerateMipmap(Gl.Texture2D);
        bool sharp = Filter == TextureFilter.Sharp || kind == TextureKind.Depth;
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, (int)(sharp ? Gl.Nearest : Gl.Linear));
        uint smooth = Filter == TextureFilter.Mipmapped ? Gl.LinearMipmapLinear : Gl.Linear;
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, (int)(sharp ? Gl.Nearest : smooth));
        if (kind == TextureKind.Shadow) Gl.TexParameteri(Gl.Texture2D, Gl.CompareMode, (int)Gl.CompareToTexture);
        int wrap = (int)(Repeats ? Gl.Repeat : Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, wrap);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, wrap);
        return made;
    }

    void Fill()
    {
        if (file is null) fixed (byte* data = pixels?.Bytes) Fill(data, Gl.Rgba);
        else if (QoiReader.CanRead(file))
        {
            Fill(null, Gl.Rgba);
            CopyStrips(file, this, 0, 0);
        }
        else using (var picture = Decode(file)) Fill(picture.Data, picture.Colours);
    }

    /// <param name="data">The pixels; null leaves the texture uninitialised.</param>
    /// <param name="colours">The OpenGL pixel format of a colour texture's data.</param>
    void Fill(byte* data, uint colours)
    {
        var (inside, format, type) = kind switch
        {
            TextureKind.Single => (Gl.R8, Gl.Red, Gl.Byte),
            TextureKind.Depth or TextureKind.Shadow => (Gpu.DepthFormat, Gl.DepthComponent, Gl.UnsignedInt),
            _ => (Gl.Rgba8, colours, Gl.Byte),
        };
        Gl.TexImage2D(Gl.Texture2D, 0, (int)inside, Width, Height, 0, format, type, data);
        NoteOpacity(0, 0, Width, Height, data, colours);
    }

    static void Activate(uint slot)
    {
        if (slotInUse == slot) return;
        Gl.ActiveTexture(Gl.Texture0 + (slotInUse = slot));
    }

    /// <summary>Frees its video memory now. A texture from a file is uploaded again at its next use.</summary>
    public void Free()
    {
        handle?.Dispose();
        handle = null;
    }

    /// <summary>Forgets a texture that is being deleted: the next one may get its number.</summary>
    internal static void Forget(uint id) => bound.AsSpan().Replace(id, 0u);

    internal static void Forget()
    {
        Array.Clear(bound);
        slotInUse = uint.MaxValue;
    }
}
