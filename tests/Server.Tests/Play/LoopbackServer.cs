/*
 * Runs a real StandaloneServer in a temporary folder, so that tests can reach it over the network.
 * The constructor writes the settings, packs the content and starts the server, whose description
 * then yields the fingerprint that Carrier and Web check. SignIn gets its token from the web
 * service and goes on through the entry port. Restart keeps folder, content and ports; Dispose
 * removes the folder.
 */
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Velmora.NetLink;

namespace Velmora.Server.Tests;

/// <summary>The stand-alone server on free ports of this machine, with a client for its web services.</summary>
public sealed class LoopbackServer : IDisposable
{
    readonly string content;
    StandaloneServer server;
    readonly int[] ports = FreePorts(3);

    public LoopbackServer()
    {
        // The property names become the keys of settings.json. Ports and Folder are ready here,
        // because initializers run before the constructor's body.
        var settings = new { EntryPort, GamePort, WebPort = ports[2], SlowRequestMilliseconds = 60_000 };
        File.WriteAllText(Path.Combine(Folder, "settings.json"), JsonSerializer.Serialize(settings));
        content = PackContent(Folder);
        server = new(Folder, content);

        Carrier = new TlsCarrier { Fingerprint = Fingerprint };
        var handler = new HttpClientHandler
        {
            ServerCertificateCustomValidationCallback =
                (_, shown, _, _) => ServerCertificate.FingerprintOf(shown!) == Fingerprint,
        };
        Web = new(handler) { BaseAddress = new($"https://localhost:{ports[2]}") };
    }

    public async Task Restart()
    {
        // The old server must be gone first, as the new one uses the same ports and folder.
        await server.DisposeAsync();
        server = new(Folder, content);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("alone").FullName;
    public string Description => server.Description;
    /// <summary>
    /// Takes the text between the last two quotation marks: a description ending in "AB" splits
    /// into a last part that is empty and AB before it.
    /// </summary>
    public string Fingerprint => Description.Split('"')[^2];
    public int EntryPort => ports[0];
    public int GamePort => ports[1];
    public ICarrier Carrier { get; }
    public HttpClient Web { get; }

    internal RemoteClient SignIn(string country = "", string email = "", string device = "") =>
        RemoteClient.SignIn(Carrier, EntryPort, TokenOf, country: country, email: email, device: device);

    internal string TokenOf(string device)
    {
        var text = Web.GetStringAsync($"/Service/Login?{TestServer.Program}&DeviceID={device}").Result;
        return JsonDocument.Parse(text).RootElement.GetProperty("Token").GetString()!;
    }

    public void Dispose()
    {
        Web.Dispose();
        server.DisposeAsync().AsTask().Wait();
        // Pooled connections can hold the database files open, which may stop the folder from
        // being deleted.
        Microsoft.Data.Sqlite.SqliteConnection.ClearAllPools();
        Directory.Delete(Folder, true);
    }

    static int[] FreePorts(int count)
    {
        // Port 0 lets the system choose. All listeners are open together before any stops, so the
        // ports differ from each other.
        var listeners = Enumerable.Range(0, count).Select(_ => new TcpListener(IPAddress.Loopback, 0)).ToList();
        foreach (var listener in listeners) listener.Start();
        int[] ports = [.. listeners.Select(l => ((IPEndPoint)l.LocalEndpoint).Port)];
        foreach (var listener in listeners) listener.Stop();
        return ports;
    }

    /// <summary>Packs the content that the server needs of a built program.</summary>
    internal static string PackContent(string home)
    {
        var source = TestServer.Content;
        var target = Path.Combine(home, "content");
        // This also creates the target folder, which the copy below needs.
        var packed = Directory.CreateDirectory(Path.Combine(target, "ContentBundles")).FullName;
        const string Tables = "exampleproject_data";
        var files =
            from file in Directory.GetFiles(Path.Combine(source, "bundles", Tables))
            select (Path.GetFileName(file), File.ReadAllBytes(file));
        Bundle.Pack(Path.Combine(packed, Tables), Tables, [.. files]);
        File.Copy(Path.Combine(source, "server.json"), Path.Combine(target, "server.json"));
        File.WriteAllText(Path.Combine(packed, "bundleInfo.txt"), "{}");
        return target;
    }
}
