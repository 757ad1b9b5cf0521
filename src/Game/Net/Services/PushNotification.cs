namespace Velmora.Net;

/// <summary>Topics that this device hears of. No push service reaches a desktop, so they are only written down.</summary>
public sealed class PushNotification : MonoSingleton<PushNotification>
{
    public void Subscribe(string topic) => Debug.Log("Subscribed to " + topic);
    public void Unsubscribe(string topic) => Debug.Log("Unsubscribed from " + topic);
}
