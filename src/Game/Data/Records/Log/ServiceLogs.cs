namespace Velmora.Data;

// Rows that belong to no action: the service writes them by itself.

public sealed class LdConnectLog
{
    public const string LoginSP = "P_LdConnectLog_INS_Login_200201";
    public const string LogoutSP = "P_LdConnectLog_UPD_Logout_200101";
}

/// <summary>How many play at one time.</summary>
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

    public int LogType;
    public long AccountUID;
    public long AccountExp;
    public long AccountLevel;
    public long InviteAccountLogActionUID;
}
