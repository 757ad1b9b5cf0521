using System.Net.Http.Headers;

namespace Velmora.Engine;

/// <summary>
/// A streamed response, for files of any size. Routed by <see cref="WebRoutes"/>; usable from any thread.
/// </summary>
public sealed class WebStream : IDisposable
{
    static readonly HttpClient following = NewClient(true), straight = NewClient(false);

    readonly IDisposable? owner;

    WebStream(int status, Stream body, long? length, IDisposable? owner = null) =>
        (Status, Body, Length, this.owner) = (status, body, length, owner);

    public int Status { get; }
    public Stream Body { get; }

    /// <summary>How many bytes the server announces; null when it does not say.</summary>
    public long? Length { get; }

    /// <summary>The address to which a redirect leads; empty for all other answers.</summary>
    public string Location { get; private init; } = "";

    /// <param name="range">The first and the last byte to read; null = the whole file.</param>
    /// <param name="follows">Redirects are followed. If not, one is returned as the answer.</param>
    public static async Task<WebStream> Open(
        string address, (long First, long Last)? range, bool follows, CancellationToken abort)
    {
        var header = range is { } r ? new RangeHeaderValue(r.First, r.Last) : null;
        if (!WebRoutes.IsOfWeb(address))
        {
            var request = new WebRequest(address);
            if (header is not null) request.Headers["Range"] = header.ToString();
            var (status, bytes) = await WebRoutes.Answer(request, abort);
            return new(status, new MemoryStream(bytes), bytes.Length);
        }

        using var message = new HttpRequestMessage(HttpMethod.Get, address) { Headers = { Range = header } };
        var client = follows ? following : straight;
        var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, abort);
        var body = await answer.Content.ReadAsStreamAsync(abort);
        return new((int)answer.StatusCode, body, answer.Content.Headers.ContentLength, answer)
        {
            Location = answer.Headers.Location?.OriginalString ?? "",
        };
    }

    public void Dispose()
    {
        Body.Dispose();
        owner?.Dispose();
    }

    static HttpClient NewClient(bool follows) => new(new SocketsHttpHandler
    {
        AllowAutoRedirect = follows,
        UseProxy = false,
        UseCookies = false,
        MaxConnectionsPerServer = 10,
        PooledConnectionIdleTimeout = TimeSpan.FromSeconds(5),
        SslOptions = { RemoteCertificateValidationCallback = WebRoutes.Trusts },
    })
    { Timeout = Timeout.InfiniteTimeSpan };
}
