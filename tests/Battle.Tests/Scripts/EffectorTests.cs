/*
 * Applies target effectors from one unit to another in an arena and checks both the answer of
 * Apply and what has become of the units, buffs, effects and objects. Load and Goblins supply the
 * content that several tests need, while other effectors are built on the spot. Some effects come
 * at once and others after a delay or by the units' own actions, so a test plays the arena on
 * before it checks those. Units and objects are found in static lists, where the newest unit
 * stands last.
 */
namespace Velmora.Battle.Tests;

public class EffectorTests
{
    static SceneObject Load(string path) => Velmora.Core.ResourceManager.LoadOrCache<SceneObject>(path, true)!;

    /// <summary>
    /// Calls a goblin to the caller's right under the alias by which tests count or command it. An
    /// atMost of 0 doesn't forbid the call: the tests of pets and commands leave it so and still
    /// get their goblin.
    /// </summary>
    static TargetEffectorAsset_SpawnUnit Goblins(int atMost = 0) => new()
    {
        unitTemplate = Load("entity_monster/units/monster_goblin").Get<Entity>()!,
        aliasInfo = new() { alias = "helper", aliasMaxCount = atMost },
        pos = new() { right = 2 },
    };

    [Fact]
    public void Healing_and_sacrifice_mend_by_level_share_and_bonus()
    {
        using var arena = new Arena();
        var giver = arena.Dummy().With(stat => stat.hp = 500);
        var friend = arena.Dummy().With(stat => stat.hp = 1000);
        friend.statManager.SetHP(1);
        giver.Apply(new TargetEffectorAsset_Heal { hp = new(100, 10), hpRate = 0.1f }, friend, level: 3);
        // 1 left + 100 + 2 levels above the first * 10 + a tenth of 1000 = 221.
        Assert.Equal(221, friend.statManager.hp);

        var sacrifice = new TargetEffectorAsset_Sacrifice { constHP = 100, currentHPRate = 0.5f };
        // A giver can't sacrifice himself for himself: the call is refused and costs him nothing.
        Assert.False(giver.Apply(sacrifice, giver));
        Assert.False(giver.IsDead);

        friend.With(stat => stat.healRate = 0.2f).statManager.SetHP(1);
        Assert.True(giver.Apply(sacrifice, friend));
        // The giver's 100 + half of his 500 make 350. The friend's heal rate of 0.2 raises that to
        // 420, on top of the 1 that was left.
        Assert.Equal(421, friend.statManager.hp);
        Assert.True(giver.IsDead);
    }

    [Fact]
    public void Buffs_are_given_and_taken_by_their_mark()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var foe = arena.Dummy();
        hero.Apply(new TargetEffectorAsset_GiveBuff { buffAssets = [Marking("burn"), Marking("chill")] }, foe);
        hero.Apply(new TargetEffectorAsset_RemoveBuff { mark = "burn" }, foe);
        arena.Play(0.1f);
        Assert.False(foe.HasMarkBuff(hero, "burn"));
        Assert.True(foe.HasMarkBuff(hero, "chill"));

        // The mark serves as guid too, which keeps the two buffs apart.
        static BuffAsset Marking(string mark) =>
            new BuffAsset_Fx { guid = mark, mark = mark, buffProperty = BuffProperty.Debuff };
    }

    [Fact]
    public void Objects_are_ended_by_name_within_range_or_as_targets_but_units_are_not()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var clear = new TargetEffectorAsset_Destroy_BattleObject { alias = "a,b", range = 2, delayTime = 0.2f };
        // With no object of either name about, there is nothing to end and Apply says so.
        Assert.False(hero.Apply(clear, hero));

        BattleAnchor.CreateInstance(new(1, 0, 0), "b", 9, hero);
        // At 3 it lies outside the range of 2, while the other anchor at 1 lies inside.
        var far = BattleAnchor.CreateInstance(new(3, 0, 0), "a", 9, hero);
        Assert.True(hero.Apply(clear, hero));
        // Both still count, because the end comes only after the delay of 0.2 s.
        Assert.Equal(2, hero.CountAlias("a,b"));
        arena.Play(0.3f);
        Assert.Equal(1, hero.CountAlias("a"));
        Assert.Equal(0, hero.CountAlias("b"));

        var destroy = new TargetEffectorAsset_Destroy();
        using var use = SkillUseData.Borrow(hero, ESkillType.eActive, null, null);
        destroy.EffectToTarget(hero.Placement, new(far), use, null);
        // A unit is a valid target to pass in, but it must survive the effect that ends the
        // anchor.
        destroy.EffectToTarget(hero.Placement, new(hero), use, null);
        Assert.True(far.HasEnded);
        Assert.False(hero.HasEnded);
    }

    [Fact]
    public void Summons_join_their_callers_side_on_free_ground_within_their_limit_and_lifetime()
    {
        using var arena = new Arena();
        var hero = arena.Shooter(x: 5);
        var call = Goblins(atMost: 2);
        call.lifeTime = 1;
        // The third call also answers true, although the limit leaves two helpers.
        for (int i = 0; i < 3; i++) Assert.True(hero.Apply(call, hero));

        var helpers = Entity.activeEntities.Where(unit => unit != hero).ToList();
        Assert.Equal(2, helpers.Count);
        Assert.All(helpers, unit => Assert.Equal(hero.team, unit.team));
        Assert.All(helpers, unit => Assert.Equal(hero.uid, unit.parentUID));
        Assert.All(helpers, unit => Assert.True(BattleMap.MayStandAt(unit.Position)));
        // Measures how long the helpers last: not less than their lifetime of 1 s, with some room
        // for them to go.
        Assert.InRange(arena.PlayUntil(() => hero.CountAlias("helper") == 0), 1, 4);
    }

    [Fact]
    public void A_summoned_pet_has_a_share_of_the_stats_and_no_body_even_after_a_blink()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var call = Goblins();
        call.IsPet = true;
        call.petStatRatio = 0.5f;
        hero.Apply(call, hero);

        var pet = ((Unit)Entity.activeEntities[^1]).Passive();
        // Half of an attack of 100, by petStatRatio.
        Assert.Equal(50, pet.statManager.Atk_P);
        Assert.Equal(0, pet.Lost());
        // An invisible dash is the risky case: restoring the body at its end must not give the pet
        // a collision that it never had.
        arena.DashAndWait(pet, Dashes.BySpeed(5, 0.1f).With(dash => dash.Invisible = true), Vector3.Zero);
        Assert.False(pet.boneTransform!.IsEnableCollision);
    }

    [Fact]
    public void A_clone_fights_with_the_heros_health_but_nothing_else_that_he_has_gathered()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Plain();
        var foe = arena.Dummy(z: 4);
        // Taken before the hero doubles in size. The clone at scale 0.5 must have half of this;
        // had it inherited the doubling, it would have all of it.
        float radius = hero.radius;
        var fire = new BuffAsset.BuffFXInfo { objFX = Load("effect/Fire") };
        FXHandler.CreateInstance(fire, hero);
        hero.ChangeScale(2, immediate: true);
        hero.SetVisible(false, false);
        hero.statManager.SetHP(77);
        // Counted with the hero's fire already burning, so a copied fire would raise the number.
        int effects = FXHandler.activeFX.Count;

        Assert.True(hero.Apply(new TargetEffectorAsset_SpawnSelf { scale = 0.5f }, hero));
        var clone = Entity.activeEntities[^1];
        Assert.Equal(hero.Name + " Clone", clone.Name);
        Assert.Equal(77, clone.statManager.hp);
        Assert.Equal(100, clone.statManager.Atk_P);
        Assert.False(clone.HasController);
        Assert.Equal(radius / 2, clone.radius);
        Assert.Equal(effects, FXHandler.activeFX.Count);
        Assert.True(clone.Object.GetBelow<ModelRenderer>()!.Enabled);

        // Keeps the hero out of the fight, so that the foe's loss is the clone's work.
        hero.Passive();
        arena.PlayUntil(() => foe.Lost() > 0);
        // More than the 77 health that the clone took over, so it dies.
        clone.ChangeHP(-100, foe);
        arena.PlayUntil(() => !clone);
    }

    [Fact]
    public void Units_and_summons_use_a_skill_on_command()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var foe = arena.Dummy(z: 4);
        var mark = UnitSetUp.Skill(new() { anchor = [Emitters.Anchor("aim", 9)] });
        hero.Apply(Goblins(), hero);
        var helper = ((Unit)Entity.activeEntities[^1]).Passive();

        var order = new TargetEffectorAsset_UseSkill { skill = mark };
        // The hero has no target yet, and the order fails without one.
        Assert.False(hero.Apply(order, hero));
        hero.target = foe;
        Assert.True(hero.Apply(order, hero));
        // The command is applied to the foe, but it is the hero's helper who acts, found by alias,
        // with the foe as his aim.
        hero.Apply(new TargetEffectorAsset_SpawnUnit_Command { alias = "helper", skill = mark }, foe);
        arena.Play(0.1f);

        // ToDictionary throws on a repeated key, so this also proves that no owner has left two
        // anchors.
        var places = BattleObject.activeObject.ToDictionary(anchor => anchor.entityOwner!, anchor => anchor.Position);
        Assert.Equal(Vector3.UnitZ, places[hero]);
        Assert.Equal(foe.Position, places[helper]);
    }

    [Fact]
    public void A_time_stop_holds_enemies_and_their_objects_within_its_range()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var near = arena.Dummy(z: 2);
        var far = arena.Dummy(z: 5);
        // Lies within range although its owner stands outside, which shows that an object is
        // judged by its own place.
        var theirs = BattleAnchor.CreateInstance(Vector3.UnitX, "spot", 9, far);
        var stop = new TargetEffectorAsset_TimeStop { duration = 0.5f, range = 3, targetTeam = TargetTeam.eEnemy };

        // The answer is false even though the stop takes hold, as the next lines show.
        Assert.False(hero.Apply(stop, hero));
        Assert.Equal(1, hero.timeScale);
        Assert.Equal(0, near.timeScale);
        Assert.Equal(1, far.timeScale);
        Assert.Equal(0, theirs.timeScale);
        // The stop ends after its duration of 0.5 s, give or take about two frames.
        Assert.Equal(0.5f, arena.PlayUntil(() => near.timeScale == 1), 0.04f);
    }
}
