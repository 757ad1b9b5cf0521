using System.Data;
using Microsoft.Data.Sqlite;

namespace Velmora.Data;

/// <summary>
/// The transaction of one request. It is rolled back unless <see cref="Commit"/> is called before it is disposed.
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

    /// <summary>A write has failed, so the request can't be committed.</summary>
    public bool IsFailed => Connection.IsFailed;

    /// <summary>False after a failed write; nothing is committed then.</summary>
    public bool Commit()
    {
        if (IsFailed) return false;
        transaction.Commit();
        return true;
    }

    public void Dispose()
    {
        ended();
        transaction.Dispose();      // rolls back unless committed
        Connection.End();
    }
}

/// <summary>
/// The connection of an open request. Callers may dispose it; it really closes only with the request.
/// </summary>
sealed class RequestConnection(string text) : SqliteConnection(text)
{
    public bool IsFailed;

    /// <summary>Marks the request as failed after a failed write, even if the caller ignores the result.</summary>
    public static bool Judge(IDbConnection connection, bool isDone)
    {
        if (!isDone && connection is RequestConnection request) request.IsFailed = true;
        return isDone;
    }

    public void End() => base.Dispose(true);

    protected override void Dispose(bool disposing) { }
}
