using System.Text.Json;

namespace Velmora.Licences;

/// <summary>The text that tells whose work is shipped besides our own, and under which licences.</summary>
static class LicenceFile
{
    /// <summary>What is in the native libraries of packages that don't tell it themselves.</summary>
    static readonly Dictionary<string, Work[]> natives = ReadNatives();

    static Dictionary<string, Work[]> ReadNatives()
    {
        using var file = typeof(LicenceFile).Assembly.GetManifestResourceStream("natives.json")!;
        return JsonSerializer.Deserialize<Dictionary<string, Work[]>>(file)!;
    }

    /// <param name="shipped">All files that are shipped.</param>
    /// <param name="typeface">The file with the typeface's licence; there is none when no typeface is shipped.</param>
    /// <exception cref="InvalidDataException">Something would be shipped without its licence.</exception>
    public static string For(IEnumerable<string> shipped, string typeface)
    {
        var packages = Package.Of(shipped);
        var works = packages.SelectMany(WorksIn).ToArray();
        var texts = packages.SelectMany(package => package.Texts).ToArray();
        var standard =
            from work in works
            where work.licence is not null
            group work by work.licence into same
            orderby same.Key
            select Part(same.Key, StandardTexts.Find(same.Key, texts) ?? throw Missing(same.First(), same.Key));
        var own =
            from package in packages
            where package.Texts is not []
            select Part(package.Work.name, string.Join("\n\n", package.Texts));

        var parts = new List<string>();
        parts.Add(Part("In this folder is work of others", string.Join('\n', works.Select(LineFor))));
        parts.AddRange(standard);
        parts.AddRange(own);
        if (File.Exists(typeface)) parts.Add(Part("The typeface", File.ReadAllText(typeface)));
        return string.Concat(parts);
    }

    static string LineFor(Work work) =>
        work.licence is null ? $"{work.name}: {work.owner}" : $"{work.name} ({work.licence}): {work.owner}";

    static string Part(string title, string text) => $"{title}\n{new string('=', title.Length)}\n\n{text.Trim()}\n\n\n";

    static IEnumerable<Work> WorksIn(Package package)
    {
        var work = package.Work;
        if (package.Texts is not []) return [work];
        if (work.licence is null) throw new InvalidDataException($"{work.name} is shipped, but brings no licence");
        if (!package.HasNatives) return [work];
        return natives.TryGetValue(work.name, out var inside) ? inside.Prepend(work) : throw new InvalidDataException(
            $"{work.name} is shipped with native libraries. Tell in tools/Licences/natives.json what is in them");
    }

    static InvalidDataException Missing(Work work, string licence) =>
        new($"{work.name} is shipped, but no package brings the text of its licence, {licence}");
}
