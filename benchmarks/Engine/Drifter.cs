/*
 * Flies level along a random heading, one physics step at a time, and turns back at fixed edges.
 */
namespace Velmora.Benchmarks;

/// <summary>A volume that flies to and fro.</summary>
public sealed class Drifter : Component
{
    [Authored] public float speed = 4;

    Vector3 direction;

    protected override void OnStarted() =>
        direction = new Vector3(Chance.Between(-1f, 1f), 0, Chance.Between(-1f, 1f)).Normalised;

    protected override void OnPhysics()
    {
        Position += direction * (speed * Clock.PhysicsStep);
        // Sets the sign instead of flipping it: at X 8.1 the heading stays negative until the
        // volume is back inside.
        if (MathF.Abs(Position.X) > 8) direction.X = -MathF.Sign(Position.X) * MathF.Abs(direction.X);
        if (MathF.Abs(Position.Z) > 12) direction.Z = -MathF.Sign(Position.Z) * MathF.Abs(direction.Z);
    }
}
