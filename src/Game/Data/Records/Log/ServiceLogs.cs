/*
 * Holds procedure names and row data for logs outside the action log. These classes do not
 * implement DB_DataChangeLog, so ServerActionLogData.NewDataLog cannot create them and their
 * callers must store them separately.
 */
namespace Velmora.Data;

// Log rows that belong to no request.

public sealed class LdConnectLog
{
    public const string LoginSP = "P_LdConnectLog_INS_Login_200201";
    public const string LogoutSP = "P_LdConnectLog_UPD_Logout_200101";
}

/// <summary>The number of concurrent players.</summary>
public sealed class LdCCUMinute
{
    public const string INSERT_SP = "P_LdCCUMinute_INS_200201";

    public DateTime RegDate { get; set; }
    public long GameServerUID { get; set; }
    public int CCU { get; set; }
}

public sealed class LdAccountInviteLog
{
    public const string INSER_SP = "P_LdAccountInviteLog_INS_200420";

    /// <summary>
    /// These are fields, not properties, so code that reads only properties does not see them.
    /// </summary>
    public int LogType;
    public long AccountUID;
    public long AccountExp;
    public long AccountLevel;
    public long InviteAccountLogActionUID;
}
