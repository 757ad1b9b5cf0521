/*
 * Checks effects that depend on standing near something: time fields, and the harm a hero takes
 * from touching a foe. The field tests play a field from Emitters and read timeScale on units or
 * shots inside and outside it. The touch test moves the hero against a foe and away again, and
 * compares his losses.
 */
namespace Velmora.Battle.Tests;

public class FieldTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_time_field_slows_enemies_inside_in_every_frame_of_its_life(int rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        var inside = arena.Dummy(z: 2);
        var outside = arena.Dummy(z: 5);
        hero.Play(new() { timeField = [Emitters.Field(lifeTime: 2, timeScale: 0.4f)] }, hero);
        // The field may need a moment to take hold, so the checks in every frame start only once
        // the slowdown is seen.
        arena.PlayUntil(() => inside.timeScale < 1, atMost: 0.05f);

        // The condition is evaluated as the frames play, so its assertions cover the field's whole
        // life and not just its end.
        float lasted = arena.PlayUntil(() =>
        {
            Assert.Equal(1, hero.timeScale);
            Assert.Equal(0.4f, inside.timeScale);
            Assert.Equal(1, outside.timeScale);
            return BattleObject.activeObject.Count == 0;
        });
        Assert.InRange(lasted, 1.93f, 2.04f);
        // The slowdown may outlast the field briefly, as it is renewed at intervals of 0.2 s, but
        // it must wear off.
        arena.PlayUntil(() => inside.timeScale == 1, atMost: 0.35f);
    }

    [Fact]
    public void A_time_field_for_shots_slows_those_of_enemies_only()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var foe = arena.Dummy(z: 2);
        var field = Emitters.Field(lifeTime: 2, timeScale: 0.4f);
        field.timeFieldInfo.objectTypeMask = BattleObjectType.eProjectile;
        hero.Play(new() { timeField = [field] }, hero);
        var shot = new TimeScriptList { projectile = [Shots.Toward(90, Shots.Shot(ProjectileMoveType.Move, 2))] };
        hero.Play(shot, foe);
        foe.Play(shot, hero);
        arena.Play(0.5f);

        // False sorts before true, so the hero's shot comes first and the foe's second. Both move
        // at 2 for 0.5 s and are still inside the field.
        var shots = BattleObject.activeObject.OfType<BattleProjectile>().OrderBy(one => one.entityOwner == foe);
        Assert.Equal([1, 0.4f], shots.Select(one => one.timeScale));
        // The foe stands in the field too, but the mask now names projectiles only.
        Assert.Equal(1, foe.timeScale);
    }

    [Theory]
    [InlineData(EHeroClassType.eSniper, 60)]
    [InlineData(EHeroClassType.eDefender, 0)]
    public void Touching_a_foe_hurts_a_ranged_hero_once_in_two_seconds(EHeroClassType heroClass, int loss)
    {
        using var arena = new Arena();
        var hero = arena.Shooter().With(stat => { stat.hp = 10_000; stat.def_p = 0; stat.def_m = 0; });
        var foe = arena.Dummy(z: 3).Plain();
        hero.classType = heroClass;
        foe.Placement.Yaw = 90;
        hero.Placement.Yaw = -90;

        Assert.Equal(0, Touch(after: 0.1f));
        // The touches come about 1.1 s apart. The second hurts, the third falls within two seconds
        // of it and does not, and the fourth, 2.2 s after the second, hurts again.
        Assert.InRange(Touch(after: 1), loss - 1, loss);
        Assert.Equal(0, Touch(after: 1));
        Assert.InRange(Touch(after: 1), loss - 1, loss);

        // A warp across the foe is no touch.
        arena.Play(2.1f);
        // More than two seconds have passed since the last harm, so a touch would hurt again; an
        // unchanged loss is therefore owed to the warp.
        int before = hero.Lost();
        BattleAnchor.CreateInstance(new(0, 0, 5), "goal", 0, hero);
        hero.Apply(new TargetEffectorAsset_WarpToAlias { alias = "goal" }, hero);
        arena.Play(0.1f);
        Assert.Equal(before, hero.Lost());

        // Waits, holds the hero against the foe for 0.1 s, takes him back to the origin and
        // returns what he lost in that time. The foe stands at 3, half a unit from the touching
        // place.
        int Touch(float after)
        {
            arena.Play(after);
            int lost = hero.Lost();
            hero.Position = new(0, 0, 2.5f);
            arena.Play(0.1f);
            // Touching must not push the hero away.
            Assert.Equal(2.5f, hero.Position.Z);
            hero.Position = Vector3.Zero;
            return hero.Lost() - lost;
        }
    }
}
