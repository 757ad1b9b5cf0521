/*
 * Builds a complete network server in its constructor: settings and certificate from the data
 * folder, then the core, the two game endpoints and the web host, which share one certificate. The
 * order matters, because the core needs the address of the content files, and the endpoints and
 * the web host need the core. A caller can then show Description, await WaitForEnd and dispose the
 * object, which takes the parts down in reverse.
 */
using System.Security.Cryptography.X509Certificates;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>The stand-alone server: players connect over the network, with TLS.</summary>
public sealed class AloneServer : IAsyncDisposable
{
    /// <summary>Limits for clients, far above what the game needs.</summary>
    static readonly LinkLimits limits = new() { LongestMessage = 1 << 20, MessagesPerSecond = 30 };

    readonly GameServerCore core;
    readonly Endpoints endpoints;
    readonly WebHost web;

    /// <param name="folder">Keeps accounts, settings and certificate.</param>
    /// <param name="content">The content that came with the program.</param>
    public AloneServer(string folder, string content)
    {
        Directory.CreateDirectory(folder);
        var settings = AloneSettings.Load(folder);
        // An empty setting means the server's own server.pfx, which is loaded or made. A file
        // named in the settings is opened with a null password, so one that needs a password makes
        // the constructor throw.
        var certificate = settings.Certificate == ""
            ? ServerCertificate.LoadOrMake(Path.Combine(folder, "server.pfx"))
            : X509CertificateLoader.LoadPkcs12FromFile(settings.Certificate, null);
        var webAddress = $"https://{settings.Address}:{settings.WebPort}";
        var files = new ContentFiles(Path.Combine(content, "ContentBundles"), webAddress + WebHost.Content);

        core = new(new()
        {
            DataFolder = folder, Files = ServerFiles.OfProgram(content), PublicAddress = settings.Address,
            GamePort = settings.GamePort,
            ServiceState = settings.ServiceState, MarketLink = settings.MarketLink, ContentAddress = files.Address,
        });
        core.Start();
        endpoints =
            new(core, new TlsCarrier { Certificate = certificate }, settings.EntryPort, settings.GamePort, limits);
        web = new(settings.WebPort, certificate, core.AppInfo, files);
        Description = $"""
            Players find this server with these settings in their ZURAdminSetting:
              "appInfoAddress": "{webAddress}/", "serverFingerprint": "{ServerCertificate.FingerprintOf(certificate)}"
            """;
        if (settings.EntryPort != ClientSession.EntryPort) Description += PortWarning(settings.EntryPort);
    }

    static string PortWarning(ushort port) =>
        $"\nWarning: EntryPort is {port}, but the game connects only to port {ClientSession.EntryPort}. "
        + $"Players can't get in unless that port is forwarded to {port}.";

    /// <summary>The start message for the operator.</summary>
    public string Description { get; }

    /// <summary>Ends when the process is asked to shut down.</summary>
    public Task WaitForEnd() => web.WaitForEnd();

    public async ValueTask DisposeAsync()
    {
        // Both listeners go before the core that answers their requests, so that neither is left
        // calling a disposed core.
        await web.DisposeAsync();
        endpoints.Dispose();
        core.Dispose();
    }
}
