/*
 * Puts buildings, traps and pickups together from bare components and checks whom they hit or
 * heal, and how often. Build makes each one on an inactive object, and MakeTouchable adds what a
 * pickup needs to be found. The tests count onDamage events or lost health on heroes and dummies
 * in the one arena that each test instance owns and disposes.
 */
namespace Velmora.Battle.Tests;

/// <summary>
/// Tests buildings, traps and pickups. Content has none, so they are put together here, without a model.
/// </summary>
public sealed class KindTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    static BattleSkillAsset Blast(float radius) => UnitSetUp.Skill(Shots.Blast(radius));

    static T Build<T>(float z, Action<T> setUp) where T : Component, new()
    {
        // The object stays inactive until setUp has run, so the component has its team, skills and
        // times before it becomes active.
        var holder = new SceneObject("monster_goblin") { Active = false };
        holder.Placement.Position = new(0, 0, z);
        var built = holder.Add<T>();
        setUp(built);
        holder.Active = true;
        return built;
    }

    static void MakeTouchable(Component pickup)
    {
        pickup.Object.Layer = Layers.Number("BattleCollider");
        pickup.Object.Add<Body>();
        pickup.Object.Add<SphereCollider>().isTrigger = true;
    }

    /// <summary>
    /// The blast's radius of 8 would reach both distances, so it is the input range of 6 that
    /// spares the dummy at 7. At 4, a cooldown of 1 second allows shots at about 0, 1 and 2
    /// seconds, which makes 3 hits in 2.5.
    /// </summary>
    [Theory]
    [InlineData(4, 3)]
    [InlineData(7, 0)]
    public void A_building_fires_at_each_cooldown_on_an_enemy_in_reach(float distance, int hits)
    {
        int taken = 0;
        arena.Dummy(z: distance - 2).onDamage += (_, _) => taken++;
        var gun = Blast(radius: 8);
        gun.skill.coolTime = 1;
        gun.skill.input.range = 6;
        var tower = Build<Building>(z: -2, tower =>
        {
            tower.team = Entity.PLAYER_TEAM_NUMBER;
            tower.skillManager.skills.Add(gun);
            tower.Object.Add<EnityController_SimpleBuildingAI>();
        });

        arena.Play(2.5f);

        Assert.Equal(hits, taken);
        Assert.Equal(Quaternion.Identity, tower.Placement.Rotation);
    }

    [Fact]
    public void A_trap_strikes_once_and_is_nobodys_target()
    {
        int taken = 0;
        var hero = arena.Hero().Passive();
        hero.onDamage += (_, _) => taken++;
        Build<Trap>(z: 1, trap => trap.skillManager.baseAttack = Blast(radius: 2));

        arena.Play(3);

        Assert.Equal(1, taken);
        Assert.Null(new EntityAITargetProcessor(hero, hero.Position).FindSingleTarget(new(TargetTeam.eEnemy, 0)));
    }

    /// <summary>
    /// The blast can reach hero and foe alike, so the caster alone decides who is hurt: the foe if
    /// the finder casts it, the hero if the pickup does.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 0)]
    [InlineData(false, 0, 1)]
    public void A_skill_pickup_is_cast_once_by_whom_it_says_and_then_goes(bool byFinder, int onFoe, int onHero)
    {
        var hero = arena.Hero().Passive();
        var foe = arena.Dummy(z: 3);
        var taken = (Foe: 0, Hero: 0);
        foe.onDamage += (_, _) => taken.Foe++;
        hero.onDamage += (_, _) => taken.Hero++;
        var pickup = Build<EntityDropSkillItem>(z: 0.3f, pickup =>
        {
            pickup.skillOnUnit = byFinder;
            pickup.deleteTime = 1;
            pickup.skillManager.skills.Add(Blast(radius: 5));
            MakeTouchable(pickup);
        });

        Assert.Equal(1, arena.PlayUntil(() => !pickup), 0.1f);
        Assert.Equal((onFoe, onHero), taken);
    }

    [Fact]
    public void A_healing_pickup_serves_only_one_of_two_who_touch_it_together()
    {
        Unit[] finders = [arena.Dummy(z: -0.5f), arena.Dummy(z: 0.5f)];
        foreach (var finder in finders) finder.ChangeHP(-5000, null);
        var pickup = Build<EntityDropItem>(z: 0, MakeTouchable);

        arena.PlayUntil(() => !pickup);

        // Each finder lost 5000 and the pickup gives back 1000 once. Sorting leaves open which of
        // the two gets it.
        Assert.Equal([4000, 5000], finders.Select(finder => finder.Lost()).Order());
    }
}
