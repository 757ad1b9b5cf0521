using System.Text;
using Velmora.NetLink;

namespace Velmora.Server.Tests;

/// <summary>A player's connection to an endpoint, as the game has it.</summary>
sealed class RemoteClient
{
    readonly LinkClient link = new();
    bool isIn;
    AnyPacket? answer;

    public RemoteClient(ICarrier carrier, int port)
    {
        link.Joined += error => isIn = error.Kind == LinkFailure.None ? true : throw Failure(error);
        link.Left += error => throw Failure(error);
        link.Received += message => answer = Json.Read<AnyPacket>(Encoding.UTF8.GetString(message.Span));
        link.Connect(carrier, "localhost", port);
        while (!isIn) Wait();
    }

    static IOException Failure(LinkError error) => new($"{error.Kind}: {error.Comment}");

    /// <summary>The answer of the entry, which says who is asking once he has signed in.</summary>
    public CONNECT_ACK Way { get; set; } = new();

    /// <summary>The UID of a piece of equipment that the player has.</summary>
    public long Weapon { get; private set; }

    public void Send(BaseREQ request)
    {
        request.AccountUID = Way.AccountUID;
        request.LoginAuthKey = Way.authkey;
        Send(request.GetType().Name, Json.Write(request));
    }

    /// <summary>Any text under any name.</summary>
    public void Send(string type, string json) => Send(Json.Write(new AnyPacket { type = type, json = json }));

    /// <summary>Any text at all, which need not be a message.</summary>
    public void Send(string text) => link.Send(Encoding.UTF8.GetBytes(text));

    /// <summary>Sends a request and waits for the answer, which may be an error.</summary>
    public TAck Try<TAck>(string type, string json) where TAck : BaseACK
    {
        Send(type, json);
        return Json.Read<TAck>(Await().json)!;
    }

    public AnyPacket Await()
    {
        for (long end = Environment.TickCount64 + 60_000; Environment.TickCount64 < end; Thread.Yield())
            if (Take() is { } got) return got;
        throw new TimeoutException("The server does not answer");
    }

    /// <summary>The next answer, if one has come.</summary>
    public AnyPacket? Take()
    {
        link.Pump();
        var taken = answer;
        answer = null;
        return taken;
    }

    public TAck Ask<TAck>(BaseREQ request) where TAck : BaseACK
    {
        Send(request);
        return Json.Read<TAck>(Await().json)!.Good();
    }

    void Wait()
    {
        Thread.Sleep(1);
        link.Pump();
    }

    public void Leave() => link.Disconnect();

    /// <summary>Signs a new guest in, with the whole way from the start.</summary>
    /// <param name="tokenOf">Asks the app-information service.</param>
    /// <param name="device">Whoever comes with a device again gets its account; empty = a new one.</param>
    /// <param name="gamePort">The port of the game server; 0 = where the server sends him.</param>
    public static RemoteClient SignIn(
        ICarrier carrier, int entryPort, Func<string, string> tokenOf, int gamePort = 0,
        string country = "", string email = "", string device = "")
    {
        if (device == "") device = Guid.NewGuid().ToString("N");
        var id = new ExternalLoginID(device, ELoginChannelCode.Guest, email);

        var entry = new RemoteClient(carrier, entryPort);
        var request = new CONNECT_REQ { ID = id, deviceID = device, zurAdminLoginToken = tokenOf(device) };
        var way = entry.Ask<CONNECT_ACK>(request);
        entry.Leave();

        var game = new RemoteClient(carrier, gamePort == 0 ? way.port : gamePort) { Way = way };
        var account = game.Ask<LOGIN_ACK>(new LOGIN_REQ
        {
            ID = id, clientInfo = new() { version = Application.Version, deviceID = device, CountryCode = country },
        });
        game.Weapon = account.inventory.items.First(i => i.ItemGradeAbility != "").ItemUID;
        return game;
    }
}
