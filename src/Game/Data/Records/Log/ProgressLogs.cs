/*
 * Holds small log rows for the progress of accounts and heroes. These classes do not inherit from
 * the records they describe, so the generic CopyFromDatabase of RecordLogExt cannot take them;
 * those with a source record have their own method that picks the columns. Such a method reads the
 * object in memory, not the database, and stores the values of that moment, so its place before or
 * after a change decides which state is logged.
 */
namespace Velmora.Data;

// Log rows that keep only a few columns of the changed record.

public sealed class LdAccountLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public long AccountUID { get; set; }
    public long AccountExp { get; set; }
    /// <summary>
    /// The difference is not known to the record, so CopyFromDatabase leaves it at 0 and the caller
    /// sets it.
    /// </summary>
    public long ChagneExp { get; set; }
    public string GetInsertSP() => "P_LdAccountLog_INS_200101";

    public LdAccountLog CopyFromDatabase(DB_Account account)
    {
        AccountUID = account.AccountUID;
        AccountExp = account.AccountExp;
        return this;
    }
}

public sealed class LdCharacterLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public long AccountUID { get; set; }
    public long CharacterUID { get; set; }
    public long CharacterExp { get; set; }
    /// <summary>
    /// Set by the caller, as CopyFromDatabase copies only the total in CharacterExp.
    /// </summary>
    public long ChagneExp { get; set; }
    public string GetInsertSP() => "P_LdCharacterLog_INS_200101";

    public LdCharacterLog CopyFromDatabase(DB_Character hero)
    {
        AccountUID = hero.AccountUID;
        CharacterUID = hero.CharacterUID;
        CharacterExp = hero.CharacterExp;
        return this;
    }
}

public sealed class LdCharacterClearMissionLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public long AccountUID { get; set; }
    public long CharacterUID { get; set; }
    public long MissionID { get; set; }
    public string GetInsertSP() => "P_LdCharacterClearMissionLog_INS_200101";

    public LdCharacterClearMissionLog CopyFromDatabase(DB_Character hero)
    {
        AccountUID = hero.AccountUID;
        CharacterUID = hero.CharacterUID;
        // The record's ClearMissionID is stored under another name, so copying by equal names
        // would miss it.
        MissionID = hero.ClearMissionID;
        return this;
    }
}

/// <summary>
/// Has no method that fills it: the caller sets each column.
/// </summary>
public sealed class LdAccountChannelInfoLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public string ChannelCode { get; set; } = "";
    public string AccountID { get; set; } = "";
    public long AccountUID { get; set; }
    public string PlatformCode { get; set; } = "";
    public string CountryCode { get; set; } = "";
    public string GetInsertSP() => "P_LdAccountChannelInfoLog_INS_200201";
}

public sealed class P_LdRankGameLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public long AccountUID { get; set; }
    public int RankGameSeasonNo { get; set; }
    public int RankGamePoint { get; set; }
    public int RankGameMaxPoint { get; set; }
    public string GetInsertSP() => "P_LdRankGameLog_INS_200715";

    public P_LdRankGameLog Build(DB_Account account, DB_AccountRankGame rankGame)
    {
        // The account's id comes from the account; the season and points come from the rank
        // record.
        AccountUID = account.AccountUID;
        RankGameSeasonNo = rankGame.RankGameSeasonNo;
        RankGamePoint = rankGame.RankGamePoint;
        RankGameMaxPoint = rankGame.RankGameMaxPoint;
        return this;
    }
}
