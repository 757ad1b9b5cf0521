using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>
/// A hero and a dummy 2 ahead of him, facing each other and doing nothing by themselves. Both have attack 100,
/// no defence and no critical hits, and he has 10,000 health: all can be read in percent.
/// </summary>
public sealed class Bout
{
    public Bout(Arena arena, EHeroType hero)
    {
        arena.Range.Begin("forest_small", seed: 1);
        Arena = arena;
        Hero = arena.Hero(hero).Passive().Plain().With(stat =>
        {
            stat.hp = 10_000;
            stat.def_p = 0;
            stat.def_m = 0;
            stat.def_proj = 0;
            stat.critical_ratio = 0;
            stat.evasion = 0;
            stat.healRate = 0;
        });
        Dummy = arena.Dummy().Plain();
    }

    public Arena Arena { get; }
    public Unit Hero { get; }
    public Unit Dummy { get; }

    public EntityStatManager Stats => Hero.statManager;

    public void Give(Unit unit, string ability, int level = 1) =>
        BattleRange.Give(unit, BattleRange.FindAbility(ability), level);

    // ---- what happens: each can be followed by another, or by a measure ----

    public Bout Wait(float seconds) => Do(() => Arena.Play(seconds));

    /// <summary>Lets the hero attack by himself, with his real base attack.</summary>
    public Bout Fight(float seconds) => Do(() =>
    {
        Hero.Object.Get<EnityController_SimpleAI>()!.Enabled = true;
        Arena.Play(seconds);
        Hero.Passive();
    });

    /// <summary>Lets the hero use real base attacks, each with a second for all that follows from it.</summary>
    public Bout Swing(int times = 1) => Do(() =>
    {
        Hero.target = Dummy;
        Assert.True(Hero.skillManager.ExcuteBaseAttack(Dummy), "the base attack was refused");
        Arena.Play(1);
    }, times);

    /// <summary>Lets bare blows of one attack land on the dummy at once.</summary>
    public Bout Hit(int times = 1) => Do(() => Hero.Strike(Dummy), times);

    /// <summary>Lets bare blows of the dummy land on the hero at once.</summary>
    public Bout TakeHit(int times = 1, float atk = 1, bool isShot = false) =>
        Do(() => Dummy.Strike(Hero, atk, isShot: isShot), times);

    /// <summary>Lets the hero use a slot's skill on the dummy: 0 swipe, 1 double tap, from 2 on the buttons.</summary>
    public Bout Use(int slot) =>
        Do(() => Assert.True(Hero.skillManager.ExcuteSkill(slot, Dummy, Dummy.Position), $"slot {slot} was refused"));

    /// <summary>
    /// Lets the hero, rested and with full mana, use the skill of that name on the dummy or on the ground.
    /// </summary>
    public Bout Use(string skillName, Vector3? aim = null) => Do(() =>
    {
        var skill = RangeContent.SkillsOf(Hero).Single(one => one.Name == skillName);
        Stats.SetMP(Stats.MaxMP);
        Hero.skillManager.ResetCooltime();
        var result = Hero.skillManager.ExcuteSkill(skill, aim is null ? Dummy : null, aim ?? Dummy.Position);
        Assert.True(result.ToBoolean(), $"{skillName} was refused: {result}");
    });

    /// <summary>Lets the hero pay 100 mana, out of a full store, for a skill that does nothing.</summary>
    public Bout Cast(int times = 1) => Do(() =>
    {
        var skill = UnitSetUp.Skill(new());
        skill.skill.mana = 100;
        Stats.SetMP(Stats.MaxMP);
        Hero.Use(skill, Dummy);
    }, times);

    /// <summary>Lets another foe come, and fall to one blow.</summary>
    public Bout Kill(float x = 2, float z = 2) => Do(() => Hero.Strike(Arena.Foe(x: x, z: z).Passive(), atk: 100));

    /// <summary>Kills the dummy, and lets what it drops reach the hero.</summary>
    public Bout BeatDummy() => Do(() =>
    {
        Dummy.Suicide(DestoryReason.HP);
        Arena.PlayUntil(() => BattleScene.etcDrops == 0);
    });

    /// <summary>Leaves the hero this much health and mana.</summary>
    public Bout Left(float health = 1000, float mana = 0) => Do(() =>
    {
        Stats.SetHP(health);
        Stats.SetMP(mana);
    });

    /// <summary>Makes each of the hero's hits critical from now on, and so twice as hard.</summary>
    public Bout Critical() => Do(() => Hero.With(stat => stat.critical_ratio = 1));

    /// <summary>Places hero and dummy on either side of the rock at the right of the stage.</summary>
    public Bout AcrossARock() => Do(() => { Hero.Position = new(4.4f, 0, -2); Dummy.Position = new(4.4f, 0, 2.2f); });

    /// <summary>Places the dummy as near to the hero as it can stand.</summary>
    public Bout Hugged() => Do(() => Dummy.Position = new(0, 0, Hero.radius + Dummy.radius));

    public Bout Do(Action action, int times = 1)
    {
        for (int i = 0; i < times; i++) action();
        return this;
    }

    // ---- measures ----

    /// <summary>The health that the dummy has lost.</summary>
    public float Dealt => Dummy.Lost();

    /// <summary>The health that the hero has lost.</summary>
    public float Taken => Hero.Lost();

    public float Health => Stats.hp;
    public float Mana => Stats.mp;

    /// <summary>What further dummies at these places lose together while something happens.</summary>
    public float DealtTo((float X, float Z)[] places, Func<Bout, Bout> happens)
    {
        Unit[] others = [.. places.Select(place => Arena.Dummy(place.X, place.Z))];
        happens(this);
        return others.Sum(other => other.Lost());
    }

    /// <summary>Seconds that are left of a skill's cooldown, after the hero has used it.</summary>
    public float Cooldown(float seconds, Action? meanwhile = null)
    {
        var skill = UnitSetUp.Skill(new());
        skill.skill.coolTime = seconds;
        Hero.Use(skill, Dummy);
        meanwhile?.Invoke();
        return Hero.skillManager.GetCoolingTime(skill.skill);
    }

    /// <summary>The health that a red heart gives back.</summary>
    public float Heart()
    {
        Give(Dummy, "monster_red_heart");
        return Left(health: 1000).BeatDummy().Health - 1000;
    }

    /// <summary>How far a unit walks in a second.</summary>
    public float Pace(Unit unit)
    {
        var start = unit.Position = new(-3, 0, -2);
        Do(() =>
        {
            unit.WalkTo(start + 20 * Vector3.UnitX, 0, 1 / 60f, sliding: false);
            Arena.Play(1 / 60f);
        }, times: 60);
        return Vector3.Distance(start, unit.Position);
    }
}
