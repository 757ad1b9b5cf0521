namespace Velmora.Engine;

/// <summary>The engine's shaders. Each file holds the vertex and the fragment stage, chosen by #ifdef.</summary>
static class ShaderFile
{
    static readonly string shared = Text("shared");

    /// <param name="name">The name of a file in the folder Shaders.</param>
    /// <param name="defines">Preprocessor symbols that choose a variant.</param>
    public static ShaderProgram Load(string name, params ReadOnlySpan<string> defines) => Load(name, "", defines);

    public static ShaderProgram LoadSurface(string name, params ReadOnlySpan<string> defines) =>
        Load(name, Text("surface"), defines);

    static ShaderProgram Load(string name, string before, ReadOnlySpan<string> defines)
    {
        var source = shared + before + Text(name);
        return new(name, "#define VERTEX\n" + source, source, defines);
    }

    static string Text(string name)
    {
        using var file = typeof(ShaderFile).Assembly.GetManifestResourceStream($"Shaders.{name}.glsl")!;
        return new StreamReader(file).ReadToEnd();
    }
}
