/*
 * Posts each request as JSON in a routine of its own, so nothing here keeps answers in the order
 * of the requests. The routine runs on a scene component and reports back to the transport, which
 * queues either the answer or an error answer for the next frame; LOGIN_ACK empties the queue at
 * once.
 */
using System.Text;
using System.Text.Json;

namespace Velmora.Net;

/// <summary>Sends each request as a web request of its own.</summary>
public sealed class ClientTransport_Http : ClientTransportBase
{
    readonly string fullUrl;
    ClientTransport_Http_Behaviour? httpSendObj;

    public ClientTransport_Http(string url)
    {
        fullUrl = url;
        // There is no connection to open first, so requests can go out at once.
        state = STATE.WORKING;
    }

    public override void SendPacket(BaseREQ request)
    {
        if (!httpSendObj) httpSendObj = MakeSender();
        httpSendObj.Run(httpSendObj.SendPacket(fullUrl, AnyPacket.FromBasePacket(request)));
    }

    ClientTransport_Http_Behaviour MakeSender()
    {
        var sender = new SceneObject(fullUrl).Add<ClientTransport_Http_Behaviour>();
        Scenes.Keep(sender.Object);
        // Must come before the first request, since the routine reports its result through this
        // reference.
        sender.Init(this);
        return sender;
    }

    internal void OnFailed(AnyPacket request) => OnNoAnswer(request.type);
}

/// <summary>Runs the routines that wait for the web requests.</summary>
public sealed class ClientTransport_Http_Behaviour : Component
{
    ClientTransport_Http? transport;

    public void Init(ClientTransport_Http transport) => this.transport = transport;

    public IEnumerator<Wait?> SendPacket(string fullUrl, AnyPacket request)
    {
        var exchange = new WebRequest(fullUrl, "POST")
        {
            Body = Encoding.UTF8.GetBytes(Json.Write(request)), Headers = { ["Content-Type"] = "application/json" },
        };
        yield return exchange.Send();
        // A failed exchange, malformed JSON and a JSON null all end as null, and so as a refusal
        // of this request's type.
        if (ReadAnswer(exchange) is { } answer) transport!.OnRecievePacket(answer);
        else transport!.OnFailed(request);
    }

    static AnyPacket? ReadAnswer(WebRequest exchange)
    {
        if (exchange.Error != "") return null;
        try { return Json.Read<AnyPacket>(exchange.Text); }
        catch (JsonException e)
        {
            Debug.LogException(e);
            return null;
        }
    }
}
