/*
 * Guards the game's tables in two ways. One test makes them again from their sources and compares
 * each with the committed file. The other loads every table from half its text and then calls the
 * rules, which must answer with empty results instead of throwing.
 */
using Velmora.Account;
using Velmora.GameData;

namespace Velmora.Data.Tests;

public class ContentTests
{
    [Fact]
    public void Committed_tables_are_what_their_sources_make()
    {
        // Gathers the paths of all files that differ, so that one failure names everything to be
        // made again.
        string[] changed =
        [
            .. from file in GameTables.Make().Files()
               where File.ReadAllText(Path.Combine(GameTables.Bundles, file.Path)) != file.Content
               select file.Path,
        ];
        Assert.True(changed is [], $"dotnet run --project tools/GameData would change {string.Join(", ", changed)}");
    }

    /// <summary>
    /// Cuts every table off, as a broken download may. Whoever asks gets nothing, and the log names the tables.
    /// </summary>
    [Fact]
    public void Rules_answer_even_when_every_table_is_cut_off()
    {
        var files = GameTables.Make().All.ToDictionary(table => table.Name, table => table.ToJson());
        using var world = new TableSet();
        // ReadFile is replaced before LoadAll, which gets its text through it. The errors arrive
        // in world, so that has to exist before the load.
        var tables = new GameInfoManager { ReadFile = Half };
        using var context = new ThreadContext { Tables = tables }.Enter();
        tables.LoadAll();
        foreach (var row in new[] { nameof(ItemInfo), nameof(StatInfo), nameof(RewardInfo), nameof(ShopInfo) })
            Assert.Contains(world.Errors, error => error.StartsWith(row + "로드 에러 : "));

        var sword = new DB_Item { ItemID = 20101, ItemGrade = EItemGrade.eLegend };
        StatInfo.CalcEquipStat([sword], new(), out _);
        Assert.Equal((null, 0, 0), tables.item.GetLevelupItemInfo(sword));
        Assert.Empty(RewardManager.GetWroldDropItem(EWorld.eWorld1, null, MonsterGrade.eBoss));
        Assert.Null(tables.battlePass.GetPassInfo(1, 1));
        Assert.Null(tables.stage.FindStageInfo(EDifficulty.eNormal, EWorld.eWorld1, 1, DungeonType.WORLD));

        string Half(string path)
        {
            // Tables are found by file name alone, whatever folder the loader asks for. Half of a
            // JSON text lacks its closing brackets, so it can't be parsed.
            var text = files[Path.GetFileNameWithoutExtension(path)];
            return text[..(text.Length / 2)];
        }
    }
}
