using System.Collections.Concurrent;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmora.Engine;

/// <summary>Answers one request. It runs on any thread but the main one.</summary>
public delegate Task<WebAnswer> WebServer(WebRequest request, CancellationToken abort);

/// <summary>
/// Routes requests by their scheme:
/// http and https to the network, a path or "file:" to the package, others to the handler registered for them.
/// </summary>
public static class WebRoutes
{
    static readonly ConcurrentDictionary<string, WebServer> builtIn = new();

    /// <summary>The SHA-256 of a self-signed server certificate that is trusted.</summary>
    public static string KnownCertificate { get; set; } = "";

    /// <exception cref="UntrustedServerException">The certificate is not trusted.</exception>
    internal static bool Trusts(object sender, X509Certificate? shown, X509Chain? chain, SslPolicyErrors errors)
    {
        if (errors == SslPolicyErrors.None) return true;
        var fingerprint = shown?.GetCertHashString(HashAlgorithmName.SHA256);
        bool isKnown =
            KnownCertificate != "" && KnownCertificate.Equals(fingerprint, StringComparison.OrdinalIgnoreCase);
        return isKnown ? true : throw new UntrustedServerException(shown);
    }

    /// <summary>Lets a server inside this program answer addresses such as "local://admin/login".</summary>
    public static void Add(string scheme, WebServer server) => builtIn[scheme] = server;
    public static void Remove(string scheme) => builtIn.TryRemove(scheme, out _);

    /// <summary>Whether an address leads to the network, and nobody inside this program answers it.</summary>
    internal static bool IsOfWeb(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && !uri.IsFile && !builtIn.ContainsKey(uri.Scheme);

    internal static Task<WebAnswer> Answer(WebRequest request, CancellationToken abort)
    {
        if (!Uri.TryCreate(request.Address, UriKind.Absolute, out var address))
            throw new UriFormatException($"\"{request.Address}\" is no address");
        if (builtIn.TryGetValue(address.Scheme, out var server)) return server(request, abort);
        return address.IsFile ? ReadPackage(address.LocalPath, abort) : AskWeb(request, address, abort);
    }

    static async Task<WebAnswer> AskWeb(WebRequest request, Uri address, CancellationToken abort)
    {
        using var message = new HttpRequestMessage(new(request.Method), address);
        if (request.Body is not null) message.Content = new ByteArrayContent(request.Body);
        foreach (var (name, value) in request.Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);

        using var answer = await Network.Client.SendAsync(message, abort);
        return new((int)answer.StatusCode, await answer.Content.ReadAsByteArrayAsync(abort));
    }

    /// <summary>Reads a file of the package only: the address may be untrusted.</summary>
    static async Task<WebAnswer> ReadPackage(string path, CancellationToken abort)
    {
        if (Folders.Below(Folders.Package, path) is null) return new(403, "");
        return File.Exists(path) ? new(200, await File.ReadAllBytesAsync(path, abort)) : new(404, "");
    }

    /// <summary>
    /// The client for the network. It is set up at the first request,
    /// since who plays with the server inside this program needs none.
    /// </summary>
    static class Network
    {
        public static readonly HttpClient Client = new(new SocketsHttpHandler
        {
            PooledConnectionLifetime = TimeSpan.FromMinutes(5), UseCookies = false,
            SslOptions = { RemoteCertificateValidationCallback = Trusts },
        })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };
    }
}
