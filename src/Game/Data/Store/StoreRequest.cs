using System.Data;
using Microsoft.Data.Sqlite;

namespace Velmora.Data;

/// <summary>
/// What one request does to the store: all of it, or nothing. It is undone unless <see cref="Commit"/> comes before the end.
/// </summary>
public sealed class StoreRequest : IDisposable
{
    readonly SqliteTransaction transaction;
    readonly Action ended;

    internal StoreRequest(RequestConnection connection, Action ended)
    {
        (Connection, this.ended) = (connection, ended);
        try { transaction = connection.BeginTransaction(); }
        catch { connection.End(); throw; }
    }

    internal RequestConnection Connection { get; }

    /// <summary>A write has not reached its row. Then the request can't be committed, whatever its handler thinks.</summary>
    public bool IsFailed => Connection.IsFailed;

    /// <summary>Makes the changes last. False after a failed write: then nothing has changed.</summary>
    public bool Commit()
    {
        if (IsFailed) return false;
        transaction.Commit();
        return true;
    }

    public void Dispose()
    {
        ended();
        transaction.Dispose();      // undoes what was not committed
        Connection.End();
    }
}

/// <summary>The connection of an open request. Callers dispose it as if it were their own; it closes with the request.</summary>
sealed class RequestConnection(string text) : SqliteConnection(text)
{
    public bool IsFailed;

    /// <summary>Whoever ignores a failed write must not have it answered as done: the request that it belongs to can't be committed any more.</summary>
    public static bool Judge(IDbConnection connection, bool isDone)
    {
        if (!isDone && connection is RequestConnection request) request.IsFailed = true;
        return isDone;
    }

    public void End() => base.Dispose(true);

    protected override void Dispose(bool disposing) { }
}
