namespace Velmora.Battle;

public enum EntityGroundState { OnGround, OnAirStart, OnAir, OnAirDown, Landing }

/// <summary>How a unit gets around. Flying and digging units pass walls and water.</summary>
public enum EntityMoveType { eGround, eAir, eUnderGround }

/// <summary>A unit's own small physics: a velocity to which hits add, with friction, gravity and a bounce.</summary>
[ContentKind]
public sealed class EntityPhysicsFactor
{
    const float Gravity = 9.8f, FallAcceleration = 3 * Gravity, TerminalFallSpeed = 10 * Gravity;
    const float AirDrag = 2, GroundFrictionByMass = Gravity * 0.065f;

    /// <summary>The part of a push that counts on a unit that already moves that way.</summary>
    const float RepeatedPush = 0.45f;

    /// <summary>Units a second: a unit that still falls faster than this after landing bounces.</summary>
    const float BounceSpeed = 4;

    static readonly Vector3 LandingAdjustForce = new(0.5f, 0.2f, 0.5f);

    /// <summary>The unit's weight. Heavier units need more force to be moved, and stop sooner.</summary>
    [Authored] public float Mass = 70;

    /// <summary>The unit stays at its height once it is in the air.</summary>
    [Authored] public bool IgnoreGravity;

    /// <summary>Whether the unit walks, flies or digs.</summary>
    [Authored] public EntityMoveType entityMoveType;

    public Vector3 vecForceVelocity;
    public float fGroundPos;
    public Collider? groundCollider;

    /// <summary>Seconds for which the unit still passes through raised ground.</summary>
    public float IgnoreGroundCheckTime;

    /// <summary>The unit's body hurts a ranged hero who touches it.</summary>
    public bool enableCollsionDamage = true;

    /// <summary>Seconds that the unit has been alive.</summary>
    public float lifeTime;

    public EntityGroundState entityGroundState { get; private set; }

    public bool IsOnGround => entityGroundState is EntityGroundState.OnGround or EntityGroundState.Landing;

    public void InitCollision()
    {
        lifeTime = 0;
        enableCollsionDamage = true;
    }

    internal void AddForce(Vector3 direction, float hitForce, float hitForceY, bool weakenRepeats)
    {
        float weight = Mass * Gravity * 0.01f;

        float push = Math.Sign(hitForce) * Math.Max(0, Math.Abs(hitForce) - 0.68f * weight);
        if (weakenRepeats && vecForceVelocity.Flat.LengthSquared() > 1) push *= RepeatedPush;

        float lift = Math.Max(0, hitForceY - weight);
        if (lift > 1 && vecForceVelocity.Y > 1) lift *= RepeatedPush;

        vecForceVelocity += (direction * push) with { Y = lift };
    }

    /// <summary>Settles a unit that stands on the ground and hardly moves.</summary>
    internal bool ComesToRest(float height)
    {
        if (vecForceVelocity.LengthSquared() > 0.01f || height != fGroundPos) return false;
        vecForceVelocity = Vector3.Zero;
        entityGroundState = EntityGroundState.OnGround;
        return true;
    }

    /// <summary>Advances the velocity and the ground state, and returns the height at which the unit will be.</summary>
    internal float Step(float height, float moveSpeed, float deltaTime)
    {
        IgnoreGroundCheckTime = Math.Max(0, IgnoreGroundCheckTime - deltaTime);
        float next = height + vecForceVelocity.Y * deltaTime;

        bool isFlying = entityGroundState is EntityGroundState.OnAir or EntityGroundState.OnAirDown;
        _CalcXZForce((isFlying ? AirDrag : moveSpeed + Mass * GroundFrictionByMass) * deltaTime);
        if (isFlying) Fall(deltaTime);
        if (entityGroundState == EntityGroundState.Landing) Land();

        bool wasLanding = entityGroundState == EntityGroundState.Landing;
        entityGroundState = NextState(next);
        bool isPutDown = wasLanding || entityGroundState == EntityGroundState.Landing;
        return isPutDown ? fGroundPos : next;
    }

    EntityGroundState NextState(float height)
    {
        bool isAbove = height > fGroundPos;
        bool staysUp = isAbove || IgnoreGroundCheckTime > 0;
        return entityGroundState switch
        {
            EntityGroundState.OnGround when isAbove => EntityGroundState.OnAirStart,
            EntityGroundState.OnGround when height == fGroundPos => EntityGroundState.OnGround,
            EntityGroundState.OnAirStart when isAbove => EntityGroundState.OnAir,
            EntityGroundState.OnAir when vecForceVelocity.Y <= 0 => EntityGroundState.OnAirDown,
            EntityGroundState.OnAir when staysUp => EntityGroundState.OnAir,
            EntityGroundState.OnAirDown when staysUp && height > 0 => EntityGroundState.OnAirDown,
            EntityGroundState.Landing => EntityGroundState.OnGround,
            _ => EntityGroundState.Landing,
        };
    }

    /// <summary>Slows the slide by friction, which stops it but never reverses it.</summary>
    void _CalcXZForce(float loss) =>
        vecForceVelocity = vecForceVelocity.Flat.MovedToward(Vector3.Zero, loss) with { Y = vecForceVelocity.Y };

    void Fall(float deltaTime)
    {
        float faster = vecForceVelocity.Y - FallAcceleration * deltaTime;
        vecForceVelocity.Y = IgnoreGravity ? 0 : Math.Max(-TerminalFallSpeed, faster);
    }

    void Land()
    {
        vecForceVelocity *= LandingAdjustForce;
        vecForceVelocity.Y = vecForceVelocity.Y < -BounceSpeed ? -vecForceVelocity.Y : 0;
    }
}
