using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>The server of a player who plays at home: it comes and goes with the game, and is found at the address "local".</summary>
public sealed class LocalServer : EnginePart
{
    const string ContentHost = "content";

    GameServerCore? core;
    Endpoints? endpoints;

    protected override void Begin()
    {
        var content = new ContentFiles(Path.Combine(Folders.Package, "ContentBundles"), $"{ServerCarrier.Local}://{ContentHost}");
        var options = new ServerOptions { Files = ServerFiles.OfProgram(Folders.Package), ContentAddress = content.Address };
        var server = core = new(options);
        server.Start();
        endpoints = new(server, MemoryCarrier.Common, ClientSession.EntryPort, options.GamePort);
        WebRoutes.Add(ServerCarrier.Local, (request, _) =>
        {
            var address = new Uri(request.Address);
            return address.Host == ContentHost ? Task.FromResult(Send(content.Answer(address.AbsolutePath, request.Headers.GetValueOrDefault("Range"))))
                : server.AppInfo.Answer(request.Method, address.AbsolutePath, address.Query, request.Body);
        });
        ClientTransport_LocalServer.Server = AnswerDirectly(server);
        Device.BringsItsServers = true;
    }

    /// <summary>A client that is set to fetch its content does so here too.</summary>
    static WebAnswer Send(ContentFiles.Reply reply)
    {
        if (reply.File == "") return new(reply.Status, reply.Text);
        using var file = File.OpenRead(reply.File);
        file.Seek(reply.Start, SeekOrigin.Begin);
        var part = new byte[reply.Length];
        file.ReadExactly(part);
        return new(reply.Status, part);
    }

    /// <summary>For scenes that are started on their own.</summary>
    static Action<AnyPacket> AnswerDirectly(GameServerCore server)
    {
        ServerConnection? connection = null;
        return request =>
        {
            connection ??= server.Open(Endpoint.Game, new ServerTransport_LocalServer().SendPacket, static _ => { }, directStart: true);
            server.Post(connection, request);
        };
    }

    /// <summary>What the server says is said in the player's language.</summary>
    protected override void TakeInput()
    {
        if (StringManager.lanCode is { } language) core!.Language = language;
    }

    protected override void End()
    {
        Device.BringsItsServers = false;
        ClientTransport_LocalServer.Server = null;
        WebRoutes.Remove(ServerCarrier.Local);
        endpoints?.Dispose();
        core?.Dispose();
    }
}
