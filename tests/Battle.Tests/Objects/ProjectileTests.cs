using static Velmora.Battle.ProjectileMoveType;

namespace Velmora.Battle.Tests;

public sealed class ProjectileTests
{
    public static TheoryData<float> Rates => [30, 60, 144];

    [Theory, MemberData(nameof(Rates))]
    public void Aimed_shots_of_every_kind_hit_a_standing_body(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var (hero, dummy) = (arena.Shooter(z: -3), arena.Dummy());

        foreach (var kind in Enum.GetValues<ProjectileMoveType>().Except([None]))
            foreach (float speed in (float[])[5, 13, 24, 40])
                foreach (float distance in (float[])[1.3f, 3.1f, 4.45f, 6])
                {
                    dummy.Placement.Position = new(0, 0, distance - 3);
                    var shot = Shots.Shot(kind, speed);
                    (shot.destroyMoveEnd, shot.parabolaMaxHeight) = (kind is Parabola or FreeFall, 3);
                    if (kind == FreeFall) shot.initialSpeedY = 4.9f * distance / speed;
                    if (kind is HoverMissile or HomingArrow) shot.yRotation = 300;
                    if (kind == SinWave) (shot.yRotation, shot.rotationForce) = (5, 20);
                    if (kind == GuideMissile) shot.lookWaitTime = 0.1f;

                    int before = dummy.Lost();
                    arena.FireAndWait(hero, Shots.At(shot), dummy);
                    Assert.True(dummy.Lost() - before == 100, $"{kind} at {speed} over {distance}");
                }
    }
}
