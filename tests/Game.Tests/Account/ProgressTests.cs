/*
 * Checks three rules of an account's progress: which worlds are open after the clears of two
 * heroes, when a notice may come, and which bingo cells can pay. The world test needs loaded
 * tables and records its clears through UpdateClearStageNo; the other two fill an object by hand
 * and ask it.
 */
using Velmora.Data;
using Velmora.Data.Tests;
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
    public void A_cleared_world_opens_the_next(
        string ofFirst, string ofSecond, EWorld best, int bestChapter, string open)
    {
        // Ten stages make a chapter, so a world of 30 has three and is cleared with stage 10 of
        // chapter 3. After 2:9 the best chapter is still 1.
        using var tables = new TableSet()
            .With("SpecialDungeonDef", new { DungeonType = "WORLD", DataFileName = "WorldStage", StartID = 10000 })
            .With("WorldStage",
                from world in Enumerable.Range(0, 3)
                from no in Enumerable.Range(1, 30)
                select new { ID = 10000 + world * 1000 + no, World = world, StageNo = no })
            .Load();

        var data = new TotalGameData();
        Clear(data, hero: 1, ofFirst);
        Clear(data, hero: 2, ofSecond);
        Assert.Equal(best, data.GetBestCleardWorld(DungeonType.WORLD, EDifficulty.eNormal));
        Assert.Equal(bestChapter, data.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1));
        // The heroes count together: 3:10 by one and 103:10 by the other open world 3.
        Assert.Equal(open, string.Join(' ', Enumerable.Range(1, 9).Where(IsOpen)));
        // ELITE asks for no cleared world: its sixth is open although nothing was cleared there.
        Assert.True(data.IsPlayEnableWorld(DungeonType.ELITE, EDifficulty.eNormal, EWorld.eWorld6));
        Assert.Empty(tables.Errors);

        bool IsOpen(int no) => data.IsPlayEnableWorld(DungeonType.WORLD, EDifficulty.eNormal, (EWorld)(no - 1));
    }

    /// <summary>
    /// The hero has to be in the account before its clears are recorded. "102:10" becomes world ID
    /// 102, that is chapter 2 of the second world, and stage 10.
    /// </summary>
    static void Clear(TotalGameData data, long hero, string clears)
    {
        data.account.character.characters.Add(new() { CharacterUID = hero });
        foreach (var clear in clears.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            int[] numbers = [.. clear.Split(':').Select(int.Parse)];
            var (difficulty, world, chapter) = Chapter.FromWorldID(numbers[0]);
            data.UpdateClearStageNo(hero, DungeonType.WORLD, difficulty, world, chapter, 1, numbers[1]);
        }
    }

    // What was answered about notices, and about those at night.
    [Theory]
    [InlineData(1, 0, "08:00 20:59")]
    [InlineData(1, 1, "08:00 20:59 21:00 00:00 07:59")]
    [InlineData(0, 1, "")]
    [InlineData(null, null, "")]
    public void Notices_come_when_the_player_allows_them(int? always, int? atNight, string allowed)
    {
        var answers = new AccountAgreementData();
        // A question without an answer is not merged at all, and must count as a no.
        if (always is { } day) answers.Merge(DB_AccountAgree.AgreementType.PushAgreeTerms, day);
        if (atNight is { } night) answers.Merge(DB_AccountAgree.AgreementType.NightPushAgreeTerms, night);
        string[] times = ["08:00", "20:59", "21:00", "00:00", "07:59"];
        // Night lasts from 21:00 to 07:59 and needs both answers: a yes for the night alone allows
        // nothing.
        Assert.Equal(allowed, string.Join(' ', times.Where(time => answers.AllowsNotice(DateTime.Parse(time)))));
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
                board.listEventBingo.Add(Cell(cx, cy));
        Assert.Equal(isEnabled, board.IsBingoRewardEnable(x, y));

        static DB_EventBingoCell Cell(int x, int y)
        {
            // Cell (4, y) pays for row y, (x, 4) for column x and (4, 4) for the diagonal. Of the
            // inner nine, (1, 3), (2, 1) and (2, 3) are not taken, so (4, 1) stays shut because of
            // (2, 1).
            bool isForLine = x == 4 || y == 4, isTaken = !isForLine && (y == 2 || x == 3 || x == y);
            return new()
            {
                CellX = x, CellY = y,
                MissionType = (int)(isForLine ? EBingoMissionType.LineComplete : EBingoMissionType.Battle),
                RewardState = isTaken ? 1 : 0, EventCount = (x, y) == (1, 3) ? 1 : 0,
            };
        }
    }
}
