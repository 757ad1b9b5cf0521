namespace Velmora.Play.Tests;

/// <summary>A notification service that only keeps what is planned.</summary>
sealed class Notices : List<LocalNotification>, INotificationService
{
    public void Schedule(LocalNotification notice) => Add(notice);
    public void Cancel(int id) => RemoveAll(notice => notice.Id == id);
    public void CancelAll() => Clear();
    public void DismissAll() { }
}
