using static Velmora.Battle.PassiveSkillAsset_ChangeHP;

namespace Velmora.Battle.Tests;

/// <summary>The hero has 1000 health; he and the dummy do 100 with a blow.</summary>
public sealed class PassiveEffectTests : IDisposable
{
    sealed class Reaction(Action react) : PassiveSkillAsset
    {
        public override bool Apply(in PassiveSkillEventData data, int level)
        {
            react();
            return true;
        }
    }

    static readonly PassiveCheckAsset
        whenHit = new PassiveCheckAsset_OnDamage { BaseAttack = true, SkillAttack = true },
        whenHitting = new PassiveCheckAsset_OnAttack { BaseAttack = true, SkillAttack = true },
        whenDead = new PassiveCheckAsset_OnDie { targetTeam = TargetTeam.eSelf };

    readonly Arena arena = new();
    readonly Unit hero, dummy;

    public PassiveEffectTests()
    {
        hero = arena.Hero().Passive().Plain().With(stat => { stat.hp = 1000; stat.def_p = 0; stat.mp_recovery = 0; });
        dummy = arena.Dummy().Plain();
    }

    public void Dispose() => arena.Dispose();

    T Give<T>(PassiveCheckAsset trigger, T passive, int level = 1, Unit? to = null) where T : PassiveSkillAsset
    {
        passive.passiveCheckAsset = trigger;
        (to ?? hero).skillManager.SetPassiveSkill(passive, level);
        return passive;
    }

    /// <summary>A skill that hits all enemies within 4 units for one attack.</summary>
    static BattleSkillAsset Blast(float time = 0)
    {
        var step = new TimeScript_SpawnCollider { time = time, collider = { lifeTime = 0.1f } };
        step.collider.damage.hitCount = 0;
        step.createTransform.size = new(8);
        return UnitSetUp.Skill(new() { collider = [step] });
    }

    [Theory]
    [InlineData(ERatioType.eMaxHP, 0.125f, 300)]
    [InlineData(ERatioType.eMaxMP, 0.125f, 90)]
    [InlineData(ERatioType.eCurrentHP, 0.125f, 150)]
    [InlineData(ERatioType.eDamage, 0.125f, 30)]
    [InlineData(ERatioType.eDamage, -0.625f, -50)]
    public void Health_changes_by_a_share_that_grows_with_the_level(ERatioType of, float ratio, int change)
    {
        hero.With(stat => stat.healRate = 0.2f).statManager.SetHP(500);
        var passive = new PassiveSkillAsset_ChangeHP { eRatioType = of, changeRatio = ratio, changeRatioLv = 0.0625f };
        Give(whenHitting, passive, level: 3);
        hero.Strike(dummy);
        Assert.InRange(hero.statManager.hp - 500, change - 1, change);
    }

    [Fact]
    public void One_revival_catches_one_death_and_is_used_up()
    {
        List<long> removed = [];
        hero.skillManager.removePassiveCallback = removed.Add;
        foreach (float rate in new[] { 0.5f, 0.25f })
            Give(new PassiveCheckAsset_Revival(), new PassiveSkillAsset_Revival { hpRate = rate, useCount = 1 });

        foreach (int left in new[] { 500, 250, 0 })
        {
            dummy.Strike(hero, atk: 20);
            Assert.Equal(left, hero.statManager.hp);
            Assert.Equal(left == 0, hero.IsDead);
        }
        arena.Play(0.1f);
        Assert.Empty(hero.skillManager.passiveSkills);
        Assert.Equal([-1, -1], removed);
    }

    [Fact]
    public void A_reaction_may_give_and_take_passives_and_raise_events_of_its_own()
    {
        List<string> heard = [];
        Reaction gained = new(() => heard.Add("gained")), taken = new(() => heard.Add("taken"));
        Give(whenHit, new Reaction(() =>
        {
            hero.skillManager.SetPassiveSkill(taken, 0);
            Give(whenHit, gained);
            hero.ChangeHP(-600, dummy);
            heard.Add("first");
        })
        { useCount = 1 });
        Give(whenHit, taken);
        var atHalf = new PassiveCheckAsset_OnHPChange { eOperator = EOperator.Lower, hpRatio = 0.5f };
        Give(atHalf, new Reaction(() => heard.Add("nested")));

        dummy.Strike(hero);
        dummy.Strike(hero);
        Assert.Equal(["nested", "first", "gained"], heard);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_passive_that_sets_itself_off_is_cut_short_with_one_error(bool atOnce)
    {
        var anyUse = new PassiveCheckAsset_OnSkillUse { listSkillType = [ESkillType.eActive, ESkillType.ePassive] };
        Give(atOnce ? anyUse : whenHitting, new PassiveSkillAsset_UseSkill { skillAsset = Blast() });
        hero.Use(Blast(), dummy);
        arena.Play(5);

        Assert.Contains("starts itself again and again", Assert.Single(arena.Errors));
        Assert.Empty(BattleObject.activeObject);
        arena.Errors.Clear();
    }

    [Theory]
    [InlineData(true, 200), InlineData(false, 100)]
    public void A_started_skill_may_spare_those_whom_its_cause_has_hit(bool ownList, int lost)
    {
        var bystander = arena.Dummy(x: 2);
        var blast = new PassiveSkillAsset_UseSkill { skillAsset = Blast(), UseOwnDamageList = ownList };
        Give(new PassiveCheckAsset_OnAttack { BaseAttack = true }, blast);
        hero.Strike(dummy);
        arena.Play(0.5f);
        Assert.Equal(lost, dummy.Lost());
        Assert.Equal(100, bystander.Lost());
    }

    [Fact]
    public void A_skill_that_a_death_starts_outlives_its_owner()
    {
        Give(whenDead, new PassiveSkillAsset_UseSkill { skillAsset = Blast(time: 4) }, to: dummy);
        dummy.Suicide(DestoryReason.HP);
        arena.PlayUntil(() => !dummy, atMost: 3.9f);
        Assert.Equal(0, hero.Lost());
        arena.PlayUntil(() => hero.Lost() == 100);
    }

    [Fact]
    public void A_conditional_buff_follows_the_health_also_within_one_frame()
    {
        var whenLow = new PassiveCheckAsset_OnHPChange { eOperator = EOperator.Lower, hpRatio = 0.3f };
        var buff = new BuffAsset_Fx { guid = "low", mark = "low" };
        Give(whenLow, new PassiveSkillAsset_ConditionStat { buffs = [buff] });

        foreach (int[] healths in new int[][] { [200], [100], [900], [200], [900, 200], [900, 200, 900] })
        {
            foreach (int health in healths) hero.statManager.SetHP(health);
            arena.Play(0.05f);
            Assert.Equal(healths[^1] < 300, hero.buffMgr.Find("low") is not null);
        }
    }

    [Fact]
    public void Extra_debuffs_ride_only_on_the_listed_skills_and_a_swap_puts_one_in_hand()
    {
        var own = hero.skillManager.baseAttack!;
        var other = Blast();
        var mark = new BuffAsset_Fx { guid = "mark" };
        Give(whenHitting, new PassiveSkillAsset_AttackExtraDebuff { skills = [other], debuffs = [mark] }, level: 3);
        ChangeSkillInfo swap = new() { originSkillAsset = own, newSkillAsset = other, fKeepTime = 1, iCount = 9 };
        Give(whenHit, new PassiveSkillAsset_ChangeSkill { changeSkillInfo = swap });

        hero.Strike(dummy, skill: hero.skillManager.baseAttack!.skill);
        Assert.Empty(dummy.buffMgr.buffs);
        dummy.Strike(hero);
        hero.Strike(dummy, skill: hero.skillManager.baseAttack!.skill);
        Assert.Equal(1, Assert.Single(dummy.buffMgr.buffs).lv);
    }

    [Fact]
    public void An_orb_is_waited_for_until_it_has_arrived_or_is_gone()
    {
        var orb = new PassiveSkillAsset_RedRing { orbTemplate = SceneObject.NewTemplate("Orb"), changeHPRatio = 0.25f };
        hero.statManager.SetHP(100);

        // The second orb is the first one again, out of the pool.
        Assert.All([350, 600], health =>
        {
            Drop();
            Assert.InRange(arena.PlayUntil(() => BattleScene.etcDrops == 0), 2.2f, 2.6f);
            Assert.Equal(health, hero.statManager.hp);
        });

        Drop();
        Scenes.Find<HealingOrb>()!.Object.Destroy();
        arena.Play(0.1f);
        Assert.Equal(0, BattleScene.etcDrops);

        Drop();
        hero.LeaveScene();
        arena.PlayUntil(() => BattleScene.etcDrops == 0);

        void Drop()
        {
            var foe = arena.Dummy(z: 3);
            Give(whenDead, orb, to: foe);
            foe.Suicide(DestoryReason.HP);
            Assert.Equal(1, BattleScene.etcDrops);
        }
    }

    [Fact]
    public void Passives_that_fire_make_no_garbage()
    {
        var buff = new BuffAsset_Fx { guid = "short", lifetime = 0.05f };
        var lately = new PassiveCheckAsset_OnDamageByTime { BaseAttack = true, fTimeGap = 0.5f, fDamagePercent = 0 };
        Give(lately, new PassiveSkillAsset_ChangeHP { changeRatio = 0.2f });
        Give(whenHitting, new PassiveSkillAsset_AddBuff { targetTeam = TargetTeam.eEnemy, buffs = [buff] });
        Give(whenHit, new PassiveSkillAsset_UseSkill { skillAsset = Blast(), cooltime = 0.3f });
        Give(new PassiveCheckAsset_OnTime { tickTime = 1 }, new PassiveSkillAsset_ManaCooltime { ChangeMana = 1 });

        Fight();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Fight();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Fight()
        {
            for (int i = 0; i < 30; i++)
            {
                dummy.Strike(hero);
                arena.Play(0.1f);
            }
        }
    }
}
