using Velmora.Engine;
using Velmora.GameData;

namespace Velmora.ContentBuilder;

/// <summary>
/// Names a build by a hash of all that people have written for both sides: content, messages and common rules. Players
/// and servers know by it whether their builds fit together. The package is left out, since it holds the address of the
/// server for which a client is built.
/// </summary>
static class BuildVersion
{
    const int Digits = 8;

    /// <summary>Writes the name beside the content, and returns it.</summary>
    public static string Write(Library library)
    {
        var project = Path.GetFullPath("..", library.Source);
        var code = SharedCode.Files(Path.Combine(project, "src"));
        string name = SourceHash.Of(project, [.. WrittenContent(library), .. code])[..Digits];
        Packer.Replace(Path.Combine(library.Target, Application.BuildFile), to => File.WriteAllText(to, name));
        return name;
    }

    /// <summary>The authors' files that are in the bundles, or of which something in them was made.</summary>
    static IEnumerable<string> WrittenContent(Library library) =>
        library.Bundles.SelectMany(Packer.Files).Select(file => file.File).Concat(Workshop.Sources)
            .Where(file => file.StartsWith(library.BundleSource, StringComparison.Ordinal));
}
