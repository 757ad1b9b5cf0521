/*
 * Puts together the text that the operator reads after a start. For begins with the data folder
 * and the two settings that the game needs, then appends a paragraph for each condition that
 * applies, so several can appear together. The helpers only build text, and the fingerprint is
 * taken from the certificate that the caller passes in.
 */
using System.Security.Cryptography.X509Certificates;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>What the operator reads when the server has started: how players find it, and what would keep them out.</summary>
static class StartMessage
{
    const string ClientSettings = "content/package/ZURAdminSetting.jsonc";

    /// <summary>
    /// Starts with a line break, like the other additions, because the raw string in For ends
    /// without one.
    /// </summary>
    const string NewCertificate =
        "\nWarning: server.pfx was missing, so the server has a new certificate. Players who know the old one can't get "
        + "in until they have these settings, or until the old file is back.";

    /// <param name="webAddress">The address of the web services.</param>
    /// <param name="hasLostCertificate">Players have been here whose games know another certificate.</param>
    public static string For(
        StandaloneSettings settings, string folder, string webAddress, X509Certificate2 certificate,
        bool hasLostCertificate)
    {
        var message = $"""
            This server keeps its accounts and settings in {folder}
            The game finds it when it is published with these settings in {ClientSettings}:
              "appInfoAddress": "{webAddress}/", "serverFingerprint": "{ServerCertificate.FingerprintOf(certificate)}"
            """;
        if (Folders.Below(Folders.OfUser, folder) is not null) message += InPlayersFolder();
        if (settings.ServiceState == ServerOptions.Closed) message += ForMaintenance(folder);
        // The caller has to find this out before it loads the certificate, because loading makes a
        // missing server.pfx anew and so hides the loss.
        if (hasLostCertificate) message += NewCertificate;
        // An Address that gives no valid URI only skips this hint, as TryCreate returns false
        // instead of throwing.
        if (Uri.TryCreate(webAddress, UriKind.Absolute, out var uri) && uri.IsLoopback)
            message += OnlyThisMachine(settings.Address, folder);
        if (settings.EntryPort != ClientSession.EntryPort) message += OtherPort(settings.EntryPort);
        return message;
    }

    static string InPlayersFolder() =>
        "\nWarning: its folder is inside the player's, and lost when that is deleted or replaced. End the server and "
        + $"move its folder to {ServerFolder.Beside(Folders.OfUser)}: there it goes on.";

    static string ForMaintenance(string folder) =>
        $"\nIt is closed for maintenance until ServiceState in {StandaloneSettings.FileIn(folder)} is \"OK\" again.";

    static string OnlyThisMachine(string address, string folder) =>
        $"\nOnly players on this machine reach it at {address}. For all others, write this machine's name or IP address "
        + $"as Address into {StandaloneSettings.FileIn(folder)}, and start the server again.";

    static string OtherPort(ushort port) =>
        $"\nWarning: EntryPort is {port}, but the game connects only to port {ClientSession.EntryPort}. "
        + $"Players can't get in unless that port is forwarded to {port}.";
}
