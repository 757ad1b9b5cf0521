namespace Velmora.Engine;

/// <summary>The variants of one shader for each kind of surface, compiled at their first use.</summary>
sealed class SurfacePrograms(string file, Action<ShaderProgram> prepare, params string[] words)
{
    readonly ShaderProgram?[] forms = new ShaderProgram?[3];

    public ShaderProgram For(SurfaceKind kind) => forms[(int)kind] ??= Make(kind);

    /// <summary>The variants for figures and props.</summary>
    public void CompileForModels()
    {
        For(SurfaceKind.Rigid);
        For(SurfaceKind.Skinned);
    }

    ShaderProgram Make(SurfaceKind kind)
    {
        var variant = kind switch { SurfaceKind.Skinned => "SKIN", SurfaceKind.Ground => "GROUND", _ => "RIGID" };
        var program = ShaderFile.LoadSurface(file, [.. words, variant]);
        SurfaceBuffer.Connect(program);
        prepare(program);
        return program;
    }
}
