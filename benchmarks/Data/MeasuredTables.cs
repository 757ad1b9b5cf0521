/*
 * Builds the JSON text of the game's tables in memory. DataFigures hands Read to a GameInfoManager
 * as its ReadFile, so that LoadAll gets its text from here. The rows follow from plain arithmetic
 * on their numbers and are the same in each run. Keys must agree across the tables and with the
 * figures that use them.
 */
using System.Text.Json;

namespace Velmora.Benchmarks;

/// <summary>Made-up rows for the tables that are measured; all others are empty.</summary>
static class MeasuredTables
{
    /// <summary>
    /// Item IDs run from 1 to this number without a gap. The lookup figure counts on that: id % 250
    /// + 1 stays within 1 to 250, so its Find meets a row.
    /// </summary>
    public const int Items = 250;

    public static string Read(string path) => Path.GetFileNameWithoutExtension(path) switch
    {
        "Item" => Table(Enumerable.Range(1, Items).Select(id => new
        {
            ID = id, ItemType = "eEquip", EquipType = id % 9, EquipTier = 1, RuleBaseTag = $"family{id % 10}",
        })),
        "stat" => Table(StatKeys().Select((key, no) => new
        {
            ID = no + 1, stringID = key, hp = 12.5, atk_p = 3.25, critical_ratio = 0.003,
        })),
        "SpecialDungeonDef" => Table([new { ID = 1, DungeonType = "WORLD" }]),
        "reward" => Table(
        [
            new { ID = 1, StringKey = "보스드롭_장비_월드3", Type = "eRandomPick" },
            new { ID = 2, StringKey = "보스드롭_장비_월드2", Type = "eRandomPick" },
            new { ID = 3, StringKey = "월드던전_기타_월드3", Type = "eNormal" },
            new { ID = 4, StringKey = "월드던전_기타_월드2", Type = "eNormal" },
            new { ID = 5, StringKey = "몬스터드롭_월드3", Type = "eNormal" },
            new { ID = 6, StringKey = "몬스터드롭_월드2", Type = "eNormal" },
            new { ID = 7, StringKey = "몬스터드롭_월드1", Type = "eNormal" },
        ]),
        // Each reward has twelve parts. What is picked comes from a family of items,
        // and all else falls surely, so that every kill gives the same number.
        "rewardsub" => Table(Enumerable.Range(0, 7 * 12).Select(i => new
        {
            ID = i + 1,
            RewardID = i / 12 + 1,
            RandomPick_Ratio = 1 + i % 12,
            RuleBaseTag = i < 24 ? $"family{i % 10}" : "",
            Give_ItemID = 1 + i,
            Drop_Rate = i % 6 == 0 ? 1 : 0,
            Amount_Cash_Min = 1,
            Amount_Cash_Max = 3,
        })),
        _ => "{}",
    };

    /// <summary>
    /// Three keys for each item, then the two abilities that the stat sum gives its items: 3 * 250
    /// + 2 = 752 rows.
    /// </summary>
    static IEnumerable<string> StatKeys() =>
    [
        .. Enumerable.Range(1, Items).SelectMany(id => new[] { $"Item:{id}", $"Item:{id} Lv", $"Item:{id} Grade" }),
        "eRare:eStat:1", "eUnique:eStat:2",
    ];

    static string Table<T>(IEnumerable<T> rows) where T : class
    {
        // The ID as text becomes the key of its row, so a repeated ID throws. A row with ID 7 ends
        // up under "DataBody" as "7".
        var byId = rows.Select(row => JsonSerializer.SerializeToElement(row))
            .ToDictionary(row => row.GetProperty("ID").ToString());
        return $$"""{"DataBody":{{JsonSerializer.Serialize(byId)}}}""";
    }
}
