using System.Data.Common;

namespace Velmora.Data;

/// <summary>
/// The store of the account records. Every change of an account goes through one of its operations, which write the row
/// and note it in the thread's <see cref="AssetChangeData"/>, so that the answer can tell the client.
/// </summary>
public abstract partial class IDatabase
{
    /// <summary>The store that this thread has for itself.</summary>
    [ThreadStatic] internal static IDatabase? OfThisThread;

    static readonly PerRun<IDatabase?> ofRun = new();

    public static IDatabase Instance => OfThisThread ?? (ofRun.Value ??= new SingleDBVelmora());

    public virtual bool rankEnable => false;

    /// <summary>Rows are written by stored procedures, not straight into their tables.</summary>
    public virtual bool spEnable => false;

    /// <summary>The stored procedures, which are run by name.</summary>
    public virtual IProcedures procedures { get; } = new DatabaseProcedures();

    /// <summary>Opens a connection, which the caller disposes.</summary>
    public abstract DbConnection GetConnection(int timeOut);

    public virtual DbConnection GetLogConnection() => GetConnection(0);

    public virtual void ResetDB() { }
}
