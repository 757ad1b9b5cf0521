using System.Text.Json;

namespace Velmora.Server;

/// <summary>
/// The stand-alone server's "settings.json", in its data folder. The first start writes the defaults.
/// </summary>
public sealed class StandaloneSettings
{
    /// <summary>The host name or IP address at which players reach this machine.</summary>
    public string Address { get; init; } = "localhost";

    /// <summary>The ports of the entry server, the game server, and the web services with the content files.</summary>
    public ushort EntryPort { get; init; } = ClientSession.EntryPort;
    public ushort GamePort { get; init; } = 8010;
    public ushort WebPort { get; init; } = 8011;

    /// <summary>
    /// The file of a certificate with its key (PKCS #12, no password: the
    /// file's rights protect it). Without one the server makes its own.
    /// </summary>
    public string Certificate { get; init; } = "";

    /// <summary>
    /// "OK"; "UpdateRecommand" = players are told that there is something new at the market link; "ServerDown" = nobody
    /// comes in. Players with another version than the server's must always update first.
    /// </summary>
    public string ServiceState { get; init; } = "OK";

    /// <summary>The address where players get an update.</summary>
    public string MarketLink { get; init; } = "";

    /// <summary>The terminal names requests that take at least as many milliseconds; 0 = all.</summary>
    public int SlowRequestMilliseconds { get; init; } = 100;

    const string OffersUpdate = "UpdateRecommand";
    static readonly string[] states = ["OK", OffersUpdate, ServerOptions.Closed];

    static readonly JsonSerializerOptions form = new()
    {
        WriteIndented = true,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };

    public static string FileIn(string folder) => Path.Combine(Path.GetFullPath(folder), "settings.json");

    /// <exception cref="InvalidDataException">Names the file and the mistake.</exception>
    public static StandaloneSettings Load(string folder)
    {
        var file = FileIn(folder);
        if (!File.Exists(file)) File.WriteAllText(file, JsonSerializer.Serialize(new StandaloneSettings(), form));
        StandaloneSettings settings;
        try { settings = JsonSerializer.Deserialize<StandaloneSettings>(File.ReadAllText(file), form) ?? new(); }
        catch (JsonException e) { throw new InvalidDataException($"{file}: {e.Message}", e); }
        return settings.FindMistake() is { } mistake ? throw new InvalidDataException($"{file}: {mistake}") : settings;
    }

    string? FindMistake()
    {
        if (!states.Contains(ServiceState))
            return $"ServiceState is \"{ServiceState}\", but can only be {string.Join(" or ", states)}";
        if (ServiceState == OffersUpdate && MarketLink == "")
            return $"ServiceState \"{OffersUpdate}\" offers players an update, but MarketLink doesn't say where it is";
        return null;
    }
}
