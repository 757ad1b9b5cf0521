using System.Runtime.CompilerServices;
using System.Text.Json;
using Dapper;

namespace Velmora.Server.Tests;

/// <summary>
/// A server with the game's real content and accounts of its own. Its clock stands still until a test moves it.
/// </summary>
sealed class TestServer : IDisposable
{
    /// <summary>The folder of the content, as its authors keep it.</summary>
    public static readonly string Content = Path.GetFullPath("../../../content", Path.GetDirectoryName(Here())!);

    static readonly ServerFiles files = ServerFiles.OfAuthors(Content);

    /// <summary>The client's tables, since the server has others.</summary>
    static readonly Lazy<GameInfoManager> tables = new(() =>
    {
        var all = new GameInfoManager { ReadFile = files.Table };
        using var context = new ThreadContext { Tables = all }.Enter();
        all.LoadAll();
        return all;
    });

    public string Folder { get; } = Directory.CreateTempSubdirectory("server").FullName;
    readonly bool allowCheats;
    readonly IDisposable context;

    public GameServerCore Core { get; private set; }
    public DateTime Now { get; set; } = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);

    public TestServer(bool allowCheats = false)
    {
        this.allowCheats = allowCheats;
        context = new ThreadContext { Clock = () => Now, Tables = tables.Value }.Enter();
        Core = Start();
    }

    GameServerCore Start(string state = "OK")
    {
        var core = new GameServerCore(new()
        {
            DataFolder = Folder, Files = files, Clock = () => Now, AllowCheats = allowCheats, ServiceState = state,
        });
        core.Start();
        return core;
    }

    /// <summary>How the program introduces itself to the app-information service.</summary>
    public static string Program { get; } = ProgramOf(Application.Version);

    static string ProgramOf(string version) =>
        $"AppCode=V&PublishCode=P&ServerSetCode=S&BuildType=B&Version={version}&MarketType=M";

    /// <summary>The token that the app-information service gives to a device.</summary>
    public string TokenOf(string device) =>
        Ask("Login", $"{Program}&DeviceID={device}").GetProperty("Token").GetString()!;

    /// <summary>The answer to a version check.</summary>
    public JsonElement Check(string version) => Ask("CheckAppVersion", ProgramOf(version));

    JsonElement Ask(string service, string query)
    {
        var answer = Core.AppInfo.Answer("GET", $"/Service/{service}", $"?{query}").Result;
        return JsonDocument.Parse(answer.Body).RootElement;
    }

    /// <summary>Gives the server, which has no accounts yet, the store of an earlier release.</summary>
    public void TakeOver(string store) => File.Copy(OldStore(store), SingleDBVelmora.FileIn(Folder));

    /// <summary>Copies the server's store to those of earlier releases.</summary>
    public void Keep(string store)
    {
        using var connection = new SingleDBVelmora(Folder).GetConnection(0);
        connection.Execute("pragma page_size=512; vacuum into @file", new { file = OldStore(store) });
    }

    static string OldStore(string name) => Path.Combine(Content, "../tests/Game.Tests/Data", name);

    public TestClient SignInNewPlayer(int utcOffset = 0)
    {
        var player = new TestClient(this) { UtcOffset = utcOffset };
        player.SignIn();
        return player;
    }

    /// <param name="state">Whether players may come in from then on.</param>
    public void Restart(string state = "OK")
    {
        Core.Dispose();
        Core = Start(state);
    }

    /// <summary>Starts another server that wants the same accounts.</summary>
    public GameServerCore StartAnother() => Start();

    public void Dispose()
    {
        Core.Dispose();
        context.Dispose();
        Microsoft.Data.Sqlite.SqliteConnection.ClearAllPools();
        Directory.Delete(Folder, true);
    }

    static string Here([CallerFilePath] string file = "") => file;
}
