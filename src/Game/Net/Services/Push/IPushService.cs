namespace Velmora.Net;

/// <summary>A message that somebody has sent to this device, or to a topic.</summary>
public sealed record PushMessage(
    string? Title, string? Body, string? ChannelId, string From, string? Link,
    IReadOnlyDictionary<string, string> Data);

/// <summary>A push notification service. Its events may be raised on any thread.</summary>
public interface IPushService
{
    event Action<PushMessage>? MessageReceived;
    event Action<string>? TokenReceived;

    Task Subscribe(string topic);
    Task Unsubscribe(string topic);
    Task RequestPermission();
}

/// <summary>The stand-in on desktops, which have no push service.</summary>
sealed class NoPushService : IPushService
{
    public event Action<PushMessage>? MessageReceived { add { } remove { } }
    public event Action<string>? TokenReceived { add { } remove { } }

    public Task Subscribe(string topic) => Task.CompletedTask;
    public Task Unsubscribe(string topic) => Task.CompletedTask;
    public Task RequestPermission() => Task.CompletedTask;
}
