namespace Velmora.Server;

/// <summary>
/// What the shared rules find on the server's thread in place of the client's: tables, clock, store and letters.
/// The accounts belong to one program at a time.
/// </summary>
sealed class ServerWorld : IDisposable
{
    const string LockFile = "server.lock";

    readonly FileStream ownership;

    public ServerOptions Options { get; }
    public ServerContent Content { get; }
    public SingleDBVelmora Store { get; }

    ServerWorld(ServerOptions options, FileStream ownership)
    {
        (Options, this.ownership) = (options, ownership);
        Content = options.Files.ReadContent();
        Store = new(options.DataFolder);
        Store.CreateTable();

        LocalDateTime.UseOnThisThread(options.Clock);
        TableText.UseOnThisThread(options.Files.Table);
        IDatabase.UseOnThisThread(Store);
        RemoteConfigInit.UseOnThisThread(new());
        var tables = new GameInfoManager();
        GameInfoManager.UseOnThisThread(tables);
        tables.LoadAll();
        var letters = new SystemPostManager();
        letters.systemPosts.Change(Letters.ToEverybody(Content));
        SystemPostManager.UseOnThisThread(letters);
    }

    /// <summary>None while another program has the accounts.</summary>
    public static ServerWorld? TryEnter(ServerOptions options)
    {
        FileStream file;
        Directory.CreateDirectory(options.DataFolder);
        try { file = new(Path.Combine(options.DataFolder, LockFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) { return null; }
        try { return new(options, file); }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        SystemPostManager.UseOnThisThread(null);
        GameInfoManager.UseOnThisThread(null);
        RemoteConfigInit.UseOnThisThread(null);
        IDatabase.UseOnThisThread(null);
        TableText.UseOnThisThread(null);
        LocalDateTime.UseOnThisThread(null);
        ownership.Dispose();
    }
}
