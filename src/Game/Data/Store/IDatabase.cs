using System.Data.Common;

namespace Velmora.Data;

/// <summary>
/// The store of the account records. Every change of an account goes through one of its operations, which write the row
/// and note it in the thread's <see cref="AssetChangeData"/>, so that the answer can tell the client.
/// </summary>
public abstract partial class IDatabase
{
    [ThreadStatic] static IDatabase? ofThisThread;
    static IDatabase? _Instance;

    public static IDatabase Instance => ofThisThread ?? (_Instance ??= new SingleDBVelmora());

    /// <summary>From now on this thread sees its own store, null = the common one again.</summary>
    public static void UseOnThisThread(IDatabase? own) => ofThisThread = own;

    public virtual bool rankEnable => false;

    /// <summary>Rows are written by procedures of the database, and not straight into their tables.</summary>
    public virtual bool spEnable => false;

    /// <summary>Runs what is known by the name of a procedure.</summary>
    public virtual IProcedures procedures { get; } = new DatabaseProcedures();

    /// <summary>An open connection. The caller disposes it.</summary>
    public abstract DbConnection GetConnection(int timeOut);

    public virtual DbConnection GetLogConnection() => GetConnection(0);

    public virtual void ResetDB() { }
}
