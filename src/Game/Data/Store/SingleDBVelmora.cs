using System.Data;
using System.Data.Common;
using System.Globalization;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Velmora.Data;

/// <summary>All accounts in one SQLite file.</summary>
/// <param name="folder">The folder of the file; null = the player's data folder.</param>
public sealed class SingleDBVelmora(string? folder = null) : IDatabase
{
    const string databaseFile = "Velmora_20191113.sqlite";

    readonly Lock opening = new();
    readonly ThreadLocal<StoreRequest?> openRequest = new();
    bool isReady;

    static SingleDBVelmora()
    {
        SqlMapper.AddTypeHandler(new UtcTime());

        // All files have the same tables, so their queries are compiled once and not again for each file.
        SqlMapper.ConnectionStringComparer = EqualityComparer<string>.Create(static (_, _) => true, static _ => 0);
    }

    public string databaseFilePath { get; } = FileIn(folder ?? Folders.Persistent);

    /// <summary>The file, with the log and its index that the driver keeps beside it.</summary>
    string[] Files => [databaseFilePath, databaseFilePath + "-wal", databaseFilePath + "-shm"];

    public static string FileIn(string folder) => Path.Combine(folder, databaseFile);

    public override IProcedures procedures { get; } = new LocalProcedures();

    /// <summary>
    /// Begins a transaction that covers all of this thread's reads and writes, until it is disposed.
    /// Other writers wait for it.
    /// </summary>
    public StoreRequest BeginRequest()
    {
        if (openRequest.Value is not null)
            throw new InvalidOperationException("The thread's last request is still open");
        return openRequest.Value = new(Open(new RequestConnection(Text)), () => openRequest.Value = null);
    }

    public override DbConnection GetConnection(int timeOut) =>
        openRequest.Value?.Connection ?? Open(new SqliteConnection(Text));

    /// <summary>Makes the tables that the file lacks.</summary>
    public void CreateTable()
    {
        KeepPrivate();
        using var connection = new SqliteConnection(Text);
        connection.Open();
        Schema.Complete(connection);
    }

    /// <summary>Keeps the store, with its addresses and hashes of passwords, from other users of the machine.</summary>
    void KeepPrivate()
    {
        try { SafeFile.Reserve(databaseFilePath); }
        catch (Exception e) when (e.IsFileError()) { return; }      // the driver fails too, and tells better why
        foreach (var file in Files.Where(File.Exists)) SafeFile.Restrict(file);
    }

    /// <summary>
    /// Opens the file only to read it. Null when it has no tables: an empty one isn't even touched, since that would
    /// delete the log beside it, which may hold all that is left.
    /// </summary>
    public DbConnection? OpenToLook()
    {
        if (new FileInfo(databaseFilePath) is not { Exists: true, Length: > 0 }) return null;
        var readOnly = new SqliteConnectionStringBuilder(Text) { Mode = SqliteOpenMode.ReadOnly, Pooling = false };
        var connection = new SqliteConnection(readOnly.ToString());
        connection.Open();
        if (Schema.IsIn(connection)) return connection;
        connection.Dispose();
        return null;
    }

    /// <summary>Deletes all accounts.</summary>
    public override void ResetDB()
    {
        lock (opening)
        {
            CloseIdleConnections();
            isReady = false;
            foreach (var file in Files) File.Delete(file);
        }
    }

    /// <summary>Closes connections that the driver keeps in its pool, each with the open file and its cache.</summary>
    public void CloseIdleConnections() => SqliteConnection.ClearPool(new(Text));

    string Text => new SqliteConnectionStringBuilder { DataSource = databaseFilePath }.ToString();

    T Open<T>(T connection) where T : SqliteConnection
    {
        lock (opening)
        {
            if (!isReady) CreateTable();
            isReady = true;
        }
        connection.Open();
        // In WAL mode this survives a crash; only a power cut can lose the last commits.
        connection.Execute("pragma synchronous=normal");
        return connection;
    }

    /// <summary>Marks times as UTC, since they are stored without their zone.</summary>
    sealed class UtcTime : SqlMapper.TypeHandler<DateTime>
    {
        public override void SetValue(IDbDataParameter parameter, DateTime value) => parameter.Value = value;

        public override DateTime Parse(object value) =>
            DateTime.SpecifyKind(
                value as DateTime? ?? DateTime.Parse((string)value, CultureInfo.InvariantCulture), DateTimeKind.Utc);
    }
}
