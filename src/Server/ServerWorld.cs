namespace Velmora.Server;

/// <summary>
/// Gives the server's thread its own tables, remote flags, clock, store and system letters, for the rules shared with
/// the client. A lock file keeps other programs out of the store.
/// </summary>
sealed class ServerWorld : IDisposable
{
    const string LockFile = "server.lock";

    readonly FileStream ownership;
    readonly IDisposable context;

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
        var flags = new RemoteConfigInit(new RemoteConfigFile(options.DataFolder));
        flags.InitializeService(excuteCache: true);
        var letters = new SystemPostManager();
        letters.systemPosts.Change(Letters.ToEverybody(Content));
        var tables = new GameInfoManager { ReadFile = options.Files.Table };
        context = new ThreadContext
        {
            Clock = options.Clock, Tables = tables, Store = Store, SystemPosts = letters, RemoteConfig = flags,
        }.Enter();
        tables.LoadAll();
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
        context.Dispose();
        Store.CloseIdleConnections();
        ownership.Dispose();
    }
}
