using System.Text.Json.Serialization;
using Dapper;
using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// A part of an account, with its rows. The client has it from the server's answers and changes it in memory only.
/// With a store it reads its rows from there, and each change is written at once.
/// </summary>
public abstract class AccountPart
{
    protected long accountUID;

    /// <summary>None on the client.</summary>
    [JsonIgnore] public readonly IDatabase? database;

    protected AccountPart() { }
    protected AccountPart(long accountUID, IDatabase? database) => (this.accountUID, this.database) = (accountUID, database);

    /// <summary>The account's rows that a procedure reads; without a store there are none.</summary>
    protected List<T> Load<T>(string procedure, params ReadOnlySpan<(string Name, object Value)> more) where T : class
    {
        if (database is null) return [];
        var param = new DynamicParameters();
        param.Add("AccountUID", accountUID);
        foreach (var (name, value) in more) param.Add(name, value);
        using var connection = database.GetConnection(0);
        return connection.SelectSPList<T>(procedure, param);
    }
}
