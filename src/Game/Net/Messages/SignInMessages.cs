using Velmora.Account;
using Velmora.Data;

namespace PacketDef;

/// <summary>A sign-in identity: the channel, and the user's id on it.</summary>
public sealed class ExternalLoginID
{
    public ELoginChannelCode ChannelCode;

    /// <summary>The user's id on that channel; for a guest the id of the device.</summary>
    public string AccountID = "";

    public string Email = "";

    public ExternalLoginID() { }
    public ExternalLoginID(string AccountID, ELoginChannelCode channel, string Email) =>
        (this.AccountID, ChannelCode, this.Email) = (AccountID, channel, Email);

    /// <summary>A text that is equal for the same identity.</summary>
    public string GetHashString() => $"{ChannelCode}/{AccountID}";
}

// ---- the entry server, which names the game server ----

public sealed class CONNECT_REQ : BaseREQ
{
    public ExternalLoginID ID = new();
    public string deviceID = "";

    /// <summary>The token with which the app-information service has answered the login.</summary>
    public string zurAdminLoginToken = "";

    public int platform;
    public string CountryCode = "";
}

public sealed class CONNECT_ACK : BaseACK
{
    // The address of the game server.
    public string ip = "";
    public ushort port;

    // The account, and its login key.
    public long authkey, AccountUID;

    public DateTime serverUTCTime;
}

/// <summary>Asks the entry server for a game server again, after the connection was lost.</summary>
public sealed class GAME_SERVER_FAILOVER_REQ : BaseREQ
{
    public long authkey;

    /// <summary>The client's version: the server may have been updated meanwhile.</summary>
    public string version = "";
}

public sealed class GAME_SERVER_FAILOVER_ACK : BaseACK
{
    public CONNECT_ACK? connectInfo;
}

/// <summary>The credentials that a client sends when it reconnects to its game server.</summary>
public sealed class RECONNECT_INFO
{
    public long AccountUID, LoginKey;

    /// <inheritdoc cref="GAME_SERVER_FAILOVER_REQ.version"/>
    public string version = "";
}

// ---- the account ----

public sealed class LOGIN_REQ : WaitingREQ<LOGIN_ACK>, IRepeatable
{
    public sealed class ClientInfomation
    {
        public string version = "", os = "";
        public int platform;
        public DateTime localDateTime;

        /// <summary>The whole hours by which the player's clock differs from UTC.</summary>
        public int UTC_Offset;

        public string? pushMessagingToken;
        public string deviceID = "", CountryCode = "";
    }

    public ExternalLoginID ID = new();
    public ClientInfomation clientInfo = new();
}

/// <summary>The answer to a sign-in: the whole account.</summary>
public sealed class LOGIN_ACK : BaseACK
{
    public DB_Account dbAccount = new();
    public AccountRankGameData rankGameData = new();
    public AccountAbilities ability = new();
    public AccountPlayData playData = new();
    public AccountKeyValues keyValues = new();
    public AccountAgreementData agrees = new();
    public InventoryBase inventory = new();
    public AccountCharacters characters = new();
    public AccountEquips accountEquip = new();
    public AccountPosts postBox = new();
    public AccountBattlePass battlePass = new();
    public AccountServerData serverData = new();
    public AccountAchieve achieveData = new();
    public AccountFriendData friendData = new();

    /// <summary>
    /// The e-mail address that signs in to this account, even if another way was used now; empty if it has none.
    /// </summary>
    public string linkedEmail = "";
}

public sealed class UPDATE_AGREEMENT_REQ : BaseREQ, IRepeatable
{
    public AccountAgreementData agreementData = new();
}

public sealed class UPDATE_AGREEMENT_ACK : ChangeACK
{
    public AccountAgreementData agreementData = new();
}

public sealed class GUIDE_COMPLETE_REQ : BaseREQ, IRepeatable
{
    public int guideID;
}

public sealed class GUIDE_COMPLETE_ACK : ChangeACK;

// ---- several ways to sign in to one account ----

/// <summary>Asks for the progress of the accounts that this device can sign in to.</summary>
public sealed class QUERY_DEVICE_ACCOUNT_REQ : WaitingREQ<QUERY_DEVICE_ACCOUNT_ACK>
{
    public sealed class InternalAccountInfoReq
    {
        public string AccountID = "";
        public ELoginChannelCode ChannelCode;
        public int platform;
        public string CountryCode = "";
    }

    public List<InternalAccountInfoReq> listInfo = [];
}

public sealed class QUERY_DEVICE_ACCOUNT_ACK : BaseACK
{
    public sealed class InternalAccountInfoAck
    {
        public ELoginChannelCode ChannelCode;
        public long accountExp;
    }

    public List<InternalAccountInfoAck> listInfo = [];
}

public sealed class ACCOUNT_LINK_REQ : WaitingREQ<ACCOUNT_LINK_ACK>
{
    public ExternalLoginID fromID = new(), toID = new();
    public long fromAccountUID;
    public int platform;
    public string CountryCode = "";
}

public sealed class ACCOUNT_LINK_ACK : BaseACK
{
    public bool result;

    /// <summary>The identity with which the player signs in from now on.</summary>
    public ExternalLoginID ID = new();
}
