namespace Velmora.Data.Tests;

/// <summary>An empty store for one test, seen by its thread alone.</summary>
sealed class TempStore : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("store").FullName;

    public SingleDBVelmora Store { get; }

    public TempStore()
    {
        Store = new(folder);
        IDatabase.UseOnThisThread(Store);
        AssetChangeData.assetChangeData = new();
        ServerActionLogData.BeginActionLogData("test", default, 1, 1, 0, 0);
    }

    public void Dispose()
    {
        IDatabase.UseOnThisThread(null);
        Store.ResetDB();
        Directory.Delete(folder, true);
    }
}
