namespace Velmora.Battle.Tests;

public class VolumeTests
{
    [Theory]
    [InlineData(0.2f, 100)]
    [InlineData(3, 0)]
    public void A_volume_hits_after_its_waiting_time_and_ends_on_time_all_the_same(float waits, int loss)
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var foe = arena.Dummy();
        var blast = Shots.Blast(radius: 3);
        blast.collider[0].collider.watingTime = waits;
        blast.collider[0].collider.lifeTime = 0.5f;

        hero.Play(blast, foe);

        Assert.Equal(0.5f, arena.PlayUntil(() => BattleObject.activeObject.Count == 0), 0.06f);
        Assert.Equal(loss, foe.Lost());
    }

    [Fact]
    public void A_late_blow_lands_where_its_target_left_the_scene()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var runner = arena.Dummy(z: 4);
        Unit atStart = arena.Dummy(x: 1, z: 4), atEnd = arena.Dummy(x: 1, z: -4);
        var blast = Shots.Blast(radius: 1.2f);
        blast.collider[0].time = 1;
        blast.collider[0].createTransform.pivot = RelativeTransform.PivotType.SkillTarget;

        hero.Play(blast, runner);
        runner.Position = new(0, 0, -4);
        runner.LeaveScene();
        arena.Play(1.3f);

        Assert.Equal(0, atStart.Lost());
        Expect.Above(0, atEnd.Lost());
    }
}
