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

    /// <summary>The error of a failed write, so that the request can't be committed; none = all went well.</summary>
    public Exception? Failure => Connection.Failure;

    /// <summary>Stores all changes of the request. False after a failed write: then nothing is stored.</summary>
    public bool Commit()
    {
        if (Failure is not null) return false;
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
    public Exception? Failure { get; private set; }

    /// <summary>Marks the request as failed after a failed write, even if the caller ignores the result.</summary>
    public static bool Judge(IDbConnection connection, bool isDone)
    {
        if (!isDone) Fail(connection, new DataException("The store lacks a row that should be there"));
        return isDone;
    }

    public static void Fail(IDbConnection connection, Exception why)
    {
        if (connection is RequestConnection request) request.Failure ??= why;
    }

    public void End() => base.Dispose(true);

    protected override void Dispose(bool disposing) { }
}
