/*
 * Checks how stages are found, ordered and equipped, and what is built on them: rank games, a
 * hero's score and bingo boards. Worlds makes the stage tables that several tests start from; a
 * test may add rows before Load, which is when gaps are reported into Errors. After loading, the
 * tests ask the stage and bingo tables directly. Arenas and boards are drawn at random without a
 * fixed seed, so those tests repeat the draw and check what must hold for each result or for the
 * collected ones.
 */
using static Velmora.Data.EDifficulty;
using static Velmora.Data.EWorld;

namespace Velmora.Data.Tests;

public class StageTests
{
    /// <summary>Tables with two worlds of 25 stages at normal difficulty, and one of 10 at hard.</summary>
    static TableSet Worlds()
    {
        // Two rows share the type WORLD, and the second names no data file. It must not disturb
        // the first, whose stages are still found and counted.
        return new TableSet()
            .With("SpecialDungeonDef",
                new { DungeonType = "ELITE", IsSpecial = true, StartID = 5000000 },
                new { DungeonType = "WORLD", DataFileName = "WorldStage", StartID = 10000 },
                new { DungeonType = "WORLD", StartID = 1 })
            .With("WorldStage", [.. Stages(0, 0, 25), .. Stages(0, 1, 25), .. Stages(1, 0, 10)]);

        static IEnumerable<object> Stages(int difficulty, int world, int count) =>
            from no in Enumerable.Range(1, count)
            select new
            {
                // Stage 5 of the first world at hard is 10000 + 100000 + 0 + 5 = 110005.
                // A_missing_stage_is_named counts on the same sum for 111001. The prefab names are
                // parted by both kinds of line end, and neither may stay in a name.
                ID = 10000 + difficulty * 100000 + world * 1000 + no,
                Difficulty = difficulty, World = world, StageNo = no, Prefab = "a\r\nb\nc",
            };
    }

    [Theory]
    [InlineData(eNormal, eWorld1, eNormal, eWorld2)]
    [InlineData(eNormal, eWorld2, eHard, eWorld1)]
    [InlineData(eHard, eWorld1, eHard, eWorld1)]
    public void Worlds_follow_each_other_and_lead_back(
        EDifficulty difficulty, EWorld world, EDifficulty nextDifficulty, EWorld nextWorld)
    {
        using var tables = Worlds().Load();
        var stage = tables.Tables.stage;
        var next = (nextDifficulty, nextWorld);
        Assert.Equal(next, stage.GetNext(DungeonType.WORLD, difficulty, world));
        // The last world leads to itself, so there is no step back to compare. The first world is
        // likewise its own predecessor.
        if (next != (difficulty, world))
            Assert.Equal((difficulty, world), stage.GetPrev(DungeonType.WORLD, nextDifficulty, nextWorld));
        Assert.Equal((eNormal, eWorld1), stage.GetPrev(DungeonType.WORLD, eNormal, eWorld1));
        Assert.Equal([eNormal, eHard], stage.GetStageGroup(DungeonType.WORLD)!.listDifficulty);
        Assert.Equal(110005, stage.FindStageInfo(eHard, eWorld1, 5, DungeonType.WORLD)!.ID);
        Assert.Equal(25, stage.GetTotalStageCount(DungeonType.WORLD, eNormal, eWorld2));
        Assert.Equal(0, stage.GetTotalStageCount(DungeonType.ELITE, eNormal, eWorld1));
        Assert.Equal(1, stage.GetTotalStageCount(DungeonType.RANKGAME, eNormal, eWorld1));
        Assert.Empty(tables.Errors);
    }

    [Fact]
    public void A_missing_stage_is_named()
    {
        // The second world at hard gets a stage 2 but no stage 1, and the gap is reported with the
        // ID that stage 1 would have.
        using var tables = Worlds()
            .With("WorldStage", new { ID = 111002, Difficulty = "eHard", World = "eWorld2", StageNo = 2 })
            .Load();
        Assert.Equal("Stage를 찾을 수 없음 111001", Assert.Single(tables.Errors));
    }

    [Fact]
    public void An_arena_is_drawn_and_cleared_ones_are_passed_over()
    {
        using var tables = Worlds()
            .With("BossStage", new { BOSS_STAGE_ID = 4, PrefabName = "x" }, new { BOSS_STAGE_ID = 4, PrefabName = "y" })
            .Load();
        var stage = tables.Tables.stage.FindStageInfo(eNormal, eWorld1, 1, DungeonType.WORLD)!;
        var drawn = Enumerable.Range(0, 60).Select(_ => stage.GetPrefabPath(0, null));
        Assert.Equal(["a", "b", "c"], drawn.Distinct().Order());
        // Passing over what is cleared must not leave a stage without an arena: if the only one is
        // cleared, it is used again.
        Assert.Equal("only", new StageInfo { Prefab = "only" }.GetPrefabPath(0, ["only"]));

        // At 9, below the stage's own number 10, the tutorial arena is used; at 10 the boss rows
        // with ID 4 are. Of these x is passed over while y is left, and with both cleared one is
        // still given.
        var boss = new StageInfo { StageNo = 10, Prefab = "BOSS_STAGE_ID:4", TutorialPrefab = "first" };
        Assert.Equal("first", boss.GetPrefabPath(9, null));
        for (int i = 0; i < 20; i++) Assert.Equal("y", boss.GetPrefabPath(10, ["x"]));
        Assert.NotNull(boss.GetPrefabPath(10, ["x", "y"]));
    }

    [Theory]
    [InlineData(-1, 1000000)]
    [InlineData(0, 1)]
    [InlineData(1500, 3)]
    [InlineData(2000, 1000000)]
    public void Rank_games_get_harder_with_the_score(int score, float hp)
    {
        // Between two rows the value is interpolated: 1500 lies halfway from 1000 to 2000, so HP
        // is halfway from 2 to 4. A score below the first row, or one that has reached the last,
        // gets 1000000.
        using var tables = new TableSet()
            .With("RankGameLevel",
                new { Score = 0, HP = 1 }, new { Score = 1000, HP = 2 }, new { Score = 2000, HP = 4 })
            .Load();
        var stage = tables.Tables.stage.FindStageInfo(eNormal, eWorld1, 1, DungeonType.RANKGAME, score)!;
        Assert.Equal(hp, stage.HP_Multiple);
    }

    // Leaderboards hold such scores already.
    [Theory]
    [InlineData(110, eWorld1, 1, 10)]
    [InlineData(1703, eWorld2, 7, 3)]
    public void A_heros_furthest_stage_is_his_score(int score, EWorld world, int chapterNo, int stage)
    {
        // World times 1000, chapter times 100 and the stage are added up, with eWorld2 counting as
        // 1: 1000 + 700 + 3 = 1703. Changing this would misread the scores already held.
        var furthest = new FurthestStage(new(eNormal, world, chapterNo), stage);
        Assert.Equal(score, furthest.Score);
        Assert.Equal(furthest, FurthestStage.FromScore(score));
    }

    /// <summary>
    /// Gives the same best world for any difficulty, and a best chapter for that world alone; other
    /// worlds report 0.
    /// </summary>
    sealed class Player(EWorld world, int chapter) : IBingoPlayer
    {
        public long AccountUID => 7;
        public IEnumerable<EHeroType> OpenHeroes => [EHeroType.eQuessa, EHeroType.eTavor];
        public EWorld GetBestCleardWorld(DungeonType dungeonType, EDifficulty difficulty_) => world;
        public int GetBestClearedChapterNo(DungeonType dungeonType, EDifficulty difficulty_, EWorld world_) =>
            world_ == world ? chapter : 0;
    }

    // Chapters 1 and 2 of both worlds. Nothing may fail for an account that has cleared none.
    [Theory]
    [InlineData(eWorld2, 2, "101 102")]
    [InlineData(eWorld2, 1, "101 102")]
    [InlineData(EWorld.eEnd, 0, "1")]
    public void A_bingo_board_asks_for_chapters_in_reach(EWorld world, int chapter, string chapters)
    {
        using var tables = Worlds()
            .With("reward", Enumerable.Range(0, 4).Select(i => new { StringKey = $"Bingo3x3_Cell_{i}" }))
            .With("reward", Enumerable.Range(0, 5).Select(i => new { ID = 10 + i, StringKey = $"Bingo3x3_Bingo_{i}" }))
            .Load();
        // One board shows only some chapters, so they are collected over 200 boards. Chapters of
        // the second world appear as 101 and 102. With chapter 1 cleared the next one is asked for
        // already; with nothing cleared only chapter 1 of the first world is.
        var seen = new SortedSet<int>();
        for (int i = 0; i < 200; i++)
        {
            var board = tables.Tables.bingo.CreateNewBingoBoard3x3(new Player(world, chapter));
            // No two cells may share a place. Of the 16, seven are lines with a reward and nine
            // are missions.
            Assert.Equal(16, board.Select(cell => (cell.CellX, cell.CellY)).Distinct().Count());
            Assert.Equal(7, CountOf(0));
            Assert.Equal(7, CountOf(1));
            Assert.Equal(2, CountOf(2));
            var lines = board.FindAll(cell => cell.MissionType == 0);
            Assert.Single(lines, cell => cell.BingoRewardID == 4);
            Assert.InRange(lines.Count(cell => cell.BingoRewardID == 3), 0, 1);
            seen.UnionWith(board.Where(cell => cell.MissionType == 1).Select(cell => cell.WorldID));

            int CountOf(int missionType) => board.Count(cell => cell.MissionType == missionType);
        }
        Assert.Equal(chapters, string.Join(' ', seen));
    }
}
