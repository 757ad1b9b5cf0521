namespace Velmora.Data;

/// <summary>
/// The action log of the request that the thread handles, and the finished ones that wait to be stored.
/// </summary>
public static class ServerActionLogData
{
    [ThreadStatic] static DB_ActionLog? actionLog;

    static readonly Lock needToSaveLock = new();
    static readonly List<DB_ActionLog> needToSave = [];

    /// <summary>Opens a log for this thread, and drops one that is still open. Date and hero are not stored.</summary>
    public static void BeginActionLogData(
        string logAction, DateTime actionDate_, long accountUID_, long AccountLevel_, long AccountExp_,
        long charUID_) =>
        actionLog = new()
        {
            LogAction = logAction, AccountUID = accountUID_, AccountLevel = AccountLevel_, AccountExp = AccountExp_,
        };

    /// <summary>Adds a row to the open log. Without an open log the row is returned but not kept.</summary>
    public static T NewDataLog<T>() where T : DB_DataChangeLog, new() =>
        Current() is { } log ? log.NewDataLog<T>() : new();

    public static void SetAction(string logAction)
    {
        if (Current() is { } log) log.LogAction = logAction;
    }

    /// <summary>Does nothing, since logs have no column for a hero.</summary>
    public static void SetCharUID(long charUID_) => Current();

    /// <summary>Closes the log. One without a change is dropped.</summary>
    public static void EndActionLogData()
    {
        if (Current() is not { } log) return;
        if (log.dataLogs.Count > 0) lock (needToSaveLock) needToSave.Add(log);
        actionLog = null;
    }

    /// <summary>Stores the open log at once, and leaves it open.</summary>
    public static DB_ActionLog? ForceSave() => Current() is { } log ? IDatabase.Instance.InsertActionLog(log) : null;

    /// <summary>Returns the finished logs and clears the list.</summary>
    public static List<DB_ActionLog> GetSaveList()
    {
        lock (needToSaveLock)
        {
            List<DB_ActionLog> taken = [.. needToSave];
            needToSave.Clear();
            return taken;
        }
    }

    static DB_ActionLog? Current()
    {
        if (actionLog is null) Log.Error("actionLog is null");
        return actionLog;
    }
}
