using System.Text.RegularExpressions;

namespace Velmora.ContentBuilder;

/// <summary>
/// Finds the code by which server and game understand each other and reckon alike: messages, prices, rules. It is
/// what the server uses of the game, with all that this uses itself.
/// </summary>
static partial class SharedCode
{
    /// <param name="src">The folder of all code.</param>
    public static IEnumerable<string> Files(string src)
    {
        // Each folder has a namespace of its name. The engine is none of them, since it knows nothing of the game.
        var folders = Directory.GetDirectories(Path.Combine(src, "Game")).Append(Path.Combine(src, "NetLink"))
            .ToDictionary(folder => Path.GetFileName(folder));
        var shared = new HashSet<string>();
        AddUsedBy(Path.Combine(src, "Server"));
        return shared.SelectMany(CodeIn);

        void AddUsedBy(string user)
        {
            foreach (string file in CodeIn(user))
                foreach (Match use in NameOfFolder().Matches(File.ReadAllText(file)))
                    if (folders.TryGetValue(use.Value, out var used) && shared.Add(used)) AddUsedBy(used);
        }
    }

    static string[] CodeIn(string folder) => Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories);

    [GeneratedRegex(@"(?<=\bVelmora\.)\w+")]
    private static partial Regex NameOfFolder();
}
