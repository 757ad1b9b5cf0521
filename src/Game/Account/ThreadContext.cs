using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// What one thread sees in place of the game's own: the server beside the client, a tool, or a test. Parts that are
/// left out stay as they were.
/// </summary>
/// <example><c>using (new ThreadContext { Clock = () => noon }.Enter()) …</c></example>
public sealed class ThreadContext
{
    /// <summary>Goes with an async method from thread to thread, and leaves each as it was.</summary>
    static readonly AsyncLocal<ThreadContext?> current = new(static change => Show(change.CurrentValue));

    public Func<DateTime>? Clock { get; init; }
    public GameInfoManager? Tables { get; init; }
    public IDatabase? Store { get; init; }
    public SystemPostManager? SystemPosts { get; init; }
    public RemoteConfigInit? RemoteConfig { get; init; }

    /// <summary>Puts the context into force until the result is disposed of.</summary>
    public IDisposable Enter()
    {
        var outer = current.Value;
        current.Value = new()
        {
            Clock = Clock ?? outer?.Clock,
            Tables = Tables ?? outer?.Tables,
            Store = Store ?? outer?.Store,
            SystemPosts = SystemPosts ?? outer?.SystemPosts,
            RemoteConfig = RemoteConfig ?? outer?.RemoteConfig,
        };
        return new Scope(outer);
    }

    sealed class Scope(ThreadContext? outer) : IDisposable
    {
        public void Dispose() => current.Value = outer;
    }

    /// <summary>Copies the parts to where they are read: some are asked for many times a frame.</summary>
    static void Show(ThreadContext? context)
    {
        LocalDateTime.OfThisThread = context?.Clock;
        GameInfoManager.OfThisThread = context?.Tables;
        IDatabase.OfThisThread = context?.Store;
        SystemPostManager.OfThisThread = context?.SystemPosts;
        RemoteConfigInit.OfThisThread = context?.RemoteConfig;
    }
}
