using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>The built-in server, with the address "local". It stops with the game.</summary>
public sealed class LocalServer : EnginePart
{
    const string ContentHost = "content";

    /// <summary>The server's files. They are read while the parts before this begin: the window takes long.</summary>
    readonly BackgroundWork<(ContentFiles, ServerFiles)> reading = Background.Run(ReadFiles);

    GameServerCore? core;
    Endpoints? endpoints;

    /// <summary>Whether the server accepts cheats: for developers and tests. The players' program does not.</summary>
    public bool AllowCheats { get; init; }

    /// <inheritdoc cref="ServerOptions.ServiceState"/>
    /// <remarks>A change counts from the next <see cref="Start"/>.</remarks>
    public string ServiceState { get; set; } = "OK";

    /// <inheritdoc cref="ServerOptions.MoreOptions"/>
    public Dictionary<string, string> MoreOptions { get; } = [];

    /// <summary>
    /// A seed for runs that must repeat: for the server's chance, and with it a directly started scene gets each answer
    /// in the very next frame. None = nothing repeats.
    /// </summary>
    public int? Seed { get; init; }

    /// <summary>The server's time, in UTC. Tests replace it to move time.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;

    protected override void End() => Stop();

    /// <summary>
    /// Starts the server. After a <see cref="Stop"/> it goes on with the stored accounts, as a restarted server does.
    /// </summary>
    public void Start()
    {
        var (content, files) = reading.Result;
        var options = new ServerOptions
        {
            Files = files, ContentAddress = content.Address, AllowCheats = AllowCheats, Seed = Seed, Clock = Clock,
            ServiceState = ServiceState, MoreOptions = MoreOptions,
        };
        var server = core = new(options);
        server.Start();
        endpoints = new(server, MemoryCarrier.Common, ClientSession.EntryPort, options.GamePort);
        WebRoutes.Add(ServerCarrier.Local, (request, abort) =>
        {
            var address = new Uri(request.Address);
            if (address.Host != ContentHost)
                return server.AppInfo.Answer(
                    request.Method, address.AbsolutePath, address.Query, request.Body, new(HasGone: abort));
            var reply = content.Answer(address.AbsolutePath, request.Headers.GetValueOrDefault("Range"));
            return Task.FromResult(reply.ToAnswer());
        });
        ClientTransport_LocalServer.Server = AnswerDirectly(server);
        BuiltInServer.HasAccount = server.HasAccount;
    }

    static (ContentFiles, ServerFiles) ReadFiles()
    {
        var bundles = Path.Combine(Folders.Package, "ContentBundles");
        return (new(bundles, $"{ServerCarrier.Local}://{ContentHost}"), ServerFiles.OfProgram(Folders.Package));
    }

    /// <summary>Opens a connection for scenes that are started directly, without the login scene.</summary>
    Action<AnyPacket> AnswerDirectly(GameServerCore server)
    {
        ServerConnection? connection = null;
        return request =>
        {
            connection ??= server.Open(
                Endpoint.Game, new ServerTransport_LocalServer().SendPacket, static _ => { }, directStart: true);
            var answered = server.Post(connection, request);
            if (Seed is not null) answered.Wait();
        };
    }

    public void Stop()
    {
        ClientTransport_LocalServer.Server = null;
        BuiltInServer.HasAccount = null;
        WebRoutes.Remove(ServerCarrier.Local);
        endpoints?.Dispose();
        core?.Dispose();
        endpoints = null;
        core = null;
    }
}
