using System.Numerics;

namespace Velmora.Engine;

/// <summary>The one shader of the interface.</summary>
sealed class CanvasProgram
{
    readonly ShaderProgram program = ShaderFile.Load("canvas");
    readonly int toClip, clip, soft;

    public CanvasProgram()
    {
        (toClip, clip, soft) = (program.Find("canvasToClip"), program.Find("clip"), program.Find("soft"));
        program.Set(program.Find("picture"), 0);
        program.Set(program.Find("glyphs"), 1);
        program.Set(program.Find("sheet"), GlyphSheet.ShaderValues);
    }

    public void Begin(in Matrix4x4 canvasToClip)
    {
        DrawState.Set(Blending.Premultiplied, DepthUse.None);
        program.Set(toClip, canvasToClip);
    }

    public void Set(Clip area, Texture? picture, GlyphSheet? letters)
    {
        program.Set(clip, new Vector4(area.Low, area.High.X, area.High.Y));
        program.Set(soft, Vector2.Max(area.Soft, new(0.0001f)));
        letters?.Texture.Bind(1);
        picture?.Bind(0);
    }
}
