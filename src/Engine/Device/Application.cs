using System.Reflection;

namespace Velmora.Engine;

/// <summary>The program's name and version. The launcher sets them once, at the start.</summary>
public static class Application
{
    /// <summary>The file beside the content by which builds with other content, messages or rules differ.</summary>
    public const string BuildFile = "build.txt";

    /// <summary>
    /// The version as players read it: three numbers with dots, and the name of the build, as in "1.0.0-7c4e19ab".
    /// </summary>
    public static string Version { get; private set; } = "0.0.0";

    /// <summary>A word that no other program on the machine uses. It names the player's folder.</summary>
    public static string Identifier { get; private set; } = "Velmora.Engine";

    public static DateTime BuildTime { get; private set; }

    public static void Describe(Assembly program)
    {
        var name = program.GetName();
        var build = Path.Combine(Folders.Package, BuildFile);
        Version = name.Version?.ToString(3) + (File.Exists(build) ? $"-{File.ReadAllText(build)}" : "");
        Identifier = name.Name ?? Identifier;
        // A published program is a single file.
        var library = Path.Combine(AppContext.BaseDirectory, name.Name + ".dll");
        BuildTime = File.GetLastWriteTimeUtc(File.Exists(library) ? library : Environment.ProcessPath!);
    }
}
