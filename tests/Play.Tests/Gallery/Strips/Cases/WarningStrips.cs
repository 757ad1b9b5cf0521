/*
 * Defines one strip in which a resting hero sees two lines and two circles of warning at once.
 * Warn collects the four steps and has the dummy play them as a single script, while Line and
 * Circle adapt what Shots builds.
 */
using Velmora.Battle.Tests;
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>All kinds of warning side by side, and the shots that follow them.</summary>
sealed class WarningStrips : IStripFamily
{
    public IEnumerable<Strip> Strips =>
    [
        new("warnings")
        {
            HeroRests = true, Foes = [Dummy(0, 3)], Then = [(0, Warn)], Until = 1.6f,
        },
    ];

    static void Warn(StripFight fight)
    {
        TimeScript_SpawnProjectile[] steps =
        [
            Line(yaw: 205, width: 0.4f, bounces: 0),
            Line(yaw: 115, width: 1.6f, bounces: 1),
            Circle(radius: 2, right: 0),
            Circle(radius: 1, right: -3.5f),
        ];
        fight.Foes[0].Play(new() { projectile = [.. steps] }, fight.Hero);
    }

    /// <summary>
    /// The model grows with the line: width 0.4 gives scale 1, and 1.6 gives 4.
    /// </summary>
    static TimeScript_SpawnProjectile Line(float yaw, float width, int bounces)
    {
        var step = Shots.Line(yaw, width, bounces);
        step.projectile.model = new() { objFX = Assets.Load<SceneObject>("effect/FoeShot")!, scale = width / 0.4f };
        return step;
    }

    /// <summary>
    /// The sideways shift keeps the circles apart: one has 0, the other -3.5.
    /// </summary>
    static TimeScript_SpawnProjectile Circle(float radius, float right)
    {
        var step = Shots.Circle(radius);
        step.createTransform.right = right;
        step.createTransform.useWorldFoward = true;
        return step;
    }
}
