namespace Velmora.Data;

/// <summary>The action log of the request that the thread handles, and the finished ones that wait to be stored.</summary>
public static class ServerActionLogData
{
    [ThreadStatic] static DB_ActionLog? actionLog;

    static readonly Lock needToSaveLock = new();
    static List<DB_ActionLog> needToSave = [];

    /// <summary>Opens a log. One that was still open on the thread is dropped; date and hero have no columns.</summary>
    public static void BeginActionLogData(string logAction, DateTime actionDate_, long accountUID_, long AccountLevel_, long AccountExp_, long charUID_) =>
        actionLog = new() { LogAction = logAction, AccountUID = accountUID_, AccountLevel = AccountLevel_, AccountExp = AccountExp_ };

    /// <summary>A row for a change. Without an open log it can be filled like any other, and nobody keeps it.</summary>
    public static T NewDataLog<T>() where T : DB_DataChangeLog, new() => Current() is { } log ? log.NewDataLog<T>() : new();

    public static void SetAction(string logAction)
    {
        if (Current() is { } log) log.LogAction = logAction;
    }

    /// <summary>Logs have no column for the hero.</summary>
    public static void SetCharUID(long charUID_) => Current();

    /// <summary>Closes the log. One without a change is dropped.</summary>
    public static void EndActionLogData()
    {
        if (Current() is not { } log) return;
        if (log.dataLogs.Count > 0) lock (needToSaveLock) needToSave.Add(log);
        actionLog = null;
    }

    /// <summary>Stores the open log at once; it stays open.</summary>
    public static DB_ActionLog? ForceSave() => Current() is { } log ? IDatabase.Instance.InsertActionLog(log) : null;

    /// <summary>Hands over the finished logs.</summary>
    public static List<DB_ActionLog> GetSaveList()
    {
        lock (needToSaveLock)
        {
            var taken = needToSave;
            needToSave = [];
            return taken;
        }
    }

    static DB_ActionLog? Current()
    {
        if (actionLog is null) Log.Error("actionLog is null");
        return actionLog;
    }
}
