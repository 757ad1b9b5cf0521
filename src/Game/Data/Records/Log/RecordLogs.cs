/*
 * Each row class inherits a record's columns and adds LogActionUID and the name of its insert
 * procedure. CopyFromDatabase fills the inherited part; columns that a log class adds itself are
 * not in the record and must be set by the caller.
 */
namespace Velmora.Data;

// Log rows that keep the whole changed record.

public sealed class LdAccountAbilltyLog : DB_AbilityData, DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public string GetInsertSP() => "P_LdAccountAbilltyLog_INS_200101";
}

public sealed class LdAccountAgreeLog : DB_AccountAgree, DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public string GetInsertSP() => "P_LdAccountAgreeLog_INS_200101";
}

public sealed class LdAutoreReChargeLog : DB_AutoRechargeItem, DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    /// <summary>
    /// Not a column of the counter, so it stays 0 unless the caller sets it.
    /// </summary>
    public int ChargeCount { get; set; }
    public string GetInsertSP() => "P_LdAutoreReChargeLog_INS_200101";
}

public sealed class LdCharacterSkillLog : DB_CharacterSkill, DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public string GetInsertSP() => "P_LdCharacterSkillLog_INS_200101";
}

public sealed class LdItemLog : DB_Item, DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    /// <summary>
    /// ItemCount holds the amount in the copied record; this and the next column hold the change,
    /// which the caller supplies.
    /// </summary>
    public long ChangeItemCount { get; set; }
    public long ChangeItemCountCash { get; set; }
    public string BillOrderID { get; set; } = "";
    public string GetInsertSP() => "P_LdItemLog_INS_200301";
}

public sealed class LdPostDelLog : DB_AccountPost, DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public string GetInsertSP() => "P_LdPostDelLog_INS_200301";
}

public static class RecordLogExt
{
    /// <summary>Copies every column of the record.</summary>
    public static TLog CopyFromDatabase<TLog, TRecord>(this TLog log, TRecord record)
        where TLog : TRecord, DB_DataChangeLog where TRecord : class
    {
        // The inherited CopyFrom is no substitute: that of DB_Item leaves out ItemUID and
        // AccountUID, and that of DB_AccountPost copies nothing.
        DatabasePropertyCache.CopyLogProperties(log, record);
        return log;
    }
}
