namespace Velmora.Net;

/// <summary>Topics that this device hears of, the player's language among them. No push service reaches a desktop, so they are only written down.</summary>
public sealed class PushNotification : MonoSingleton<PushNotification>
{
    public void Subscribe(string topic) => Debug.Log("Subscribed to " + topic);
    public void Unsubscribe(string topic) => Debug.Log("Unsubscribed from " + topic);

    protected override void _Initialize() => Velmora_Options.LanguageChosen += FollowLanguage;
    protected override void _OnDestroy() => Velmora_Options.LanguageChosen -= FollowLanguage;

    void FollowLanguage(string before, string now)
    {
        Subscribe("Lan_" + now);
        Unsubscribe("Lan_" + before);
    }
}
