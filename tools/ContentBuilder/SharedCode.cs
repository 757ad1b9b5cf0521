using System.Text.RegularExpressions;

namespace Velmora.ContentBuilder;

/// <summary>
/// Finds the code by which server and game understand each other and reckon alike: messages, prices, rules. It is
/// what the server uses of the game, with all that this uses itself. Namespaces tell that, wherever a file lies.
/// </summary>
static partial class SharedCode
{
    /// <summary>The server's own code, the engine (it knows nothing of the game), and files without any.</summary>
    static readonly string[] notShared = ["Velmora.Server", "Velmora.Engine", ""];

    /// <param name="src">The folder of all code.</param>
    public static IEnumerable<string> Files(string src)
    {
        var others = CodeIn(src).GroupBy(NamespaceOf).Where(files => !notShared.Contains(files.Key)).ToList();
        var shared = new List<string>();
        var users = CodeIn(Path.Combine(src, "Server"));
        while (users.Length > 0)
        {
            string text = string.Concat(users.Select(File.ReadAllText));
            var used = others.FindAll(files => Regex.IsMatch(text, $@"\b{Regex.Escape(files.Key)}\b"));
            others.RemoveAll(used.Contains);
            users = [.. used.SelectMany(files => files)];
            shared.AddRange(users);
        }
        return shared;
    }

    static string[] CodeIn(string folder) => Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories);

    static string NamespaceOf(string file) => Namespace().Match(File.ReadAllText(file)).Value;

    [GeneratedRegex(@"(?<=^namespace )[\w.]+", RegexOptions.Multiline)]
    private static partial Regex Namespace();
}
