/*
 * Keeps one Conversation going over a series of streams, in a background task that the constructor
 * starts. Run greets the server and lets Conversation carry messages until the stream breaks;
 * Recover then greets again with the last token and the count of received messages. Results go
 * into the news queue, which the caller polls with TryGetNews. Joined comes first, and a default
 * Error in it means success. After that, Offline and Online may alternate until Left.
 */
using System.Collections.Concurrent;

namespace Velmora.NetLink;

enum NewsKind { Joined, Left, Offline, Online, Message }

readonly record struct News(NewsKind Kind, LinkError Error = default, ReadOnlyMemory<byte> Message = default);

/// <summary>A client's session with a server, from join to leave, across reconnects.</summary>
sealed class Stay
{
    static readonly TimeSpan firstPause = TimeSpan.FromMilliseconds(100), longestPause = TimeSpan.FromSeconds(2);

    readonly ICarrier carrier;
    readonly string address;
    readonly int port;
    readonly LinkLimits limits;
    readonly ConcurrentQueue<News> news = new();
    readonly CancellationTokenSource gone = new();

    /// <summary>The token by which the server knows this session again when the client reconnects.</summary>
    ReadOnlyMemory<byte> token = new byte[Token.Size];

    public Stay(ICarrier carrier, string address, int port, ReadOnlyMemory<byte> userData, LinkLimits limits)
    {
        (this.carrier, this.address, this.port, this.limits) = (carrier, address, port, limits);
        // Run uses Conversation, so it must be set before the task starts.
        Conversation = new(limits, Receive);
        _ = Task.Run(() => Run(userData));
    }

    public Conversation Conversation { get; }

    public bool TryGetNews(out News next) => news.TryDequeue(out next);

    public void Leave()
    {
        // Carry does not watch gone, so queued messages and the Farewell frame can still go out on
        // a live stream. Cancelling only cuts a handshake short and keeps Recover from trying
        // again.
        Conversation.Leave(LinkFailure.Closed);
        gone.Cancel();
    }

    /// <summary>
    /// A message counts as received once it is queued, before the caller has taken it.
    /// </summary>
    Task Receive(ReadOnlyMemory<byte> message)
    {
        news.Enqueue(new(NewsKind.Message, Message: message));
        return Task.CompletedTask;
    }

    async Task Run(ReadOnlyMemory<byte> userData)
    {
        var (greeting, error) = await Greet(userData);
        news.Enqueue(new(NewsKind.Joined, error));
        while (greeting is { } connection)
        {
            if (await Conversation.Carry(connection.Stream, connection.Heard) is { } end)
            {
                news.Enqueue(new(NewsKind.Left, end));
                return;
            }
            news.Enqueue(new(NewsKind.Offline));
            (greeting, error) = await Recover();
            news.Enqueue(greeting is null ? new(NewsKind.Left, error) : new(NewsKind.Online));
        }
    }

    async Task<(Greeting?, LinkError)> Recover()
    {
        long end = Environment.TickCount64 + (long)limits.RecoveryTime.TotalMilliseconds;
        var pause = firstPause;
        while (Environment.TickCount64 < end && !gone.IsCancellationRequested)
        {
            var (greeting, error) = await Greet(default);
            // Only a missing connection or answer is worth another try; a refusal by the server
            // ends the recovery at once.
            if (greeting is not null || error.Kind is not (LinkFailure.NoConnection or LinkFailure.TimedOut))
                return (greeting, error);
            await Task.Delay(pause);
            // The pauses last 100, 200, 400, 800, 1600 and then 2000 ms.
            pause = pause * 2 < longestPause ? pause * 2 : longestPause;
        }
        return (null, new(LinkFailure.Lost, $"{address}:{port} can't be reached again"));
    }

    /// <summary>A stream after the handshake, and how many of our messages the server has received.</summary>
    sealed record Greeting(Stream Stream, long Heard);

    async Task<(Greeting?, LinkError)> Greet(ReadOnlyMemory<byte> userData)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(gone.Token);
        limit.CancelAfter(limits.JoinTime);
        Stream? stream = null;
        try
        {
            stream = await carrier.Connect(address, port, limit.Token);
            // The count tells the server which messages to send again. On a reconnect userData is
            // empty, so the body is the token alone.
            await new Frame(FrameKind.Hello, Conversation.Received, (byte[])[.. token.Span, .. userData.Span])
                .Write(stream, limit.Token);
            // The reader takes no bytes beyond its frame, so Conversation can start its own reader
            // on the same stream.
            using var frames = new FrameReader(stream, limits.JoinTime);
            var answer = await frames.Read(Token.Size).WaitAsync(limit.Token);
            if (answer.Kind == FrameKind.Farewell) throw new LinkException(answer.Reason, "Refused");
            if (answer.Kind != FrameKind.Welcome) throw new LinkException(LinkFailure.BadMessage, "Refused");
            token = answer.Body;
            return (new(stream, answer.Received), default);
        }
        catch (Exception e)
        {
            // After a success Carry disposes the stream; after a failure nobody else would.
            stream?.Dispose();
            return (null, e switch
            {
                LinkException refusal => refusal.Error,
                OperationCanceledException => new(LinkFailure.TimedOut, $"{address}:{port} does not answer"),
                _ => new(LinkFailure.NoConnection, e.Message),
            });
        }
    }
}
