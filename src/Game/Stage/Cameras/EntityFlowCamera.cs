using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>Follows a unit up and down the stage, as far as there is ground to show. It never pans sideways.</summary>
public sealed class EntityFlowCamera : Component
{
    /// <summary>A glide to another unit takes about this many seconds, and ends within this squared distance.</summary>
    const float GlideTime = 0.5f, GlideEnd = 0.2f;

    /// <summary>Ground that is kept beyond the picture's edges, for a shake to show.</summary>
    const float ShakeRoom = 0.2f;

    [Authored] public Camera controlCamera = null!;

    /// <summary>From the point that it looks at.</summary>
    [Authored] public float distance = 24;

    /// <summary>Seconds in which it catches up, so that blinks and pushes don't jerk the picture.</summary>
    [Authored] public float lag = 0.12f;

    /// <summary>The point that it looks at stays within this distance of the stage's middle.</summary>
    float reach;

    float z, velocity;
    bool isGliding;

    /// <summary>Whom it follows.</summary>
    public Entity? entity { get => field.OrNone(); private set; }

    /// <summary>Jumps to the first unit of a stage.</summary>
    public void Init(Entity myUnit, StageLayout layout)
    {
        float seenAhead = controlCamera.halfHeight / -Placement.Forward.Y;
        reach = Math.Max(0, layout.Size.Y / 2 - seenAhead - ShakeRoom);
        (entity, z, velocity, isGliding) = (myUnit, Goal(myUnit), 0, false);
        CameraShake.SetValues(Vector3.Zero, 0, shakeNow: false);
        Place();
    }

    /// <summary>Glides over to another unit.</summary>
    public void ChangeTargetEntity(Entity playerEntity) => (entity, isGliding) = (playerEntity, true);

    protected override void OnLate() => UpdateCamPos();

    public void UpdateCamPos()
    {
        if (entity is not { } unit) return;
        float goal = Goal(unit);
        z = z.SmoothedToward(goal, ref velocity, isGliding ? GlideTime : lag, Clock.FrameTime).Held(-reach, reach);
        isGliding &= (goal - z) * (goal - z) > GlideEnd;
        Place();
    }

    float Goal(Entity unit) => unit.Position.Z.Held(-reach, reach);

    void Place() => Position = Vector3.UnitZ * z - Placement.Forward * distance + CameraShake.GetCurForce();
}
