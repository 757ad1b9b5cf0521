namespace Velmora.Server;

/// <summary>
/// The context of one request: its sender, its time, and the parts of the account.
/// Each part is loaded from the store on first use, and saves its own changes.
/// </summary>
/// <param name="cache">The parts that earlier requests on this connection have loaded.</param>
sealed class RequestScope(RequestDesk desk, ServerConnection connection, AccountCache cache)
{
    readonly List<Action> afterwards = [];

    public RequestDesk Desk => desk;
    public ServerConnection Connection => connection;
    public ServerOptions Options => desk.World.Options;
    public ServerContent Content => desk.World.Content;
    public SingleDBVelmora Store => desk.World.Store;
    public DateTime Now { get; } = LocalDateTime.UtcNow;

    /// <summary>Set by the sign-in request, for which the connection has no account yet.</summary>
    public long AccountUID { get; set; } = connection.AccountUID;

    /// <summary>The client's UTC offset in hours. Only the first one that an account reports is stored.</summary>
    public int UtcOffset { get; set; }

    // ---- the account ----

    public DB_Account Account
    {
        get => cache.Account ??= ReadAccount().OrRefuse(No.SignIn);
        set => cache.Account = value;
    }

    public AccountCharacters Heroes => cache.Heroes ??= new(AccountUID, Store);
    public AccountServerData ServerData => field ??= new(AccountUID, UtcOffset, Store);
    public InventoryBase Inventory =>
        cache.Inventory ??= new(AccountUID, Store, Account.GetLevel(), ServerData.GetUTCOffset(), Heroes.Merge);
    public AccountAbilities Talents => field ??= new(AccountUID, Store);
    public AccountPlayData PlayData => field ??= new(AccountUID, Store);
    public AccountKeyValues KeyValues => field ??= new(AccountUID, Store);
    public AccountAgreementData Agreements => field ??= new(AccountUID, Store);
    public AccountPosts PostBox => field ??= new(Account, Store);
    public AccountBattlePass BattlePass => field ??= Server.BattlePass.Read(this);
    public AccountRankGameData RankGame =>
        field ??= new(AccountUID, Store, unclaimed => Server.RankGame.PostUnclaimed(this, unclaimed));
    public AccountFriendData Friends => field ??= ReadFriends();

    /// <summary>
    /// Achievements, daily quests and bingo. A due daily reset runs first, before anything counts or pays.
    /// </summary>
    public AccountAchieve Goals
    {
        get
        {
            DailyReset.ResetIfDue(this);
            return StoredGoals;
        }
    }

    /// <summary>The same without the daily reset: for showing them, and for the reset itself.</summary>
    public AccountAchieve StoredGoals => cache.Goals ??= new(AccountUID, Store);

    /// <summary>For the rules that look at several parts at once.</summary>
    public TotalGameData Player =>
        field ??= new() { account = new() { dbAccount = Account, character = Heroes }, inventory = Inventory };

    /// <summary>A playable hero of this account; refuses otherwise.</summary>
    public DB_Character Hero(long uid)
    {
        var hero = Heroes.GetCharacter(uid).OrRefuse();
        Refusal.Unless(hero.IsEnablePlay);
        return hero;
    }

    /// <summary>
    /// A hero of the stored run, playable or not: a run that has begun must be able to end, or none could begin again.
    /// </summary>
    public DB_Character HeroOfRun(long uid) => Heroes.GetCharacter(uid).OrRefuse();

    /// <summary>An item of this account, of the given type if there is one; refuses otherwise.</summary>
    public DB_Item Item(long uid, EItemType? type = null)
    {
        var item = Inventory.GetItem(uid).OrRefuse();
        Refusal.Unless(item.info is { } info && (type is null || info.ItemType == type));
        return item;
    }

    /// <summary>Several items of this account; refuses duplicates.</summary>
    public List<DB_Item> Items(List<long> uids, EItemType type)
    {
        Refusal.Unless(uids.Distinct().Count() == uids.Count);
        return uids.ConvertAll(uid => Item(uid, type));
    }

    /// <summary>The stored run, or an empty one.</summary>
    public StagePlayData Run { get => field ??= PlayData.GetObject(); private set; }

    /// <summary>Stores the run; null deletes it.</summary>
    /// <param name="isTold">Also sends the run with the answer's changes, replacing the client's copy.</param>
    public void Keep(StagePlayData? run, bool isTold = false)
    {
        PlayData.SetObject(run);
        Run = run ?? new();
        if (!isTold) AssetChangeData.assetChangeData.playData = null;
    }

    DB_Account? ReadAccount()
    {
        using var connection = Store.GetConnection(0);
        return connection.SelectSP(DB_Account.SP_Select, new DB_Account { AccountUID = AccountUID });
    }

    AccountFriendData ReadFriends()
    {
        var friends = new AccountFriendData(AccountUID, Store);
        Rivals.Refresh(Content, friends, Now);
        return friends;
    }

    // ---- actions that run after the commit ----

    public void Afterwards(Action what) => afterwards.Add(what);

    public void Finish()
    {
        foreach (var what in afterwards) what();
    }
}
