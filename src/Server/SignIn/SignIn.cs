namespace Velmora.Server;

/// <summary>
/// Signs players in: the entry gives the address of the game server and a login key, the game server gives the account.
/// </summary>
static class SignIn
{
    public static void Connect(RequestScope my, CONNECT_REQ ask, CONNECT_ACK answer)
    {
        Refusal.Unless(my.Connection.Endpoint == Endpoint.Entry);
        Refusal.Unless(my.Desk.AppInfo.IsDeviceToken(ask.deviceID, ask.zurAdminLoginToken), No.SignIn);
        Refusal.Unless(Identities.IsProven(my.Store, ask.ID, ask.deviceID), No.SignIn);

        long account = Identities.FindOrReserveAccount(my, ask.ID);
        Welcome(my, answer, account, LoginKeys.Issue(my, account, ask.deviceID));
        my.Afterwards(() => my.Desk.Players.Dismiss(account, LeaveReason.Replaced));
    }

    /// <summary>Answers a fail-over. There is only one game server, so it leads back to that.</summary>
    public static void FailOver(RequestScope my, GAME_SERVER_FAILOVER_REQ ask, GAME_SERVER_FAILOVER_ACK answer)
    {
        Refusal.Unless(ask.version == Application.Version, No.OtherVersion);
        long account = LoginKeys.AccountOf(my.Store, ask.authkey);
        Refusal.Unless(account != 0, No.SignIn);
        Welcome(my, answer.connectInfo = new(), account, ask.authkey);
    }

    static void Welcome(RequestScope my, CONNECT_ACK answer, long account, long key)
    {
        answer.ip = my.Options.PublicAddress;
        answer.port = my.Options.GamePort;
        answer.AccountUID = account;
        answer.authkey = key;
        answer.serverUTCTime = my.Now;
    }

    public static void Login(RequestScope my, LOGIN_REQ ask, LOGIN_ACK answer)
    {
        Refusal.Unless(my.Connection.Endpoint == Endpoint.Game);
        Refusal.Unless(ask.clientInfo.version == Application.Version, No.OtherVersion);
        my.AccountUID = Admit(my, ask);
        var country = IsCountry(ask.clientInfo.CountryCode) ? ask.clientInfo.CountryCode : "";
        var channel = ask.ID.ChannelCode.ToString();
        var platform = ask.clientInfo.platform.ToString();
        my.Account = my.Store.TryLogin(my.AccountUID, channel, platform, country).OrRefuse(No.Busy);
        my.ServerData = new(my.AccountUID, ask.clientInfo.UTC_Offset, my.Store);
        if (my.Account.IsNew) NewAccount.Furnish(my);

        my.Account.LastLoginTime = my.Now;
        if (!IsCountry(my.Account.CountryCode)) my.Account.CountryCode = country;
        my.Store.UpdateAccount(my.Account);
        FutureDates.Correct(my);
        // An update may have removed the stage at which the run stopped.
        if (my.Run.IsValid() && my.Run.GetCurrentStageInfo() is null) RunEnd.Abandon(my);
        Show(my, answer);
        my.Afterwards(() => my.Desk.Players.Enter(my.Connection, my.AccountUID, ask.LoginAuthKey));
    }

    /// <summary>
    /// Whether the code names a country by two letters. "IV" is the runtime's
    /// placeholder for no region, which early accounts have stored.
    /// </summary>
    static bool IsCountry(string? code) => code is { Length: 2 } and not "IV" && code.All(char.IsAsciiLetter);

    /// <summary>The account to sign in to. Both the login key and the identity must belong to it.</summary>
    static long Admit(RequestScope my, LOGIN_REQ ask)
    {
        if (my.Connection.IsDirect)
        {
            Refusal.Unless(Identities.IsProven(my.Store, ask.ID, ask.clientInfo.deviceID), No.SignIn);
            return Identities.FindOrReserveAccount(my, ask.ID);
        }
        Refusal.Unless(LoginKeys.Opens(my.Store, ask.LoginAuthKey, ask.AccountUID), No.SignIn);
        Refusal.Unless(Identities.Find(my.Store, ask.ID)?.AccountUID == ask.AccountUID, No.SignIn);
        return ask.AccountUID;
    }

    static void Show(RequestScope my, LOGIN_ACK answer)
    {
        answer.dbAccount = my.Account;
        answer.serverData = my.ServerData;
        answer.characters = my.Heroes;
        answer.inventory = my.Inventory;
        answer.ability = my.Talents;
        answer.playData = my.PlayData;
        answer.keyValues = my.KeyValues;
        answer.agrees = my.Agreements;
        answer.postBox = my.DeliverPost();
        answer.battlePass = my.BeginPassSeason();
        answer.achieveData = my.StoredGoals;
        answer.rankGameData = my.BeginRankSeason();
        answer.friendData = my.Friends;
        answer.friendData.inviteNumber = InviteNumbers.Of(my);
        answer.linkedEmail = EmailAccounts.AddressOf(my.Store, my.AccountUID);
    }
}
