/*
 * Starts the stand-alone server on free local ports with a temporary folder, and lets three
 * clients come to it over real connections. PackContent and settings.json must be in place before
 * the server is made. Each client gets a token from the web port, signs in at the entry port and
 * asks one question. At the end the server is disposed before its folder is deleted.
 */
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Velmora.NetLink;

namespace Velmora.Server.Tests;

public class AloneServerTests
{
    [Fact]
    public async Task Several_players_come_over_the_network()
    {
        var folder = Directory.CreateTempSubdirectory("alone").FullName;
        int[] ports = FreePorts(3);
        File.WriteAllText(Path.Combine(folder, "settings.json"), JsonSerializer.Serialize(new { EntryPort = ports[0], GamePort = ports[1], WebPort = ports[2] }));
        await using (var server = new AloneServer(folder, PackContent(folder)))
        {
            // Takes the last quoted piece of the description: a text like one "two" three splits
            // at the quotes into three pieces, and the second from the end is two.
            var fingerprint = server.Description.Split('"')[^2];
            // Accepts just the certificate whose fingerprint the server itself has described,
            // because it is not judged by the usual chain of authorities.
            using var web = new HttpClient(new HttpClientHandler { ServerCertificateCustomValidationCallback = (_, shown, _, _) => ServerCertificate.FingerprintOf(shown!) == fingerprint });
            // SignIn calls this with a device name and needs a plain string back, so the request
            // is waited for with Result.
            string TokenOf(string device)
            {
                var text = web.GetStringAsync($"https://localhost:{ports[2]}/Service/Login?AppCode=V&PublishCode=P&ServerSetCode=S&BuildType=B&Version=1&DeviceID={device}&MarketType=M&").Result;
                return JsonDocument.Parse(text).RootElement.GetProperty("Token").GetString()!;
            }

            var carrier = new TlsCarrier { Fingerprint = fingerprint };
            var players = Enumerable.Range(0, 3).Select(_ => RemoteClient.SignIn(carrier, ports[0], TokenOf)).ToList();
            foreach (var player in players) player.Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ());
            // Three different account numbers show that the clients did not end up sharing one
            // account.
            Assert.Equal(3, players.DistinctBy(p => p.Way.AccountUID).Count());
            Assert.Throws<IOException>(() => new RemoteClient(new TlsCarrier { Fingerprint = new('0', 64) }, ports[0]));
            // PackContent puts server.json into the content folder, so the file is there and is
            // still not handed out.
            Assert.Equal(HttpStatusCode.NotFound, (await web.GetAsync($"https://localhost:{ports[2]}/content/server.json")).StatusCode);
        }
        // Pooled connections keep the database files open after the server is gone, and on Windows
        // an open file cannot be deleted.
        Microsoft.Data.Sqlite.SqliteConnection.ClearAllPools();
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Port 0 lets the system choose. All listeners run at the same time before the ports are read,
    /// so no port comes twice, and they stop before returning so that the server can take the
    /// ports.
    /// </summary>
    static int[] FreePorts(int count)
    {
        var listeners = Enumerable.Range(0, count).Select(_ => new TcpListener(IPAddress.Loopback, 0)).ToList();
        foreach (var listener in listeners) listener.Start();
        int[] ports = [.. listeners.Select(l => ((IPEndPoint)l.LocalEndpoint).Port)];
        foreach (var listener in listeners) listener.Stop();
        return ports;
    }

    /// <summary>What the server needs of a built program.</summary>
    static string PackContent(string folder)
    {
        var (source, target) = (TestServer.Content, Path.Combine(folder, "content"));
        var packed = Directory.CreateDirectory(Path.Combine(target, "ContentBundles")).FullName;
        foreach (var bundle in (string[])["exampleproject_data", "exampleproject_localization"])
        {
            var from = Path.Combine(source, "bundles", bundle);
            Bundle.Pack(Path.Combine(packed, bundle), bundle, [.. Directory.GetFiles(from, "*", SearchOption.AllDirectories).Select(f => (Path.GetRelativePath(from, f).Replace('\\', '/'), File.ReadAllBytes(f)))]);
        }
        File.Copy(Path.Combine(source, "server.json"), Path.Combine(target, "server.json"));
        File.WriteAllText(Path.Combine(packed, "bundleInfo.txt"), "{}");
        return target;
    }
}
