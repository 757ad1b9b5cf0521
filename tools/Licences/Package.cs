using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Velmora.Licences;

/// <summary>A package of which files are shipped, as it describes itself.</summary>
/// <param name="Texts">The licences and notices that it brings.</param>
/// <param name="HasNatives">Whether it also brings libraries that were not written for .NET.</param>
sealed record Package(Work Work, IReadOnlyList<string> Texts, bool HasNatives)
{
    const string Description = "*.nuspec";

    /// <summary>The packages that have brought the files. Our own files have none.</summary>
    public static Package[] Of(IEnumerable<string> files) =>
    [
        .. from file in files
           group file by FolderOf(file) into shipped
           where shipped.Key is not null
           orderby shipped.Key
           select Read(shipped.Key, shipped.Any(file => Path.GetFileName(Path.GetDirectoryName(file)) == "native")),
    ];

    static string? FolderOf(string file)
    {
        var folder = Path.GetDirectoryName(file);
        while (folder is not null && Directory.GetFiles(folder, Description) is [])
            folder = Path.GetDirectoryName(folder);
        return folder;
    }

    static Package Read(string folder, bool hasNatives)
    {
        var said = XDocument.Load(Directory.GetFiles(folder, Description)[0])
            .Descendants().ToLookup(element => element.Name.LocalName, element => element.Value);
        string name = $"{said["id"].First()} {said["version"].First()}";
        string owner = said["copyright"].Concat(said["authors"]).First();
        string[] licences = Find(folder, "licen[sc]e|copying"), notices = Find(folder, "notice");
        // One that it only names has to be looked up.
        var named = licences is [] ? said["license"].FirstOrDefault() : null;
        return new(new(name, owner, named), [.. licences, .. notices], hasNatives);
    }

    static string[] Find(string folder, string name) =>
    [
        .. from file in Directory.GetFiles(folder).Order(StringComparer.Ordinal)
           where Regex.IsMatch(Path.GetFileName(file), name, RegexOptions.IgnoreCase)
           select File.ReadAllText(file),
    ];
}
