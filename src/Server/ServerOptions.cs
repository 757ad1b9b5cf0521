namespace Velmora.Server;

/// <summary>The server's configuration.</summary>
public sealed class ServerOptions
{
    /// <summary>The folder of the account store.</summary>
    public string DataFolder { get; init; } = Folders.Persistent;

    public required ServerFiles Files { get; init; }

    /// <summary>The server's time, in UTC. Tests replace it to move time.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;

    /// <summary>A seed that makes the server's random draws repeat; none = they differ. For measuring only.</summary>
    public int? Seed { get; init; }

    /// <summary>Requests that are done in less time are not logged. Developers want to see all.</summary>
    public TimeSpan SlowRequest { get; init; } = TimeSpan.Zero;

    // ---- rules that can be switched ----

    /// <summary>Whether players can get rewards for watching ads.</summary>
    public bool Ads { get; init; } = true;

    /// <summary>Whether the server carries out the developers' cheats (CHEAT_REQ).</summary>
    public bool AllowCheats { get; init; }

    // ---- what clients are told before they play ----

    /// <summary>The game server's address; "local" = inside this program.</summary>
    public string PublicAddress { get; init; } = "local";
    public ushort GamePort { get; init; } = 8010;

    /// <summary>The service state during maintenance.</summary>
    public const string Closed = "ServerDown";

    /// <summary>What players are told who want to come in: "OK", "UpdateRecommand" or "ServerDown".</summary>
    public string ServiceState { get; init; } = "OK";

    /// <summary>Whether players can come in. During maintenance nobody can.</summary>
    public bool IsOpen => ServiceState != Closed;

    public string ZoneCode { get; init; } = "LO";

    /// <summary>The options of the app-information service beside those that the game reads.</summary>
    public IReadOnlyDictionary<string, string> MoreOptions { get; init; } = new Dictionary<string, string>();

    /// <summary>The address where players download an update.</summary>
    public string MarketLink { get; init; } = "";

    /// <summary>The address from which clients download content, unless it came with them; empty = from none.</summary>
    public string ContentAddress { get; init; } = "";
}
