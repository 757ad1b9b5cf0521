namespace Velmora.Engine;

/// <summary>The forms of one program, by the kind of surface that it draws; each compiled at its first use.</summary>
sealed class SurfacePrograms(string file, Action<ShaderProgram> prepare, params string[] words)
{
    public const int Kinds = 5;
    readonly ShaderProgram?[] forms = new ShaderProgram?[Kinds];

    public ShaderProgram For(SurfaceKind kind) => forms[(int)kind] ??= Make(kind);

    ShaderProgram Make(SurfaceKind kind)
    {
        var defines = new List<string>(words);
        if ((kind & SurfaceKind.Skinned) != 0) defines.Add("SKIN");
        if ((kind & SurfaceKind.Fading) != 0) defines.Add("FADE");
        if (kind == SurfaceKind.Ground) defines.Add("GROUND");
        var program = ShaderFile.LoadSurface(file, defines.ToArray());
        SurfaceBuffer.Connect(program);
        prepare(program);
        return program;
    }
}
