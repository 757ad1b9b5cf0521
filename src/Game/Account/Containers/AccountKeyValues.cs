/*
 * Keeps an account's texts in a list that is scanned by key; numbers and objects are turned into
 * text when set and parsed again when read. The setters all end in the SetValue for strings, which
 * changes the list first and then the store, if there is one.
 */
using System.Globalization;
using Dapper;
using Velmora.Data;

namespace Velmora.Account;

/// <summary>An account's key-value store of texts.</summary>
public sealed class AccountKeyValues : AccountPart
{
    public List<DB_AccountKeyValue> keyValues = [];

    public AccountKeyValues() { }
    public AccountKeyValues(long accountUID, IDatabase? database) : base(accountUID, database)
    {
        if (database is null) return;
        using var connection = database.GetConnection(0);
        const string Query = "select * from db_accountkeyvalues where accountUID=@accountUID";
        keyValues = connection.Query<DB_AccountKeyValue>(Query, new { accountUID }).AsList();
    }

    public string? GetString(string key) => Find(key)?.value;
    /// <summary>
    /// The default stands in only for a missing key; a stored text that is not a whole number makes
    /// the parse throw.
    /// </summary>
    public int GetInt(string key, int defValue) =>
        GetString(key) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : defValue;
    public T? GetObject<T>(string key) => GetString(key) is { Length: > 0 } text ? Json.Read<T>(text) : default;

    public void SetValue(string key, string value)
    {
        var row = Find(key);
        if (row is null) keyValues.Add(row = new() { accountUID = accountUID, key = key });
        row.value = value;
        database?.UpdateKeyValue(row);
    }

    public void SetValue(string key, int value) => SetValue(key, value.ToString(CultureInfo.InvariantCulture));
    /// <summary>
    /// Null is stored as an empty text, which GetObject reads back as default; the row itself
    /// stays.
    /// </summary>
    public void SetObject(string key, object? obj) => SetValue(key, obj is null ? "" : Json.Write(obj));

    public void Merge(DB_AccountKeyValue row) => Upsert(keyValues, Find(row.key), row);

    DB_AccountKeyValue? Find(string key) => keyValues.Find(v => v.key == key);
}
