/*
 * Checks who gets into which account: by device, by token, by a key for rejoining or by a linked
 * e-mail address. Most tests use the shared server and player, and further clients stand for other
 * devices or for a second sign-in on the same one. Restarting the server shows what is kept in its
 * store, and moving its clock shows what runs out. The last tests start a second server on the
 * same store, or close the first, to see that clients get an answer instead of waiting.
 */
using System.Text;
using System.Text.Json;

namespace Velmora.Server.Tests;

public sealed class SignInTests : IDisposable
{
    readonly TestServer server = new();
    readonly TestClient player;

    /// <summary>
    /// The client needs the server, and a field initializer can't refer to another instance field,
    /// so it is made here, after the server.
    /// </summary>
    public SignInTests() => player = new(server);

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_new_player_finds_a_furnished_account()
    {
        var account = player.SignIn();
        Assert.True(account.dbAccount.IsNew);
        Expect.AtLeast(1001, account.dbAccount.AccountUID);
        Assert.Equal("KR", account.dbAccount.CountryCode);

        var heroes = account.characters.characters;
        Assert.Equal(
            [EHeroType.eIronveil, EHeroType.eQuessa, EHeroType.eOluma, EHeroType.eTavor],
            heroes.Select(hero => hero.characterType));
        // Single throws unless there is exactly one entry, so this also checks that each hero
        // starts with one active skill.
        Assert.All(heroes, hero => Assert.Equal(hero.ActiveSkillID, hero.lstActiveSkill.Single().SkillID));
        Assert.Equal(EHeroType.eQuessa, heroes.Single(hero => hero.IsOpen).characterType);

        Assert.Equal(1000, account.inventory.Gold);
        Assert.Contains(account.inventory.items, item =>
            item is { ItemGrade: EItemGrade.eMagic, EquipSlot: -1, info.EquipType: EEquipType.eWeapon });
        Expect.Above(0, account.inventory.Ticket);
        Assert.All(account.inventory.autoRechargeItems, c => Assert.Equal(9, c.utcOffset));
        Assert.Equal(3, account.postBox.accountPosts.Count);
        Assert.Equal([1, 1], account.achieveData.listAchieve.Select(level => level.AchieveCount));
        // Both season numbers stand for May 2026, so the test depends on the date at which the
        // test server's clock starts.
        Assert.Equal(5, account.battlePass.dbBattlePass.SeasonNumber);
        Assert.Equal(202605, account.rankGameData.rankgame.RankGameSeasonNo);

        // After the restart the account must come from the store. The same item UIDs and still
        // three letters show that it isn't furnished a second time.
        server.Restart();
        var again = player.SignIn();
        Assert.False(again.dbAccount.IsNew);
        Assert.Equal(account.dbAccount.AccountUID, again.dbAccount.AccountUID);
        Assert.Equal(account.inventory.items.Select(i => i.ItemUID), again.inventory.items.Select(i => i.ItemUID));
        Assert.Equal(3, again.postBox.accountPosts.Count);
    }

    [Fact]
    public void A_name_alone_opens_no_account()
    {
        player.SignIn();
        // The name belongs to an existing account, but here another client uses it with nothing to
        // prove that it is its own.
        Assert.True(IsRefused(player.Identity));
        Assert.True(IsRefused(new("somebody", ELoginChannelCode.Email, "")));
        Assert.True(IsRefused(new("somebody", ELoginChannelCode.Google, "")));
        Assert.True(new TestClient(server) { DeviceID = "short" }.Connect().IsError());
        Assert.True(player.Connect("00000000000000000000000000000000").IsError());
        var token = player.FetchToken();
        Assert.False(player.Connect(token).IsError());
        // The same token was good a moment ago, so its age of 25 hours is what has changed.
        server.Now = server.Now.AddHours(25);
        Assert.True(player.Connect(token).IsError());

        bool IsRefused(ExternalLoginID name) => new TestClient(server) { Identity = name }.Connect().IsError();
    }

    [Fact]
    public void The_last_sign_in_wins()
    {
        player.SignIn();
        long account = player.Way.AccountUID;
        long key = player.Way.authkey;
        Assert.True(Rejoin(account, key));
        // The key is good for its own account and not for the next number.
        Assert.False(Rejoin(account + 1, key));

        // The same DeviceID leads to the same account. The first client logs in before that, so
        // that there is somebody in the game to be replaced.
        var second = new TestClient(server) { DeviceID = player.DeviceID };
        player.Login();
        second.SignIn();
        Assert.Equal(LeaveReason.Replaced, player.Left);
        Assert.True(player.Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ()).IsError());
        Assert.False(Rejoin(account, key));
        // The newest key must survive a restart, or players couldn't return after one.
        server.Restart();
        Assert.True(Rejoin(account, second.Way.authkey));
        Assert.Equal(account, AskForWayBack(second).Good().connectInfo!.AccountUID);
    }

    /// <summary>
    /// Tries to enter the game on a new connection with no more than account and key, as a client
    /// does that lost its connection. Returns whether the server let it in.
    /// </summary>
    bool Rejoin(long account, long key)
    {
        var ticket = new RECONNECT_INFO { AccountUID = account, LoginKey = key, version = player.Version };
        return server.Core.Join(player.Open(Endpoint.Game), Encoding.UTF8.GetBytes(Json.Write(ticket))).Result;
    }

    /// <summary>
    /// Asks the entry endpoint where to go on, with the login key as proof. The reply is returned
    /// unchecked, since some callers expect an error.
    /// </summary>
    GAME_SERVER_FAILOVER_ACK AskForWayBack(TestClient who) => who.Say<GAME_SERVER_FAILOVER_ACK>(
        who.Open(Endpoint.Entry),
        new GAME_SERVER_FAILOVER_REQ { authkey = who.Way.authkey, version = who.Version });

    /// <summary>
    /// Maintenance takes precedence: an older version then hears ServerDown and not ForceUpdate. A
    /// version of null keeps the client's current one.
    /// </summary>
    [Theory]
    [InlineData("older", "OK", "ForceUpdate", "Server:OtherVersion")]
    [InlineData("older", "ServerDown", "ServerDown", "Server:Maintenance")]
    [InlineData(null, "ServerDown", "ServerDown", "Server:Maintenance")]
    public void After_an_update_or_during_maintenance_nobody_goes_on_playing(
        string? version, string state, string verdict, string reason)
    {
        player.SignIn();
        player.Version = version ?? player.Version;
        server.Restart(state);

        Assert.Equal(verdict, server.Check(player.Version).GetProperty("State").GetString());
        Assert.False(Rejoin(player.Way.AccountUID, player.Way.authkey));
        Assert.Equal(reason, AskForWayBack(player).errorDesc);
        Assert.Equal(reason, player.Login().errorDesc);

        // Also who never asks for the verdict.
        bool isOpen = state == "OK";
        // This client has the current version, so it gets in during the "OK" case and is turned
        // away by maintenance alone.
        Assert.Equal(isOpen, !new TestClient(server).Connect().IsError());

        // The refusals must not have used up the key: with the server open and the version
        // current, it works again.
        server.Restart();
        player.Version = Application.Version;
        Assert.True(Rejoin(player.Way.AccountUID, player.Way.authkey));
    }

    const string Address = "me@home.example";

    /// <param name="what">"Create" or "SignIn".</param>
    JsonElement AskEmail(TestClient who, string what, string email, string password)
    {
        // Calls the web handler directly, without a network. The property names of the anonymous
        // type become the names in the JSON.
        var body = JsonSerializer.SerializeToUtf8Bytes(new { who.DeviceID, Email = email, Password = password });
        var answer = server.Core.AppInfo.Answer("POST", "/Account/" + what, "", body).Result;
        return JsonDocument.Parse(answer.Body).RootElement;
    }

    [Fact]
    public void An_address_leads_to_the_account_that_it_was_linked_to()
    {
        player.SignIn();
        Assert.Equal("BadAddress", Try("Create", "nobody", "secret"));
        // Five characters are too few, while the six of "secret" are enough.
        Assert.Equal("WeakPassword", Try("Create", Address, "12345"));
        var session = AskEmail(player, "Create", Address, "secret");
        Assert.Equal("AddressTaken", Try("Create", "Me@Home.example", "secret2"));
        // The spelling alternates between tries 0 to 4, yet all five count against one address.
        // The sixth is refused even with the right password, until six minutes have passed.
        for (int i = 0; i < 5; i++)
            Assert.Equal("SignInRefused", Try("SignIn", i % 2 == 0 ? Address : Address.ToUpperInvariant(), "wrong"));
        Assert.Equal("TooManyTries", Try("SignIn", Address, "secret"));
        server.Now = server.Now.AddMinutes(6);
        Assert.Equal("OK", Try("SignIn", Address, "secret"));

        var email = new ExternalLoginID(session.GetProperty("UserID").GetString()!, ELoginChannelCode.Email, Address);
        Assert.True(Link(player, email));
        // Link insists on a good reply, so this refusal arrives as a result of false and not as an
        // error.
        Assert.False(Link(player, new("another", ELoginChannelCode.Email, "")));
        var byEmail = new TestClient(server) { DeviceID = player.DeviceID, Identity = email };
        byEmail.SignIn();
        Assert.Equal(player.Way.AccountUID, byEmail.Way.AccountUID);

        // An address that has an account keeps it, and so does the guest.
        var guest = new TestClient(server);
        guest.SignIn();
        // The answer isn't needed, but the sign-in is: an e-mail identity is refused on a device
        // that hasn't shown the password.
        AskEmail(guest, "SignIn", Address, "secret");
        Assert.True(Link(guest, email));
        // Linking succeeded, but nothing was merged: the guest's own identity still opens the
        // guest account, and the address opens the player's, even from the guest's device.
        Assert.Equal(guest.Way.AccountUID, guest.Connect().AccountUID);
        var guestByEmail = new TestClient(server) { DeviceID = guest.DeviceID, Identity = email };
        Assert.Equal(player.Way.AccountUID, guestByEmail.Connect().AccountUID);

        string Try(string what, string email, string password) =>
            AskEmail(player, what, email, password).GetProperty("Result").GetString()!;
    }

    static bool Link(TestClient who, ExternalLoginID to) =>
        who.Ask<ACCOUNT_LINK_ACK>(new ACCOUNT_LINK_REQ { fromID = who.Identity, toID = to }).Good().result;

    [Fact]
    public void Two_programs_never_share_the_accounts()
    {
        player.SignIn();
        using var another = server.StartAnother();
        // The first server still runs and holds the store. The second one has to start all the
        // same and tell clients why it can't serve them.
        Assert.Equal((PacketError.BadRequest, "Server:StoreInUse"), Connect(another));
    }

    [Fact]
    public async Task Who_comes_back_to_a_closed_server_does_not_wait()
    {
        player.SignIn();
        server.Core.Dispose();
        var join = server.Core.Join(player.Open(Endpoint.Game), new byte[] { 1 });
        // WaitAsync would throw a TimeoutException after ten seconds. That is no
        // OperationCanceledException, so a join that hangs fails the test.
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => join.WaitAsync(TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public void Accounts_that_cannot_be_read_leave_nobody_waiting()
    {
        player.SignIn();
        server.Core.Dispose();
        // Pooled connections keep the database files open after they are closed, which can block
        // overwriting. The pattern below also covers the files that SQLite lays beside the
        // database.
        Microsoft.Data.Sqlite.SqliteConnection.ClearAllPools();
        foreach (var file in Directory.GetFiles(server.Folder, "*.sqlite*"))
            File.WriteAllText(file, "no store at all, but long enough to look like one");
        using var another = server.StartAnother();
        Assert.Equal((PacketError.BadRequest, "Server:Damaged"), Connect(another));
    }

    /// <summary>
    /// Connects to a core without a TestClient. Take blocks until the first answer arrives, which
    /// is read as a CONNECT_ACK.
    /// </summary>
    static (PacketError, string?) Connect(GameServerCore core)
    {
        var answers = new System.Collections.Concurrent.BlockingCollection<AnyPacket>();
        core.Post(core.Open(Endpoint.Entry, answers.Add, _ => { }), AnyPacket.FromBasePacket(new CONNECT_REQ()));
        var answer = Json.Read<CONNECT_ACK>(answers.Take().json)!;
        return (answer.errorCode, answer.errorDesc);
    }
}
