namespace Velmora.Server;

/// <summary>
/// Gives the server's thread its own tables, remote flags, clock, store and system letters, for the rules shared with
/// the client. A lock file keeps other programs out of the store.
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
        // The store is opened by the first request: until then a player can still put a copy of it back.
        Store = new(options.DataFolder);

        if (options.Seed is { } seed) ZManagedRandom.SeedThisThread(seed);
        LocalDateTime.UseOnThisThread(options.Clock);
        TableFiles.UseOnThisThread(options.Files.Table);
        IDatabase.UseOnThisThread(Store);
        var flags = new RemoteConfigInit(new RemoteConfigFile(options.DataFolder));
        flags.InitializeService(excuteCache: true);
        RemoteConfigInit.UseOnThisThread(flags);
        var tables = new GameInfoManager();
        GameInfoManager.UseOnThisThread(tables);
        tables.LoadAll();
        var letters = new SystemPostManager();
        letters.systemPosts.Change(Letters.ToEverybody(Content));
        SystemPostManager.UseOnThisThread(letters);
    }

    /// <exception cref="Refusal">Another program holds the lock file.</exception>
    public static ServerWorld Enter(ServerOptions options)
    {
        FileStream file;
        Directory.CreateDirectory(options.DataFolder);
        var lockFile = Path.Combine(options.DataFolder, LockFile);
        try { file = new(lockFile, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) when (FileTroubles.Of(e) == FileTrouble.InUse) { throw new Refusal(No.StoreInUse); }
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
        TableFiles.UseOnThisThread(null);
        LocalDateTime.UseOnThisThread(null);
        Store.CloseIdleConnections();
        ownership.Dispose();
    }
}
