namespace Velmora.Net;

/// <summary>A notice for later.</summary>
/// <param name="Id">Another notice of the same id takes its place.</param>
/// <param name="DeliveryTime">Time of the device.</param>
public sealed record LocalNotification(int Id, string Title, string Body, DateTime DeliveryTime)
{
    public string SmallIcon { get; init; } = "push_small";
    public string LargeIcon { get; init; } = "push_large";
    public string Group { get; init; } = LocalNotifications.Channel;
}

/// <summary>Keeps notices until their time has come.</summary>
public interface INotificationService
{
    void Schedule(LocalNotification notice);
    void Cancel(int id);
    void CancelAll();

    /// <summary>Takes away those that are shown right now.</summary>
    void DismissAll();
}

/// <summary>The way to whoever reminds the player.</summary>
public static class LocalNotifications
{
    public const string Channel = "Velmora";

    static INotificationService? service;

    static LocalNotifications() => Runtime.Ended += () => service = null;

    public static INotificationService Service { get => service ??= NoticeBoard.Instance; set => service = value; }
}
