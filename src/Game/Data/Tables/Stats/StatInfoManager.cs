namespace Velmora.Data;

/// <summary>A table of stat rows, found by number or by their text key.</summary>
public abstract class StatInfoManager(string fileName) : IGameInfoCollection
{
    Dictionary<string, StatInfo> keyTable = [];

    public GameInfoLoader<StatInfo> table { get; private set; } = null!;

    public void InitCollection()
    {
        table = GameInfoLoader<StatInfo>.Load(fileName);
        keyTable = table.IndexBy(row => row.stringID, row => row.stringID != "");
    }

    /// <summary>The row with this key. Null for an empty key; an unknown one is logged as an error.</summary>
    public StatInfo? FindByStringKey(string? key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        if (keyTable.TryGetValue(key, out var row)) return row;
        Debug.LogError("Stat not found " + key);
        return null;
    }
}

/// <summary>Stats of items, grade abilities and buffs.</summary>
public sealed class EtcStatInfoManager() : StatInfoManager("stat");

/// <summary>Stats of heroes and monsters, and what each level adds.</summary>
public sealed class UnitStatInfoManager() : StatInfoManager("unitstat");
