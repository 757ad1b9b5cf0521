using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;

namespace Velmora.Startup.Tests;

/// <summary>
/// Serves files over the network as a delivery server does, whole or from a byte on, and as badly as a test wants.
/// </summary>
public sealed partial class FileServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public FileServer()
    {
        listener.Start();
        Address = $"http://{listener.LocalEndpoint}";
        _ = Listen();
    }

    public string Address { get; }

    /// <summary>The files by path, as in "patch/ui".</summary>
    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>The requests in their order: each path with what stands behind it.</summary>
    public ConcurrentQueue<string> Asked { get; } = [];

    /// <summary>How many bytes of the next answers go out before the line is cut.</summary>
    public Queue<int> Cuts { get; } = [];

    /// <summary>The answer to everything while it is set; none = the files are served.</summary>
    public string? Refusal { get; set; }

    public void Add(string path, string text) => Files[path] = Encoding.UTF8.GetBytes(text);

    async Task Listen()
    {
        try { while (true) _ = Serve(await listener.AcceptTcpClientAsync()); }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { }
    }

    async Task Serve(TcpClient client)
    {
        using var own = client;
        var line = client.GetStream();
        var (head, body) = Answer(await ReadRequest(line));
        try
        {
            await line.WriteAsync(Encoding.ASCII.GetBytes(head + "Connection: close\r\n\r\n"));
            await line.WriteAsync(body);
        }
        catch (IOException) { }      // the client has had enough
    }

    (string Head, ReadOnlyMemory<byte> Body) Answer(string request)
    {
        lock (Files)
        {
            var address = request.Split(' ')[1].TrimStart('/');
            Asked.Enqueue(address);
            if (Refusal is not null) return (Refusal, default);
            if (!Files.TryGetValue(address.Split('?')[0], out var file))
                return ("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n", default);

            int from = Range().Match(request) is { Success: true } range ? int.Parse(range.Groups[1].ValueSpan) : 0;
            var rest = file.AsMemory(from);
            var head = $"HTTP/1.1 {(from > 0 ? "206 Partial Content" : "200 OK")}\r\nContent-Length: {rest.Length}\r\n";
            return (head, Cuts.TryDequeue(out int cut) ? rest[..Math.Min(cut, rest.Length)] : rest);
        }
    }

    static async Task<string> ReadRequest(NetworkStream line)
    {
        var text = new StringBuilder();
        var buffer = new byte[4096];
        while (!text.ToString().Contains("\r\n\r\n"))
        {
            int count = await line.ReadAsync(buffer);
            if (count == 0) break;
            text.Append(Encoding.ASCII.GetString(buffer, 0, count));
        }
        return text.ToString();
    }

    [GeneratedRegex(@"bytes=(\d+)-")]
    private static partial Regex Range();

    public void Dispose() => listener.Dispose();
}
