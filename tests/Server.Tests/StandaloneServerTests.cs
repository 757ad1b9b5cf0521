/*
 * Runs the complete server on the loopback network and talks to it through real connections and
 * web requests. One LoopbackServer is shared by the tests of the class, so accounts, counted
 * password tries and open connections outlive a test. Tests therefore use devices or addresses of
 * their own, close what they opened, and start a separate server where a restart is needed.
 * Signed-in players come from server.SignIn, while Stranger reaches the game port without signing
 * in. Load tests measure how long a player waits meanwhile, and log tests listen to the static
 * Log.Written for a while.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Http.Json;
using System.Net.Sockets;
using System.Text.Json;
using Dapper;
using Velmora.NetLink;
using Xunit.Abstractions;
using WebRequest = Velmora.Engine.WebRequest;

namespace Velmora.Server.Tests;

/// <summary>Honest and hostile clients over the network. Every flood is of a fixed size.</summary>
public sealed class StandaloneServerTests(LoopbackServer server, ITestOutputHelper output)
    : IClassFixture<LoopbackServer>
{
    const string SignInAgain = "Server:SignIn";

    /// <summary>
    /// Goes straight to the game port, past the entry where one signs in, so the server knows no
    /// account for this connection.
    /// </summary>
    RemoteClient Stranger() => new(server.Carrier, server.GamePort);

    [Fact]
    public async Task Several_players_come_over_the_network()
    {
        var players = Enumerable.Range(0, 3).Select(_ => server.SignIn()).ToList();
        foreach (var player in players) player.Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ());
        Assert.Equal(3, players.DistinctBy(p => p.Way.AccountUID).Count());
        // This carrier expects a certificate other than the server's, so the connection must
        // already fail in the constructor.
        var stranger = new TlsCarrier { Fingerprint = new('0', 64) };
        Assert.Throws<IOException>(() => new RemoteClient(stranger, server.EntryPort));
        Assert.Equal(HttpStatusCode.NotFound, (await server.Web.GetAsync("/content/server.json")).StatusCode);
        Assert.Contains("only to port 8009", server.Description);
        Assert.Contains("settings.json", server.Description);
    }

    [Fact]
    public void A_game_tells_a_changed_certificate_from_a_server_that_is_down()
    {
        var version = $"{server.Web.BaseAddress}Service/CheckAppVersion?{TestServer.Program}";
        // KnownCertificate is static and outlives the test, which is why the last line sets it
        // back to empty.
        WebRoutes.KnownCertificate = new('0', 64);
        Assert.True(new WebRequest(version).Send().Complete().IsUntrusted);
        // Nothing is expected to listen on port 1. The request fails, but that must not look like
        // a changed certificate.
        Assert.False(new WebRequest("https://localhost:1/").Send().Complete().IsUntrusted);
        WebRoutes.KnownCertificate = server.Fingerprint;
        Assert.Equal("", new WebRequest(version).Send().Complete().Error);
        WebRoutes.KnownCertificate = "";
    }

    [Theory]
    [InlineData("server.pfx", "{}")]
    [InlineData("serverdown", """{ "ServiceState": "serverdown" }""")]
    [InlineData("MarketLink", """{ "ServiceState": "UpdateRecommand" }""")]
    [InlineData("mine.pfx", """{ "Certificate": "mine.pfx" }""")]
    [InlineData("Velmora_20191113.sqlite", "{}")]
    public void A_file_that_the_server_can_not_use_ends_its_start_with_the_name(string name, string settings)
    {
        var folder = Directory.CreateTempSubdirectory("alone").FullName;
        File.WriteAllText(Path.Combine(folder, "settings.json"), settings);
        // With empty settings, the name is that of a file to fill with rubbish. In the other rows
        // the fault lies in the settings, and the name is what the message must mention: a bad
        // value, a missing setting or a file that isn't there.
        if (settings == "{}") File.WriteAllText(Path.Combine(folder, name), "neither a certificate nor a store");
        var content = LoopbackServer.PackContent(folder);
        var failure = Assert.Throws<InvalidDataException>(() => new StandaloneServer(folder, content));
        Assert.Contains(name, failure.Message);
    }

    // Which folders are there, and which one the server takes.
    [Theory]
    [InlineData("", "player.Server")]
    [InlineData("player/server", "player/server")]
    [InlineData("player/server player.Server", "player.Server")]
    public void A_server_lies_beside_the_players_folder_unless_it_already_lives_inside(string there, string taken)
    {
        var home = Directory.CreateTempSubdirectory("home").FullName;
        // Splitting an empty string gives one empty name, which combines to home itself. Creating
        // that again does nothing, so the first row starts without either folder.
        foreach (var name in there.Split(' ')) Directory.CreateDirectory(Path.Combine(home, name));
        Assert.Equal(Path.Combine(home, taken), ServerFolder.For(Path.Combine(home, "player")));
        Directory.Delete(home, recursive: true);
    }

    [Fact]
    public async Task Accounts_that_others_could_read_are_private_after_a_restart()
    {
        // Windows has no Unix file modes, so there is nothing to check there.
        if (OperatingSystem.IsWindows()) return;
        // The test restarts its server, which would throw out the players of the shared one.
        using var own = new LoopbackServer();
        const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.SetUnixFileMode(SingleDBVelmora.FileIn(own.Folder), OwnerOnly | UnixFileMode.OtherRead);
        await own.Restart();
        foreach (var file in Directory.GetFiles(own.Folder, "*.sqlite*"))
            Assert.Equal(OwnerOnly, File.GetUnixFileMode(file));
    }

    [Fact]
    public async Task Who_opens_hundreds_of_connections_gets_some_and_leaves_room_for_others()
    {
        var stranger = new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0);
        var sockets = Enumerable.Range(0, 300).Select(_ => new TcpClient(stranger)).ToList();
        foreach (var one in sockets) await one.ConnectAsync(IPAddress.Loopback, server.EntryPort);
        server.SignIn().Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ());
        // Nothing was sent on these connections, so one that is ready to read has been closed by
        // the server. Of 300, 200 must still be open.
        Assert.Equal(200, sockets.Count(one => !one.Client.Poll(0, SelectMode.SelectRead)));
        foreach (var one in sockets) one.Dispose();
    }

    async Task<string> TryPassword(string email, string password)
    {
        var credentials = new { DeviceID = "device", Email = email, Password = password };
        // The default options keep DeviceID, Email and Password as written. Without them
        // PostAsJsonAsync would apply web defaults and send camel case.
        var answer = await server.Web.PostAsJsonAsync("/Account/SignIn", credentials, JsonSerializerOptions.Default);
        return (await answer.Content.ReadFromJsonAsync<JsonElement>()).GetProperty("Result").GetString()!;
    }

    [Fact]
    public async Task Of_many_passwords_sent_at_once_five_are_tried()
    {
        // Select is lazy, so the tries start when WhenAll runs through them, none waiting for
        // another's result. A server that counted a try only after checking the password would let
        // more than five through.
        var tries = Enumerable.Range(0, 24).Select(i => TryPassword("me@home.example", $"guess{i}"));
        var results = await Task.WhenAll(tries);
        Assert.Equal(5, results.Count(r => r == "SignInRefused"));
        Assert.Equal(19, results.Count(r => r == "TooManyTries"));
    }

    [Fact]
    public void A_flood_of_sign_ins_does_not_hold_up_a_player()
    {
        var player = server.SignIn();
        var whole = Stopwatch.StartNew();
        // Each try has an address of its own, so the limit of five per address doesn't cut the
        // flood short.
        var flood = Task.WhenAll(Enumerable.Range(0, 64).Select(i => TryPassword($"{i}@nowhere.example", "secret")));
        var longest = TimeSpan.Zero;
        while (!flood.IsCompleted)
        {
            Thread.Sleep(50);
            var one = Stopwatch.StartNew();
            player.Ask<POSTBOX_UPDATE_ACK>(new POSTBOX_UPDATE_REQ());
            if (one.Elapsed > longest) longest = one.Elapsed;
        }
        output.WriteLine($"The player waited {longest.TotalSeconds:0.00} s at most");
        output.WriteLine($"The flood took {whole.Elapsed.TotalSeconds:0.00} s");
        // The loop also ends when a try fails, so success is checked separately.
        Assert.True(flood.IsCompletedSuccessfully);
        // The limit is a quarter of the flood's own duration, not a fixed time, so it grows along
        // with it on a slow machine.
        Assert.InRange(longest, TimeSpan.Zero, whole.Elapsed / 4);
    }

    /// <summary>
    /// 254 characters are the longest address kept and 255 are dropped. A country needs more than
    /// two characters of any kind: "&lt;b" and "IV" are dropped as well. The sign-in succeeds in
    /// each case, with empty values stored.
    /// </summary>
    [Theory]
    [InlineData("KR", 254, "KR", 254)]
    [InlineData("KOR", 255, "", 0)]
    [InlineData("<b", 900_000, "", 0)]
    [InlineData("IV", 0, "", 0)]
    public void Only_a_possible_country_and_address_are_stored(
        string country, int address, string keptCountry, int keptAddress)
    {
        // The join gives a row for each identity of the account, and QuerySingle throws unless
        // there is exactly one. A new account has just the one it signed in with.
        const string Stored = """
            select CountryCode, length(Email) from GdAccount join GdIdentity using (AccountUID)
            where AccountUID = @account
            """;
        long account = server.SignIn(country, new('a', address)).Way.AccountUID;
        using var store = new SingleDBVelmora(server.Folder).GetConnection(0);
        var stored = store.QuerySingle<(string, int)>(Stored, new { account });
        Assert.Equal((keptCountry, keptAddress), stored);
    }

    [Fact]
    public void A_stranger_is_refused_before_his_message_is_parsed()
    {
        // The text can't be parsed, so an answer that asks for a sign-in shows that this check
        // comes first.
        Assert.Equal(SignInAgain, Stranger().Try<MAKE_ITEM_ACK>(nameof(MAKE_ITEM_REQ), "no JSON at all").errorDesc);
    }

    [Fact]
    public void No_more_accounts_are_looked_up_than_there_are_channels()
    {
        var player = server.SignIn();
        bool IsRefused(int entries) => player.Try<QUERY_DEVICE_ACCOUNT_ACK>(
            nameof(QUERY_DEVICE_ACCOUNT_REQ), WithList(player, "listInfo", entries)).IsError();
        Assert.False(IsRefused(5));
        Assert.True(IsRefused(6));
    }

    /// <summary>
    /// Writes the JSON by hand, so that a list can have any length and hold entries such as null.
    /// Three entries give [{},{},{}], behind the account and key of the sender.
    /// </summary>
    static string WithList(RemoteClient sender, string list, int entries, string entry = "{}")
    {
        long account = sender.Way.AccountUID;
        long key = sender.Way.authkey;
        var all = string.Join(',', Enumerable.Repeat(entry, entries));
        return $$"""{"AccountUID":{{account}},"LoginAuthKey":{{key}},"{{list}}":[{{all}}]}""";
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_does_not_wait_behind_a_flood_of_large_messages(bool areSignedIn)
    {
        var player = server.SignIn();
        var flooders = Enumerable.Range(0, 4).Select(_ => areSignedIn ? server.SignIn() : Stranger()).ToList();
        foreach (var flooder in flooders)
        {
            // 340,000 entries of two characters and the commas between them make about a million
            // characters. Four flooders with ten messages each send some 40 million.
            var json = WithList(flooder, "materals", 340_000);
            for (int i = 0; i < 10; i++) flooder.Send(nameof(MAKE_ITEM_REQ), json);
        }
        // Waiting for a first answer makes sure that the server is already at work on the flood
        // when the clock starts.
        flooders[0].Await();

        var wait = Stopwatch.StartNew();
        player.Ask<POSTBOX_UPDATE_ACK>(new POSTBOX_UPDATE_REQ());
        output.WriteLine($"The player waited {wait.Elapsed.TotalSeconds:0.00} s");
        Assert.InRange(wait.Elapsed.TotalSeconds, 0, 2);
        // The server is shared, so the flooders must not stay connected during later tests.
        foreach (var flooder in flooders) flooder.Leave();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_log_names_the_account_that_a_second_sign_in_throws_out(bool wasKilled)
    {
        // A fresh device gives an account that no other test uses, and both sign-ins must share it
        // for the second to replace the first.
        var device = Guid.NewGuid().ToString("N");
        var machine = new Machine(server.Carrier);
        var first = RemoteClient.SignIn(machine, server.EntryPort, server.TokenOf, device: device);
        // The connections of the first player now break without a goodbye. The log must still say
        // Replaced, as it does for a player who is present.
        if (wasKilled) machine.Die();
        var log = new System.Collections.Concurrent.ConcurrentQueue<string>();
        void Note(LogEntry entry) => log.Enqueue(entry.Message);
        Log.Written += Note;
        server.SignIn(device: device);
        var expected = $"Account {first.Way.AccountUID} left the Game endpoint. Replaced";
        // The line is written by the server in its own time, so the test waits for it, up to 30
        // seconds.
        Assert.True(SpinWait.SpinUntil(() => log.Any(line => line.StartsWith(expected)), TimeSpan.FromSeconds(30)));
        Log.Written -= Note;
        Assert.DoesNotContain(log, line => line.Contains("Entry"));      // everybody leaves that to play
    }

    /// <summary>A machine whose connections all break when it dies.</summary>
    sealed class Machine(ICarrier network) : ICarrier
    {
        readonly List<Stream> connections = [];
        bool isDead;

        /// <summary>
        /// Keeps each connection so that Die can break it, and refuses new ones afterwards.
        /// </summary>
        public async Task<Stream> Connect(string address, int port, CancellationToken abort)
        {
            if (isDead) throw new IOException("Nobody is there");
            connections.Add(await network.Connect(address, port, abort));
            return connections[^1];
        }

        public IListener Listen(int port, Action<Stream, RemoteNetwork> arrived) => network.Listen(port, arrived);

        public void Die()
        {
            // Set before the connections break, so that a client that reconnects at once already
            // finds nobody.
            isDead = true;
            foreach (var connection in connections) connection.Dispose();
        }
    }

    [Fact]
    public void The_log_names_refused_requests_and_no_others_that_are_quick()
    {
        var log = new System.Collections.Concurrent.ConcurrentQueue<LogEntry>();
        Log.Written += log.Enqueue;
        server.SignIn().Ask<POSTBOX_UPDATE_ACK>(new POSTBOX_UPDATE_REQ());
        var refused = Stranger().Try<POSTBOX_UPDATE_ACK>(nameof(POSTBOX_UPDATE_REQ), "{}");
        // Both uses of log.Enqueue give equal delegates, with the same target and method, so this
        // removes the handler added above.
        Log.Written -= log.Enqueue;
        // Single demands exactly one such line: the refused request is there, and the player's
        // quick ones are not. The code in the reply also starts the line, so the two can be
        // matched.
        var line = Assert.Single(log, entry => entry.Message.Contains("_REQ")).Message;
        Assert.StartsWith(refused.errorLogCode!, line);
    }

    [Fact]
    public void An_unreadable_message_is_refused_and_its_text_stays_out_of_the_log()
    {
        var player = server.SignIn();
        var stranger = Stranger();
        var log = new System.Collections.Concurrent.ConcurrentQueue<string>();
        void Note(LogEntry entry) => log.Enqueue(entry.Message);
        Log.Written += Note;
        // Four kinds of bad input follow: a line break in the message name, broken JSON in the
        // body, a null entry in a readable list, and a message that is broken as a whole.
        stranger.Send("X\nforged line", "{}");
        var forged = stranger.Try<LOGIN_ACK>(nameof(LOGIN_REQ), """{"\nforged line":?}""");
        var withNull = player.Try<MAKE_ITEM_ACK>(nameof(MAKE_ITEM_REQ), WithList(player, "materals", 1, "null"));
        Stranger().Send("""{"forged line":?}""");
        // The stranger never signed in, hence account 0. The log gives the position of the fault
        // and not the text found there.
        const string WhyHeIsGone =
            "Account 0 left the Game endpoint. BadMessage: A message that can't be read at line 0";
        // The last message gets no answer that the test could wait for, so its line in the log
        // shows that it has been handled. Only then is the log complete enough to check what is
        // missing from it.
        Assert.True(SpinWait.SpinUntil(() => log.Any(line => line.StartsWith(WhyHeIsGone)), TimeSpan.FromSeconds(30)));
        Log.Written -= Note;

        Assert.True(forged.IsError());
        Assert.True(withNull.IsError());
        Assert.DoesNotContain(log, line => line.Contains("\nforged") || line.Contains("forged line"));
        Assert.Contains(log, line => line.StartsWith(withNull.errorLogCode!) && line.Contains("can be read"));
    }
}
