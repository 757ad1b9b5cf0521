/*
 * Checks what the battle HUD shows against the state of the run: stage number, gold, messages,
 * health bars, boss bar, skill buttons and cheats. The constructor gives each test a Runner with
 * everything open, and the test begins the run it needs. Many tests set health, position or
 * counters directly and then let time pass, because the HUD follows such changes as the game steps
 * on. Hud and Top are looked up anew at each use and need a run that has begun.
 */
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

public sealed class HudTests : IDisposable
{
    readonly Runner player = new();

    static Velmora_HUD Hud => Velmora_HUD.Instance!;
    static Velmora_HUD_Top Top => Hud.hudTop;

    public HudTests() => player.OpenAll();

    public void Dispose() => player.Dispose();

    [Fact]
    public void It_follows_the_run_and_keeps_nothing_of_the_stage_before()
    {
        player.Begin();
        player.WinStage();
        player.Until(() => Run.stage == 2);
        player.Wait(0.2f);
        Assert.Equal("Stage 1/10", Top.stageNo.Content);
        Assert.Equal($"Lv. {Run.level}", Top.lv.Content);
        Assert.Equal($"{Run.earningGold:N0}", Top.earningGold.Content);

        var hud = Hud;
        // A message and a countdown are left on show on purpose, so that the next stage has
        // something to clear away. The HUD object itself must survive the change, as Assert.Same
        // demands.
        hud.AddNewMsg(new("Aim_Cancel"), removeOldMsg: false);
        hud.PlayMonsterSpawnTimer("3", 2, 3, last: false);
        player.EnterGate();
        player.Wait(0.3f);
        Assert.Same(hud, Hud);
        Assert.Equal("Stage 2/10", Top.stageNo.Content);
        Assert.False(hud.waveCountdown.IsOn);
        Assert.Equal(0, hud.systemMsg.Object.Get<FadeGroup>()!.Alpha);
        var bars = hud.Object.GetAllBelow<UI_Battle_HPBar>().Select(bar => (Entity)bar.owner);
        // Compared as sets, the bars must belong to exactly the present foes and the hero. A bar
        // left over from the last stage would add an owner and fail.
        Assert.Equal(Foes.Append(Hero).ToHashSet(), bars.ToHashSet());
    }

    [Fact]
    public void An_ability_that_is_taken_again_is_announced_by_what_it_adds()
    {
        player.Begin();
        TakeFireball();
        player.Until(() => Hud.systemMsg.systemMsg.Content.StartsWith("A ball of fire circles you"));
        TakeFireball();
        player.Until(() => Hud.systemMsg.systemMsg.Content.StartsWith("One more ball of fire"));

        // Both calls give the same ability, so the differing text can come only from its being
        // owned already.
        static void TakeFireball() => Runner.Scene.GiveAbility(125, showSystemMsg: true, recordToPlayData: true);
    }

    [Fact]
    public void The_last_coin_is_counted_before_the_result_covers_the_gold()
    {
        player.BeginAtBoss();
        player.ClearField();
        // The total is read once the field is cleared, and the label must have reached it by the
        // time the world counts as cleared.
        long gold = Run.earningGold;
        player.Until(() => Runner.Scene.battleState == BattleState.eWorldClear);
        Assert.Equal($"{gold:N0}", Top.earningGold.Content);
    }

    [Fact]
    public void A_wounded_hero_does_not_seem_to_be_hit_as_the_next_stage_begins()
    {
        player.Begin();
        player.WinStage();
        Hero.statManager.SetHP(Hero.statManager.MaxHP / 2);
        player.EnterGate();
        // The wait is kept short, since a bar that sank from full to half would still have its
        // trail above 0.5 at this moment.
        player.Wait(0.05f);

        var bar = UI_Battle_Canvas.Instance!.BarOf(Hero)!;
        Assert.Equal(0.5f, bar.hpBar.Value);
        Assert.Equal(0.5f, bar.hpBar.trail.Value);
        Assert.False(bar.shake!.IsShakeTime());
    }

    [Fact]
    public void A_boss_takes_the_place_of_experience_and_low_health_shows_without_garbage()
    {
        player.Begin(endless: true);
        player.Until(() => Top.bossBar.bossHP.IsActive && Foes.Count > 0);
        var boss = Foes[0].statManager;
        Assert.Equal("Rematch 1-1", Top.stageNo.Content);
        Assert.False(Top.exp.IsOn);
        Assert.False(Top.goldRoot.Active);
        foreach (var unit in Entity.activeEntities) unit.AddProperty(EntityProperty.CC);

        void Drain()
        {
            // Health falls from full at frame 60 through half at frame 30 to one sixtieth at frame
            // 1. The loop ends before zero, so that neither side dies.
            for (int frame = 60; frame > 0; frame--)
            {
                boss.SetHP(boss.MaxHP * frame / 60);
                Hero.statManager.SetHP(Hero.statManager.MaxHP * frame / 60);
                Hero.statManager.SetMP(Hero.statManager.MaxMP * frame / 60);
                Run.stageData.earningGold += 1000;
                Runtime.Step(1 / 60f);
            }
        }
        player.Wait(3);
        // The first pass lets one-time work such as JIT compilation and the filling of caches
        // allocate. The second then has to run without a single byte. The counter covers the
        // current thread, so it sees what Runtime.Step allocates on this one.
        Drain();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Drain();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(boss.hpRate, Top.bossBar.slideBossHP.Value, 0.001f);
        Assert.True(Runner.Scene.HurtEdge!.IsOn);

        // The hero is healed and the boss felled together, so the experience bar has to come back
        // and the red edge has to go within 0.6 seconds.
        Hero.statManager.SetHP(Hero.statManager.MaxHP);
        Fell(Foes[0]);
        player.Wait(0.6f);
        Assert.True(Top.exp.IsOn);
        Assert.False(Runner.Scene.HurtEdge.IsOn);
    }

    [Fact]
    public void Buttons_over_the_hero_turn_see_through_and_can_still_be_pressed()
    {
        player.Begin();
        player.Until(() => Foes.Count > 0);
        var buttons = Hud.listActiveSkillSlot;

        StandAt(new(0, 0, 0));
        Assert.All(buttons, button => Assert.Equal(1, AlphaOf(button)));

        var corner = BattleMap.instance!.look!.layout.PlaySize / 2;
        // Half a unit inside the corner: with a PlaySize of 20 by 30, corner is (10, 15) and the
        // hero stands at (9.5, 0, -14.5). There he is behind the first and third buttons but not
        // the second.
        StandAt(new(corner.X - 0.5f, 0, 0.5f - corner.Y));
        Assert.Equal([true, false, true], buttons.Select(button => AlphaOf(button) < 1));
        player.Press(buttons[0].btnSkill);
        Assert.True(Hud.joystick.controller!.IsSkillReady);

        void StandAt(Vector3 place)
        {
            foreach (var unit in Entity.activeEntities) unit.AddProperty(EntityProperty.CC);
            Hero.Position = place;
            // The fade takes time, so alpha is read only after a second.
            player.Wait(1);
        }

        static float AlphaOf(UIComponent_SkillSlot button) => button.Object.Get<SeeThroughGroup>()!.Alpha;
    }

    [Fact]
    public void In_a_rank_game_level_ups_wait_behind_a_button()
    {
        player.Begin(DungeonType.RANKGAME);
        player.Until(() => Scenes.Find<StageBanner>() is { title.Content: "The Rank Game" });
        Assert.Equal($"{Run.startData.rankGameScore:N0} points", Top.stageNo.Content);
        Assert.False(Hud.btnRankModeAbilitySelect.Active);
        // Setting the counter directly spares the test from earning experience. The button goes
        // away again once it has opened the choice.
        Runner.Scene.levelupCount = 1;
        player.Press("BTN_SelectAbility");
        Assert.True(Hud.abilitySelect.IsOpen);
        Assert.False(Hud.btnRankModeAbilitySelect.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Cheats_work_for_developers_only(bool isDeveloper)
    {
        Velmora_HUD.ShowsDeveloperTools = isDeveloper;
        player.Begin();
        // The flag is static and would leak into other tests. It can be reset here because the HUD
        // has taken its value by the time Begin returns.
        Velmora_HUD.ShowsDeveloperTools = false;
        player.Until(() => Foes.Count > 0);
        int foes = Foes.Count;
        // The click is raised on the button itself, so it arrives even when the cheats are hidden.
        // The handler must then leave the foes alone.
        Hud.bottomCheats.cheatKill.Click.Raise();
        Assert.Equal(isDeveloper, Hud.bottomCheats.IsOn);
        Assert.Equal(isDeveloper ? 0 : foes, Foes.Count);
    }
}
