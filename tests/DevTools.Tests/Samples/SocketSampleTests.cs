/*
 * Tests the sample socket client and the echo peer over real loopback connections. The test takes
 * either end: `AcceptSample` lets the client connect to the test's own listener, and
 * `ConnectToEcho` talks to the echo peer as a client would. Both use the same frame, a head with
 * length and id followed by the text, built by `HeadOf` and `FrameOf`. Sockets run in real time
 * while the scene runs in frames, so results on screen are awaited with `UntilShown`.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velmora.DevTools.Tests;

public sealed class SocketSampleTests : IDisposable
{
    /// <summary>
    /// Bounds a blocking receive, so that a connection which stays open fails the test instead of
    /// hanging it.
    /// </summary>
    const int PatienceMs = 30_000;

    readonly Developer developer = new("SampleClient");
    readonly SampleClient sample = Developer.The<SampleClient>();
    readonly EchoPeer echo = Developer.The<EchoPeer>();

    /// <summary>A peer that the test speaks for.</summary>
    readonly TcpListener other = new(IPAddress.Loopback, 0);

    public SocketSampleTests()
    {
        other.Start();
        MoveEchoTo(0);
        // Read after the move, because the echo peer was given port 0 and `port` then holds the
        // one it really got.
        sample.port = echo.port;
    }

    public void Dispose()
    {
        other.Dispose();
        developer.Dispose();
    }

    int OtherPort => ((IPEndPoint)other.LocalEndpoint).Port;

    [Fact]
    public void A_text_comes_back_once_connected_and_leaving_closes_the_peer()
    {
        developer.Press("btnSendText");
        developer.Wait(0.2f);
        // Sending without a connection has no effect on the text.
        Assert.Equal("", sample.recved.Content);

        developer.Press("btnConnect");
        developer.Press("btnSendText");
        UntilShown("[RECV]");
        Assert.Matches(@"^\[RECV\] : (Hello World|I am here|Good day|Clap your hands)$", sample.recved.Content);

        using var guest = ConnectToEcho();
        developer.ReturnToMenu();
        AssertCloses(guest);
    }

    [Fact]
    public void A_taken_port_and_a_refused_connection_are_shown()
    {
        // The test's own listener holds this port, so the echo peer cannot open it.
        MoveEchoTo(OtherPort);
        Assert.StartsWith($"No echo peer on port {OtherPort}", echo.state.Content);

        // The socket is bound, so that nobody else gets its port, but it does not listen.
        using var deaf = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        deaf.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        sample.port = ((IPEndPoint)deaf.LocalEndPoint!).Port;
        developer.Press("btnConnect");
        developer.Press("btnSendText");
        UntilShown("No connection");
    }

    [Fact]
    public void A_second_connection_closes_the_first_and_shows_the_latest_of_its_messages()
    {
        using var first = AcceptSample();
        using var second = AcceptSample();
        AssertCloses(first);

        // The pieces end neither with a frame nor with its head.
        byte[] frames = [.. FrameOf("early"), .. FrameOf("늦게")];
        foreach (var piece in frames.Chunk(7)) second.Send(piece);
        UntilShown("[RECV] : 늦게");
    }

    [Theory]
    [InlineData(null, "The peer has left")]
    [InlineData(-1, "not -1")]
    [InlineData(BasicMessage.LongestBuffer + 1, "not 65537")]
    [InlineData(10, "end of the stream")]
    public void A_peer_that_leaves_or_states_a_wrong_length_is_told_in_one_line(int? length, string told)
    {
        using var peer = AcceptSample();
        if (length is { } stated) peer.Send(HeadOf(stated));
        // This ends the sending half only, so the test can still see the client close its side.
        peer.Shutdown(SocketShutdown.Send);
        UntilShown("Closed");
        Assert.Contains(told, sample.recved.Content);
        AssertCloses(peer);
    }

    [Fact]
    public void The_echo_peer_drops_nonsense_and_serves_the_next_client()
    {
        using var rude = ConnectToEcho();
        rude.Send(HeadOf(int.MaxValue));
        AssertCloses(rude);
        using var next = ConnectToEcho();
    }

    void MoveEchoTo(int port)
    {
        echo.port = port;
        // Switching the object off and on makes the echo peer listen on the new port.
        echo.Object.Reactivate();
    }

    void UntilShown(string start) => developer.Until(() =>
    {
        Thread.Sleep(1);
        return sample.recved.Content.StartsWith(start);
    });

    Socket AcceptSample()
    {
        sample.port = OtherPort;
        sample.OnConnect();
        var socket = other.AcceptSocket();
        // Small pieces go out at once instead of being gathered into larger packets.
        socket.NoDelay = true;
        socket.ReceiveTimeout = PatienceMs;
        return socket;
    }

    /// <summary>Connects to the echo, and returns when a frame has come back unchanged.</summary>
    Socket ConnectToEcho()
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = PatienceMs };
        socket.Connect(IPAddress.Loopback, echo.port);
        byte[] sent = FrameOf("ping"), answer = new byte[sent.Length];
        socket.Send(sent);
        new NetworkStream(socket).ReadExactly(answer);
        Assert.Equal(sent, answer);
        return socket;
    }

    static void AssertCloses(Socket socket)
    {
        // Zero bytes mean an orderly close, and a reset counts as one too. A timeout is another
        // error code and fails the test.
        try { Assert.Equal(0, socket.Receive(new byte[1])); }
        catch (SocketException e) when (e.SocketErrorCode == SocketError.ConnectionReset) { }
    }

    static byte[] HeadOf(int length) => [.. BitConverter.GetBytes(length), .. Guid.NewGuid().ToByteArray()];
    /// <summary>
    /// The length counts the bytes of the text without the head, two for each UTF-16 unit: 10 for
    /// "early".
    /// </summary>
    static byte[] FrameOf(string text) => [.. HeadOf(2 * text.Length), .. Encoding.Unicode.GetBytes(text)];
}
