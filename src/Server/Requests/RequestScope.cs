using System.Runtime.CompilerServices;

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

    /// <summary>The sender's account. The sign-in request sets it, since its connection has none yet.</summary>
    public long AccountUID { get; set; } = connection.AccountUID;

    // ---- the account ----

    public DB_Account Account
    {
        get => cache.Account ??= ReadAccount().OrRefuse(No.SignIn);
        set => cache.Account = value;
    }

    public AccountCharacters Heroes => cache.Heroes ??= new(AccountUID, Store);

    /// <summary>
    /// The finished guides and the player's UTC offset. The sign-in request sets them, since it brings the offset.
    /// </summary>
    public AccountServerData ServerData { get => field ??= new(AccountUID, null, Store); set; }

    public InventoryBase Inventory =>
        cache.Inventory ??= new(AccountUID, Store, Account.GetLevel(), ServerData.GetUTCOffset(), Heroes.Merge);
    public AccountAbilities Talents => field ??= new(AccountUID, Store);
    public AccountPlayData PlayData => field ??= new(AccountUID, Store);
    public AccountKeyValues KeyValues => field ??= new(AccountUID, Store);
    public AccountAgreementData Agreements => field ??= new(AccountUID, Store);
    public AccountFriendData Friends => field ??= ReadFriends(AccountUID);

    /// <summary>
    /// Achievements, daily quests and bingo as the player left them. Those of today come from
    /// <see cref="DailyReset.BeginDay"/>.
    /// </summary>
    public AccountAchieve StoredGoals => cache.Goals ??= new(AccountUID, Store);

    /// <summary>All parts of the account, for the rules that look at several at once.</summary>
    public TotalGameData Player =>
        field ??= new() { account = new() { dbAccount = Account, character = Heroes }, inventory = Inventory };

    // ---- parts that change with the calendar: asking for one brings it up to date ----

    AccountPosts? postBox;
    AccountBattlePass? battlePass;
    AccountRankGameData? rankGame;

    /// <summary>The post box, into which new letters to everybody are delivered.</summary>
    public AccountPosts DeliverPost() => postBox ??= new(Account, Store);

    /// <inheritdoc cref="BattlePass.BeginSeason"/>
    public AccountBattlePass BeginPassSeason() => battlePass ??= BattlePass.BeginSeason(this);

    /// <inheritdoc cref="RankGame.BeginSeason"/>
    public AccountRankGameData BeginRankSeason() => rankGame ??= RankGame.BeginSeason(this);

    // ---- heroes and items that a request names ----
    // The caller's file and line go into the log, so that a refusal leads to the rule and not to these methods.

    /// <summary>A playable hero of this account; refuses otherwise.</summary>
    public DB_Character Hero(long uid, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        var hero = Heroes.GetCharacter(uid).OrRefuse(file: file, line: line);
        Refusal.Unless(hero.IsEnablePlay, file: file, line: line);
        return hero;
    }

    /// <summary>
    /// A hero of the stored run, playable or not: a run that has begun must be able to end, or none could begin again.
    /// </summary>
    public DB_Character HeroOfRun(long uid) => Heroes.GetCharacter(uid).OrRefuse();

    /// <summary>An item of this account, of the given type if there is one; refuses otherwise.</summary>
    public DB_Item Item(
        long uid, EItemType? type = null, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        var item = Inventory.GetItem(uid).OrRefuse(file: file, line: line);
        Refusal.Unless(item.info is { } info && (type is null || info.ItemType == type), file: file, line: line);
        return item;
    }

    /// <summary>Several items of this account; refuses duplicates.</summary>
    public List<DB_Item> Items(
        List<long> uids, EItemType type, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        Refusal.Unless(uids.Distinct().Count() == uids.Count, file: file, line: line);
        return uids.ConvertAll(uid => Item(uid, type, file, line));
    }

    // ---- the run ----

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

    /// <summary>Any account's friends as they are now.</summary>
    public AccountFriendData ReadFriends(long account)
    {
        var friends = new AccountFriendData(account, Store);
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
