/*
 * Pending notifications wait in a list that the Watch routine polls for as long as it runs. One
 * banner is up at a time, so a due notification waits until the current one has closed.
 */
using Velmora.Account;

namespace Velmora.Net;

/// <summary>
/// Shows notifications while the game runs, if the player allows them. Those still pending are dropped when it closes.
/// </summary>
public sealed class NoticeBoard : MonoSingleton<NoticeBoard>, INotificationService
{
    const string Banner = "Resources/UI/Notice";

    readonly List<LocalNotification> scheduled = [];
    NoticeBanner? shown;

    public void Schedule(LocalNotification notice)
    {
        // Keeps at most one pending entry per id.
        Cancel(notice.Id);
        scheduled.Add(notice);
    }

    public void Cancel(int id) => scheduled.RemoveAll(n => n.Id == id);
    public void CancelAll() => scheduled.Clear();
    public void DismissAll() => shown.OrNone()?.Close();

    protected override void OnStarted() => Run(Watch());

    IEnumerator<Wait?> Watch()
    {
        while (true)
        {
            yield return RoutineUtil.ms_wait_1_0;
            // Among several due entries, the one scheduled first wins, not the one with the
            // earliest delivery time.
            if (!shown && scheduled.Find(static n => n.DeliveryTime <= DateTime.Now) is { } due) Show(due);
        }
    }

    void Show(LocalNotification notice)
    {
        // Removed before the permission check, so a notification that isn't allowed now is
        // dropped, not postponed.
        scheduled.Remove(notice);
        if (!GameDataManager.Instance.data.account.agreeData.AllowsNotice(DateTime.Now)) return;
        shown = ResourceManager.LoadOrCache<SceneObject>(Banner, true)?.Copy().Get<NoticeBanner>();
        shown?.SetData(notice);
    }
}
