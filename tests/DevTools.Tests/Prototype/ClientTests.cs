/*
 * Puts the program's client against a host whose messages the tests write by hand. JoinBattle goes
 * from the connection popup into battle by answering AddPlayer with the spawns and the start call;
 * AssertStartsOver expects the way back to that popup after the link has ended. As it ends where
 * JoinBattle begins, a test can join again and again on the same host.
 */
using static Velmora.DevTools.Tests.ScriptedHost;

namespace Velmora.DevTools.Tests;

/// <summary>This program joins a scripted host.</summary>
public sealed class ClientTests : IDisposable
{
    const int Me = 7;

    readonly Developer developer = new(BattleGameMain.SceneName);
    readonly ScriptedHost host;

    public ClientTests()
    {
        host = new(developer);
        // The loss of the link logs an error, which would otherwise fail the test.
        developer.ExpectedErrors.Add("OnClientDisconnect");
    }

    public void Dispose()
    {
        host.Dispose();
        developer.Dispose();
        // The host's call can move this static clock, by a day in one test; later tests need the
        // real time.
        LocalDateTime.Initialize(DateTime.UtcNow);
    }

    BattlePlayer JoinBattle()
    {
        developer.Press("btnClient");
        host.Await(MessageId.AddPlayer);
        // Object 1 is the lobby player with one account row and an empty second list; object 7,
        // the battle player, brings its name and a speed of 2.
        host.Send(Spawn(1, "RPGLobbyPlayer", isOwn: true).Packed(1).Text("""{ "AccountUID": 5 }""").Packed(0));
        host.Send(Spawn(Me, "BattlePlayer", isOwn: true).Text("Ann").Float(2));
        host.Send(Call(1, "TargetRpc_StartBattle"));
        developer.Until(() => Scenes.Find<UIScene_Battle>() is not null);
        return BattlePlayer.localPlayer!;
    }

    /// <summary>The box names the reason; behind it the connection popup waits, and no shared object is left.</summary>
    void AssertStartsOver(string reason)
    {
        Assert.Equal(reason, developer.ReadBox());
        developer.Press("btnYes");
        Assert.True(UISystem.Instance.IsOpen("UIPopup_Connection"));
        Assert.Null(UISystem.Instance.GetTopMostScene());
        Assert.Empty(Scenes.FindAll<SharedObject>());
    }

    [Fact]
    public void It_steers_its_player_follows_the_host_and_starts_over_when_that_leaves()
    {
        var me = JoinBattle();
        Assert.Equal(5, RPGLobbyPlayer.localPlayer!.AccountUID());

        InputFeed.Press(Key.W);
        InputFeed.Press(Key.D);
        developer.Wait(0.2f);
        var before = me.Position;
        for (int i = 0; i < 10; i++) Runtime.Step(0.1f);
        // Ten steps of 0.1 at speed 2 make 2 units; with two keys held the way isn't longer, only
        // shared equally by X and Z.
        Assert.Equal(2, Vector3.Distance(before, me.Position), 0.05f);
        Assert.Equal(me.Position.X, me.Position.Z, 0.01f);
        InputFeed.Release(Key.W);
        InputFeed.Release(Key.D);
        developer.Wait(0.1f);
        while (host.Await(MessageId.Place, Me).Vector() != me.Position) { }

        // The button is the host's: here it makes neither a monster nor a shot.
        developer.Click(Developer.MiddleOf(Developer.The<UIScene_Battle>().btnMenu));
        var left = Camera.Main!.WorldToScreen(me.Position - 3 * Vector3.UnitX);
        developer.Click(new(left.X, left.Y));
        var fire = host.Await(MessageId.Command, Me, "Cmd_Fire");
        Assert.Equal(me.Position, fire.Vector());
        Assert.Equal(-1, fire.Vector().X, 0.01f);
        Assert.Null(Scenes.Find<BattleMonster>());

        var tomorrow = DateTime.UtcNow.AddDays(1);
        host.Send(Call(Me, "TargetRpcServerTime").Packed((ulong)tomorrow.Ticks));
        // The mask 2 has just the second bit set: the speed changes to 3, and the name must stay.
        host.Send(new WireWriter(MessageId.Values).Int(Me).Packed(2).Float(3));
        host.Send(Spawn(8, "BattleMonster", isOwn: false).Int(0));
        host.Send(ScriptedPeer.Place(8, Vector3.One));
        host.Send(Spawn(9, "NetworkedProjectile", isOwn: false).Int(1).Vector(Vector3.Zero).Vector(Vector3.UnitX));
        developer.Until(() => Scenes.Find<NetworkedProjectile>() is { Position.X: > 1 });
        Assert.Equal("Ann", me.playerName.Value);
        Assert.Equal(3, me.moveSpeed.Value);
        Assert.Equal(Vector3.One, Developer.The<BattleMonster>().Position);
        Assert.Equal(tomorrow, LocalDateTime.UtcNow, TimeSpan.FromMinutes(1));

        host.Dispose();
        AssertStartsOver("Closed");
        developer.Press("btnClient");
        AssertStartsOver("NoConnection");
    }

    [Fact]
    public void It_leaves_a_host_that_sends_nonsense()
    {
        // Wrong in turn are a time out of range, the last possible time, an unknown object, an
        // infinite place, a class that isn't shared, text that is no account, and an id already in
        // use.
        WireWriter[] cases =
        [
            Call(Me, "TargetRpcServerTime").Packed(ulong.MaxValue),
            Call(Me, "TargetRpcServerTime").Packed((ulong)DateTime.MaxValue.Ticks),
            Call(99, "TargetRpcLogin"),
            ScriptedPeer.Place(Me, new(float.PositiveInfinity)),
            Spawn(8, "Camera", isOwn: false),
            Spawn(8, "RPGLobbyPlayer", isOwn: true).Packed(1).Text("[]"),
            Spawn(Me, "BattleMonster", isOwn: false).Int(0),
        ];
        foreach (var message in cases)
        {
            JoinBattle();
            host.Send(message);
            AssertStartsOver("Error:8");
        }
        // Neither of the refused times may have reached the clock.
        Assert.Equal(DateTime.UtcNow, LocalDateTime.UtcNow, TimeSpan.FromMinutes(1));
    }
}
