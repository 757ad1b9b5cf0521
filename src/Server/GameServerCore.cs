using System.Collections.Concurrent;

namespace Velmora.Server;

/// <summary>
/// The game server without its carriers: requests go in, answers come out. It does one thing after another on a thread of its own,
/// so rules and records need no locks. All members may be called from any thread, and none waits.
/// </summary>
public sealed class GameServerCore : IDisposable
{
    /// <summary>How many characters of an unknown request's name are logged.</summary>
    const int LongestName = 40;

    readonly ServerOptions options;
    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;
    readonly ServerTexts texts;
    RequestDesk? desk;

    public GameServerCore(ServerOptions options)
    {
        this.options = options;
        AppInfo = new(this, options);
        texts = new(options.Files);
        thread = new(Run) { Name = "Server", IsBackground = true };
    }

    /// <summary>It answers at once, also while the tables are still being read.</summary>
    public AppInfo AppInfo { get; }

    /// <summary>The player's language, for what the server says. Those of whom it does not know read English.</summary>
    public string Language { get; set; } = "EN";

    public void Start()
    {
        Do(() => Open());
        thread.Start();
    }

    /// <param name="answer">Gets the answers. Like <paramref name="left"/> it runs on the server's thread.</param>
    /// <param name="left">Told when the server ends the connection.</param>
    /// <param name="directStart">The game was started right in a scene, and its player signs in without the way through the entry.</param>
    public ServerConnection Open(Endpoint endpoint, Action<AnyPacket> answer, Action<LeaveReason> left, bool directStart = false) =>
        new(endpoint, answer, left, directStart);

    /// <summary>Decides whether somebody who wants to go on playing may do so; who shows nothing has to sign in first.</summary>
    public Task<bool> Join(ServerConnection connection, ReadOnlyMemory<byte> userData) =>
        userData.IsEmpty ? Task.FromResult(true) : Ask(() => Open()?.Rejoin(connection, userData.Span) == true);

    /// <returns>Ends when the request is done. A host waits for it before it reads that client's next message.</returns>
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
            Debug.LogError($"Unknown request \"{ForLog(request.type)}\"");
        else if (TryOpen(out var why) is { } open)
            open.Handle(connection, kind, request.json);
        else if (!kind.IsNotice)
        {
            // The store can't be opened, but the client still waits for an answer.
            var error = why == No.Running ? PacketError.BadRequest : PacketError.UnknownError;
            connection.Answer(kind.Refuse(TextOf(why), error));
        }
    }

    /// <summary>Shortens a client's text and masks its line breaks, so that it can't flood or forge the log.</summary>
    static string ForLog(string name) =>
        string.Concat(name.Take(LongestName).Select(c => char.IsAsciiLetterOrDigit(c) || c == '_' ? c : '?'));

    public void Close(ServerConnection connection) => Do(() => desk?.Forget(connection));

    /// <summary>Ends when everything that was posted before is done.</summary>
    public void Dispose()
    {
        work.CompleteAdding();
        if (thread.IsAlive) thread.Join();
    }

    /// <summary>Has something done on the server's thread.</summary>
    internal Task<T> Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Do(() =>
        {
            try { answer.SetResult(question()); }
            catch (Exception e) { answer.SetException(e); }
        });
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
        foreach (var job in work.GetConsumingEnumerable())
            try { job(); }
            catch (Exception e) { Debug.LogException(e); }
        desk?.Dispose();
    }

    /// <summary>For the server's thread.</summary>
    internal string TextOf(No why) => texts.Get(why, Language);

    RequestDesk? TryOpen(out No whyNot)
    {
        whyNot = No.Running;
        try { return Open(); }
        catch (Exception e)
        {
            Debug.LogException(e);
            whyNot = No.Busy;
            return null;
        }
    }

    /// <summary>None as long as another program has the accounts open.</summary>
    internal RequestDesk? Open()
    {
        if (desk is null && ServerWorld.TryEnter(options) is { } world) desk = new(this, world);
        return desk;
    }
}
