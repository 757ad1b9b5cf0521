using System.Numerics;

namespace Velmora.Engine;

/// <summary>One form of the interface's shader: for plain colour, pictures or letters, inside a mask or not.</summary>
sealed class CanvasProgram
{
    readonly ShaderProgram program;
    readonly int toClip, clip, soft;

    public CanvasProgram(params ReadOnlySpan<string> defines)
    {
        program = ShaderFile.Load("canvas", defines);
        (toClip, clip, soft) = (program.Find("canvasToClip"), program.Find("clip"), program.Find("soft"));
        program.Set(program.Find("picture"), 0);
        program.Set(program.Find("sheet"), GlyphSheet.ShaderValues);
    }

    public void Use(in Matrix4x4 canvasToClip, Clip area)
    {
        program.Set(toClip, canvasToClip);
        if (clip < 0) return;
        program.Set(clip, new Vector4(area.Low, area.High.X, area.High.Y));
        program.Set(soft, Vector2.Max(area.Soft, new(0.0001f)));
    }
}

/// <summary>All forms of the interface's shader.</summary>
sealed class CanvasPrograms
{
    readonly CanvasProgram[] open = [new("PLAIN"), new(), new("LETTERS")];

    /// <summary>The forms for what lies inside a mask. They are made when needed, since a fight has no masks.</summary>
    CanvasProgram[] Masked => field ??= [new("PLAIN", "MASKED"), new("MASKED"), new("LETTERS", "MASKED")];

    public CanvasProgram For(Texture? picture, GlyphSheet? letters, bool isMasked) =>
        (isMasked ? Masked : open)[letters is not null ? 2 : picture is not null ? 1 : 0];
}
