namespace Velmora.Data;

/// <summary>
/// One loaded table: {"DataBody": {"&lt;id&gt;": {row}, …}}. Look-ups are thread-safe; don't modify what they return.
/// </summary>
public sealed class GameInfoLoader<T> where T : GameInfoBase, new()
{
    const string Folder = "Assets/ExampleProject/Data/";

    readonly OpenTagDic<long, T> data;
    readonly Dictionary<long, OpenTagList<T>>? dicOwner;
    string name = typeof(T).Name;

    GameInfoLoader(Dictionary<long, T> rows, bool buildOwnerDictionary)
    {
        data = new(rows);
        if (!buildOwnerDictionary) return;
        var owned = new Dictionary<long, List<T>>();
        foreach (var row in rows.Values)
            (owned.TryGetValue(row.OwnerID(), out var list) ? list : owned[row.OwnerID()] = []).Add(row);
        dicOwner = owned.ToDictionary(o => o.Key, o => new OpenTagList<T>(o.Value));
    }

    /// <summary>Loads the table of that name, as in "Item". An unreadable one is logged and comes back empty.</summary>
    public static GameInfoLoader<T> Load(string name, bool byOwner = false)
    {
        var table = LoadFromFile($"{Folder}{name}.json", byOwner) ?? new([], byOwner);
        table.name = $"{name}.json";
        return table;
    }

    public static GameInfoLoader<T>? LoadFromFile(string filePath, bool buildOwnerDictionary) =>
        LoadFromString(GameInfoManager.Instance.ReadFile(filePath), buildOwnerDictionary);

    public static GameInfoLoader<T>? LoadFromString(string text, bool buildOwnerDictionary)
    {
        try
        {
            return new(TableReader.ReadRows<T>(text), buildOwnerDictionary);
        }
        catch (Exception e)
        {
            Debug.LogError($"{typeof(T).Name}로드 에러 : {e.Message}");
            return null;
        }
    }

    /// <summary>The visible row with that key, or null.</summary>
    public T? Find(long key) => data.Current.GetValueOrDefault(key);

    /// <summary>All visible rows by key, in the order of the file.</summary>
    public Dictionary<long, T> GetCurrent() => data.Current;

    /// <summary>
    /// Indexes the visible rows by a unique key. A duplicate is logged as an error, and the first row wins.
    /// </summary>
    public Dictionary<K, T> IndexBy<K>(Func<T, K> key_, Func<T, bool>? which = null) where K : notnull
    {
        var index = new Dictionary<K, T>();
        foreach (var row in GetCurrent().Values)
            if (which?.Invoke(row) != false && !index.TryAdd(key_(row), row))
                Debug.LogError($"{name}: row {row.ID} repeats {key_(row)} of row {index[key_(row)].ID}");
        return index;
    }

    /// <summary>
    /// The visible rows of one owner, in the order of the file; null when there are none, or without an owner index.
    /// </summary>
    public List<T>? FindByOwner(long owner) => dicOwner?.GetValueOrDefault(owner)?.Current;
}
