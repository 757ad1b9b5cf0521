namespace Velmora.Battle;

/// <summary>Pushes the spring body on its object against its parent's movement, so that it lags and swings.</summary>
public sealed class JiggleBonePhysics : Component
{
    /// <summary>The force with which the body is pushed, as a factor of the parent's movement.</summary>
    [Authored] public float power = 0.1f;

    /// <summary>The most that the parent's movement counts, in units for each 60th of a second.</summary>
    [Authored] public float clampDist = 0.03f;

    SpringBody? boneRigidBody;
    Vector3 prevFrameParentPos;

    Vector3 ParentPosition => Object.Parent?.Placement.Position ?? Vector3.Zero;

    protected override void OnStarted()
    {
        boneRigidBody = Object.Get<SpringBody>();
        prevFrameParentPos = ParentPosition;
    }

    protected override void OnFrame()
    {
        var lag = Vector3.Zero.MovedToward(prevFrameParentPos - ParentPosition, clampDist * Clock.FrameTime * 60);
        boneRigidBody?.AddForce(lag * power);
        prevFrameParentPos = ParentPosition;
    }
}
