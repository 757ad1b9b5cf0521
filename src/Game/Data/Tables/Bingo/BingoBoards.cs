namespace Velmora.Data;

/// <summary>The parts of an account that making a bingo board needs.</summary>
public interface IBingoPlayer
{
    long AccountUID { get; }

    /// <summary>The playable heroes, in the account's order.</summary>
    IEnumerable<EHeroType> OpenHeroes { get; }

    /// <summary>The last world that was cleared whole; <see cref="EWorld.eEnd"/> = none.</summary>
    EWorld GetBestCleardWorld(DungeonType dungeonType, EDifficulty difficulty_);

    /// <summary>The last chapter of a world that was cleared; 0 = none.</summary>
    int GetBestClearedChapterNo(DungeonType dungeonType, EDifficulty difficulty_, EWorld world);
}

public sealed partial class BingoEventInfoManager
{
    /// <summary>
    /// Makes a new board: the mission cells, and around them in the last row and column a cell for each line.
    /// </summary>
    public List<DB_EventBingoCell> CreateNewBingoBoard3x3(IBingoPlayer data)
    {
        var rd = new Random();
        var cells = new List<DB_EventBingoCell>();
        int size = bingo_3x3.BOARD_SIZE;
        var places = Enumerable.Range(0, size * size).ToList();
        while (places.Count > 0)
        {
            int at = rd.Next(places.Count);
            var cell = new DB_EventBingoCell
            {
                AccountUID = data.AccountUID,
                CellX = places[at] % size + 1,
                CellY = places[at] / size + 1,
                BingoRewardID = bingo_3x3.lstCellReward.GetAt(rd.Next(bingo_3x3.lstCellReward.Count)),
                MissionType = (int)EBingoMissionType.Ads,
            };
            places.RemoveAt(at);
            if (cells.Count >= bingo_3x3.ADS_MISSIONCELL_COUNT)
            {
                cell.MissionType = (int)EBingoMissionType.Battle;
                MakeBattleCell(cell, data, rd);
            }
            cells.Add(cell);
        }
        AddLineCells(cells, data.AccountUID, rd);
        return cells;
    }

    /// <summary>
    /// Adds the cells with the rewards for lines. The last reward is the grand
    /// prize and goes to one cell; the one before it to at most one more.
    /// </summary>
    void AddLineCells(List<DB_EventBingoCell> cells, long account, Random rd)
    {
        int edge = bingo_3x3.BOARD_SIZE + 1, rewards = bingo_3x3.lstBingoReward.Count;
        int prizeX = rd.Next(2) != 0 ? rd.Next(1, edge + 1) : edge;
        int prizeY = prizeX == edge ? rd.Next(1, edge + 1) : edge;
        int common = rewards - 1;
        for (int y = 1; y <= edge; y++)
            for (int x = 1; x <= edge; x++)
            {
                if (x != edge && y != edge) continue;
                int reward = rd.Next(Math.Max(1, common));
                if (reward == rewards - 2) common = rewards - 2;
                if ((x, y) == (prizeX, prizeY)) reward = rewards - 1;
                cells.Add(new()
                {
                    AccountUID = account, CellX = x, CellY = y,
                    MissionType = (int)EBingoMissionType.LineComplete,
                    BingoRewardID = bingo_3x3.lstBingoReward.GetAt(reward),
                });
            }
    }

    /// <summary>Gives the cell a battle mission: a random hero, in a chapter near the best cleared one.</summary>
    public DB_EventBingoCell MakeBattleCell(DB_EventBingoCell targetCell, IBingoPlayer data, Random? rd = null)
    {
        const int Back = 7, Ahead = 1, TooEasy = 2;
        var heroes = data.OpenHeroes.ToList();
        heroes.Shuffle();

        var world = data.GetBestCleardWorld(DungeonType.WORLD, EDifficulty.eNormal);
        if (data.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, world + 1) > 0) world++;
        int chapterNo = data.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, world);
        int best = normalWorldIDs.IndexOf(new Chapter(EDifficulty.eNormal, world, chapterNo).WorldID);

        // A beginner, for whom the range would be empty, gets the last reachable chapter.
        int end = Math.Clamp(best + Ahead + 1, 1, Math.Max(1, normalWorldIDs.Count));
        int from = Math.Min(Math.Max(TooEasy, best - Back), end - 1);
        targetCell.HeroType = (int)heroes.GetAt(0);
        targetCell.WorldID = normalWorldIDs.GetAt((rd ?? Random.Shared).Next(from, end));
        return targetCell;
    }
}
