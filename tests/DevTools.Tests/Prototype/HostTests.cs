/*
 * Lets the program host a game and plays its guests with ScriptedClient, which writes raw messages
 * and reads the answers. The constructor sets the port and writes the account file before the
 * tests call Host, since hosting reads both. From there a test goes on through Login and
 * EnterBattle as the host's own player. Network manager and players are reached through statics
 * such as RPGNetworkManager.instance and BattlePlayer.online, and warnings gathers the lines about
 * dropped guests.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Security.Cryptography;
using Velmora.NetLink;
using Velmora.Play.Tests;
using Velmora.Server;
using static Velmora.DevTools.Tests.ScriptedClient;

namespace Velmora.DevTools.Tests;

/// <summary>This program hosts; scripted players join it.</summary>
public sealed class HostTests : IDisposable
{
    readonly Developer developer = new(BattleGameMain.SceneName);
    readonly List<string> warnings = [];

    /// <summary>Starts with an account "bob", whose hash is quick to check.</summary>
    public HostTests()
    {
        // Port 0 lets the system choose a free one, so that the tests don't depend on a fixed
        // port.
        Manager.port = 0;
        Log.Written += Note;
        byte[] salt = [1, 2, 3];
        var hash = Rfc2898DeriveBytes.Pbkdf2("open", salt, 1, HashAlgorithmName.SHA256, 32);
        // Bob has a nickname and a character, so that his login leads straight to the lobby; the
        // ids 1 make the next account and character number 2.
        var bob = new PrototypeAccounts.Entry
        {
            password = new PasswordHash(salt, 1, hash), account = { AccountUID = 1, NickName = "Bob" },
            characters = [new() { CharacterUID = 1 }],
        };
        File.WriteAllText(AccountFile, Json.Write(new Dictionary<string, object> { ["bob"] = bob }));
    }

    public void Dispose()
    {
        Log.Written -= Note;
        developer.Dispose();
    }

    static RPGNetworkManager Manager => RPGNetworkManager.instance;

    string AccountFile => Path.Combine(developer.Folder, PrototypeAccounts.FileName);

    void Note(LogEntry entry)
    {
        if (entry.Kind == LogKind.Warning && entry.Message.Contains("dropped")) warnings.Add(entry.Message);
    }

    void Host()
    {
        developer.Press("btnHost");
        developer.Until(() => RPGLobbyPlayer.localPlayer is not null);
    }

    void Login(string id, string password)
    {
        var popup = Developer.The<UIPopup_Login>();
        popup.id.Text = id;
        popup.password.Text = password;
        developer.Press("btnLogin");
    }

    void EnterBattle()
    {
        developer.Press("btnBattle");
        developer.Until(() => Scenes.Find<UIScene_Battle>() is not null);
    }

    [Fact]
    public void A_new_id_registers_and_needs_its_password_from_then_on()
    {
        Host();
        var me = RPGLobbyPlayer.localPlayer!;
        Assert.Equal(0, me.AccountUID());
        Assert.Equal(0, me.CharUID());
        Login("bob", "shut");
        developer.Until(() => Developer.The<ErrorLine>().label.Content != "");

        // An unknown id isn't refused but registered, after a nickname has been asked for.
        Login("ann", "open sesame");
        developer.Press("nickName");
        developer.Type("Ann");
        developer.Press("btnSubmit");
        developer.Until(() => Scenes.Find<UIScene_Lobby>() is not null);
        Assert.Equal(2, me.AccountUID());
        Assert.Equal(2, me.CharUID());
        Assert.Equal("Ann", me.NickName);
        Assert.False(UISystem.Instance.IsOpen("UIPopup_CharacterCreate"));

        Assert.Equal("ann", Preferences.GetText("login_id"));
        // Flush writes the preferences out first; without it the search could miss a password that
        // is stored there.
        Preferences.Flush();
        foreach (string file in Directory.GetFiles(developer.Folder, "*.json"))
            Assert.DoesNotContain("sesame", File.ReadAllText(file));

        // A host that starts anew knows her from the file.
        Assert.True(Manager.StartServer());
        using var ann = new ScriptedClient(developer);
        ann.Send(Command(ann.Lobby, "CmdLogin").Text("ann").Text("open sesame"));
        var rows = ann.Await(MessageId.Values, ann.Lobby);
        // The first number is a mask, 3 for both lists changed; the second is the count of rows in
        // the first list, which holds the account.
        Assert.Equal(3ul, rows.Packed());
        Assert.Equal(1ul, rows.Packed());
        Assert.Equal("Ann", Json.Read<Data.DB_Account>(rows.Text())!.NickName);

        using var guesser = new ScriptedClient(developer);
        // Four wrong guesses exhaust the tries, so at the end even bob's right password is
        // refused. BOB must be taken for the same id: an unknown id would be registered and let
        // in.
        for (int i = 0; i < 4; i++) Assert.False(guesser.Login("bob", $"guess {i}"));
        Assert.False(guesser.Login("BOB", "a namesake would clear the tries"));
        Assert.False(guesser.Login("bob", "open"));
    }

    [Fact]
    public void Two_players_see_each_other_a_shot_and_the_chase_until_one_leaves()
    {
        Host();
        Login("bob", "open");
        var guest = new ScriptedClient(developer);
        Assert.True(guest.Login("bob", "open"));
        guest.Send(Command(guest.Lobby, "Cmd_StartBattle"));
        var guestPlayer = guest.AwaitSpawn();
        Assert.Equal("BattlePlayer", guestPlayer.Class);
        Assert.True(guestPlayer.IsOwn);
        Assert.Equal(10, (int)guestPlayer.ControllerId);
        var time = new DateTime((long)guest.Await(MessageId.Call, guestPlayer.Id, "TargetRpcServerTime").Packed());
        Assert.Equal(DateTime.UtcNow, time, TimeSpan.FromMinutes(1));
        var guestHere = BattlePlayer.online.Single();
        // The guest's figure stays hidden on the host's screen until the host enters the battle
        // too.
        Assert.False(guestHere.look.Active);

        EnterBattle();
        var hostPlayer = guest.AwaitSpawn();
        Assert.False(hostPlayer.IsOwn);
        Assert.Equal("Bob", hostPlayer.Values.Text());
        Assert.Equal(1.5f, hostPlayer.Values.Float());
        Assert.True(guestHere.look.Active);
        guest.Send(ScriptedPeer.Place(guestPlayer.Id, new(4, 0, 3)));
        developer.Until(() => guestHere.Position == new Vector3(4, 0, 3));
        InputFeed.Press(Key.D);
        developer.Wait(1);
        InputFeed.Release(Key.D);
        // A second at speed 1.5 takes the host about 1.5 units along X, so a placement at least 1
        // beyond his spawn must come; those sent on the way are read past.
        while (guest.Await(MessageId.Place, hostPlayer.Id).Vector().X < hostPlayer.Position.X + 1) { }

        guest.Send(Command(guestPlayer.Id, "Cmd_Fire").Vector(new(4, 0, 3)).Vector(-Vector3.UnitX));
        var shot = guest.AwaitSpawn();
        Assert.Equal("NetworkedProjectile", shot.Class);
        // The shot starts 0.6 ahead of the given place in its direction: 4 - 0.6 = 3.4.
        Assert.Equal(new Vector3(3.4f, 0, 3), shot.Position);
        guest.Await(MessageId.Despawn, shot.Id);

        // The monster is born on the host's player, but chases the one who came first.
        developer.Press("btnMenu");
        var monster = guest.AwaitSpawn();
        Assert.Equal("BattleMonster", monster.Class);
        var chaser = Developer.The<BattleMonster>();
        chaser.speed = 10;
        while (guest.Await(MessageId.Place, monster.Id).Vector() != guestHere.Position) { }

        // A latecomer sees all that is there, also with a second player of his own.
        using var late = new ScriptedClient(developer);
        Assert.True(late.Login("bob", "open"));
        late.Send(Command(late.Lobby, "Cmd_StartBattle"));
        late.Send(Command(late.Lobby, "Cmd_StartBattle"));
        // Five are the players of host and guest, the monster and the latecomer's own two; the
        // shot is gone by then.
        var seen = Enumerable.Range(0, 5).Select(_ => late.AwaitSpawn()).ToList();
        Assert.Contains(seen, spawn => spawn.Id == monster.Id);
        Assert.Equal([10, 11], seen.Where(spawn => spawn.IsOwn).Select(spawn => (int)spawn.ControllerId));

        guest.Dispose();
        late.Await(MessageId.Despawn, guestPlayer.Id);
        // The host's player and the latecomer's two are left, so online holds 3; battlePlayer
        // holds 2, one for each remaining owner.
        Assert.Equal(3, BattlePlayer.online.Count);
        Assert.Equal(2, BattlePlayer.battlePlayer.Count);
        developer.Until(() => chaser.Position == BattlePlayer.localPlayer!.Position);
        // On its target the monster has no direction left to turn to, so it must keep the one it
        // had.
        var facing = chaser.Placement.Forward;
        developer.Wait(0.2f);
        Assert.Equal(facing, chaser.Placement.Forward);

        developer.ReturnToMenu();
        Assert.Equal(LinkFailure.Closed, late.AwaitEnd());
        Assert.Empty(BattlePlayer.online);
        Assert.Empty(BattlePlayer.battlePlayer);
    }

    [Fact]
    public void Nonsense_drops_its_sender_with_one_line()
    {
        Host();
        Login("bob", "open");
        EnterBattle();
        int foreign = BattlePlayer.localPlayer!.SharedId;
        var nowhere = new Vector3(float.NaN);

        // Each gets the id of the sender's newest player.
        (bool InBattle, Func<int, WireWriter> Message, string Line)[] cases =
        [
            (false, own => Command(own, "Cmd_StartBattle"), "before its login"),
            (false, own => Command(own, "CmdLogin").Text("bob"), "ends too early"),
            (false, own => Command(own, "CmdLogin").Packed(ulong.MaxValue), "ends too early"),
            (false, own => Command(own, "two\nlines"), "malformed name"),
            (false, own => ScriptedPeer.Place(own, Vector3.One), "does not move"),
            (false, _ => new WireWriter(MessageId.AddPlayer).Short(1), "second AddPlayer"),
            (false, _ => new WireWriter(MessageId.Spawn), "unknown message"),
            (true, _ => Command(foreign, "Cmd_Fire").Vector(Vector3.One).Vector(Vector3.One), "not its own"),
            (true, _ => ScriptedPeer.Place(foreign, Vector3.One), "not its own"),
            (true, own => Command(own, "Destroy"), "unknown command"),
            (true, own => ScriptedPeer.Place(own, nowhere), "NaN"),
            (true, own => Command(own, "Cmd_Fire").Vector(new(999_999)).Vector(Vector3.One), "999999"),
            (true, own => Command(own, "Cmd_Fire").Vector(Vector3.One).Vector(Vector3.Zero), "empty direction"),
        ];
        foreach (var (inBattle, message, line) in cases)
        {
            using var peer = new ScriptedClient(developer);
            int own = inBattle ? JoinBattle(peer) : peer.Lobby;
            warnings.Clear();
            // The message goes out twice, yet just one warning may follow: nothing more is taken
            // from a guest after its first nonsense.
            peer.Send(message(own));
            peer.Send(message(own));
            Assert.Equal(LinkFailure.BadMessage, peer.AwaitEnd());
            Assert.Contains(line, Assert.Single(warnings));
        }
        // Nothing of the guests may remain, and no refused Cmd_Fire may have made a shot.
        Assert.Equal(foreign, BattlePlayer.online.Single().SharedId);
        Assert.Null(Scenes.Find<NetworkedProjectile>());

        static int JoinBattle(ScriptedClient peer)
        {
            Assert.True(peer.Login("bob", "open"));
            peer.Send(Command(peer.Lobby, "Cmd_StartBattle"));
            // The spawns of players already there are skipped; the guest's own one has the id that
            // the messages need.
            while (true)
                if (peer.AwaitSpawn() is { IsOwn: true } own) return own.Id;
        }
    }

    [Fact]
    public void The_json_channel_carries_only_message_classes()
    {
        Host();
        List<BasePacket?> asked = [];
        int answers = 0;
        Manager.AddCustomHandler<REGISTER_NICKNAME_REQ>((message, request) =>
        {
            asked.Add(request);
            // The braces must reach the box as they are, not be taken for a format.
            Manager.SendToClient(message.Sender!, new REGISTER_NICKNAME_ACK { errorDesc = "Taken {0}" });
        });
        // This handler goes after one call, so a second REGISTER_NICKNAME_ACK has none and is
        // logged as an error.
        Manager.AddOneTimeHandler<REGISTER_NICKNAME_ACK>((_, ack) =>
        {
            if (Manager.DisplayError((BaseACK)ack!)) answers++;
        });
        Manager.SendToServer(new REGISTER_NICKNAME_REQ { NickName = "Ann" });
        Assert.Equal("Taken {0}", developer.ReadBox());
        Assert.False(Manager.DisplayError(new REGISTER_NICKNAME_ACK()));

        const string Unhandled = "의 핸들러가 정의되지 않음";
        using var errors = new LoggedErrors();
        developer.ExpectedErrors.Add(Unhandled);
        // Written by hand, these get past the typed SendToServer. The first names a class that is
        // no message and finds no handler. The second names a proper one with torn JSON: its
        // handler runs with null and answers, and as the one-time handler is used up, that answer
        // makes the second error.
        Manager.Client!.Send(new WireWriter(1001).Text("System.Diagnostics.Process").Text("{}"));
        Manager.Client.Send(new WireWriter(1001).Text(nameof(REGISTER_NICKNAME_REQ)).Text("[1"));
        developer.Until(() => errors.Count == 2);
        Assert.Equal(["System.Diagnostics.Process" + Unhandled, "REGISTER_NICKNAME_ACK" + Unhandled], errors);
        Assert.Equal(["Ann", null], asked.Select(request => ((REGISTER_NICKNAME_REQ?)request)?.NickName));
        Assert.Equal(1, answers);
    }

    [Fact]
    public void Hosting_fails_with_a_box_and_then_succeeds_on_loopback_only()
    {
        // The scripted host occupies the port, so opening it fails.
        using (new ScriptedHost(developer))
        {
            developer.Press("btnHost");
            Assert.Contains("can't be opened", developer.ReadBox());
            developer.Press("btnYes");
        }
        Manager.port = 0;
        // The first text is no JSON at all; the second can be read, but its password lacks salt
        // and hash. Both must stop the hosting, not a later login.
        foreach (string damaged in new[] { "{ torn", """{ "bob": { "password": {} } }""" })
        {
            File.WriteAllText(AccountFile, damaged);
            developer.Press("btnHost");
            Assert.Contains("damaged", developer.ReadBox());
            developer.Press("btnYes");
        }
        // A missing file is no damage: hosting then begins without accounts.
        File.Delete(AccountFile);
        Host();
        var listeners = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners();
        // A listener on all interfaces would stand in the list under another address than Loopback
        // and not be found.
        Assert.Contains(new(IPAddress.Loopback, Manager.Host!.Port), listeners);
    }
}
