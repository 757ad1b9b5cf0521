/*
 * Checks what a hit does: its damage after both sides' stats, the push, the hit stop, the buffs it
 * carries, and the death and healing that health changes lead to. Most tests strike through Hit,
 * which hands a made-up hit straight to the victim's OnDamage and so needs neither animation nor
 * collision. Others change health directly or play a real skill. With Plain the attacker has an
 * attack of 100, so lost health reads as percent.
 */
namespace Velmora.Battle.Tests;

public class DamageTests
{
    /// <summary>
    /// Gives the hits their direction, +Z, as the pushes below show: a positive force moves the
    /// goblin up the z axis.
    /// </summary>
    static readonly Placement north = SceneObject.NewTemplate("north").Placement;

    /// <summary>
    /// The hit counts as one of an active skill and, unless told otherwise, as a collider's. The
    /// borrowed use lives only as long as this call.
    /// </summary>
    static bool Hit(Entity attacker, Entity victim, DamageInfo? info = null, DamageType type = DamageType.eCollider)
    {
        using var use = SkillUseData.Borrow(attacker, ESkillType.eActive, new(), null);
        return victim.OnDamage(attacker, north, new DamageData(type).Set(info ?? new(), 1), victim.Position, use);
    }

    /// <summary>
    /// Takes text such as "atk_m=50 def_p=0.5" and sets the fields of those names by reflection. A
    /// name that StatInfo lacks throws; empty text changes nothing. It has to follow Plain, whose
    /// critical_ratio of -1 it may replace.
    /// </summary>
    static void Set(Unit unit, string stats) => unit.With(stat =>
    {
        foreach (var pair in stats.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split('=')))
            typeof(StatInfo).GetField(pair[0])!.SetValue(stat, float.Parse(pair[1]));
    });

    [Theory]
    [InlineData("", "def_p=0.5", false, 50)]
    [InlineData("", "def_p=0.9", false, 20)]
    [InlineData("pierce_p=3", "", false, 200)]
    [InlineData("atk_m=50", "def_m=-0.5", false, 175)]
    [InlineData("critical_ratio=1 critical_damage=0.2", "", false, 150)]
    [InlineData("critical_ratio=1 critical_damage=0.2", "", true, 175)]
    [InlineData("critical_ratio=1", "critical_def=2", false, 100)]
    [InlineData("skill_damage=0.5 normal_damage=9", "", false, 150)]
    [InlineData("", "def_collider=1.5", false, 0)]
    [InlineData("", "def_proj=1", false, 100)]
    [InlineData("melee_damage=0.25", "melee_def=0.5 range_def=1", false, 75)]
    [InlineData("", "evasion=2", false, 0)]
    public void Both_sides_stats_decide_a_hit(string attack, string defence, bool fromBehind, int expected)
    {
        using var arena = new Arena();
        var hero = arena.Hero().Plain();
        var dummy = arena.Dummy();
        Set(hero, attack);
        Set(dummy, defence);
        // At 0 the victim faces the way the hit travels and so has its back to it; at 180 it faces
        // the blow.
        dummy.Placement.Yaw = fromBehind ? 0 : 180;

        Hit(hero, dummy);

        // Lost health is a whole number, so one point may go in rounding.
        Assert.InRange(dummy.Lost(), expected - 1, expected);
    }

    [Fact]
    public void The_invincible_take_a_hits_buff_but_neither_its_damage_nor_its_debuff()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Plain();
        var dummy = arena.Dummy();
        dummy.AddProperty(EntityProperty.Invincible);

        // The first buff is marked as a debuff and must be refused, the second is not and must
        // stay, though neither hit does damage.
        Hit(hero, dummy, new() { buff = new BuffAsset_Fx { guid = "bad", buffProperty = BuffProperty.Debuff } });
        Hit(hero, dummy, new() { buff = new BuffAsset_Fx { guid = "plain" } });

        Assert.Equal(0, dummy.Lost());
        Assert.Equal("plain", Assert.Single(dummy.buffMgr.buffs).guid);
    }

    [Theory]
    [InlineData(4, 0, 0, 0)]
    [InlineData(15, 0, 1.22f, 0)]
    [InlineData(-15, 0, -1.22f, 0)]
    [InlineData(0, 9, 0, 0.168f)]
    [InlineData(10, 16, 2.335f, 1.805f)]
    [InlineData(80, 0, 7.609f, 0)]
    public void A_push_and_a_lift_carry_as_far_at_any_frame_rate_and_end_on_the_stage(
        float force, float lift, float distance, float height)
    {
        foreach (float rate in new[] { 20, 30, 60, 144, 240 })
        {
            using var arena = new Arena(framesASecond: rate);
            var hero = arena.Hero(z: -5).Plain().Passive();
            var goblin = arena.Foe(z: 0).Passive();
            float highest = 0;

            Hit(hero, goblin, new() { hitForce = force, hitForceY = lift });
            // Two seconds at any rate, by which time the goblin must be at rest.
            for (int frame = 0; frame < 2 * rate; frame++)
            {
                arena.Play(1 / rate);
                highest = Math.Max(highest, goblin.Position.Y);
            }

            // The goblin began at z 0, so its place is the distance itself. A force of 4 does not
            // move it at all, and a force of 10 with a lift carries farther than 15 along the
            // ground.
            Assert.Equal(distance, goblin.Position.Z, 0.001f);
            Assert.Equal(height, highest, 0.01f);       // its highest point may lie between two frames
            Assert.Equal(0, goblin.Position.Y);
        }
    }

    [Fact]
    public void Hit_stop_freezes_the_animation_but_not_the_cooldowns()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Plain().Passive();
        var dummy = arena.Dummy();
        var skill = new SkillInfo();
        hero.skillManager.SetCooltime(skill, 0.2f);

        Hit(hero, dummy, new() { fAttackerHitStopSecond = 0.5f });
        float pose = hero.animator!.State().Time;
        arena.Play(0.4f);
        // Only the hero's animation stands still: his cooldown of 0.2 s has run out within these
        // 0.4 s of a 0.5 s stop.
        Assert.Equal(pose, hero.animator.State().Time);
        Assert.False(hero.skillManager.IsCooling(skill));

        arena.Play(0.2f);
        Assert.Equal(1, hero.timeScale);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.25f)]
    public void A_repeated_hit_spares_the_hero_once_and_leaves_a_lasting_volume_harmful(float timeFactor)
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var dummy = arena.Dummy();
        // A hitCount of 0 does not use the volume up: it goes on hitting for as long as it lasts.
        var pool = new ColliderInfo { lifeTime = 1.5f, hitResetTime = 0.3f, damage = new() { hitCount = 0 } };
        var volume = new TimeScript_SpawnCollider { collider = pool, createTransform = new() { size = new(9) } };
        var skill = UnitSetUp.Skill(new() { collider = [volume] });
        skill.skill.fHitIgnoreTime = 0.5f;

        dummy.Use(skill, hero);
        Clock.TimeFactor = timeFactor;
        // Slowed to a quarter, the same 2 s of game time need 8 s of play.
        arena.Play(2 / timeFactor);

        // By its reset time alone the volume could hit at 0, 0.3, 0.6, 0.9 and 1.2 s. The 0.5 s
        // for which a hit spares the hero bring that down to three.
        Assert.Equal(3, hero.battleRecord.damageCount);
    }

    [Fact]
    public void A_revived_hero_fights_on_and_dies_again_as_others_do()
    {
        using var arena = new Arena();
        var hero = arena.Hero();
        int deaths = 0;
        Entity.onEntityDie += _ => deaths++;

        // Three deadly calls in a row must report one death.
        hero.ChangeHP(-1e6f, null);
        hero.ChangeHP(-1e6f, null);
        hero.Suicide(DestoryReason.Suicide);
        arena.Play(2);
        Assert.Equal(1, deaths);
        // The dead refuse an ordinary state and give null; the revival below is let through.
        Assert.Null(hero.ChangeState<EntityStateBase>("Idle"));

        hero.ChangeState<EntityStateRevival>("Revival")!.SetRevival(0, 0.5f);
        arena.Play(0.1f);
        Assert.Equal(0.5f, hero.statManager.hpRate, 0.01f);

        // The goblin's great health lets it outlive the hero, so the second death is his, and its
        // lost health shows that he struck again before he fell.
        var goblin = arena.Foe(z: 2).With(stat => { stat.hp = 1e6f; stat.atk_p = 1e6f; });
        arena.PlayUntil(() => deaths == 2);
        Expect.Above(0, goblin.Lost());
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 10)]
    public void A_foe_regains_its_full_health_only_once_and_a_hero_always(bool isFoe, int blows)
    {
        using var arena = new Arena();
        var unit = (isFoe ? arena.Foe() : arena.Hero()).Passive().With(stat => stat.hp = 1000);
        int taken = 0;

        // The heal before the first blow finds full health and must not use up the foe's
        // allowance; if it did, the second blow would kill.
        for (unit.ChangeHP(1000, unit); taken < 10 && !unit.IsDead; taken++)
        {
            unit.ChangeHP(-800, null);
            unit.ChangeHP(1000, unit);
        }

        // Each blow takes 800 of 1000. The hero is full again after each and reaches the loop's
        // limit of 10. The foe recovers from the first blow, but after the second it gets back too
        // little to outlive the third.
        Assert.Equal(blows, taken);
    }
}
