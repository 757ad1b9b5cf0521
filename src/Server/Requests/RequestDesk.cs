using System.Diagnostics;
using System.Text;
using System.Text.Json;
using Debug = Velmora.Core.Debug;

namespace Velmora.Server;

/// <summary>What every request goes through: who asks, one transaction for all that it changes, and exactly one answer.</summary>
sealed class RequestDesk(GameServerCore core, ServerWorld world) : IDisposable
{
    public ServerWorld World => world;
    public Players Players { get; } = new();
    public AppInfo AppInfo => core.AppInfo;

    public void Dispose() => world.Dispose();

    public void Forget(ServerConnection connection) => Players.Leave(connection);

    /// <summary>Somebody shows the key of his last sign-in.</summary>
    public bool Rejoin(ServerConnection connection, ReadOnlySpan<byte> userData)
    {
        if (Json.Read<RECONNECT_INFO>(Encoding.UTF8.GetString(userData)) is not { } shown || !LoginKeys.Opens(world.Store, shown.LoginKey, shown.AccountUID)) return false;
        Players.Enter(connection, shown.AccountUID, shown.LoginKey);
        return true;
    }

    public void Handle(ServerConnection from, RequestKind kind, string json)
    {
        long start = Stopwatch.GetTimestamp();
        var outcome = "done";
        AnyPacket? answer = null;
        try { answer = Carry(from, kind, json); }
        catch (Refusal refusal)
        {
            outcome = refusal.Message;
            if (!kind.IsNotice) answer = kind.Refuse(core.TextOf(refusal.Why), account: from.AccountUID);
        }
        catch (JsonException e)
        {
            // The parser's message and path quote the sender's text, which must not get into the log.
            outcome = $"can't be read at line {e.LineNumber ?? 0}, byte {e.BytePositionInLine ?? 0}";
            if (!kind.IsNotice) answer = kind.Refuse(core.TextOf(No.NotAllowed), account: from.AccountUID);
        }
        catch (Exception e)
        {
            outcome = "failed";
            Debug.LogException(e);
            // On the way in, clients try again after a failure that is the server's own.
            if (!kind.IsNotice) answer = kind.Refuse(core.TextOf(No.Busy), kind.IsForStrangers ? PacketError.UnknownError : PacketError.BadRequest, from.AccountUID);
        }
        Debug.Log($"{kind.Name} {from.AccountUID} {outcome} {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0.0} ms");
        if (answer is not null) from.Answer(answer);
    }

    /// <summary>The answer goes out only when its changes are safe.</summary>
    AnyPacket? Carry(ServerConnection from, RequestKind kind, string json)
    {
        // Checked before parsing, which would hold up all players for a stranger's large message.
        Refusal.Unless(kind.IsForStrangers || from.AccountUID != 0, No.SignIn);
        var request = kind.Read(json);
        Refusal.Unless(kind.IsForStrangers || IsOf(from, request), No.SignIn);

        using var changes = world.Store.BeginRequest();
        // A sign-in reads everything anew.
        var known = kind.IsForStrangers ? new() : from.Known ?? new();
        from.Known = null;
        var my = new RequestScope(this, from, known);
        Begin(kind, from);
        try
        {
            var answer = kind.Handle(my, request) is { } done ? AnyPacket.FromBasePacket(done) : null;
            Refusal.Unless(changes.Commit(), No.Busy);
            from.Known = known;
            my.Finish();
            return answer;
        }
        finally { End(); }
    }

    /// <summary>Nobody speaks for another account, also not with a key of his own.</summary>
    bool IsOf(ServerConnection from, BaseREQ request) =>
        from.IsDirect ? request is { AccountUID: 0, LoginAuthKey: 0 } : request.AccountUID == from.AccountUID && request.LoginAuthKey == from.Key;

    static void Begin(RequestKind kind, ServerConnection from)
    {
        AssetChangeData.assetChangeData = new();
        AssetChangeData.changeComment = "";
        ServerActionLogData.BeginActionLogData(kind.Name, LocalDateTime.UtcNow, from.AccountUID, 0, 0, 0);
    }

    /// <summary>The local store keeps no logs of what players do.</summary>
    static void End()
    {
        ServerActionLogData.EndActionLogData();
        ServerActionLogData.GetSaveList();
    }
}
