/*
 * Checks when a skill may be used and what follows from its use: cost, cooldown, range,
 * follow-ups, temporary swaps, the AI's choice, and conditions written as text. The tests build
 * bare skills with Cast, set only the fields they are about, and order the use by hand. Where time
 * is played the hero is passive, so that no strike of his own comes between the ordered ones.
 * Results asserted in a row, with no Play or PlayUntil between them, belong to the same moment.
 */
using static Velmora.Battle.SkillExcuteFailReason;

namespace Velmora.Battle.Tests;

public class SkillUseTests
{
    /// <summary>
    /// Builds on UnitSetUp.Skill, whose script is empty here, so the skill does no damage of its
    /// own. The animation name "Cast" is what a test can look for in the unit's current state.
    /// </summary>
    static BattleSkillAsset Cast(int mana = 0, float coolTime = 0)
    {
        var asset = UnitSetUp.Skill(new());
        asset.skill.animationName = "Cast";
        asset.skill.mana = mana;
        asset.skill.coolTime = coolTime;
        return asset;
    }

    [Fact]
    public void A_mana_skill_is_paid_cools_all_buttons_and_purges_debuffs()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive().With(stat => stat.cooltimeReduceRatio = 0.2f);
        var dummy = arena.Dummy();
        var swipe = Cast();
        var first = Cast(100, 5);
        var second = Cast(100, 5);
        var dear = Cast(250);
        // The place in this list is the slot number: second sits at 3, which is the slot asked for
        // below.
        hero.skillManager.skills = [swipe, swipe, first, second];
        hero.AddNewBuff(new BuffAsset_Fx { guid = "curse", buffProperty = BuffProperty.Debuff }, 1, dummy);

        Assert.Equal(Success, hero.Use(first, dummy));
        // 100 of the mana is paid and 200 is left, which is too little for dear at 250 further
        // down.
        Assert.Equal(200, hero.statManager.mp);
        // Slot 3 was not used itself, yet it cools with first: 5 s less the 20 percent reduction
        // makes 4.
        Assert.Equal(4, hero.skillManager.GetCoolingTime(3));
        Assert.Equal(Cooltime, hero.Use(second, dummy));
        // swipe costs no mana and is not held by that cooldown. Only the running skill stops it,
        // and a second later the same call succeeds.
        Assert.Equal(PrevSkillRunning, hero.Use(swipe, dummy));

        arena.Play(1);
        Assert.Empty(hero.buffMgr.buffs);
        Assert.Equal(NotEnoughCost, hero.Use(dear, dummy));
        Assert.Equal(Success, hero.Use(swipe, dummy));
    }

    [Fact]
    public void A_skill_out_of_range_is_used_on_arrival()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var dummy = arena.Dummy(z: 2.8f);
        var skill = Cast();
        skill.skill.input.range = 1.5f;

        // TooFar refuses the use for now but leaves the order standing: the passive hero walks up
        // and casts without a second call.
        Assert.Equal(TooFar, hero.Use(skill, dummy));
        arena.PlayUntil(() => hero.currentState.IsName("Cast"));

        // He stops as soon as the range allows: 2.8 to the dummy less 1.5 of range leaves him at
        // about 1.3.
        Assert.Equal(1.3f, hero.Position.Z, 0.1f);
    }

    [Fact]
    public void Follow_ups_chain_and_one_that_needs_an_input_takes_it_only_in_time()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var dummy = arena.Dummy();
        var first = Cast();
        var second = Cast();
        var third = Cast();
        var tapped = Cast();
        const ComboInfo.EComboInput Tap = ComboInfo.EComboInput.Tap;
        first.skill.timeScript.combo = [new() { comboInfo = new() { ActionTime = 0.3f, skillAsset = second } }];
        second.skill.timeScript.combo = [new() { comboInfo = new() { ActionTime = 0.3f, skillAsset = third } }];
        // This follow-up waits for a tap and takes it only up to 0.2 s, unlike the two above,
        // which start by themselves after 0.3 s.
        var onTap = new ComboInfo { comboInput = Tap, InputEnd = 0.2f, skillAsset = tapped };
        third.skill.timeScript.combo = [new() { comboInfo = onTap }];

        // The late tap at 0.3 s leaves third running; the one at 0.1 s switches to tapped. The
        // second pass thus starts first again while third is still the current skill.
        foreach (var (tapAfter, expected) in new[] { (0.3f, third), (0.1f, tapped) })
        {
            hero.skillManager.ExcuteSkill(first, dummy, dummy.Position, SkipPreSkill: true);
            // Two links of 0.3 s each lead from first through second to third, hence 0.6 s.
            Assert.Equal(0.6f, arena.PlayUntil(() => hero.skillManager.currentSkill == third.skill), 0.05f);
            arena.Play(tapAfter);
            hero.reservedCommand = new EntityCommand_ComboAction(Tap);
            arena.Play(0.1f);
            Assert.Same(expected.skill, hero.skillManager.currentSkill);
        }
    }

    [Fact]
    public void A_swapped_skill_returns_after_its_uses()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var dummy = arena.Dummy();
        var usual = hero.skillManager.baseAttack!;
        var better = Cast();
        // The one use in iCount is meant to end the swap; 99 s of fKeepTime are far more than the
        // test plays.
        var swap = new ChangeSkillInfo { originSkillAsset = usual, newSkillAsset = better, fKeepTime = 99, iCount = 1 };

        // Applied twice, it must still know which skill to bring back.
        hero.skillManager.ApplyChangeSkill(swap);
        hero.skillManager.ApplyChangeSkill(swap);
        arena.Play(1);
        Assert.Same(better, hero.skillManager.baseAttack);

        // The swapped skill is spent by being used, and a moment later the base attack is the
        // usual one again.
        hero.skillManager.ExcuteBaseAttack(dummy);
        arena.Play(0.1f);
        Assert.Same(usual, hero.skillManager.baseAttack);
    }

    [Fact]
    public void The_AI_draws_evenly_among_the_skills_that_are_ready()
    {
        using var arena = new Arena();
        var goblin = arena.Foe();
        BattleSkillAsset[] skills = [Cast(), Cast(), Cast()];
        var rule = new BattleSkillSelector
        {
            listCondition = [new() { conditionTarget = TargetTeam.eSelf, min = 0.5f, max = 1 }],
            listSkillAsset = [.. skills.Select(skill => new BattleSkillSelector.SkillUseRatio { skillAsset = skill })],
        };
        // No time is played before the draws, so this skill is still cooling in all thousand of
        // them.
        goblin.skillManager.SetCooltime(skills[0].skill, 9);

        var draws = Enumerable.Range(0, 1000).Select(_ => rule.SelectSkill(goblin, null)).ToList();
        // Counts are rounded to hundreds, so the two ready skills may each be drawn 451 to 549
        // times and still read as 5, while the cooling one must stay near 0.
        Assert.Equal([0, 5, 5], skills.Select(skill => (int)MathF.Round(draws.Count(drawn => drawn == skill) / 100f)));

        // At half its health the goblin no longer meets the rule's condition, and the selector
        // then gives null instead of a skill.
        goblin.statManager.SetHP(goblin.statManager.MaxHP / 2);
        Assert.Null(rule.SelectSkill(goblin, null));
    }

    [Fact]
    public void Conditions_read_the_battle_and_bind_as_in_arithmetic()
    {
        using var arena = new Arena();
        var hero = arena.Hero();
        var dummy = arena.Dummy();
        hero.GetParam("two", out var two, createNew: true);
        // 2.9 is stored, but the conditions below read it as 2: numbers lose their fraction.
        two!.SetNumber(2.9f);
        dummy.AddNewBuff(new BuffAsset_Fx { guid = "burn", mark = "burn" }, 1, hero);
        // Disposed before the arena, since using declarations end in reverse order.
        using var use = SkillUseData.Borrow(hero, ESkillType.eBase, null, null, level: 3);

        (string Text, bool Holds)[] cases =
        [
            ("Parameter:two = 2", true),
            ("Parameter:none != 0", false),
            ("SkillLevel > Parameter:two", true),
            ("Mark@Target:burn = 1 && Mark@SkillActivator:burn = 0", true),
            ("HitCount = 4 || HitCount = 0 && HitCount = 1", true),
            ("(HitCount = 4 || HitCount = 0) && HitCount = 1", false),
            ("(Random1_100 <= 100", true),
        ];
        // The last argument is the hit count, 4. As && binds tighter than ||, the fifth case holds
        // by its first part alone, while the brackets of the sixth make HitCount = 1 decisive. The
        // seventh shows that a missing closing bracket is tolerated.
        Assert.All(cases, one => Assert.Equal(one.Holds, SkillCondition.Parse(one.Text).Check(new(dummy), use, 4)));

        // Bad text ends in two ways: half a condition is reported among the arena's errors and
        // reads as false, while an unknown target makes Parse itself throw.
        Assert.False(SkillCondition.Parse("HitCount = 4 &&").Check(new(dummy), use, 4));
        Assert.StartsWith("조건 구문 확인바랍니다.", Assert.Single(arena.Errors));
        var error = Assert.Throws<FormatException>(() => SkillCondition.Parse("Mark@Enemy:a = 1"));
        Assert.Contains("EntityTarget(Enemy)", error.Message);
        arena.Errors.Clear();
    }
}
