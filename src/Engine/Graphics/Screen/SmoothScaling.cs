/*
 * Stretches a quad over the viewport, which alone decides where the picture lands; the caller
 * binds the framebuffer and sets the draw state beforehand.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws a picture in another size, with four samples a pixel where it shrinks.</summary>
sealed unsafe class SmoothScaling
{
    readonly ShaderProgram program = ShaderFile.Load("show");
    readonly Mesh area = Mesh.Of<ScreenCorner>(
        [new(new(-1, -1)), new(new(1, -1)), new(new(1, 1)), new(new(-1, 1))], [0, 1, 2, 0, 2, 3]);
    readonly int quarter;

    public SmoothScaling()
    {
        quarter = program.Find("quarter");
        program.Set(program.Find("picture"), 0);
    }

    public void Draw(RenderTarget picture, Vector2 corner, Vector2 size)
    {
        Gl.Viewport((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
        // A quarter of a window pixel as a share of the picture: 1/2160 at 540 wide, half a pixel
        // of a 1080 picture.
        program.Set(quarter, size.X < picture.Width ? Vector2.One / size / 4 : Vector2.Zero);
        picture.Texture.Bind();
        area.Draw();
    }
}
