using System.Numerics;

namespace Velmora.Engine;

/// <summary>Scales the finished picture into the window.</summary>
sealed unsafe class Showing
{
    static readonly Vector4 barColour = new(0.10f, 0.07f, 0.13f, 1);

    SmoothScaling Smooth => field ??= new();

    /// <param name="window">The size of the window in pixels.</param>
    public void Draw(RenderTarget picture, Vector2 window)
    {
        var (corner, size) = Window.Fit(window);
        DrawState.ClipNothing();
        DrawState.Set(Blending.None, DepthUse.None);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.ClearColor(barColour.X, barColour.Y, barColour.Z, 1);
        Gl.Clear(Gl.ColorBit);
        if (size.X == picture.Width || IsPlainScalingEnough(picture.Width / size.X)) picture.CopyToWindow(corner, size);
        else Smooth.Draw(picture, corner, size);
    }

    /// <summary>
    /// Whether the picture is scaled without smoothing. In software the shader's
    /// four samples cost a sixth of a frame, which the lowest quality saves.
    /// </summary>
    static bool IsPlainScalingEnough(float shrink) => Gpu.IsSoftware && Quality.Level == 0 && shrink < 1.6f;
}
