/*
 * Finds names in the docs that nothing in the repository bears any more. It gathers all words from
 * file paths, code and unquoted doc lines, then looks up each word that a doc puts in backticks.
 * Quoted paths must also match a file or folder. Each miss is reported with its doc and line.
 */
using System.Text.RegularExpressions;
using Velmora.GameData;

namespace Velmora.Game.Tests;

/// <summary>The names in the docs. Their examples are built by the project tests/Docs.</summary>
public partial class DocTests
{
    static readonly string root = Path.GetFullPath("../..", GameTables.Folder);
    static readonly string[] folders = ["benchmarks", "content", "docs", "src", "tests", "tools"];

    /// <summary>Names that the docs use and that belong to the system around the program.</summary>
    static readonly string[] foreignNames = ["XDG_DATA_HOME", "LOCALAPPDATA"];

    [GeneratedRegex("`([^`]+)`")] private static partial Regex Quoted { get; }
    /// <summary>
    /// Needs two characters or more, so single letters are not looked up. A quote without any such
    /// word counts as known.
    /// </summary>
    [GeneratedRegex(@"[A-Za-z_]\w+")] private static partial Regex Name { get; }
    [GeneratedRegex(@"^\w[\w.-]*(/[\w.-]+)+$")] private static partial Regex FilePath { get; }
    [GeneratedRegex(@"\.(cs|csproj|targets|jsonc|py|sh)$|/(play|test)$")] private static partial Regex Code { get; }

    [Fact]
    public void What_the_docs_name_exists()
    {
        // The listed folders are searched in depth, the root only for the files directly in it.
        var files = folders
            .SelectMany(folder => Directory.GetFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories))
            .Concat(Directory.GetFiles(root)).Select(file => file.Replace('\\', '/')).ToArray();
        var docs = files.Where(file => file.EndsWith(".md", StringComparison.Ordinal)).ToArray();

        // An example may bring names of its own: its lines quote nothing.
        var code = files.Where(file => Code.IsMatch(file)).Select(File.ReadAllText);
        var examples = docs.SelectMany(File.ReadLines).Where(line => !line.Contains('`'));
        // File paths go through the same pattern as code, so folder and file names are known words
        // too.
        var names = files.Concat(code).Concat(examples).Concat(foreignNames)
            .SelectMany(text => Name.Matches(text)).Select(name => name.Value).ToHashSet();

        var unknown =
            from doc in docs
            from line in File.ReadLines(doc).Index()
            from quoted in Quoted.Matches(line.Item).Select(match => match.Groups[1].Value)
            let isKnown = Name.Matches(quoted).All(name => IsKnown(name.Value))
            where !isKnown || (FilePath.IsMatch(quoted) && !IsThere(quoted))
            select $"{Path.GetRelativePath(root, doc)}:{line.Index + 1} names `{quoted}`";
        Assert.Empty(unknown);

        // Docs may cut a name short, as in `prop_*.py`.
        bool IsKnown(string name) =>
            names.Contains(name) || names.Any(whole => whole.Contains(name, StringComparison.Ordinal));

        bool IsThere(string path)
        {
            // The slash in front makes the match begin at a whole folder name. The end stays open,
            // so `src/Game` fits every file below that folder.
            string end = $"/{path.Replace("Resources/", "package/")}";
            return files.Any(file => file.Contains(end, StringComparison.Ordinal));
        }
    }
}
