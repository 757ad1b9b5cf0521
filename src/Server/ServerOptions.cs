namespace Velmora.Server;

/// <summary>The server's configuration.</summary>
public sealed class ServerOptions
{
    /// <summary>The folder of the account store.</summary>
    public string DataFolder { get; init; } = Folders.Persistent;

    public required ServerFiles Files { get; init; }

    /// <summary>UTC. Tests replace it to move time.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;

    /// <summary>With one, all that the server draws by chance repeats. For measuring only.</summary>
    public int? Seed { get; init; }

    // ---- rules that can be switched ----

    /// <summary>Rewards for watching ads are available.</summary>
    public bool Ads { get; init; } = true;

    /// <summary>Accepts CHEAT_REQ.</summary>
    public bool AllowCheats { get; init; }

    // ---- what clients are told before they play ----

    /// <summary>The game server's address; "local" = inside this program.</summary>
    public string PublicAddress { get; init; } = "local";
    public ushort GamePort { get; init; } = 8010;

    /// <summary>"OK", "UpdateRecommand", "ForceUpdate" or "ServerDown".</summary>
    public string ServiceState { get; init; } = "OK";
    public string ZoneCode { get; init; } = "LO";

    /// <summary>Options of the app-information service beside those that the game reads.</summary>
    public IReadOnlyDictionary<string, string> MoreOptions { get; init; } = new Dictionary<string, string>();

    /// <summary>Where players download an update.</summary>
    public string MarketLink { get; init; } = "";

    /// <summary>Where clients download content, unless it came with them.</summary>
    public string ContentAddress { get; init; } = "";
}
