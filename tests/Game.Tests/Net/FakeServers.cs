using System.Text;
using Velmora.NetLink;

namespace Velmora.Net.Tests;

/// <summary>
/// The servers that a client needs, inside this program: they let everybody in and answer as the test says.
/// </summary>
sealed class FakeServers : ILinkHost, IDisposable
{
    const ushort Entry = 8009, Game = 8010;

    LinkServer entry, game;

    /// <summary>The requests that the game server was asked, in order.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>Makes the answer to a request of the game server; none = it stays silent.</summary>
    public Func<AnyPacket, BaseACK?> Answer { get; set; } = EmptyAnswer;

    static BaseACK? EmptyAnswer(AnyPacket request) =>
        PacketTypes.AnswerTo(request.type) is { } name
            ? (BaseACK)Activator.CreateInstance(PacketTypes.Find(name)!)!
            : null;

    /// <summary>
    /// What players read who have lost the game server and ask for the way back; none = they are let in.
    /// </summary>
    public string? NoWayBack { get; set; }

    /// <summary>How many sign-ins the entry server refuses before it takes one.</summary>
    public int Refusals { get; set; }

    public FakeServers()
    {
        const string Options = """
            [
              { "Option": "server", "Value": "local" },
              { "Option": "server", "Value": "twice" },
              { "Option": "serverDomain", "Value": "" }
            ]
            """;
        const string State = """{ "State": "OK", "ZoneCode": "LO", "Token": "secret", "ClientCountryCode": "KR" }""";
        WebRoutes.Add("local", (request, _) =>
            Task.FromResult(new WebAnswer(200, request.Address.Contains("GetOption") ? Options : State)));
        (entry, game) = Open();
    }

    (LinkServer, LinkServer) Open() => (new(MemoryCarrier.Common, Entry, this), new(MemoryCarrier.Common, Game, this));

    /// <summary>Breaks both servers off. They go without a word, and come back without a memory.</summary>
    public void Crash()
    {
        Dispose();
        (entry, game) = Open();
    }

    public void Dispose()
    {
        entry.Dispose();
        game.Dispose();
    }

    public Task<bool> Admit(LinkPeer peer, ReadOnlyMemory<byte> userData) => Task.FromResult(true);
    public void Left(LinkPeer peer, LinkError why) { }
    public void Dropped(RemoteNetwork from, Exception why) => Debug.LogException(why);

    public Task Received(LinkPeer peer, ReadOnlyMemory<byte> message)
    {
        var request = Json.Read<AnyPacket>(Encoding.UTF8.GetString(message.Span))!;
        var answer = request.type switch
        {
            nameof(CONNECT_REQ) when Refusals-- > 0 => new CONNECT_ACK { errorCode = PacketError.BadRequest },
            nameof(CONNECT_REQ) => Way(),
            nameof(GAME_SERVER_FAILOVER_REQ) => NoWayBack is null
                ? new GAME_SERVER_FAILOVER_ACK { connectInfo = Way() }
                : new GAME_SERVER_FAILOVER_ACK { errorCode = PacketError.BadRequest, errorDesc = NoWayBack },
            _ => Note(request),
        };
        if (answer is not null) peer.Send(Encoding.UTF8.GetBytes(Json.Write(AnyPacket.FromBasePacket(answer))));
        return Task.CompletedTask;
    }

    static CONNECT_ACK Way() =>
        new() { ip = "local", port = Game, authkey = 77, AccountUID = 1001, serverUTCTime = DateTime.UtcNow };

    BaseACK? Note(AnyPacket request)
    {
        var asker = (BaseREQ)Json.Read(request.json, PacketTypes.Find(request.type)!)!;
        lock (Asked) Asked.Add($"{request.type} {asker.AccountUID}/{asker.LoginAuthKey}");
        return Answer(request);
    }
}
