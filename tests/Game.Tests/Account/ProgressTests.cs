using Velmora.Data;
using static Velmora.Data.BingoEventInfoManager;

namespace Velmora.Account.Tests;

public class ProgressTests
{
    // Two heroes; each clear is world × 100 + chapter : stage.
    [Theory]
    [InlineData("", "", EWorld.eEnd, 0, "1")]
    [InlineData("1:10 2:9", "1:10", EWorld.eEnd, 1, "1")]
    [InlineData("1:10 2:10 3:10", "1:10", EWorld.eWorld1, 3, "1 2")]
    [InlineData("1:10", "3:10 102:10", EWorld.eWorld1, 3, "1 2")]
    [InlineData("3:10", "103:10", EWorld.eWorld2, 3, "1 2 3")]
    public void A_cleared_world_opens_the_next(string ofFirst, string ofSecond, EWorld best, int bestChapter, string open)
    {
        using var tables = new Data.Tests.TableSet().With("SpecialDungeonDef", new { DungeonType = "WORLD", DataFileName = "WorldStage", StartID = 10000 });
        for (int world = 0; world < 3; world++) tables.With("WorldStage", Enumerable.Range(1, 30).Select(no => new { ID = 10000 + world * 1000 + no, World = world, StageNo = no }));
        tables.Load();

        var data = new TotalGameData();
        foreach (var (uid, clears) in new[] { (1, ofFirst), (2, ofSecond) })
        {
            data.account.character.characters.Add(new() { CharacterUID = uid });
            foreach (var clear in clears.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(c => c.Split(':').Select(int.Parse).ToList()))
                data.UpdateClearStageNo(uid, DungeonType.WORLD, EDifficulty.eNormal, (EWorld)(clear[0] / 100), clear[0] % 100, 1, clear[1]);
        }
        Assert.Equal(best, data.GetBestCleardWorld(DungeonType.WORLD, EDifficulty.eNormal));
        Assert.Equal(bestChapter, data.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1));
        Assert.Equal(open, string.Join(' ', Enumerable.Range(0, 9).Where(w => data.IsPlayEnableWorld(DungeonType.WORLD, EDifficulty.eNormal, (EWorld)w)).Select(w => w + 1)));
        Assert.True(data.IsPlayEnableWorld(DungeonType.ELITE, EDifficulty.eNormal, EWorld.eWorld6));
        Assert.Empty(tables.Errors);
    }

    // Rewards taken of row 2, column 3 and the diagonal; one mission is done.
    [Theory]
    [InlineData(4, 2, true)]
    [InlineData(4, 1, false)]
    [InlineData(3, 4, true)]
    [InlineData(2, 4, false)]
    [InlineData(4, 4, true)]
    [InlineData(2, 2, false)]       // taken
    [InlineData(1, 3, true)]        // done
    [InlineData(2, 1, false)]
    [InlineData(5, 5, false)]
    public void A_line_pays_when_all_its_cells_have_paid(int x, int y, bool isEnabled)
    {
        var board = new AccountAchieve();
        for (int cx = 1; cx <= 4; cx++)
            for (int cy = 1; cy <= 4; cy++)
                board.listEventBingo.Add(new()
                {
                    CellX = cx, CellY = cy, MissionType = (int)(cx == 4 || cy == 4 ? EBingoMissionType.LineComplete : EBingoMissionType.Battle),
                    RewardState = cx < 4 && cy < 4 && (cy == 2 || cx == 3 || cx == cy) ? 1 : 0, EventCount = (cx, cy) == (1, 3) ? 1 : 0,
                });
        Assert.Equal(isEnabled, board.IsBingoRewardEnable(x, y));
    }
}
