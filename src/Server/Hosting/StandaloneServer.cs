using System.Data.Common;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>The stand-alone server: players connect over the network, with TLS.</summary>
public sealed class StandaloneServer : IAsyncDisposable
{
    /// <summary>The limits for clients, far above what the game needs. A school may play behind one address.</summary>
    readonly LinkLimits limits = new()
    {
        LongestMessage = 1 << 20, MessagesPerSecond = 30, Sessions = new(each: 100, inAll: 1000),
        Memory = new(each: 32 << 20, inAll: 128 << 20),
    };

    /// <summary>How many connections may be open, with those to the web services.</summary>
    readonly Quota connections = new(each: 200, inAll: 2000);

    readonly GameServerCore core;
    readonly Endpoints endpoints;
    readonly WebHost web;

    /// <param name="folder">Keeps accounts, settings and certificate.</param>
    /// <param name="content">The content that came with the program.</param>
    /// <exception cref="InvalidDataException">Names the file that can't be used, and why.</exception>
    public StandaloneServer(string folder, string content)
    {
        folder = Directory.CreateDirectory(folder).FullName;
        var settings = StandaloneSettings.Load(folder);
        bool hasLostCertificate = settings.Certificate == ""
            && !File.Exists(OwnCertificate(folder)) && File.Exists(SingleDBVelmora.FileIn(folder));
        var certificate = ReadCertificate(settings, folder);
        var webAddress = $"https://{settings.Address}:{settings.WebPort}";
        var files = new ContentFiles(Path.Combine(content, "ContentBundles"), webAddress + WebHost.Content);

        core = new(new()
        {
            DataFolder = folder, Files = ServerFiles.OfProgram(content), PublicAddress = settings.Address,
            GamePort = settings.GamePort, ContentAddress = files.Address,
            ServiceState = settings.ServiceState, MarketLink = settings.MarketLink,
            SlowRequest = TimeSpan.FromMilliseconds(settings.SlowRequestMilliseconds),
        });
        connections.Refused += from => core.Log.Warn(from, "A connection too many was closed");
        core.Start();
        OpenStore(core, folder);
        var carrier = new TlsCarrier { Certificate = certificate, Connections = connections };
        endpoints = new(core, carrier, settings.EntryPort, settings.GamePort, limits);
        web = new(settings.WebPort, certificate, connections, core.AppInfo, files);
        Description = StartMessage.For(settings, folder, webAddress, certificate, hasLostCertificate);
    }

    static string OwnCertificate(string folder) => Path.Combine(folder, "server.pfx");

    static X509Certificate2 ReadCertificate(StandaloneSettings settings, string folder)
    {
        var own = OwnCertificate(folder);
        var file = settings.Certificate == "" ? own : Path.GetFullPath(settings.Certificate);
        try
        {
            if (file == own) return ServerCertificate.LoadOrMake(file);
            if (Directory.Exists(file)) throw new IOException("it is a folder");
            if (!File.Exists(file)) throw new FileNotFoundException("there is no such file");
            var certificate = X509CertificateLoader.LoadPkcs12FromFile(file, null);
            return certificate.HasPrivateKey ? certificate : throw new CryptographicException("it has no private key");
        }
        catch (Exception e) when (e is CryptographicException || e.IsFileError())
        {
            throw new InvalidDataException($"The certificate {file} can't be used: {e.Message}", e);
        }
    }

    /// <summary>
    /// Opens the account store before the first player comes, so that the operator learns what is wrong with it.
    /// </summary>
    static void OpenStore(GameServerCore core, string folder)
    {
        try
        {
            core.Ask(() =>
            {
                core.OpenDesk().World.Store.CreateTable();
                return true;
            }).GetAwaiter().GetResult();
        }
        catch (Refusal) { throw new InvalidDataException($"Another server is using the folder {folder}"); }
        catch (Exception e) when (e is DbException or TooNewException)
        {
            var file = SingleDBVelmora.FileIn(folder);
            throw new InvalidDataException($"The accounts in {file} can't be used: {FileTroubles.InWords(e)}", e);
        }
    }

    /// <summary>The start message for the operator.</summary>
    public string Description { get; }

    /// <summary>A task that ends when the process is asked to shut down.</summary>
    public Task WaitForEnd() => web.WaitForEnd();

    public async ValueTask DisposeAsync()
    {
        await web.DisposeAsync();
        endpoints.Dispose();
        core.Dispose();
    }
}
