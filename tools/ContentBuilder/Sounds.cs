using System.Text.RegularExpressions;

namespace Velmora.ContentBuilder;

/// <summary>
/// Makes a template for each sound, with its variants: "tap" of "tap_1" and "tap_2". It starts from the template that is called like their folder,
/// and gives way to one that an author has written.
/// </summary>
static partial class Sounds
{
    public static IEnumerable<string> Gather(Part part)
    {
        var variants = part.Sources("*.ogg").Where(file => File.Exists(Path.GetDirectoryName(file) + ".jsonc")).Order(StringComparer.Ordinal);
        foreach (var sound in variants.GroupBy(file => Number().Replace(file, ".jsonc")))
        {
            if (File.Exists(sound.Key)) continue;
            var made = part.MadeFrom(sound.Key);
            Directory.CreateDirectory(Path.GetDirectoryName(made)!);
            var text = $$"""{ "object": "{{Path.GetFileNameWithoutExtension(made)}}", "use": "{{NameOf(Path.GetDirectoryName(made)!)}}", "randomClip": [{{string.Join(", ", sound.Select(file => $"\"{NameOf(part.MadeFrom(file))}\""))}}] }""";
            if (!File.Exists(made) || File.ReadAllText(made) != text) File.WriteAllText(made, text);
            yield return made;
        }

        string NameOf(string file) => Path.ChangeExtension(part.PathOf(file), null);
    }

    [GeneratedRegex(@"(_\d+)?\.ogg$")]
    private static partial Regex Number();
}
