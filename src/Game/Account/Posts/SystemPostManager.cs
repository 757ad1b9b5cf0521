using Dapper;
using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// The system letters, sent to all players. Reloaded when their release counter changes, or set by the server.
/// </summary>
public sealed class SystemPostManager : MonoSingleton<SystemPostManager>
{
    const string ReleaseName = "GdPostSystemSend";

    public readonly ThreadSafeObject<List<DB_SystemPost>> systemPosts = new(10);

    /// <summary>The release counter with which the letters were last read.</summary>
    public int knownReleaseTick { get; set; } = -1;

    protected override void _Initialize()
    {
        LoadFromDatabase();
        TickUpdater.Instance.Register(
            ReleaseTickManager.SecondsBetweenLooks, LoadFromDatabase, false, TickUpdater.Unlimited);
    }

    public void LoadFromDatabase()
    {
        if (!IDatabase.Instance.spEnable) return;
        int release = ReleaseTickManager.Instance.GetValue(ReleaseName);
        if (release == knownReleaseTick) return;
        try
        {
            var param = new DynamicParameters();
            param.Add("CheckDate", LocalDateTime.UtcNow);
            using (var connection = IDatabase.Instance.GetConnection(0))
                systemPosts.Change(connection.SelectSPList<DB_SystemPost>(DB_SystemPost.SP_SelectAll, param));
            knownReleaseTick = release;
        }
        catch (Exception e)
        {
            Debug.LogException(e);
        }
    }
}
