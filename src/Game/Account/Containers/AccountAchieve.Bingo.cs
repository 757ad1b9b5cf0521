using Velmora.Data;
using static Velmora.Data.BingoEventInfoManager;

namespace Velmora.Account;

// The bingo board. Its last row and column hold the rewards of the lines, their common corner that of the diagonal.
public sealed partial class AccountAchieve
{
    public DB_EventBingoCell? FindBingoCell(int x, int y) => listEventBingo.Find(c => c.CellX == x && c.CellY == y);

    /// <summary>Every reward has been taken.</summary>
    public bool IsBingoComplete() => listEventBingo.TrueForAll(IsTaken);

    /// <summary>The hero has cleared a chapter that cells may ask for.</summary>
    /// <param name="worldID">World × 100 + chapter.</param>
    public void OnClearWorldGame(EHeroType heroType, int worldID)
    {
        foreach (var cell in listEventBingo)
        {
            if (cell.HeroType != (int)heroType || cell.WorldID != worldID || IsTaken(cell) || cell.eMissionType != EBingoMissionType.Battle) continue;
            cell.EventCount++;
            database?.UpdateBingoCell(cell);
        }
    }

    /// <summary>A mission has to be done; a line needs the rewards of all its cells to be taken.</summary>
    public bool IsBingoRewardEnable(int x, int y)
    {
        if (FindBingoCell(x, y) is not { } cell || IsTaken(cell)) return false;
        if (cell.eMissionType != EBingoMissionType.LineComplete) return cell.IsComplete();
        return Enumerable.Range(1, Math.Max(x, y) - 1).All(i => FindBingoCell(x >= y ? i : x, y >= x ? i : y) is { } part && IsTaken(part));
    }

    static bool IsTaken(DB_EventBingoCell cell) => cell.RewardState != 0;

    public void Merge(DB_EventBingoCell row)
    {
        if (FindBingoCell(row.CellX, row.CellY) is { } own) own.CopyFrom(row);
        else listEventBingo.Add(row);
    }
}
