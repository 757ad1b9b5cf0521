/*
 * InitializeService attaches the handlers, subscribes to the starting topics and asks for
 * permission; after that, language changes move the language subscription. Requests are not
 * awaited by their callers: LogTaskCompletion follows each task and logs how it ended. With
 * NoPushService the tasks are already complete and no event is raised, so log lines are the only
 * result.
 */
namespace Velmora.Net;

/// <summary>Subscribes to the player's push topics, and keeps the device's push token.</summary>
public sealed class PushNotification : MonoSingleton<PushNotification>
{
    public static IPushService Service { get; } = new NoPushService();

    /// <summary>The device's push token; null until the service has issued one.</summary>
    public static string? recievedToken => ofDevice.Value;
    static readonly PerRun<string?> ofDevice = new();

    /// <summary>
    /// Call it once per instance: a second call would attach the handlers twice, while _OnDestroy
    /// detaches them once.
    /// </summary>
    public void InitializeService()
    {
        Service.MessageReceived += OnMessageReceived;
        Service.TokenReceived += OnTokenReceived;
        Velmora_Options.LanguageChosen += FollowLanguage;
        // LanguageChosen only tells of changes, so the language already set is subscribed here,
        // "en" as "Lan_en".
        if (Velmora_Options.data.languageCode is { Length: > 0 } language) Subscribe("Lan_" + language);
        Subscribe("default");
        Debug.Log("Push messaging initialized");
        _ = LogTaskCompletion(Service.RequestPermission(), "RequestPermissionAsync");
    }

    protected override void _OnDestroy()
    {
        Service.MessageReceived -= OnMessageReceived;
        Service.TokenReceived -= OnTokenReceived;
        // The event is static and would otherwise keep calling this instance, and keep it in
        // memory, after its destruction.
        Velmora_Options.LanguageChosen -= FollowLanguage;
    }

    void FollowLanguage(string before, string now)
    {
        // A change from "en" to "ko" requests "Lan_ko" first, then drops "Lan_en".
        Subscribe("Lan_" + now);
        Unsubscribe("Lan_" + before);
    }

    public void Subscribe(string topic)
    {
        _ = LogTaskCompletion(Service.Subscribe(topic), "SubscribeAsync");
        Debug.Log("Subscribed to " + topic);
    }

    public void Unsubscribe(string topic)
    {
        _ = LogTaskCompletion(Service.Unsubscribe(topic), "UnsubscribeAsync");
        Debug.Log("Unsubscribed from " + topic);
    }

    /// <returns>Whether it worked.</returns>
    static async Task<bool> LogTaskCompletion(Task task, string operation)
    {
        // Covers failures of the task only; an exception thrown by the service call before it
        // returns a task reaches the caller.
        try
        {
            await task;
            Debug.Log(operation + " completed");
            return true;
        }
        catch (OperationCanceledException) { Debug.Log(operation + " canceled."); }
        catch (Exception e) { Debug.Log($"{operation} encounted an error.\n{e}"); }
        return false;
    }

    static void OnMessageReceived(PushMessage message)
    {
        Debug.Log("Received a new message");
        if (message.Title is not null) Debug.Log("title: " + message.Title);
        if (message.Body is not null) Debug.Log("body: " + message.Body);
        if (message.ChannelId is not null) Debug.Log("android channel_id: " + message.ChannelId);
        if (message.From != "") Debug.Log("from: " + message.From);
        if (message.Link is not null) Debug.Log("link: " + message.Link);
        if (message.Data.Count > 0)
            Debug.Log("data:\n" + string.Join('\n', message.Data.Select(d => $"  {d.Key}: {d.Value}")));
    }

    static void OnTokenReceived(string token)
    {
        // Each new token replaces the last, and recievedToken returns it from then on.
        ofDevice.Value = token;
        Debug.Log("Received Registration Token: ");
    }
}
