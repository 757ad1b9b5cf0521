/*
 * Collects the rows of one table by id and turns them into JSON. Reflection over the public fields
 * of the row type decides what is written, so a new field needs no code here. ITable hides the row
 * type, which lets Tables handle tables of different types alike.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Velmora.GameData;

interface ITable
{
    string Name { get; }
    string ToJson();
}

/// <summary>The rows of one file. What a row leaves at its default is not written.</summary>
sealed class Table<T>(string name) : ITable, IEnumerable<T> where T : GameInfoBase, new()
{
    static readonly FieldInfo[] fields = typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public);
    /// <summary>
    /// Defaults are taken from a fresh row, so a value set by a field's initialiser counts as a
    /// default too.
    /// </summary>
    static readonly T untouched = new();

    readonly Dictionary<long, T> rows = [];

    public string Name => name;

    /// <summary>
    /// Adds a row. One without an id gets the next free number, which is only right for rows that no account remembers.
    /// </summary>
    public T Add(T row)
    {
        // The number is the count plus one: after two rows, the next gets 3. Reordering such rows
        // therefore changes their ids.
        if (row.ID == 0) row.ID = rows.Count + 1;
        if (!rows.TryAdd(row.ID, row)) throw new InvalidOperationException($"{name}: two rows have the id {row.ID}");
        return row;
    }

    public void Add(IEnumerable<T> more)
    {
        foreach (var row in more) Add(row);
    }

    public T this[long id] => rows[id];
    public int Count => rows.Count;
    public IEnumerator<T> GetEnumerator() => rows.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public string ToJson()
    {
        // Each row takes one line, and its id appears both as the key and inside the row.
        var lines = rows.Values.Select(row => $"\"{row.ID}\":{RowToJson(row)}");
        return $"{{\"DataBody\":{{\n{string.Join(",\n", lines)}\n}}}}\n";
    }

    static string RowToJson(T row)
    {
        var written =
            from field in fields
            let value = field.GetValue(row)
            where !Equals(value, field.GetValue(untouched))
            select $",\"{field.Name}\":{ValueToJson(value!)}";
        return $"{{\"ID\":{row.ID}{string.Concat(written)}}}";
    }

    /// <summary>
    /// Booleans need their own case, since Convert would give "True", which isn't JSON. Numbers use
    /// the invariant culture, so that the decimal sign is a point on every machine.
    /// </summary>
    static string ValueToJson(object value) => value switch
    {
        bool truth => truth ? "true" : "false",
        string or Enum => Quoted(value.ToString()!),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    /// <summary>
    /// The relaxed encoder still escapes quotes and control characters, but leaves Korean text
    /// readable.
    /// </summary>
    static string Quoted(string text) =>
        $"\"{JsonEncodedText.Encode(text, JavaScriptEncoder.UnsafeRelaxedJsonEscaping)}\"";
}
