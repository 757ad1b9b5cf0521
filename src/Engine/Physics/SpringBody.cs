using System.Numerics;

namespace Velmora.Engine;

/// <summary>A body that forces move and a damped spring pulls back to its rest place: a jiggle bone.</summary>
public sealed class SpringBody : Body
{
    /// <summary>The mass of the body: the lighter it is, the farther a force moves it.</summary>
    [Authored] public float mass = 0.001f;

    /// <summary>
    /// How strongly the spring pulls the body back: its acceleration for each unit of distance, up to about 2500.
    /// </summary>
    [Authored] public float stiffness = 100;

    /// <summary>How quickly the body's swinging dies away, per second: the higher, the sooner.</summary>
    [Authored] public float damping = 8;

    Vector3 restPlace, force, velocity;

    /// <summary>
    /// Pushes the body, in the world's directions. The forces
    /// added since the last physics step act during the next one.
    /// </summary>
    public void AddForce(Vector3 push) => force += push;

    protected internal override void OnEnabled()
    {
        restPlace = Placement.LocalPosition;
        force = Vector3.Zero;
        velocity = Vector3.Zero;
    }

    protected internal override void OnDisabled() => Placement.LocalPosition = restPlace;

    protected internal override void OnPhysics()
    {
        var rest = Object.Parent?.Placement.PointToWorld(restPlace) ?? restPlace;
        var acceleration = force / mass + (rest - Position) * stiffness;
        velocity = (velocity + acceleration * Clock.PhysicsStep) * MathF.Exp(-damping * Clock.PhysicsStep);
        Position += velocity * Clock.PhysicsStep;
        force = Vector3.Zero;
    }
}
