using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Adds rows of the stat table: one plain, one for each further level, one for each further stack.</summary>
public class BuffAsset_Stat : BuffAsset
{
    const string Lookup = "lookup";

    /// <summary>The row of the stat table that the buff gives at level 1.</summary>
    [Authored] public string statID = "";

    /// <summary>
    /// The row of the stat table that is added for each further level.
    /// With "lookup", level n takes the row "statID:Lv.n" alone.
    /// </summary>
    [Authored] public string statIDLv = "";

    /// <summary>
    /// The row of the stat table that is added for each further
    /// stack. With "lookup", n stacks take the row "statID:Stack.n".
    /// </summary>
    [Authored] public string statIDStack = "";

    /// <summary>The factors by which the rows for further levels and further stacks are multiplied.</summary>
    [Authored] public float lvStatRate = 1, stackStatRate = 1;

    /// <summary>
    /// The rows' keys that have been put together so far: stats are
    /// summed in the middle of fights, which must make no garbage.
    /// </summary>
    readonly Dictionary<(string Kind, int Number), string> lookupKeys = [];

    public static bool IsLookupStatID(string id) => id == Lookup;

    public override bool GetStatInfo(int lv, int stackCount, StatInfo into)
    {
        if (IsLookupStatID(statIDLv)) Add(into, LookupKey("Lv", lv), 1);
        else
        {
            Add(into, statID, 1);
            Add(into, statIDLv, lvStatRate * (lv - 1));
        }

        if (IsLookupStatID(statIDStack)) Add(into, LookupKey("Stack", stackCount), 1);
        else Add(into, statIDStack, stackStatRate * (stackCount - 1));
        return true;
    }

    static void Add(StatInfo sum, string rowKey, float factor) =>
        sum.Add(GameInfoManager.Instance.stat.FindByStringKey(rowKey), factor);

    string LookupKey(string kind, int number)
    {
        if (!lookupKeys.TryGetValue((kind, number), out var key))
            lookupKeys[(kind, number)] = key = $"{statID}:{kind}.{number}";
        return key;
    }

    public override LocalizedKeyArgs Tooltip(int level, bool nextLevel)
    {
        var current = new StatInfo();
        GetStatInfo(level, 1, current);
        if (!nextLevel) return current.Tooltip();

        var gain = new StatInfo();
        GetStatInfo(level + 1, 1, gain);
        gain.Add(current, -1);
        return new([current.Tooltip(), new("다음레벨스탯", gain.Tooltip())]);
    }
}
