using System.Numerics;

namespace Velmora.Engine;

/// <summary>A framebuffer with colour and depth; multisampled when it has several samples a pixel.</summary>
public sealed unsafe class RenderTarget : IDisposable
{
    readonly GpuHandle result = new(GpuKind.Framebuffer);
    readonly GpuHandle? smooth, smoothColour, smoothDepth;

    public int Width { get; }
    public int Height { get; }

    /// <summary>How many samples each pixel has.</summary>
    public int Samples { get; }

    /// <summary>
    /// What was drawn, after <see cref="Resolve"/>. Its first row is the bottom one, as usual in OpenGL.
    /// </summary>
    public Texture Texture { get; }

    /// <summary>The depths; none with several samples a pixel.</summary>
    public Texture? Depth { get; }

    public RenderTarget(int width, int height, int samples = 1)
    {
        (Width, Height, Samples, Texture) = (width, height, samples, new(width, height));
        Gl.BindFramebuffer(Gl.Framebuffer, result.Id);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment0, Gl.Texture2D, Texture.GpuId, 0);
        if (samples <= 1)
        {
            Depth = new(width, height, TextureKind.Depth);
            Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.DepthAttachment, Gl.Texture2D, Depth.GpuId, 0);
        }
        else
        {
            smooth = new(GpuKind.Framebuffer);
            Gl.BindFramebuffer(Gl.Framebuffer, smooth.Id);
            smoothColour = Store(samples, Gl.Rgba8, Gl.ColorAttachment0);
            smoothDepth = Store(samples, Gpu.DepthFormat, Gl.DepthAttachment);
        }
        if (Gl.CheckFramebufferStatus(Gl.Framebuffer) != Gl.FramebufferComplete)
            throw new NotSupportedException(
                $"The graphics driver can't draw into a picture of {width} × {height} with {samples} samples");
    }

    GpuHandle Store(int samples, uint format, uint place)
    {
        var store = new GpuHandle(GpuKind.Renderbuffer);
        Gl.BindRenderbuffer(Gl.Renderbuffer, store.Id);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, format, Width, Height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, place, Gl.Renderbuffer, store.Id);
        return store;
    }

    /// <summary>Binds it for drawing, without clearing it.</summary>
    public void Resume()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, (smooth ?? result).Id);
        Gl.Viewport(0, 0, Width, Height);
        Texture.Version++;
    }

    /// <summary>Clears the colour inside the scissor rectangle. The target must be bound.</summary>
    internal void Fill(Vector4 colour)
    {
        Gl.ClearColor(colour.X, colour.Y, colour.Z, colour.W);
        Gl.Clear(Gl.ColorBit);
    }

    /// <summary>Binds it for drawing and clears it.</summary>
    /// <param name="colour">The colour to fill with; none = only the depths are cleared.</param>
    public void Begin(Vector4? colour)
    {
        Resume();
        DrawState.ClipNothing();
        DrawState.Set(Blending.None, DepthUse.Write);
        if (colour is { } c) Gl.ClearColor(c.X, c.Y, c.Z, c.W);
        Gl.Clear(colour is null ? Gl.DepthBit : Gl.ColorBit | Gl.DepthBit);
    }

    /// <summary>
    /// Resolves the samples into the texture. Later drawing goes straight there, without depth, as suits canvases.
    /// </summary>
    public void Resolve()
    {
        if (smooth is null) return;
        Gl.BindFramebuffer(Gl.ReadFramebuffer, smooth.Id);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, result.Id);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, Gl.ColorBit, Gl.Nearest);
        Gl.BindFramebuffer(Gl.Framebuffer, result.Id);
    }

    /// <summary>
    /// Copies colours and depths into another picture, as much as fits between the two corners and the edges.
    /// </summary>
    public void CopyTo(RenderTarget other, (int X, int Y) from, (int X, int Y) to)
    {
        int width = Math.Min(Width - from.X, other.Width - to.X);
        int height = Math.Min(Height - from.Y, other.Height - to.Y);
        Gl.BindFramebuffer(Gl.ReadFramebuffer, (smooth ?? result).Id);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, (other.smooth ?? other.result).Id);
        Gl.BlitFramebuffer(
            from.X, from.Y, from.X + width, from.Y + height,
            to.X, to.Y, to.X + width, to.Y + height,
            Gl.ColorBit | Gl.DepthBit, Gl.Nearest);
    }

    /// <summary>Copies the resolved picture into a rectangle of the window.</summary>
    internal void CopyToWindow(Vector2 corner, Vector2 size)
    {
        int x = (int)corner.X;
        int y = (int)corner.Y;
        int width = (int)size.X;
        int height = (int)size.Y;
        var filter = width == Width ? Gl.Nearest : Gl.Linear;
        Gl.BindFramebuffer(Gl.ReadFramebuffer, result.Id);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, 0);
        Gl.BlitFramebuffer(0, 0, Width, Height, x, y, x + width, y + height, Gl.ColorBit, filter);
    }

    /// <summary>Reads the resolved picture back. Slow: for screenshots and tests.</summary>
    public Pixels Read()
    {
        var pixels = new Pixels(Width, Height);
        Gl.BindFramebuffer(Gl.Framebuffer, result.Id);
        int row = Width * 4;
        fixed (byte* data = pixels.Bytes)
            for (int y = 0; y < Height; y++)
                Gl.ReadPixels(0, Height - 1 - y, Width, 1, Gl.Rgba, Gl.Byte, data + y * row);
        return pixels;
    }

    public void Dispose()
    {
        result.Dispose(); smooth?.Dispose(); smoothColour?.Dispose(); smoothDepth?.Dispose();
        Texture.Free(); Depth?.Free();
    }
}
