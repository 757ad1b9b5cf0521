/*
 * Plays the server for a single account, so that tests can compare what a client merges with what
 * the store holds. Load builds the account anew from the store; Request runs a handler on such a
 * copy and returns the changes it caused, and SignIn returns the whole. Both answers pass through
 * JSON, so client and server share no objects. The clock and tables belong to a ThreadContext that
 * is entered in the constructor and left in Dispose.
 */
using Velmora.Data;
using Velmora.Data.Tests;
using Velmora.GameData;

namespace Velmora.Account.Tests;

/// <summary>One account in an empty store, with the game's own tables. Its thread sees nothing else.</summary>
sealed class GameServer : IDisposable
{
    const long Me = 1001;
    static readonly DateTime firstSeason = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    static readonly string folder = Path.Combine(GameTables.Bundles, "exampleproject_data");

    readonly TempStore temp = new();
    readonly IDisposable context;

    /// <summary>
    /// The clock reads this field at every call, so a test moves time by assigning it.
    /// </summary>
    public DateTime Now = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);
    public List<string> Errors { get; } = [];

    public GameServer()
    {
        Log.Written += Keep;
        var tables = new GameInfoManager
        {
            ReadFile = path => File.ReadAllText(Path.Combine(folder, Path.GetFileName(path))),
        };
        // Entered before LoadAll, so that loading already runs with this clock and these tables.
        context = new ThreadContext { Clock = () => Now, Tables = tables, SystemPosts = new() }.Enter();
        tables.LoadAll();
    }

    /// <summary>The account as it stands in the store.</summary>
    public TotalGameData Load()
    {
        var store = temp.Store;
        var row = store.TryLogin(Me, "", "", "")!;
        // Cleared so that the first load does not differ from later ones.
        row.IsNew = false;
        var serverData = new AccountServerData(Me, 9, store);
        var heroes = new AccountCharacters(Me, store);
        // A hero opened by an item is handed to heroes.Merge, so heroes has to exist first.
        var inventory = new InventoryBase(Me, store, row.GetLevel(), serverData.GetUTCOffset(), heroes.Merge);
        var account = new AccountData
        {
            dbAccount = row, serverData = serverData, character = heroes, accountEquip = new(inventory),
            battlePass = new(Me, firstSeason, store, inventory), postBox = new(row, store),
            ability = new(Me, store), playData = new(Me, store), achieveData = new(Me, store),
            rankGameData = new(Me, store), friendData = new(Me, store),
            agreeData = new(Me, store), keyValues = new(Me, store),
        };
        return new() { account = account, inventory = inventory };
    }

    /// <summary>What the client gets when it signs in: text, and objects of its own made from it.</summary>
    public TotalGameData SignIn() => Travel(Load());

    /// <summary>What the answer to a request tells the client.</summary>
    public AssetChangeData Request(Action<TotalGameData> handler)
    {
        // Changes gather in this static object; without a new one, those of the last request would
        // be sent again.
        AssetChangeData.assetChangeData = new();
        ServerActionLogData.BeginActionLogData("test", Now, Me, 1, 0, 0);
        using var request = temp.Store.BeginRequest();
        // Loaded inside the request, so anything written while loading falls under the same
        // commit.
        handler(Load());
        Assert.True(request.Commit());
        return Travel(AssetChangeData.assetChangeData);
    }

    public static T Travel<T>(T value) => Json.Read<T>(Json.Write(value))!;

    void Keep(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) Errors.Add(entry.Message);
    }

    public void Dispose()
    {
        Log.Written -= Keep;
        context.Dispose();
        temp.Dispose();
    }
}
