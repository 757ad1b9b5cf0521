namespace Velmora.Net;

/// <summary>A scheduled notification.</summary>
/// <param name="Id">A later notification with the same id replaces this one.</param>
/// <param name="DeliveryTime">The time at which it is shown, as the device's clock tells it.</param>
public sealed record LocalNotification(int Id, string Title, string Body, DateTime DeliveryTime)
{
    public string Subtitle { get; init; } = "";
    public string SmallIcon { get; init; } = "push_small";
    public string LargeIcon { get; init; } = "push_large";
    public string Group { get; init; } = LocalNotifications.Channel;
}

/// <summary>Schedules notifications and shows them when they are due.</summary>
public interface INotificationService
{
    void Schedule(LocalNotification notice);
    void Cancel(int id);
    void CancelAll();

    /// <summary>Dismisses the notifications that are on show.</summary>
    void DismissAll();
}

/// <summary>Access to the notification service.</summary>
public static class LocalNotifications
{
    public const string Channel = "Velmora";

    static readonly PerRun<INotificationService?> service = new();

    public static INotificationService Service
    {
        get => service.Value ??= NoticeBoard.Instance;
        set => service.Value = value;
    }
}
