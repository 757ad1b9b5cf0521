/*
 * Checks how buffs stack, how controls follow one another, how damage over time adds up, and that
 * buff objects are used again. Buffs are given with AddNewBuff and read back from buffMgr by guid
 * or by mark. The giver matters: marks are counted by giver, and the strength of a burn depends on
 * whether its giver is still there.
 */
namespace Velmora.Battle.Tests;

public class BuffTests
{
    [Fact]
    public void Buffs_stack_for_everybody_unless_they_are_marked()
    {
        using var arena = new Arena();
        var hero = arena.Hero();
        var other = arena.Foe();
        var dummy = arena.Dummy();
        var shared = new BuffAsset_Fx { guid = "shared", stack = 3 };
        var marked = new BuffAsset_Fx { guid = "marked", stack = 3, mark = "mine" };

        // Of these four gifts three come from the hero and one from the other.
        foreach (var (giver, level) in new[] { (hero, 1), (other, 4), (hero, 2), (hero, 1) })
        {
            dummy.AddNewBuff(shared, level, giver);
            dummy.AddNewBuff(marked, level, giver);
        }

        // Four gifts meet a limit of three. The level stays at 4, the highest given, though the
        // last gift was of level 1.
        Assert.Equal(3, dummy.buffMgr.Find("shared")!.stackCount);
        Assert.Equal(4, dummy.buffMgr.Find("shared")!.lv);
        // With a mark each giver has his own count: three for the hero, one for the other.
        Assert.Equal(3, dummy.buffMgr.GetMarkStackCount(hero.uid, "mine"));
        Assert.Equal(1, dummy.buffMgr.GetMarkStackCount(other.uid, "mine"));

        // The mark is found whatever its case, and the stacks of both givers go. The count is read
        // a moment later, after 0.1 s.
        dummy.RemoveBuff(BuffProperty.None, "MINE", 0);
        arena.Play(0.1f);
        Assert.Equal("shared", Assert.Single(dummy.buffMgr.buffs).guid);
    }

    [Fact]
    public void A_stun_breaks_the_blow_and_holds_until_the_last_control_ends()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var goblin = arena.Foe(z: 1);
        var stun = new BuffAsset_CC { guid = "stun", lifetime = 2, immuneTime = 3 };
        arena.PlayUntil(() => goblin.currentState.IsName("Attack1"));

        goblin.AddNewBuff(stun, 1, hero);
        goblin.AddNewBuff(new BuffAsset_CC { guid = "ice", lifetime = 1, animation = "Freeze" }, 1, hero);
        arena.Play(1.5f);
        // Comes 1.5 s after the first stun and within its immuneTime of 3 s, so it must not
        // prolong it.
        goblin.AddNewBuff(stun, 1, hero);
        Assert.True(goblin.currentState.IsName("Stun"));

        // The ice ended after 1 s, the stun ends after 2, so 0.5 s are left. Had the second stun
        // counted, it would be 2 s.
        Assert.Equal(0.5f, arena.PlayUntil(() => !goblin.HasProperty(EntityProperty.CC)), 0.05f);
        Assert.Equal(0, hero.Lost());
        arena.PlayUntil(() => hero.Lost() > 0);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void Damage_over_time_ticks_to_its_end_and_weakens_when_its_giver_is_gone(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Hero().Plain().Passive();
        var dummy = arena.Dummy();
        var burn = new BuffAsset_DotDamage { guid = "burn", lifetime = 3, ticktime = 0.6f, damage = 1, atkRate = 0.5f };

        dummy.AddNewBuff(burn, 1, hero);
        arena.Play(1.5f);
        hero.LeaveScene();
        arena.Play(2);

        // Ticks fall at 0.6, 1.2, 1.8, 2.4 and 3.0 s. The first two have the giver's attack, 1 +
        // 0.5 * 100 = 51 each; he leaves at 1.5 s, and the last three do the bare 1.
        Assert.Equal(2 * 51 + 3, dummy.Lost());
    }

    [Fact]
    public void Buffs_of_the_dead_serve_the_living()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var curse = new BuffAsset_Fx { guid = "curse" };
        BuffInstance Curse(Unit unit)
        {
            unit.AddNewBuff(curse, 1, hero);
            return Assert.Single(unit.buffMgr.buffs);
        }

        var fallen = arena.Dummy();
        var buff = Curse(fallen);
        fallen.LeaveScene();
        arena.Play(0.1f);
        // The new dummy's buff is the very object that the fallen one had, so a reference kept
        // beyond its unit's end may come to describe another unit's buff.
        Assert.Same(buff, Curse(arena.Dummy()));
    }
}
