using System.Text.RegularExpressions;

namespace Velmora.ContentBuilder;

/// <summary>
/// Makes a template for each sound, with its variants: "tap" of "tap_1" and "tap_2". It starts from the template that
/// is called like their folder, and gives way to one that an author has written.
/// </summary>
static partial class Sounds
{
    public static IEnumerable<string> Gather(Part part)
    {
        var sounds =
            from file in part.Sources("*.ogg").Order(StringComparer.Ordinal)
            where File.Exists(Path.GetDirectoryName(file) + ".jsonc")
            group file by Number().Replace(file, ".jsonc");
        foreach (var sound in sounds)
            if (!File.Exists(sound.Key)) yield return Write(part, sound.Key, sound);
    }

    static string Write(Part part, string template, IEnumerable<string> variants)
    {
        var made = part.MadeFrom(template);
        var name = Path.GetFileNameWithoutExtension(made);
        var start = NameOf(Path.GetDirectoryName(made)!);
        var clips = string.Join(", ", variants.Select(file => $"\"{NameOf(part.MadeFrom(file))}\""));
        var text = $$"""{ "object": "{{name}}", "use": "{{start}}", "randomClip": [{{clips}}] }""";

        Directory.CreateDirectory(Path.GetDirectoryName(made)!);
        if (!File.Exists(made) || File.ReadAllText(made) != text) File.WriteAllText(made, text);
        return made;

        string NameOf(string file) => Path.ChangeExtension(part.PathOf(file), null);
    }

    [GeneratedRegex(@"(_\d+)?\.ogg$")]
    private static partial Regex Number();
}
