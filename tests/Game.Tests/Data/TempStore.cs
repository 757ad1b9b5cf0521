using System.Data;
using Velmora.Account;

namespace Velmora.Data.Tests;

/// <summary>A store for one test, seen by its thread alone.</summary>
sealed class TempStore : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("store").FullName;
    readonly IDisposable context;

    public SingleDBVelmora Store { get; }

    /// <param name="old">A file beside the tests to begin with; null = an empty store.</param>
    public TempStore(string? old = null)
    {
        Store = new(folder);
        if (old is not null) File.Copy(Path.Combine(AppContext.BaseDirectory, old), Store.databaseFilePath);
        context = new ThreadContext { Store = Store }.Enter();
        AssetChangeData.assetChangeData = new();
        ServerActionLogData.BeginActionLogData("test", default, 1, 1, 0, 0);
    }

    /// <summary>Updates or inserts the row. An error is thrown, where the game would log it and go on.</summary>
    public static void Merge(IDbConnection connection, object row)
    {
        if (!TableRows.Update(connection, row)) TableRows.Insert(connection, row);
    }

    public void Dispose()
    {
        context.Dispose();
        Store.ResetDB();
        Directory.Delete(folder, true);
    }
}
