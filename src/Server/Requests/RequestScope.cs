namespace Velmora.Server;

/// <summary>
/// One request: who asks, when, and the parts of the account that its rule looks at. Each part is read from the store when it is first asked for,
/// and writes down its own changes.
/// </summary>
sealed class RequestScope(RequestDesk desk, ServerConnection connection)
{
    readonly List<Action> afterwards = [];

    public RequestDesk Desk => desk;
    public ServerConnection Connection => connection;
    public ServerOptions Options => desk.World.Options;
    public ServerContent Content => desk.World.Content;
    public SingleDBVelmora Store => desk.World.Store;
    public DateTime Now { get; } = LocalDateTime.UtcNow;

    /// <summary>For the way in, where the connection does not know it yet.</summary>
    public long AccountUID { get; set; } = connection.AccountUID;

    /// <summary>Hours, as the client tells them. Only an account's first ones count.</summary>
    public int UtcOffset { get; set; }

    // ---- the account ----

    public DB_Account Account { get => field ??= ReadAccount().OrRefuse(No.SignIn); set; }
    public AccountCharacters Heroes => field ??= new(AccountUID, Store);
    public AccountServerData ServerData => field ??= new(AccountUID, UtcOffset, Store);
    public InventoryBase Inventory => field ??= new(AccountUID, Store, Account.GetLevel(), ServerData.GetUTCOffset(), Heroes.Merge);
    public AccountAbilities Talents => field ??= new(AccountUID, Store);
    public AccountPlayData PlayData => field ??= new(AccountUID, Store);
    public AccountKeyValues KeyValues => field ??= new(AccountUID, Store);
    public AccountAgreementData Agreements => field ??= new(AccountUID, Store);
    public AccountPosts PostBox => field ??= new(Account, Store);
    public AccountBattlePass BattlePass => field ??= new(AccountUID, Content.battlePassStartTime, Store, Inventory);
    public AccountAchieve Goals => field ??= new(AccountUID, Store);
    public AccountRankGameData RankGame => field ??= new(AccountUID, Store);
    public AccountFriendData Friends => field ??= new(AccountUID, Store);

    /// <summary>For the rules that look at several parts at once.</summary>
    public TotalGameData Player => field ??= new() { account = new() { dbAccount = Account, character = Heroes }, inventory = Inventory };

    DB_Account? ReadAccount()
    {
        using var connection = Store.GetConnection(0);
        return connection.SelectSP(DB_Account.SP_Select, new DB_Account { AccountUID = AccountUID });
    }

    // ---- what waits until all changes are safe ----

    public void Afterwards(Action what) => afterwards.Add(what);

    public void Finish()
    {
        foreach (var what in afterwards) what();
    }
}
