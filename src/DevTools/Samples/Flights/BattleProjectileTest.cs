namespace Velmora.DevTools;

/// <summary>Tries flight paths out: whenever enabled, the object flies from its first place to a target.</summary>
public sealed class BattleProjectileTest : Component
{
    const float StandardGravity = -9.8f;

    /// <summary>How strong gravity is on a throw, as a factor of the standard gravity.</summary>
    [Authored] public float gravityFactor = 2;

    [Authored] public SceneObject targetPosition = null!;

    /// <summary>
    /// The height in the world of the two inner control points of a curve that
    /// ends at the target; 0 = a throw instead, which falls on beyond the target.
    /// </summary>
    [Authored] public float maxHeight = 10;

    /// <summary>How fast the object flies over the ground, in units a second.</summary>
    [Authored] public float speedX = 2;

    Vector3 startPosition, moveDirection;
    float accTime, distance, destTime, start_ySpeed, gravity;
    ZMoveParam curve;

    bool IsThrown => maxHeight == 0;

    protected override void OnCreated() => startPosition = Position;

    protected override void OnEnabled()
    {
        var target = targetPosition.Placement.Position;
        var overGround = (target - startPosition).Flat;
        Position = startPosition;
        accTime = 0;
        destTime = 0;
        moveDirection = overGround.Normalised;
        distance = overGround.Length();
        gravity = gravityFactor * StandardGravity;
        curve.Reset();
        if (WhyNoFlight() is { } reason)
        {
            Log.Warn($"{Name} stays at its start: {reason}", this);
            return;
        }

        destTime = distance / speedX;
        if (IsThrown) start_ySpeed = destTime * (gravity * -0.5f) - (startPosition.Y - target.Y) / destTime;
        else curve = CurveTo(target);
    }

    protected override void OnFrame()
    {
        if (destTime == 0) return;
        accTime += Clock.FrameTime;
        Position = IsThrown ? ThrownPosition() : curve.PositionAt(accTime);
    }

    string? WhyNoFlight() =>
        speedX <= 0 ? $"{nameof(speedX)} must be above 0"
        : moveDirection == Vector3.Zero ? "the horizontal distance to its target is 0"
        : null;

    Vector3 ThrownPosition()
    {
        float rise = accTime * start_ySpeed + accTime * accTime * gravity * 0.5f;
        return startPosition + moveDirection * (accTime * speedX) + Vector3.UnitY * rise;
    }

    ZMoveParam CurveTo(Vector3 target) => new()
    {
        posStart = startPosition,
        posEnd = target,
        fDistance = distance,
        fMaxHeight = maxHeight,
        fTimeScale = 1 / destTime,
        p0 = startPosition,
        p1 = startPosition.Toward(target, 0.49f) with { Y = maxHeight },
        p2 = startPosition.Toward(target, 0.51f) with { Y = maxHeight },
        p3 = target,
    };

    /// <summary>A curved flight.</summary>
    public struct ZMoveParam
    {
        public Vector3 posStart, posEnd;

        /// <summary>The length of the way over the ground, in units.</summary>
        public float fDistance;

        public float fMaxHeight;

        /// <summary>1 / the seconds that the flight lasts.</summary>
        public float fTimeScale;

        /// <summary>The control points of the flight's cubic Bézier curve.</summary>
        public Vector3 p0, p1, p2, p3;

        public void Reset() => this = new() { fTimeScale = 1 };

        public readonly Vector3 PositionAt(float seconds) =>
            Bezier.Cubic(p0, p1, p2, p3, (seconds * fTimeScale).Held(0, 1));
    }
}
