using Velmora.Data;

namespace Velmora.ContentBuilder.Tables;

/// <summary>
/// The rules that have to hold for each row, with a file for each
/// subject. A rule is null when all is well, else it says what is wrong.
/// </summary>
sealed partial class RowRules(GameInfoManager tables, Names names, Action<string, long, string> tell)
{
    /// <summary>The number of letters that fit into the places of the interface.</summary>
    const int Title = 30, CardTitle = 28, Note = 120, CardNote = 95, ShopNote = 85, Line = 60;

    public void Run()
    {
        CheckItems();
        CheckAbilities();
        CheckStages();
        CheckRewards();
        CheckGoals();
        CheckShop();
        CheckUnits();
        CheckLevels();
        CheckGame();
    }

    void Each<T>(string file, GameInfoLoader<T> table, Func<T, string?[]> rules) where T : GameInfoBase, new()
    {
        foreach (var (key, row) in table.GetCurrent())
        {
            if (row.ID != key) tell(file, key, $"ID: it says {row.ID}");
            foreach (var mistake in rules(row))
                if (mistake is not null) tell(file, key, mistake);
        }
    }

    static string? Unless(bool isRight, string mistake) => isRight ? null : mistake;
}
