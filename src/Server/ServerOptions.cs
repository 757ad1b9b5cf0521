namespace Velmora.Server;

/// <summary>With what a server starts.</summary>
public sealed class ServerOptions
{
    /// <summary>Where the accounts lie.</summary>
    public string DataFolder { get; init; } = Folders.Persistent;

    public required ServerFiles Files { get; init; }

    /// <summary>True UTC, unless somebody tests how time goes by.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;

    // ---- rules that can be switched ----

    /// <summary>Only heroes that the player has won may fight.</summary>
    public bool StartOneCharacter { get; init; } = true;

    /// <summary>What an advertisement pays for can be had.</summary>
    public bool Ads { get; init; } = true;

    /// <summary>Developers' commands are carried out.</summary>
    public bool AllowCheats { get; init; }

    // ---- what clients are told before they play ----

    /// <summary>Where they play; "local" = within this program.</summary>
    public string PublicAddress { get; init; } = "local";
    public ushort GamePort { get; init; } = 8010;

    /// <summary>"OK", "UpdateRecommand", "ForceUpdate" or "ServerDown".</summary>
    public string ServiceState { get; init; } = "OK";
    public string ZoneCode { get; init; } = "LO";

    /// <summary>Where an update is to be had.</summary>
    public string MarketLink { get; init; } = "";

    /// <summary>Where content is to be fetched; clients that bring theirs don't ask.</summary>
    public string ContentAddress { get; init; } = "";
}
