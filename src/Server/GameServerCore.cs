using System.Collections.Concurrent;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>
/// The game server without networking: requests go in, answers come out. It handles one at a time on its own thread,
/// so rules and records need no locks. All members may be called from any thread; only Dispose blocks.
/// </summary>
public sealed class GameServerCore : IDisposable
{
    /// <summary>How many characters of an unknown request's name are logged.</summary>
    const int LongestName = 40;

    readonly ServerOptions options;
    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;
    RequestDesk? desk;

    public GameServerCore(ServerOptions options)
    {
        this.options = options;
        AppInfo = new(this, options);
        thread = new(Run) { Name = "Server", IsBackground = true };
    }

    /// <summary>The web services. They work even while the tables are still loading.</summary>
    public AppInfo AppInfo { get; }

    /// <summary>
    /// The turns that remote networks take with the server's thread. Whoever hands work to it takes one first.
    /// </summary>
    internal Turns Turns { get; } = new(atOnce: 2, Quota.Unlimited);

    /// <summary>New accounts: enough for a whole school at once, and too few to fill a disk.</summary>
    internal Allowance NewAccounts { get; } = new(100, pause: TimeSpan.FromMinutes(3));

    internal ClientLog Log { get; } = new();

    public void Start()
    {
        Do(() => TryOpenDesk(out _));
        thread.Start();
    }

    /// <param name="answer">Gets the answers. Like <paramref name="left"/> it runs on the server's thread.</param>
    /// <param name="left">Told when the server ends the connection.</param>
    /// <param name="directStart">A scene was started directly, so the client signs in without the entry server.</param>
    /// <param name="from">Where the client is.</param>
    public ServerConnection Open(
        Endpoint endpoint, Action<AnyPacket> answer, Action<LeaveReason> left, bool directStart = false,
        RemoteNetwork from = default) =>
        new(endpoint, answer, left, directStart) { From = from };

    /// <summary>
    /// Checks a reconnecting client's login key. A client without one may join, but must then sign in.
    /// </summary>
    public Task<bool> Join(ServerConnection connection, ReadOnlyMemory<byte> userData) =>
        userData.IsEmpty ? Task.FromResult(true) : Ask(() => OpenDesk().Rejoin(connection, userData.Span));

    /// <inheritdoc cref="Identities.HasAccount"/>
    public Task<bool> HasAccount(ExternalLoginID id) => Ask(() => Identities.HasAccount(OpenDesk().World.Store, id));

    /// <summary>Hands a request to the server.</summary>
    /// <returns>
    /// Ends when the request is done. A host waits for it before it reads that client's next message.
    /// </returns>
    public Task Post(ServerConnection connection, AnyPacket request)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        bool isQueued = Do(() =>
        {
            try { Handle(connection, request); }
            finally { done.SetResult(); }
        });
        return isQueued ? done.Task : Task.CompletedTask;
    }

    void Handle(ServerConnection connection, AnyPacket request)
    {
        if (RequestTable.Find(request.type) is not { } kind)
            Log.Warn(connection.From, $"Unknown request \"{ForLog(request.type)}\"");
        else if (TryOpenDesk(out var whyNot) is { } open)
            open.Handle(connection, kind, request.json);
        else if (kind.Refuse(whyNot!, connection, Log) is { } answer) connection.Answer(answer);
    }

    /// <summary>Shortens a client's text and masks its line breaks, so that it can't flood or forge the log.</summary>
    static string ForLog(string name) =>
        string.Concat(name.Take(LongestName).Select(c => char.IsAsciiLetterOrDigit(c) || c == '_' ? c : '?'));

    public void Close(ServerConnection connection) => Do(() => desk?.Forget(connection));

    /// <summary>Blocks until all queued requests are done.</summary>
    public void Dispose()
    {
        work.CompleteAdding();
        if (thread.IsAlive) thread.Join();
    }

    /// <summary>Runs a function on the server's thread. The task is cancelled when the server has shut down.</summary>
    internal Task<T> Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        bool isQueued = Do(() =>
        {
            try { answer.SetResult(question()); }
            catch (Exception e) { answer.SetException(e); }
        });
        if (!isQueued) answer.SetCanceled();
        return answer.Task;
    }

    /// <returns>False when the server has shut down.</returns>
    bool Do(Action job)
    {
        try { return work.TryAdd(job); }
        catch (InvalidOperationException) { return false; }
    }

    void Run()
    {
        // The store starts a timer here that lives as long as the program, and would keep this server's tables with it.
        using var alone = ExecutionContext.SuppressFlow();
        foreach (var job in work.GetConsumingEnumerable())
            try { job(); }
            catch (Exception e) { Debug.LogException(e); }
        desk?.Dispose();
    }

    RequestDesk? TryOpenDesk(out Exception? whyNot)
    {
        whyNot = null;
        try { return OpenDesk(); }
        catch (Exception e)
        {
            if (e is not Refusal) FileTroubles.Log(e);
            whyNot = e;
            return null;
        }
    }

    /// <summary>Takes possession of the data folder on first use.</summary>
    /// <exception cref="Refusal">Another program has it.</exception>
    internal RequestDesk OpenDesk() => desk ??= new(this, ServerWorld.Enter(options));
}
