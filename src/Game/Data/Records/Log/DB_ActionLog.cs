namespace Velmora.Data;

/// <summary>
/// What a request did to the records of an account: the action, and a row for each thing that changed.
/// </summary>
public sealed class DB_ActionLog
{
    public const string P_LdLogActionMaster_INS = "P_LdLogActionMaster_INS_200201";

    [Key] public long LogActionUID { get; set; }
    public string LogAction { get; set; } = "";
    public long AccountUID { get; set; }
    public long AccountLevel { get; set; }
    public long AccountExp { get; set; }

    public readonly List<DB_DataChangeLog> dataLogs = [];

    /// <summary>The log's master row has been stored.</summary>
    public bool saved;

    public T NewDataLog<T>() where T : DB_DataChangeLog, new()
    {
        var log = new T();
        dataLogs.Add(log);
        return log;
    }
}

/// <summary>A change of one record.</summary>
public interface DB_DataChangeLog
{
    long LogActionUID { get; set; }

    /// <summary>The procedure that stores the row.</summary>
    string GetInsertSP();
}
