namespace Velmora.Data;

/// <summary>The levels of something that gains experience.</summary>
public abstract class ExpTableManager(string fileName) : IGameInfoCollection
{
    /// <summary>One level. The row's id is the level.</summary>
    public sealed class ExpRow : GameInfoBase
    {
        /// <summary>The experience that leads from this level to the next; 0 = there is no next level.</summary>
        public long LevelupEXP;

        /// <summary>The total experience at which the level starts.</summary>
        public long TotalEXP;
    }

    public GameInfoLoader<ExpRow> table { get; private set; } = null!;
    public int maximumLevel { get; private set; } = 1;

    public void InitCollection()
    {
        table = GameInfoLoader<ExpRow>.Load(fileName);
        maximumLevel = TotalExpToLevel(long.MaxValue);
    }

    /// <summary>The level that this much experience gives; 0 below the first level.</summary>
    public int TotalExpToLevel(long exp) => (int)(RowOf(exp)?.ID ?? 0);

    /// <summary>The level that this much experience gives, and the progress towards the next, 0 to 1.</summary>
    public void TotalExpToLevelRemainRate(long exp, out int level, out float progress)
    {
        level = 0;
        progress = 0;
        if (RowOf(exp) is not { } row) return;
        level = (int)row.ID;
        progress = row.LevelupEXP == 0 ? 1 : (float)((exp - row.TotalEXP) / (double)row.LevelupEXP);
    }

    ExpRow? RowOf(long exp)
    {
        ExpRow? best = null;
        foreach (var row in table.GetCurrent().Values)
            if (row.TotalEXP <= exp && !(row.ID <= best?.ID)) best = row;
        return best;
    }

    public ExpRow? GetRow(int level) => table.Find(level);
    public long GetLevelupExp(int level) => GetRow(level)?.LevelupEXP ?? int.MaxValue;
    public long GetTotalExp(int level) => GetRow(level)?.TotalEXP ?? 0;

    /// <summary>The total experience at which the next level starts.</summary>
    public long GetTotalLevelupExp(int level) =>
        GetRow(level) is { } row ? row.TotalEXP + row.LevelupEXP : int.MaxValue;
}

/// <summary>Levels inside a run.</summary>
public sealed class RogueLikeExpTableManager() : ExpTableManager("RogueLikeExp");

/// <summary>Levels of the account.</summary>
public sealed class AccountExpTableManager() : ExpTableManager("AccountExp");

/// <summary>Levels of the heroes.</summary>
public sealed class CharacterExpTableManager() : ExpTableManager("CharacterExp");
