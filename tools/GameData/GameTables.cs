/*
 * Builds the complete set of game tables in memory and knows where the tool's output belongs. Make
 * hands one Tables object to each source in turn, and they add their rows and texts to it; nothing
 * is written to disk here. The paths are derived from the place of this source file, so they don't
 * depend on the working directory.
 */
using System.Runtime.CompilerServices;

namespace Velmora.GameData;

/// <summary>Makes all tables from their sources, in an order in which each finds what it names.</summary>
static class GameTables
{
    /// <summary>The folder of this tool's source code.</summary>
    public static string Folder { get; } = Path.GetDirectoryName(Here())!;

    /// <summary>
    /// Static initialisers run from top to bottom, so Folder must stay above this and ServerFile
    /// below it. From tools/GameData, two steps up lead to the folder that holds content/bundles.
    /// </summary>
    public static string Bundles { get; } = Path.GetFullPath("../../content/bundles", Folder);

    /// <summary>The file with what the server gives by itself.</summary>
    public static string ServerFile { get; } = Path.GetFullPath("../server.json", Bundles);

    /// <summary>
    /// The compiler fills in the path of this source file as it was at build time, so the sources
    /// must still lie there when the tool runs.
    /// </summary>
    static string Here([CallerFilePath] string file = "") => file;

    public static Tables Make()
    {
        // All sources share this object, so an id used twice in one table, or a text key used
        // twice, throws while the tables are made.
        var tables = new Tables();

        Heroes.Write(tables);
        Monsters.Write(tables);
        Worlds.Write(tables);
        Levels.Write(tables);

        Money.Write(tables);
        Potions.Write(tables);
        Tickets.Write(tables);
        Equipment.Write(tables);
        Pets.Write(tables);
        Runes.Write(tables);
        Relics.Write(tables);
        Materials.Write(tables);
        Crafting.Write(tables);

        Skills.Write(tables);
        RunUpgrades.Write(tables);
        DevilBargains.Write(tables);
        Talents.Write(tables);
        GearAbilities.Write(tables);
        LegendAbilities.Write(tables);
        BuffStats.Write(tables);

        Boxes.Write(tables);
        ShopBoxes.Write(tables);
        Drops.Write(tables);
        Stages.Write(tables);
        Shop.Write(tables);
        Dungeons.Write(tables);
        RankGame.Write(tables);

        Missions.Write(tables);
        DailyMission.Write(tables);
        DailyQuests.Write(tables);
        Attendance.Write(tables);
        Achievements.Write(tables);
        BattlePass.Write(tables);
        RankSeason.Write(tables);
        Bingo.Write(tables);
        Merchant.Write(tables);
        return tables;
    }
}
