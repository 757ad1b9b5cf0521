using System.Text.Json;

namespace Velmora.GameData.Balance;

/// <summary>
/// All fights that have been measured. <c>benchmarks -- balance --measure</c> writes them to the file.
/// </summary>
/// <param name="Content">The <see cref="HashOfContent"/> with which they were fought.</param>
sealed record MeasuredFights(string Content, List<MeasuredFight> Fights)
{
    const int Digits = 8;

    /// <summary>
    /// What decides how a fight goes: heroes, foes and their skills, the arenas, and the tables with their stats. The
    /// tables of stages and gear are left out, since <see cref="MeasuredFight.Scale"/> makes up for them.
    /// </summary>
    static readonly string[] content =
    [
        "entity_char", "entity_monster", "entity_commonskill",
        "gamecommon/arenas", "gamecommon/buffs", "gamecommon/heroes", "gamecommon/patterns", "gamecommon/units",
        "gamecommon/Rules", "world_corvane", "world_oslith", "world_dunmere",
        "exampleproject_data/unitstat.json", "exampleproject_data/stat.json", "exampleproject_data/Ability.json",
    ];

    static string FilePath => Path.Combine(GameTables.Folder, "Balance", "MeasuredFights.json");

    /// <summary>Names today's content of fights by a hash. Pictures and models don't count.</summary>
    public static string HashOfContent() =>
        SourceHash.Of(GameTables.Bundles, content.SelectMany(FilesOf).Where(IsText))[..Digits];

    static IEnumerable<string> FilesOf(string name)
    {
        string path = Path.Combine(GameTables.Bundles, name);
        return File.Exists(path) ? [path] : Directory.GetFiles(path, "*", SearchOption.AllDirectories);
    }

    static bool IsText(string file) => Path.GetExtension(file) is ".json" or ".jsonc";

    public static MeasuredFights Load() => JsonSerializer.Deserialize<MeasuredFights>(File.ReadAllText(FilePath))!;

    public void Save()
    {
        var lines = Fights.OrderBy(fight => fight.Arena, StringComparer.Ordinal)
            .Select(fight => JsonSerializer.Serialize(fight));
        File.WriteAllText(FilePath, $$"""
            {"Content":"{{Content}}","Fights":[
              {{string.Join(",\n  ", lines)}}
            ]}

            """);
    }

    /// <summary>Tells whoever reads figures that rest on these fights when heroes or foes have changed since.</summary>
    public static void WarnIfOutdated()
    {
        if (Load().Content != HashOfContent())
            Console.Error.WriteLine(
                "Heroes or foes have changed since the fights were measured: benchmarks -- balance --measure");
    }
}
