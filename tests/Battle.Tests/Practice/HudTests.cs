using Velmora.Practice;
using Velmora.Stage;

namespace Velmora.Battle.Tests;

public class HudTests
{
    static UI_Battle_HPBar? BarOf(Unit unit) =>
        Scenes.FindAll<UI_Battle_HPBar>().SingleOrDefault(bar => bar.IsOn && bar.owner == unit);

    [Fact]
    public void A_foes_bar_shows_for_a_while_after_a_blow_and_serves_the_next_foe_afresh()
    {
        using var arena = new Arena();
        var foe = arena.Dummy();
        var bar = BarOf(foe)!;
        arena.Play(bar.showDuration + 0.1f);
        Assert.False(bar.alphaGroup.IsOn);

        foe.ChangeHP(-foe.statManager.hp / 2, null);
        arena.Play(0.1f);
        Assert.True(bar.alphaGroup.IsOn);
        Assert.Equal(1, bar.alphaGroup.Alpha);
        Assert.Equal(0.5f, bar.hpBar.Value);
        Assert.InRange(bar.hpBar.trail.Value, 0.8f, 0.99f);
        var head = Camera.Main!.WorldToScreen(foe.Position + Vector3.UnitY * foe.HeadHeight);
        Assert.InRange(Vector2.Distance(head.AsVector2(), bar.Position.AsVector2()), 0, 1);

        foe.ChangeHP(-foe.statManager.hp / 2, null);
        arena.Play(0.05f);
        Assert.Equal(0.25f, bar.hpBar.bar.fill!.AnchorHigh.X);

        foe.LeaveScene();
        arena.Play(0.05f);
        Assert.Same(bar, BarOf(arena.Foe()));
        Assert.False(bar.alphaGroup.IsOn);
        Assert.Equal(1, bar.hpBar.trail.Value);
    }

    [Fact]
    public void Bars_make_no_garbage_while_health_and_mana_change()
    {
        using var arena = new Arena();
        Unit[] units = [arena.Hero().Passive().With(stat => stat.hp = 9000), arena.Dummy(z: 5), arena.Dummy(3, 5)];
        void Drain()
        {
            // Both rounds pass the price of his skills, so the first has shown both looks of their buttons.
            units[0].statManager.SetMP(units[0].statManager.MaxMP);
            for (int frame = 0; frame < 120; frame++)
            {
                foreach (var unit in units) unit.statManager.ChangeHP(-7);
                units[0].statManager.ChangeMP(-1);
                arena.Play(1 / 60f);
            }
        }
        Drain();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Drain();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal($"{units[0].statManager.hp}", BarOf(units[0])!.hpBarNumber!.Content);
    }

    [Theory]
    [InlineData(true, 0, 1, true, 1f)]
    [InlineData(true, 0.5f, 1, false, 0.5f)]
    [InlineData(true, 0, 0, false, null)]
    [InlineData(false, 0, 1, false, null)]
    public void A_skill_button_tells_lock_cooldown_and_mana(
        bool isLearnt, float cooling, float manaRate, bool isReady, float? ring)
    {
        using var hand = new Hand();
        var hero = hand.Hero;
        var slot = Hand.Bar.slots[2];
        var skill = hand.Skill(2);
        skill.mana = 20;
        skill.coolTime = 100;
        hero.statManager.SetMP(manaRate * hero.statManager.MaxMP);
        hero.skillManager.SetCooltime(skill, cooling * skill.coolTime);
        int clicks = 0;
        var unlock = LocalizedKeyArgs.FromString("From level 10");
        slot.SetData(hero, 2, slot.GetSkillAsset(), isLearnt, unlock, _ => clicks++);
        hand.Frames(2);
        hand.Click(Hand.Over(slot.btnSkill));

        Assert.Equal(isReady, slot.image_SkillActive.IsOn);
        Assert.Equal(isReady, slot.image_SkillIcon.Colour.A == 1);
        Assert.Equal(ring, slot.image_Cooltime.IsOn ? MathF.Round(slot.image_Cooltime.FillAmount, 1) : null);
        Assert.Equal(isLearnt ? null : "From level 10", slot.textLearnLevel.IsOn ? slot.textLearnLevel.Content : null);
        Assert.Equal(isLearnt ? 1 : 0, clicks);
    }

    [Fact]
    public void A_row_of_skills_hides_the_buttons_that_its_unit_cannot_fill()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        hero.skillManager.skills.RemoveRange(3, 2);
        var row = Assets.Load<SceneObject>("gamecommon/hud/SkillRow")!.Copy().Get<UIComponent_HUD_CharSlot>()!;
        row.SetData(hero);
        hero.statManager.SetMP(1.5f);
        Runtime.Step(0);
        Assert.Equal([true, true, true, false, false], row.slots.Select(slot => slot.IsOn));
        Assert.Equal(0.5f, row.MP.FillAmount, 0.01f);
    }

    [Fact]
    public void Messages_take_turns_also_while_time_stands_and_an_urgent_one_drops_those_that_wait()
    {
        using var arena = new Arena();
        var line = Scenes.Find<Velmora_HUD_SystemMessage>()!;
        LocalizedKeyArgs first = new("monster_goblin_Name"), urgent = new("monster_boar_Name");
        Clock.TimeFactor = 0;
        line.AddNewMsg(first, removeOldMsg: false);
        line.AddNewMsg(new("monster_slime_Name"), removeOldMsg: false);
        arena.Play(0.5f);
        line.AddNewMsg(urgent, removeOldMsg: true);
        arena.Play(0.5f);
        Assert.Equal($"{first}", line.systemMsg.Content);

        arena.PlayUntil(() => line.systemMsg.Content != $"{first}");
        Assert.Equal($"{urgent}", line.systemMsg.Content);
    }

    [Theory]
    [InlineData("beginners_luck")]
    [InlineData("second_wind")]
    public void The_player_is_told_why_his_hero_gets_up_again(string ability)
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        BattleRange.Give(hero, BattleRange.FindAbility(ability));
        arena.Foe().Passive().Strike(hero, atk: 1000);
        Assert.False(hero.IsDead);
        arena.PlayUntil(() => !Scenes.Find<Velmora_HUD_SystemMessage>()!.IsIdle, atMost: 1);
    }
}
