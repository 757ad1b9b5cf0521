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
        Assert.Equal((true, 1f, 0.5f), (bar.alphaGroup.IsOn, bar.alphaGroup.Alpha, bar.hpBar.Value));
        Assert.InRange(bar.hpBar.trail.Value, 0.8f, 0.99f);
        var head = Camera.Main!.WorldToScreen(foe.Position + Vector3.UnitY * foe.HeadHeight);
        Assert.InRange(Vector2.Distance(head.AsVector2(), bar.Position.AsVector2()), 0, 1);

        foe.ChangeHP(-foe.statManager.hp / 2, null);
        arena.Play(0.05f);
        Assert.Equal(0.25f, bar.hpBar.bar.fill!.AnchorHigh.X);

        foe.LeaveScene();
        arena.Play(0.05f);
        Assert.Same(bar, BarOf(arena.Foe()));
        Assert.Equal((false, 1f), (bar.alphaGroup.IsOn, bar.hpBar.trail.Value));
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
}
