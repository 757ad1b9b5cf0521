using System.Diagnostics;
using System.Security.Cryptography.X509Certificates;
using Velmora.NetLink;
using Velmora.Server;
using Velmora.Server.Tests;

namespace Velmora.Benchmarks;

/// <summary>Measures how fast the game server answers.</summary>
static class ServerFigures
{
    const int CrowdSize = 200, CrowdSeconds = 5;

    public static IEnumerable<Figure> All()
    {
        // The server writes a line for each request.
        var output = Console.Out;
        Console.SetOut(TextWriter.Null);
        try { return Measure(); }
        finally { Console.SetOut(output); }
    }

    static Figure[] Measure()
    {
        using var server = new TestServer();
        using var certificate = ServerCertificate.LoadOrMake(Path.Combine(server.Folder, "server.pfx"));
        return
        [
            .. Life(server), Request("request.memory", server, new MemoryCarrier()),
            Request("request.tcp", server, Tls(certificate)), Crowd(server, Tls(certificate)),
            RankFigures.Request(),
        ];
    }

    /// <summary>Plays a player's year, and measures how long the account takes to sign in after it.</summary>
    static IEnumerable<Figure> Life(TestServer server)
    {
        var player = new TestClient(server);
        var bot = new Bot(server, player, 1);
        var year = Stopwatch.StartNew();
        for (int day = 0; day < 365; day++) bot.LiveOneDay();
        yield return new("bot.year", year.Elapsed.TotalSeconds, "s");
        yield return new("login", Figure.MedianTime(200, () => player.Login().Good()), "ms");
    }

    static TlsCarrier Tls(X509Certificate2 certificate) =>
        new() { Certificate = certificate, Fingerprint = ServerCertificate.FingerprintOf(certificate) };

    /// <summary>
    /// A typical request: puts a weapon on, or takes it off. It reads the account, writes a row and tells it.
    /// </summary>
    static EQUIP_CHAR_ITEM_REQ Typical(long weapon, int turn) => new() { uidItem = weapon, slot = turn % 2 - 1 };

    static Figure Request(string name, TestServer server, ICarrier carrier)
    {
        using var endpoints = new Endpoints(server.Core, carrier, 0, 0);
        var player = RemoteClient.SignIn(carrier, endpoints.EntryPort, server.TokenOf, endpoints.GamePort);
        int turn = 0;
        double median = Figure.MedianTime(500, () => player.Ask<EQUIP_CHAR_ITEM_ACK>(Typical(player.Weapon, turn++)));
        player.Leave();
        return new(name, median, "ms");
    }

    /// <summary>Measures the requests a second when many players ask, each as soon as he has his last answer.</summary>
    static Figure Crowd(TestServer server, ICarrier carrier)
    {
        using var endpoints = new Endpoints(server.Core, carrier, 0, 0);
        // They are no newcomers: so many of these would be refused from one address.
        var devices = Enumerable.Range(0, CrowdSize).Select(_ => server.SignInNewPlayer().DeviceID).ToArray();
        var players = devices.AsParallel().WithDegreeOfParallelism(8)
            .Select(device => RemoteClient.SignIn(
                carrier, endpoints.EntryPort, server.TokenOf, endpoints.GamePort, device: device))
            .ToArray();
        foreach (var player in players) player.Send(Typical(player.Weapon, 0));
        int answered = 0;
        var time = Stopwatch.StartNew();
        while (time.Elapsed.TotalSeconds < CrowdSeconds)
        {
            foreach (var player in players)
                if (player.Take() is { } answer)
                {
                    Velmora.Core.Json.Read<EQUIP_CHAR_ITEM_ACK>(answer.json)!.Good();
                    player.Send(Typical(player.Weapon, ++answered));
                }
            Thread.Yield();
        }
        double perSecond = answered / time.Elapsed.TotalSeconds;
        foreach (var player in players) player.Leave();
        return new("players", perSecond, "1/s");
    }
}
