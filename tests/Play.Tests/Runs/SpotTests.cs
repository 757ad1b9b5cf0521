/*
 * Plays real runs up to the spots of a stage and checks when they open, what they do to cameras
 * and controls, and when the gate opens. Each test begins in the first stage of a new run; Load
 * swaps in another arena, and PlayTo wins its way to the merchant's stage. FollowTheCall wins the
 * fight and steps up to the spot, while StandFromSpot uses the player's Hands to put the hero back
 * before each frame. AssertWatching describes a close-up and AssertPlaying the state that has to
 * return after it.
 */
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;
using static Velmora.Stage.Velmora_Stage_Bounus_Collider;
using Arena = Velmora.Stage.Stage;

namespace Velmora.Play.Tests;

/// <summary>Gate, angel, devil, merchant and the boss's entrance, in real runs.</summary>
public sealed class SpotTests : IDisposable
{
    readonly Runner player = new();

    public SpotTests()
    {
        player.OpenAll();
        player.Begin();
    }

    public void Dispose() => player.Dispose();

    static Velmora_BattleScene Battle => Runner.Scene;
    static Velmora_HUD Hud => Velmora_HUD.Instance!;

    [Fact]
    public void Angel_keeps_the_gate_shut_and_gives_the_controls_back_however_her_panel_closes()
    {
        // The panel can go in two ways, by a picked card or by being closed without one, and both
        // must give camera, HUD and gestures back.
        Action[] endings = [() => Choose(), () => Battle.abilitySelect.Close()];
        foreach (var end in endings)
        {
            Load("Angel_Clearing");
            FollowTheCall();
            Assert.True(Battle.abilitySelect.IsOpen);
            AssertWatching(Arena.Current!.angelCamera!);

            end();
            AssertPlaying();
            Assert.False(Hero.animator!.realTime);
            player.Until(() => Battle.battleState == BattleState.eGateOpen);
            // Leaves through the gate, so that the second ending starts from a finished stage;
            // Load then sets the run back to stage 1.
            player.EnterGate();
        }
    }

    [Fact]
    public void Merchant_sells_his_offer_once_for_a_break_and_the_gate_opens_when_the_hero_walks_on()
    {
        player.PlayTo(Run.startData.merchantStage);
        FollowTheCall();
        var offer = Run.historyData.merchantData.Single();
        long Count(long item) => Game.data.inventory.GetItemCount(item);
        long breaks = Count(offer.priceItemID);

        player.Press("priceGroupForAds");
        player.Press("btnYes");
        var slot = Assert.Single(Hud.merchnat.lstSlot, slot => slot.IsOn);
        player.Until(() => slot.complete.Active);
        Assert.Equal(breaks - 1, Count(offer.priceItemID));
        // The slot is sold, so pressing it again must not bring up the question that btnYes
        // answers. The gate waits as long as the stall is open.
        player.Press(slot.slot);
        Assert.Null(player.Find("btnYes"));
        Assert.Equal(BattleState.eWin, Battle.battleState);

        player.Press(Key.Enter);
        player.Until(() => Battle.battleState == BattleState.eGateOpen);
        player.EnterGate();
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void Nobody_stumbles_into_a_spot_in_a_fight_and_the_won_stage_serves_who_stands_by_it()
    {
        player.PlayTo(Run.startData.merchantStage);
        // The hero stays at 1.6 throughout. Nothing opens during the fight, and the same place is
        // near enough once the stage is won.
        StandFromSpot(1.6f);
        player.Wait(1);
        Assert.False(Hud.merchnat.IsOpen);
        Assert.Equal(BattleState.ePlayGame, Battle.battleState);
        player.ClearField();
        player.Until(() =>
        {
            PickFirstCard();
            return Hud.merchnat.IsOpen;
        });
        // The held place was worked out from the merchant's spot and means nothing in the next
        // arena.
        player.Hands = null;

        Load("Angel_Clearing");
        bool isAhead = false;
        // The hero jumps between 0.2 and 0 from the spot's centre, frame by frame. He is well
        // within reach but never at rest, so the angel must not open in three seconds.
        player.Hands = () => Hero.Position = enabledStageBonus[0].Position + ((isAhead = !isAhead) ? 0.2f : 0) * Vector3.UnitZ;
        player.Wait(3);
        Assert.False(Battle.abilitySelect.IsOpen);
        StandFromSpot(0.8f);
        player.Until(() => Battle.abilitySelect.IsOpen);
        // The fight is still on: standing still at 0.8 is enough for the angel before the stage is
        // won.
        Assert.Equal(BattleState.ePlayGame, Battle.battleState);
    }

    [Fact]
    public void A_hero_who_falls_at_the_feet_of_the_angel_gets_no_gift()
    {
        Load("Angel_Clearing");
        StandFromSpot(0.8f);
        // No frame passes between taking the place and the fall, so he is dead before the angel
        // can serve him. At this distance she would serve a living hero, as the test above shows.
        FellHero();
        player.Until(() => Scenes.Find<Velmora_RevivalPopup>() is not null);
        player.Wait(2);
        Assert.False(Battle.abilitySelect.IsOpen);
    }

    /// <summary>Keeps the hero at that distance from the spot, whatever draws him away.</summary>
    void StandFromSpot(float distance)
    {
        // Worked out once from the first enabled spot, so one must exist by now. The hold lasts
        // until Hands is set again.
        var place = enabledStageBonus[0].Position - distance * Vector3.UnitZ;
        player.Hands = () => Hero.Position = place;
    }

    [Fact]
    public void Back_key_leads_from_the_gem_shop_back_to_the_stall_and_then_out_of_it()
    {
        Battle.ShowMerchantUI();
        player.Press(Hud.merchnat.Object.GetBelow<Screens.Velmora_InGameTopBar>()!.cash);
        player.Wait(0.5f);
        player.Press(Key.Escape);
        player.Until(() => Scenes.Find<Screens.UIPopup_InGameShop>() is null);
        Assert.True(Hud.merchnat.IsOpen);
        player.Press(Key.Escape);
        Assert.False(Hud.merchnat.IsOpen);
    }

    [Fact]
    public void Offer_that_is_too_dear_is_red_and_is_not_sold()
    {
        var offer = Run.historyData.merchantData.Single();
        // No amount of gold exceeds this price, whatever the run has earned. The offer is changed
        // before the stall opens on it.
        offer.priceItemID = ItemInfoManager.ITEMID_GOLD;
        offer.price = long.MaxValue;
        Battle.ShowMerchantUI();
        player.Press("priceGroup");
        Assert.Equal("상점:재화부족".FromTable(), player.ReadBox());
        Assert.NotEqual(Colour.White, Hud.merchnat.lstSlot[0].price.Colour);
    }

    [Fact]
    public void Way_out_passes_the_devil_once_and_a_spot_that_came_late_and_leads_one_stage_on()
    {
        player.ClearField();
        GameEventSystem.OnEvent(GameEventSystem.EventType.ShowDevilShop);
        // Puts the hero at minus a quarter of the field's depth: a PlaySize.Y of 20 gives Z = -5.
        Hero.Position = Arena.Current!.layout.PlaySize.Y / -4 * Vector3.UnitZ;
        player.WinStage();
        // This merchant appears only after the stage is won, and the gate must stay open in spite
        // of him.
        Assets.Load<SceneObject>("gamecommon/NPC/SpecialStage_Merchant")!.Copy().Placement.Position = new(-4, 0, -6);
        Hero.Position = Arena.Current.devilShop!.Position - 4 * Vector3.UnitZ;

        // W is held down from here until the next stage is there. The one walk has to lead past
        // devil and merchant and through the gate, and must not run on into a third stage.
        InputFeed.Press(Key.W);
        player.Until(() => Battle.abilitySelect.IsOpen);
        player.Wait(2);
        Assert.Equal(BattleState.eGateOpen, Battle.battleState);
        player.Press("btnCancel");
        player.Until(() => Hud.merchnat.IsOpen);
        player.Press("close");
        player.UntilNextStage();
        InputFeed.Release(Key.W);

        player.Wait(1);
        Assert.Equal(2, Run.stage);
        Assert.False(Battle.curtain.hole.Object.Active);
        AssertPlaying();
    }

    [Fact]
    public void Boss_enters_alone_and_briefly_and_leaving_meanwhile_locks_nothing()
    {
        var close = BeginEntrance();
        var place = Hero.Position;
        int health = Hero.statManager.hp;
        double began = Clock.GameTime;
        // D is held during the close-up. The hero may drift no more than 0.3 until it ends, and
        // then the same held key has to move him.
        InputFeed.Press(Key.D);
        player.Press(Key.Space);
        player.Until(() => !close.IsOn);
        Assert.Equal(place.X, Hero.Position.X, 0.3f);

        // The player moves before the boss does.
        player.Until(() => Hero.Position.X > place.X + 0.5f);
        InputFeed.Release(Key.D);
        // The close-up is over but the boss's entrance is not: control comes back to the player
        // first.
        Assert.True(BattleScene.IsBossCamTime);
        AssertPlaying();
        player.Until(() => !BattleScene.IsBossCamTime);
        Assert.InRange(Clock.GameTime - began, 2, 4.5);
        Assert.Equal(health, Hero.statManager.hp);

        // Leaves in the middle of a second close-up, when gestures are switched off, to see that
        // the lobby has them again.
        BeginEntrance();
        Battle.OnGotoLobby();
        player.Until(() => player.IsInLobby);
        Assert.True(Gestures.Enabled);
    }

    Camera BeginEntrance()
    {
        Load("Boss_King_Barkbeard");
        player.Until(() => BattleScene.IsBossCamTime);
        var close = Arena.Current!.containerBossCam!.GetBelow<Camera>()!;
        AssertWatching(close);
        return close;
    }

    /// <summary>Plays another arena as the run's present stage.</summary>
    void Load(string arena)
    {
        Run.stage = 1;      // a won stage has led the run on, maybe to its last one, where no spot is
        player.Visit("world_corvane/Stage/" + arena);
    }

    /// <summary>Wins the fight, waits in vain for the gate, and steps up to the spot that shows its signs.</summary>
    void FollowTheCall()
    {
        player.ClearField();
        // Fails unless the arena has exactly one enabled spot.
        var spot = Assert.Single(enabledStageBonus);
        player.Until(() =>
        {
            // Cards still on offer are taken first, since an open ability panel would keep the
            // wait from ending.
            PickFirstCard();
            return spot.Object.Get<SpotCall>()!.signs.Active && Hud.systemMsg.IsIdle && !Battle.abilitySelect.IsOpen;
        });
        // Two seconds in which the gate could open by itself; the state must still be eWin, as the
        // spot has not been visited.
        player.Wait(2);
        Assert.Equal(BattleState.eWin, Battle.battleState);
        Hero.Position = spot.Position - Vector3.UnitZ;
        player.Wait(0.2f);
    }

    /// <summary>
    /// PickFirstCard does nothing while the card can't be taken yet, so it is tried again until the
    /// panel is closed.
    /// </summary>
    void Choose() => player.Until(() =>
    {
        PickFirstCard();
        return !Battle.abilitySelect.IsOpen;
    });

    static void AssertWatching(Camera close)
    {
        // A second active camera fails this too, not just a wrong one.
        Assert.Same(close, Assert.Single(Camera.Active));
        Assert.False(Hud.mainCanvas.Active);
        Assert.False(Gestures.Enabled);
    }

    static void AssertPlaying()
    {
        Assert.Same(Battle.flowCamera.controlCamera, Assert.Single(Camera.Active));
        Assert.True(Hud.mainCanvas.Active);
        Assert.True(Gestures.Enabled);
        Assert.True(Hud.joystick.controller!.IsEnableControll);
    }
}
