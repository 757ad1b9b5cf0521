/*
 * Tests the link between LinkClient and LinkServer: delivery across broken connections, bad input,
 * limits, leaving and certificates. Most tests start a server with an Echo as its host, connect
 * clients through a carrier in memory or over TLS, and call PumpUntil until the expected answer is
 * there. Where a client must misbehave, the test opens a bare stream and writes frames built by
 * Head.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Text;
using Velmora.NetLink;

namespace Velmora.Game.Tests.Net;

public sealed class LinkTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each has a folder and certificate of its own.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("link-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// The TLS carrier serves both sides: the server shows the certificate, and the client compares
    /// it with the fingerprint.
    /// </summary>
    ICarrier Carrier(string name)
    {
        if (name == "memory") return new MemoryCarrier();
        var certificate = ServerCertificate.LoadOrMake(Path.Combine(folder, "server.pfx"));
        return new TlsCarrier { Certificate = certificate, Fingerprint = ServerCertificate.FingerprintOf(certificate) };
    }

    // The connection is cut some hundred times, in the middle of joins, messages and confirmations.
    [Theory]
    [InlineData("memory", 1)]
    [InlineData("memory", 2)]
    [InlineData("tls", 3)]
    public void Every_message_arrives_once_and_in_order(string carrier, int seed)
    {
        const int Count = 2000;
        var random = new Random(seed);
        var good = Carrier(carrier);
        // Only the client connects through the bad carrier; the server listens on the good one.
        // The carrier gets its own Random because it may draw on another thread than the test, and
        // a seeded Random must not be shared between threads.
        var bad = new CuttingCarrier(good, new Random(seed), 4000);
        var host = new Echo();
        using var server = new LinkServer(good, 0, host);
        var client = new LinkClient();
        var answers = new List<string>();
        bool joined = false;
        void Join() => client.Connect(bad, "localhost", server.Port);
        client.Joined += error =>
        {
            // A join can be cut like anything else, so a failed one is simply tried again.
            joined = error.Kind == LinkFailure.None;
            if (!joined) Join();
        };
        client.Received += message => answers.Add(Encoding.UTF8.GetString(message.Span));

        Join();
        PumpUntil(() => joined, client);
        int sent = 0;
        PumpUntil(() =>
        {
            // Sends 0 to 59 messages at each turn of the pump, so sending overlaps with answers,
            // breaks and new joins. Send has to accept messages while the connection is down, too.
            for (int i = random.Next(60); i > 0 && sent < Count; i--) Assert.True(client.Send(Text(sent++)));
            return answers.Count >= Count;
        }, client);
        client.Disconnect();

        Assert.Equal(Enumerable.Range(0, Count).Select(i => Encoding.UTF8.GetString(Text(i))), answers);
        // The texts come to about 300 KB each way and a connection carries less than 4000 bytes,
        // so far more than 50 are needed. The lower bound proves that cuts really happened.
        Assert.InRange(bad.Connections, 50, int.MaxValue);
        Assert.Empty(host.Dropped);
        // The number makes each text unique, and the dots vary its length: Text(1) has 7 dots,
        // Text(50) has 350 % 300 = 50.
        static byte[] Text(int i) => Encoding.UTF8.GetBytes(i + new string('.', i * 7 % 300));
    }

    // Frames by hand: kind, count of received messages, size.
    [Theory]
    [InlineData(4, 0, 100_000_000)]
    [InlineData(4, 0, -1)]
    [InlineData(77, 0, 0)]
    [InlineData(5, 9, 0)]
    public async Task Nonsense_ends_the_stay_of_its_sender_alone(byte kind, long received, int size)
    {
        var carrier = new MemoryCarrier();
        var host = new Echo();
        // The limit of 1 << 20 bytes makes the size of 100,000,000 too long. The other cases are a
        // negative size, an unknown kind, and a count of 9 received messages where the server has
        // sent none.
        using var server = new LinkServer(carrier, 0, host, new() { LongestMessage = 1 << 20 });
        var honest = new LinkClient();
        string? answer = null;
        honest.Received += message => answer = Encoding.UTF8.GetString(message.Span);
        honest.Connect(carrier, "", server.Port);

        var stream = await carrier.Connect("", server.Port, default);
        // A proper greeting comes first, so that the bad frame meets a client that has been let
        // in. Otherwise the connection would be dropped without Left being called.
        await stream.WriteAsync((byte[])[.. Head(1, 0, 16), .. new byte[16]]);
        await stream.WriteAsync(Head(kind, received, size));
        Assert.Equal(LinkFailure.BadMessage, (await host.FirstLeft.Task.WaitAsync(TimeSpan.FromSeconds(30))).Kind);

        honest.Send("still here"u8.ToArray());
        PumpUntil(() => answer == "still here", honest);
    }

    // What begins like a client and what doesn't. The host hears why a connection is dropped, but not of who goes.
    [Fact]
    public async Task A_host_hears_why_a_connection_is_dropped_unless_its_client_has_gone()
    {
        var carrier = new MemoryCarrier();
        var host = new Echo { Admits = static () => throw new NotSupportedException("No room") };
        using var server = new LinkServer(carrier, 0, host);
        // A greeting is 29 bytes: a head of 13 and a body of 16. Cut to 20 bytes, it ends in the
        // middle of the body.
        byte[] greeting = [.. Head(1, 0, 16), .. new byte[16]], beat = Head(5, 0, 0);
        foreach (var start in new[] { [], greeting[..20], "GET / HTTP/1.1"u8.ToArray(), beat, greeting })
        {
            await using var stream = await carrier.Connect("", server.Port, default);
            await stream.WriteAsync(start);
        }
        // The empty start and the cut greeting are the two that go unreported, because their
        // client left before saying anything complete. The reports come from other threads, so the
        // test waits for them and then sorts them.
        Assert.True(SpinWait.SpinUntil(() => host.Dropped.Count == 3, TimeSpan.FromSeconds(30)));
        Assert.Equal(
            ["A connection that does not begin with a greeting", "No room", "Not a frame"],
            host.Dropped.Select(why => why.Message).Order());
    }

    [Fact]
    public void A_busy_host_gets_a_clients_next_message_only_when_the_last_is_done()
    {
        var carrier = new MemoryCarrier();
        var firstIsDone = new TaskCompletionSource();
        // Echo answers before it returns Work. The first answer therefore gets through while the
        // message still counts as unfinished.
        using var server = new LinkServer(carrier, 0, new Echo { Work = firstIsDone.Task });
        LinkClient flooder = new(), other = new();
        int floodAnswers = 0, otherAnswers = 0;
        flooder.Received += _ => floodAnswers++;
        other.Received += _ => otherAnswers++;

        flooder.Connect(carrier, "", server.Port);
        for (int i = 0; i < 50; i++) flooder.Send("flood"u8.ToArray());
        PumpUntil(() => floodAnswers > 0, flooder);
        other.Connect(carrier, "", server.Port);
        other.Send("other"u8.ToArray());
        // The other client's round trip shows that the server is still working, and gives it time
        // to wrongly pass on a second message of the flooder.
        PumpUntil(() => otherAnswers == 1, other);
        // Fetches whatever has arrived for the flooder, so that the count below is up to date.
        flooder.Pump();
        Assert.Equal(1, floodAnswers);

        firstIsDone.SetResult();
        PumpUntil(() => floodAnswers == 50, flooder);
    }

    // There is room for one client at a time, with one message on its way in and out.
    [Fact]
    public void What_a_client_has_taken_is_free_again_when_it_has_gone()
    {
        var carrier = Carrier("tls");
        // A message of 500 bytes and its echo fill the 1000 bytes exactly. Anything that an
        // earlier round failed to give back would block the next one.
        var limits = new LinkLimits { Sessions = new(each: 1, inAll: 1), Memory = new(each: 1000, inAll: 1000) };
        using var server = new LinkServer(carrier, 0, new Echo(), limits);
        for (int i = 0; i < 5; i++)
        {
            var client = new LinkClient();
            bool isAnswered = false;
            void Join() => client.Connect(carrier, "localhost", server.Port);
            client.Received += _ => isAnswered = true;
            client.Joined += error =>
            {
                // The server may not have noticed yet that the last client left, and then refuses
                // this one. Trying again is fine; only a place that never becomes free ends in the
                // time limit of PumpUntil.
                if (error.Kind == LinkFailure.None) client.Send(new byte[500]);
                else Join();
            };
            Join();
            PumpUntil(() => isAnswered, client);
            client.Disconnect();
        }
    }

    // The second message and the leaving come while the first one is on its way out.
    [Fact]
    public async Task What_is_said_right_before_leaving_still_arrives()
    {
        var carrier = new MemoryCarrier();
        for (int round = 0; round < 600; round++)
        {
            var host = new Echo();
            using var server = new LinkServer(carrier, 0, host);
            var client = new LinkClient();
            bool joined = false;
            client.Joined += _ => joined = true;
            client.Connect(carrier, "", server.Port);
            PumpUntil(() => joined, client);

            client.Send("first"u8.ToArray());
            // The pause grows from 20 to 59 spins and starts over, so that the rounds hit
            // different moments of the first send.
            Thread.SpinWait(20 + round % 40);
            client.Send("last"u8.ToArray());
            client.Disconnect();
            // The host must hear both messages before it hears of the leaving, so the count is
            // final here.
            await host.FirstLeft.Task.WaitAsync(TimeSpan.FromSeconds(30));
            Assert.Equal(2, host.Heard);
        }
    }

    /// <summary>
    /// Builds the 13 bytes before a frame's body: the kind at 0, the count at 1 to 8 and the size
    /// at 9 to 12, both little-endian. Head(1, 0, 16) is 1, eight zeros, then 16, 0, 0, 0. The size
    /// is written unchecked, so that tests can lie about it.
    /// </summary>
    static byte[] Head(byte kind, long received, int size)
    {
        var head = new byte[13];
        head[0] = kind;
        BinaryPrimitives.WriteInt64LittleEndian(head.AsSpan(1), received);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(9), size);
        return head;
    }

    [Fact]
    public void A_server_with_another_certificate_is_not_trusted()
    {
        var real = Carrier("tls");
        using var server = new LinkServer(real, 0, new Echo());
        var client = new LinkClient();
        LinkError? outcome = null;
        client.Joined += error => outcome = error;
        // The client alone decides here: the server is in order, but its certificate does not
        // match this fingerprint. The refusal arrives through Joined, like any other outcome of a
        // join.
        client.Connect(new TlsCarrier { Fingerprint = new string('0', 64) }, "localhost", server.Port);
        PumpUntil(() => outcome is not null, client);
        Assert.Equal(LinkFailure.NotTrusted, outcome!.Value.Kind);
    }

    [Fact]
    public async Task A_name_that_nobody_knows_is_no_obstacle_when_the_address_is_known()
    {
        var certificate = ServerCertificate.LoadOrMake(Path.Combine(folder, "server.pfx"));
        using var server = new LinkServer(new TlsCarrier { Certificate = certificate }, 0, new Echo());
        var carrier = new TlsCarrier
        {
            Fingerprint = ServerCertificate.FingerprintOf(certificate), SpareAddress = "127.0.0.1",
        };
        // Names under .invalid never resolve, so only the spare address can lead to the server.
        // The test passes when Connect does not throw.
        await using var stream = await carrier.Connect("nowhere.invalid", server.Port, default);
    }

    /// <summary>
    /// Gives the client its turns, since the tests rely on Pump to raise Joined and Received. The
    /// condition is checked before each turn and may do work of its own, such as sending. After 60
    /// seconds the test fails instead of hanging.
    /// </summary>
    static void PumpUntil(Func<bool> isDone, LinkClient client)
    {
        var end = Environment.TickCount64 + 60_000;
        while (!isDone())
        {
            Assert.True(Environment.TickCount64 < end, "Nothing more happens");
            Thread.Sleep(1);
            client.Pump();
        }
    }

    sealed class Echo : ILinkHost
    {
        /// <summary>
        /// Keeps the first leaving only; TrySetResult ignores later ones.
        /// </summary>
        public TaskCompletionSource<LinkError> FirstLeft { get; } = new();

        /// <summary>The number of messages so far.</summary>
        public int Heard { get; private set; }

        /// <summary>The work on a message, which counts as done when this ends.</summary>
        public Task Work { get; init; } = Task.CompletedTask;

        public Func<bool> Admits { get; init; } = static () => true;

        public ConcurrentQueue<Exception> Dropped { get; } = [];

        /// <summary>
        /// An exception from Admits leaves this method directly, not through the task.
        /// </summary>
        public Task<bool> Admit(LinkPeer peer, ReadOnlyMemory<byte> userData) => Task.FromResult(Admits());
        public void Left(LinkPeer peer, LinkError why) => FirstLeft.TrySetResult(why);
        /// <summary>
        /// Implemented explicitly because the queue already has the name Dropped.
        /// </summary>
        void ILinkHost.Dropped(RemoteNetwork from, Exception why) => Dropped.Enqueue(why);

        public Task Received(LinkPeer peer, ReadOnlyMemory<byte> message)
        {
            Heard++;
            peer.Send(message);
            return Work;
        }
    }
}
