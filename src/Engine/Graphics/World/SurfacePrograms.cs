namespace Velmora.Engine;

/// <summary>The forms of one program, by the kind of surface that it draws; each compiled at its first use.</summary>
sealed class SurfacePrograms(string file, Action<ShaderProgram> prepare, params string[] words)
{
    readonly ShaderProgram?[] forms = new ShaderProgram?[3];

    public ShaderProgram For(SurfaceKind kind) => forms[(int)kind] ??= Make(kind);

    ShaderProgram Make(SurfaceKind kind)
    {
        var program = ShaderFile.LoadSurface(file, [.. words, kind switch { SurfaceKind.Skinned => "SKIN", SurfaceKind.Ground => "GROUND", _ => "RIGID" }]);
        SurfaceBuffer.Connect(program);
        prepare(program);
        return program;
    }
}
