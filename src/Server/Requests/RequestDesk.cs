using System.Diagnostics;
using System.Runtime.ExceptionServices;
using System.Text.Json;
using Debug = Velmora.Core.Debug;

namespace Velmora.Server;

/// <summary>
/// Runs every request: checks the sender, wraps the rule in a transaction, and sends exactly one answer.
/// </summary>
sealed class RequestDesk(GameServerCore core, ServerWorld world) : IDisposable
{
    public ServerWorld World => world;
    public Players Players { get; } = new();
    public AppInfo AppInfo => core.AppInfo;
    public Allowance NewAccounts => core.NewAccounts;

    public void Dispose() => world.Dispose();

    public void Forget(ServerConnection connection) => Players.Leave(connection);

    /// <summary>
    /// Signs a reconnecting client in by the login key of its last sign-in. Whoever is refused asks the entry again, and
    /// hears there why.
    /// </summary>
    public bool Rejoin(ServerConnection connection, ReadOnlySpan<byte> userData)
    {
        if (!world.Options.IsOpen) return false;
        if (Json.Read<RECONNECT_INFO>(userData) is not { } shown) return false;
        if (shown.version != Application.Version) return false;
        if (!LoginKeys.Opens(world.Store, shown.LoginKey, shown.AccountUID)) return false;
        Players.Enter(connection, shown.AccountUID, shown.LoginKey);
        return true;
    }

    public void Handle(ServerConnection from, RequestKind kind, string json)
    {
        long start = Stopwatch.GetTimestamp();
        AnyPacket? answer;
        try
        {
            answer = Carry(from, kind, json);
            var took = Stopwatch.GetElapsedTime(start);
            if (took >= world.Options.SlowRequest)
                core.Log.Info(from.From, $"{kind.Name} of account {from.AccountUID}: {took.TotalMilliseconds:0.0} ms");
        }
        catch (Refusal refusal) { answer = kind.Refuse(refusal, from, core.Log); }
        catch (JsonException e)
        {
            var condition = $"the message can be read at {Json.PlaceOf(e)}";
            answer = kind.Refuse(new Refusal(No.NotAllowed, condition), from, core.Log);
        }
        catch (Exception e)
        {
            core.Log.Exception(from.From, e);
            answer = kind.Refuse(e, from, core.Log);
        }
        if (answer is not null) from.Answer(answer);
    }

    /// <summary>Handles a request. It returns the answer only after its changes are committed.</summary>
    AnyPacket? Carry(ServerConnection from, RequestKind kind, string json)
    {
        // This is checked before parsing, which would hold up all players for a stranger's large message.
        Refusal.Unless(kind.IsForStrangers || from.AccountUID != 0, No.SignIn);
        Refusal.Unless(world.Options.IsOpen, No.Maintenance);
        var request = kind.Read(json);
        Refusal.Unless(kind.IsForStrangers || IsOf(from, request), No.SignIn);

        using var changes = world.Store.BeginRequest();
        // A sign-in ignores the cache.
        var cache = kind.IsForStrangers ? new() : from.Cache ?? new();
        from.Cache = null;
        var my = new RequestScope(this, from, cache);
        Begin(kind, from);
        try
        {
            var answer = kind.Handle(my, request) is { } done ? AnyPacket.FromBasePacket(done) : null;
            Refusal.Unless(changes.Commit(), No.Busy);
            from.Cache = cache;
            my.Finish();
            return answer;
        }
        catch (Refusal) when (changes.Failure is not null)
        {
            // A rule that refuses because the store has failed can't know why it did.
            ExceptionDispatchInfo.Throw(changes.Failure);
            throw;
        }
        finally { End(); }
    }

    /// <summary>Whether the request carries the account and the key with which its connection signed in.</summary>
    static bool IsOf(ServerConnection from, BaseREQ request) => from.IsDirect
        ? request is { AccountUID: 0, LoginAuthKey: 0 }
        : request.AccountUID == from.AccountUID && request.LoginAuthKey == from.Key;

    static void Begin(RequestKind kind, ServerConnection from)
    {
        AssetChangeData.assetChangeData = new();
        AssetChangeData.changeComment = "";
        ServerActionLogData.BeginActionLogData(kind.Name, LocalDateTime.UtcNow, from.AccountUID, 0, 0, 0);
    }

    /// <summary>Discards the action logs: the local store has no tables for them.</summary>
    static void End()
    {
        ServerActionLogData.EndActionLogData();
        ServerActionLogData.GetSaveList();
    }
}
