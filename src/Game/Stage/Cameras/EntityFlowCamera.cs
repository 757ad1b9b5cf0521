using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// Follows a unit up and down the stage, as far as there is ground to show.
/// Sideways it only gives way when the unit comes close to the picture's edge.
/// </summary>
public sealed class EntityFlowCamera : Component
{
    /// <summary>Seconds that a glide to another unit takes, and the squared distance within which it ends.</summary>
    const float GlideTime = 0.5f, GlideEnd = 0.2f;

    /// <summary>Units of ground that are kept beyond the picture's edges, for a shake to show.</summary>
    const float ShakeRoom = 0.2f;

    [Authored] public Camera controlCamera = null!;

    /// <summary>Units from the camera to the point at which it looks.</summary>
    [Authored] public float distance = 24;

    /// <summary>Seconds by which the camera lags behind, so that blinks and pushes don't jerk the picture.</summary>
    [Authored] public float lag = 0.12f;

    /// <summary>Units that are kept between the hero and the picture's sides: room for his weapon.</summary>
    [Authored] public float sideRoom = 1.55f;

    /// <summary>The most units that are shown behind the stage's near edge: the room is better spent ahead.</summary>
    [Authored] public float backRoom = 4.5f;

    /// <summary>Units of ground that lie behind the HUD's bar, at the far edge of the picture.</summary>
    [Authored] public float hudRoom = 2.2f;

    /// <summary>The corners between which the point stays at which the camera looks.</summary>
    Vector3 min, max;

    Vector3 point, velocity;
    bool isGliding;

    /// <summary>The unit that the camera follows.</summary>
    public Entity? entity { get => field.OrNone(); private set; }

    float HalfWidth => controlCamera.halfHeight * controlCamera.Aspect;

    /// <summary>Units of ground from the middle of the picture to its far edge.</summary>
    float HalfDepth => controlCamera.halfHeight / -Placement.Forward.Y;

    /// <summary>Jumps to the first unit of a stage.</summary>
    public void Init(Entity myUnit, StageLayout layout)
    {
        (min, max) = CornersOn(layout);
        entity = myUnit;
        point = Goal(myUnit);
        velocity = Vector3.Zero;
        isGliding = false;
        CameraShake.SetValues(Vector3.Zero, 0, shakeNow: false);
        Place();
    }

    (Vector3 Min, Vector3 Max) CornersOn(StageLayout layout)
    {
        var seen = new Vector2(HalfWidth, HalfDepth);
        var spare = Vector2.Max(Vector2.Zero, layout.Size / 2 - seen - new Vector2(ShakeRoom));
        float nearest = seen.Y - backRoom - layout.PlaySize.Y / 2;
        return (new(-spare.X, 0, nearest.Held(-spare.Y, spare.Y)), new(spare.X, 0, spare.Y));
    }

    /// <summary>Whether a point is near enough to be seen up or down a stage while the hero stands at another.</summary>
    public bool Shows(Vector3 point, Vector3 hero, StageLayout layout)
    {
        var (nearest, farthest) = CornersOn(layout);
        float ahead = point.Z - Math.Clamp(hero.Z, nearest.Z, farthest.Z);
        return ahead > -HalfDepth && ahead < HalfDepth - hudRoom;
    }

    /// <summary>Glides over to another unit.</summary>
    public void ChangeTargetEntity(Entity playerEntity)
    {
        entity = playerEntity;
        isGliding = true;
    }

    protected override void OnLate() => UpdateCamPos();

    public void UpdateCamPos()
    {
        if (entity is not { } unit) return;
        var goal = Goal(unit);
        point = OnGround(point.SmoothedToward(goal, ref velocity, isGliding ? GlideTime : lag, Clock.FrameTime));
        isGliding &= Vector3.DistanceSquared(point, goal) > GlideEnd;
        Place();
    }

    Vector3 Goal(Entity unit)
    {
        float free = HalfWidth - sideRoom;
        float beyond = unit.Position.X - unit.Position.X.Held(-free, free);
        return OnGround(unit.Position with { X = beyond });
    }

    Vector3 OnGround(Vector3 wanted) => Vector3.Clamp(wanted, min, max);

    void Place() => Position = point - Placement.Forward * distance + CameraShake.GetCurForce();
}
