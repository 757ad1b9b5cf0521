namespace Velmora.Net;

/// <summary>Notices while the game runs. A desktop wakes nobody for a game that is closed, so they go with it.</summary>
public sealed class NoticeBoard : MonoSingleton<NoticeBoard>, INotificationService
{
    readonly List<LocalNotification> scheduled = [];

    /// <summary>The time of a notice has come.</summary>
    public event Action<LocalNotification>? Due;

    /// <summary>Whoever shows notices takes them away.</summary>
    public event Action? Dismissed;

    public void Schedule(LocalNotification notice)
    {
        Cancel(notice.Id);
        scheduled.Add(notice);
    }

    public void Cancel(int id) => scheduled.RemoveAll(n => n.Id == id);
    public void CancelAll() => scheduled.Clear();
    public void DismissAll() => Dismissed?.Invoke();

    protected override void OnStarted() => Run(Watch());

    IEnumerator<Wait?> Watch()
    {
        while (true)
        {
            yield return RoutineUtil.ms_wait_1_0;
            if (scheduled.Find(static n => n.DeliveryTime <= DateTime.Now) is not { } notice) continue;
            scheduled.Remove(notice);
            Due?.Invoke(notice);
        }
    }
}
