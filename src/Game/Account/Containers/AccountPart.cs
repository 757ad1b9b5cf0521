using System.Text.Json.Serialization;
using Dapper;
using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// A part of an account, with its rows. On the client it comes from the server's answers and changes in memory only.
/// On the server it loads its rows from the store, and writes each change at once.
/// </summary>
public abstract class AccountPart
{
    protected long accountUID;

    /// <summary>The store to which the rows belong; null on the client.</summary>
    [JsonIgnore] public readonly IDatabase? database;

    protected IDatabase Store => database ?? throw new InvalidOperationException("database is null");

    protected AccountPart() { }
    protected AccountPart(long accountUID, IDatabase? database) =>
        (this.accountUID, this.database) = (accountUID, database);

    /// <summary>Loads the account's rows with a stored procedure; empty without a store.</summary>
    protected List<T> Load<T>(string procedure, params ReadOnlySpan<(string Name, object Value)> more) where T : class
    {
        if (database is null) return [];
        var param = new DynamicParameters();
        param.Add("AccountUID", accountUID);
        foreach (var (name, value) in more) param.Add(name, value);
        using var connection = database.GetConnection(0);
        return connection.SelectSPList<T>(procedure, param);
    }

    /// <summary>Takes over a row that the server has changed or added.</summary>
    /// <param name="own">The same row as this part knows it; null = not yet.</param>
    protected static void Upsert<T>(List<T> rows, T? own, T row) where T : class, IRecord<T>
    {
        if (own is null) rows.Add(row);
        else own.CopyFrom(row);
    }
}
