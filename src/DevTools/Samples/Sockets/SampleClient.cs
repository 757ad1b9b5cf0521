using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Velmora.DevTools;

/// <summary>Sends texts to a peer on this machine, and shows how an answer gets from its thread to a widget.</summary>
public sealed class SampleClient : Component
{
    public const int UsualPort = 8100;

    [Authored] public int port = UsualPort;
    [Authored] public Button? btnConnect, btnSendText;

    /// <summary>The text that shows the last answer, or what became of the connection.</summary>
    [Authored] public Text recved = null!;

    readonly List<string> lstMessages = [];
    SocketClient? client;

    /// <summary>Guards the two fields below.</summary>
    readonly Lock handOver = new();
    string strRecv = "";
    bool dirt;

    protected override void OnStarted()
    {
        btnConnect?.Click.Listen(OnConnect);
        btnSendText?.Click.Listen(OnSendMsg);
        lstMessages.AddRange(["Hello World", "I am here", "Good day", "Clap your hands"]);
    }

    protected override void OnFrame()
    {
        lock (handOver)
        {
            if (dirt) recved.Content = strRecv;
            dirt = false;
        }
    }

    protected override void OnDestroyed() => Disconnect();

    public void OnConnect()
    {
        Disconnect();
        var peer = new IPEndPoint(IPAddress.Loopback, port);
        client = new();
        client.Received += message => Show("[RECV] : " + Encoding.Unicode.GetString(message.Buffer));
        client.Connected += () => Show($"Connected to {peer}.");
        client.Closed += reason => Show($"Closed. {reason}");
        try { client.Connect(peer); }
        catch (SocketException e)
        {
            Disconnect();
            Show($"No connection to {peer}: {e.SocketErrorCode}");
        }
    }

    public void OnSendMsg()
    {
        string text = lstMessages[Chance.Between(0, lstMessages.Count)];
        client?.SendAsync(new(Guid.NewGuid(), Encoding.Unicode.GetBytes(text)));
    }

    /// <summary>Shows a line. May be called from any thread; the next frame shows the latest one.</summary>
    void Show(string line)
    {
        lock (handOver)
        {
            strRecv = line;
            dirt = true;
        }
    }

    void Disconnect()
    {
        client?.Dispose();
        client = null;
    }
}
