namespace Velmora.GameData;

/// <summary>
/// Knows the skills, arenas, heroes and pets that rows name. They are authored by hand in the folders of their bundles.
/// </summary>
static class Assets
{
    /// <summary>Lists the assets that nobody has made yet.</summary>
    public static void PrintMissing(Tables tables)
    {
        var missing = NamedIn(tables).Distinct().Where(path => !Exists(path)).ToArray();
        var folders =
            from path in missing
            group Path.GetFileName(path) by Path.GetDirectoryName(path) into folder
            orderby folder.Key
            select folder;
        foreach (var folder in folders)
            Console.WriteLine($"{folder.Key}/\n    {string.Join(' ', folder)}");
        Console.WriteLine($"{missing.Length} are missing");
    }

    static IEnumerable<string> NamedIn(Tables t) =>
    [
        .. t.Ability.Select(a => a.AssetPath),
        .. t.SpecialDungeonDef.Select(d => d.RuleAssetPath),
        .. t.WorldStage.Concat(t.SurvivalStage).Concat(t.EliteStage).SelectMany(ArenasOf),
        .. t.BossStage.Select(b => b.PrefabName),
        .. t.RankGameStage.Select(s => s.PrefabName),
        .. t.UnitInfo.SelectMany(u => new[] { u.HeroPath + u.PrefabName, u.HeroPath + u.JobMarkPath }),
        .. t.AvatarInfo.SelectMany(a => new[] { t.UnitInfo[(long)a.HeroType].HeroPath + a.AvatarPath, a.IconPath }),
        .. t.PetInfo.SelectMany(p => new[] { p.PetPath + p.UnitPrefab, p.PetPath + p.ModelPrefab }),
    ];

    /// <summary>The arenas that a stage names. Those of bosses have a table of their own.</summary>
    static IEnumerable<string> ArenasOf(StageInfo stage) =>
        from path in stage.Prefab.Split('\n').Append(stage.TutorialPrefab)
        where path != "" && !path.StartsWith("BOSS_STAGE_ID", StringComparison.Ordinal)
        select path;

    static bool Exists(string path)
    {
        var folder = Path.GetDirectoryName(Path.Combine(GameTables.Bundles, path))!;
        return Directory.Exists(folder) && Directory.EnumerateFiles(folder, Path.GetFileName(path) + ".*").Any();
    }
}
