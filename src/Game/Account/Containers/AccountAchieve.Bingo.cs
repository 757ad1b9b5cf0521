using Velmora.Data;
using static Velmora.Data.BingoEventInfoManager;

namespace Velmora.Account;

// The bingo board. Its last row and column hold the line rewards; their shared corner holds the diagonal's.
public sealed partial class AccountAchieve
{
    public DB_EventBingoCell? FindBingoCell(int x, int y) => listEventBingo.Find(c => c.CellX == x && c.CellY == y);

    /// <summary>Whether every reward of the board has been taken.</summary>
    public bool IsBingoComplete() => listEventBingo.TrueForAll(static cell => cell.IsTaken());

    /// <summary>Counts a chapter clear for the cells that ask for it.</summary>
    /// <param name="worldID">The <see cref="Chapter.WorldID"/> of the chapter.</param>
    public void OnClearWorldGame(EHeroType heroType, int worldID)
    {
        foreach (var cell in listEventBingo)
        {
            bool asksForIt = cell.HeroType == (int)heroType && cell.WorldID == worldID;
            if (!asksForIt || cell.IsTaken() || cell.eMissionType != EBingoMissionType.Battle) continue;
            cell.EventCount++;
            database?.UpdateBingoCell(cell);
        }
    }

    /// <summary>
    /// Whether the cell's reward can be taken: that of a mission
    /// when it is done, that of a line when all its cells are taken.
    /// </summary>
    public bool IsBingoRewardEnable(int x, int y)
    {
        if (FindBingoCell(x, y) is not { } cell || cell.IsTaken()) return false;
        if (!cell.IsLine()) return cell.IsComplete();
        return Enumerable.Range(1, Math.Max(x, y) - 1)
            .All(i => FindBingoCell(x >= y ? i : x, y >= x ? i : y) is { } part && part.IsTaken());
    }

    public void Merge(DB_EventBingoCell row) => Upsert(listEventBingo, FindBingoCell(row.CellX, row.CellY), row);
}
