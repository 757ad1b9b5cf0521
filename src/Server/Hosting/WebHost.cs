/*
 * Runs a Kestrel HTTPS server that is already listening when the constructor returns. A new
 * connection goes through Greet, which takes a place from the quota, then through TLS, and its
 * requests reach Answer. Answer sends paths under the content prefix to ContentFiles and hands
 * other requests, with their body read whole, to AppInfo. The connection's place goes back to the
 * quota when the connection ends, not after a single request.
 */
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>Serves the web services and the content files over HTTPS.</summary>
sealed class WebHost : IAsyncDisposable
{
    public const string Content = "/content";
    /// <summary>
    /// In bytes: 16 &lt;&lt; 10 is 16,384. The request buffer gets twice that, 32,768, which is
    /// also Kestrel's default limit for all headers together; Kestrel refuses to start with a
    /// buffer smaller than that limit.
    /// </summary>
    const int LongestQuestion = 16 << 10;

    /// <summary>How long the end waits for open requests. A download that is cut off goes on after a restart.</summary>
    static readonly TimeSpan shutdownTime = TimeSpan.FromSeconds(1);

    readonly WebApplication app;
    readonly Quota connections;
    readonly AppInfo services;
    readonly ContentFiles files;

    public WebHost(
        int port, X509Certificate2 certificate, Quota connections, AppInfo services, ContentFiles files)
    {
        (this.connections, this.services, this.files) = (connections, services, files);
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.Services.Configure<HostOptions>(static host => host.ShutdownTimeout = shutdownTime);
        builder.WebHost.UseKestrelHttpsConfiguration().ConfigureKestrel(server =>
        {
            server.Limits.MaxRequestBodySize = LongestQuestion;
            server.Limits.MaxRequestBufferSize = LongestQuestion * 2;
            server.ListenAnyIP(port, at =>
            {
                // One request at a time, so that the limit of connections also bounds what waits for an answer.
                at.Protocols = HttpProtocols.Http1;
                // Added before UseHttps, so Greet sees the raw connection and can drop it before
                // any work on the TLS handshake.
                at.Use(next => connection => Greet(connection, next));
                at.UseHttps(certificate);
            });
        });
        app = builder.Build();
        app.Run(Answer);
        app.Start();
    }

    public Task WaitForEnd() => app.WaitForShutdownAsync();
    public ValueTask DisposeAsync() => app.DisposeAsync();

    async Task Greet(ConnectionContext connection, ConnectionDelegate next)
    {
        var from = RemoteNetwork.Of(connection.RemoteEndPoint);
        // Nothing was taken on this path, so it must return without giving a place back.
        if (!connections.TryTake(from))
        {
            connection.Abort();
            return;
        }
        // The finally block returns the place even when the connection ends with an exception;
        // otherwise the network would lose it for good.
        try { await next(connection); }
        finally { connections.GiveBackLater(from); }
    }

    /// <summary>
    /// Matches whole path segments: "/content/a.bin" leaves "/a.bin" for SendFile, while
    /// "/contents" goes to Serve.
    /// </summary>
    Task Answer(HttpContext context) =>
        context.Request.Path.StartsWithSegments(Content, out var rest)
            ? SendFile(context, rest.Value ?? "")
            : Serve(context);

    async Task Serve(HttpContext context)
    {
        var request = context.Request;
        var body = new MemoryStream();
        // Kestrel makes this read throw when the body is longer than LongestQuestion, which bounds
        // the memory held here.
        await request.Body.CopyToAsync(body, context.RequestAborted);
        var answer = await services.Answer(
            request.Method, request.Path.Value ?? "", request.QueryString.Value ?? "", body.ToArray(),
            new(new(context.Connection.RemoteIpAddress!), context.RequestAborted));
        context.Response.StatusCode = answer.Status;
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = answer.Body.Length;
        await context.Response.Body.WriteAsync(answer.Body, context.RequestAborted);
    }

    async Task SendFile(HttpContext context, string path)
    {
        var response = context.Response;
        // A range counts only if the header has exactly one value; with none or several, null is
        // passed.
        var reply = files.Answer(path, context.Request.Headers.Range is [{ } range] ? range : null);
        response.StatusCode = HttpMethods.IsGet(context.Request.Method)
            ? reply.Status
            : StatusCodes.Status405MethodNotAllowed;
        // The last position is inclusive: start 100, length 50 and size 1000 give "bytes
        // 100-149/1000".
        if (response.StatusCode == StatusCodes.Status206PartialContent)
            response.Headers.ContentRange = $"bytes {reply.Start}-{reply.Start + reply.Length - 1}/{reply.Size}";
        // Errors, including the 405 for methods other than GET, end here without a body.
        if (response.StatusCode >= 400) return;
        response.ContentLength = reply.File == "" ? reply.Text.Length : reply.Length;
        // An empty File means that the reply is its Text; otherwise the given span of the file is
        // sent.
        if (reply.File == "") await response.WriteAsync(reply.Text, context.RequestAborted);
        else await response.SendFileAsync(reply.File, reply.Start, reply.Length, context.RequestAborted);
    }
}
