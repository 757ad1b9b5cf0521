using Dapper;

namespace Velmora.Server;

/// <summary>Gives each account the number of its invite code, and knows whose it is.</summary>
static class InviteNumbers
{
    /// <summary>A code has room for 48 bits. The highest one is set, which tells players from rivals.</summary>
    const long First = 1L << 47;

    /// <summary>The account's number. It gets one when it is first asked for, and keeps it.</summary>
    public static long Of(RequestScope my)
    {
        using var connection = my.Store.GetConnection(0);
        const string Query = "select Number from GdInviteNumber where AccountUID=@AccountUID";
        if (connection.ExecuteScalar<long?>(Query, new { my.AccountUID }) is { } known) return known;
        long number = First | Secrets.NewNumber() % First;
        TableRows.Insert(connection, new DB_InviteNumber { AccountUID = my.AccountUID, Number = number });
        return number;
    }

    /// <summary>The account with that number; null = none has it.</summary>
    public static DB_Account? Find(SingleDBVelmora store, long number)
    {
        const string Query =
            "select a.* from GdInviteNumber n join GdAccount a using (AccountUID) where n.Number=@number";
        using var connection = store.GetConnection(0);
        return connection.QueryFirstOrDefault<DB_Account>(Query, new { number });
    }
}
