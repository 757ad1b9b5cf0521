using System.Numerics;

namespace Velmora.Engine;

/// <summary>Scales the finished picture into the window.</summary>
sealed unsafe class Showing
{
    static readonly Vector4 barColour = new(0.10f, 0.07f, 0.13f, 1);

    readonly ShaderProgram program = ShaderFile.Load("show");
    readonly Mesh area = Mesh.Of<ScreenCorner>(
        [new(new(-1, -1)), new(new(1, -1)), new(new(1, 1)), new(new(-1, 1))], [0, 1, 2, 0, 2, 3]);
    readonly int quarter;

    public Showing()
    {
        quarter = program.Find("quarter");
        program.Set(program.Find("picture"), 0);
    }

    /// <param name="window">Its size in pixels.</param>
    public void Draw(RenderTarget picture, Vector2 window)
    {
        var (corner, size) = Window.Fit(window);
        DrawState.ClipNothing();
        DrawState.Set(Blending.None, DepthUse.None);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.ClearColor(barColour.X, barColour.Y, barColour.Z, 1);
        Gl.Clear(Gl.ColorBit);
        if (size.X == picture.Width || IsPlainScalingEnough(picture.Width / size.X))
        {
            picture.CopyToWindow(corner, size);
            return;
        }

        Gl.Viewport((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
        program.Set(quarter, size.X < picture.Width ? Vector2.One / size / 4 : Vector2.Zero);
        picture.Texture.Bind();
        area.Draw();
    }

    /// <summary>
    /// In software the shader's four samples cost a sixth of a frame, which the lowest quality saves.
    /// </summary>
    static bool IsPlainScalingEnough(float shrink) => Gpu.IsSoftware && Quality.Level == 0 && shrink < 1.6f;
}
