using Velmora.Data;

namespace Velmora.Battle;

public enum ProjectileMoveType
{
    /// <summary>The projectile stays where it is made.</summary>
    None,

    /// <summary>Flies straight at its destination, aimed anew all the time, and ends there.</summary>
    TargetMove,

    /// <summary>Flies in the direction in which it starts. The only type that can bounce off walls.</summary>
    Move,

    /// <summary>Reaches its destination after a time that is fixed at the start, wherever that moves.</summary>
    TargetBullet,

    /// <summary>Turns ever faster toward its destination, and flies straight at it once it faces it.</summary>
    HomingArrow,

    /// <summary>Flies as TargetBullet, and from each victim on to the nearest next one.</summary>
    TargetChainMove,

    /// <summary>Is thrown, and falls until it lands. Walls never stop it.</summary>
    FreeFall,

    /// <summary>Flies in an arc to where its destination was at the start.</summary>
    Parabola,

    /// <summary>Weaves from side to side about the direction in which it starts.</summary>
    SinWave,

    /// <summary>Flies level, and steers toward its destination at a limited rate.</summary>
    HoverMissile,

    /// <summary>Flies level: straight ahead for a while, then straight at its destination.</summary>
    GuideMissile,
}

/// <summary>A projectile: how it looks and flies, what stops it, whom it hits, and which scripts it runs.</summary>
public sealed class ProjectileInfo : RuntimeClonedAsset
{
    /// <summary>The effect that shows the projectile; none = it can't be seen.</summary>
    [Authored] public FXInfoBase? model;

    /// <summary>The projectile has a soft shadow on the ground.</summary>
    [Authored] public bool showShadow;

    /// <summary>The radius of the projectile's shadow, if it shows one.</summary>
    [Authored] public float shadowScale = 0.5f;

    /// <summary>The name by which later steps count, find or end the projectile; none = it has no name.</summary>
    [Authored] public AliasInfo? aliasInfo;

    /// <summary>Seconds that the projectile waits before it moves and hits.</summary>
    [Authored] public RandomRangeValue watingTime;

    /// <summary>Seconds that the projectile lives, its wait included. A chain counts anew at each hop.</summary>
    [Authored] public float lifeTime;

    /// <summary>
    /// For Move and SinWave: the distance that the projectile covers
    /// in its lifetime, whatever its speed; 0 = its speed decides.
    /// </summary>
    [Authored] public float lifeDistance;

    /// <summary>The factor of the projectile's size, for its collider and its model.</summary>
    [Authored] public float scale = 1;

    /// <summary>The factors of its size that the projectile has after <see cref="changeScaleTime"/>.</summary>
    [Authored] public Vector3 changeScaleRatio = Vector3.One;

    /// <summary>Seconds until the projectile has grown by <see cref="changeScaleRatio"/>; 0 = it does not.</summary>
    [Authored] public float changeScaleTime;

    // ---- its flight ----

    [Authored] public ProjectileMoveType moveType = ProjectileMoveType.Move;

    /// <summary>Units a second at which the projectile starts.</summary>
    [Authored] public float initialSpeed = 3;

    /// <summary>
    /// Units a second that the speed gains in each second. A Parabola gains this many times its initial speed instead.
    /// </summary>
    [Authored] public float accelationSpeed;

    /// <summary>
    /// The slowest and the fastest that a projectile with acceleration
    /// gets, in units a second. A maximum of 0 = no limit.
    /// </summary>
    [Authored] public float minSpeed, maxSpeed;

    /// <summary>
    /// How the projectile turns. Move, FreeFall, HoverMissile: degrees a second. SinWave: the degrees by which it
    /// swings. HomingArrow: degrees in each 60th of a second, once it has flown for a second.
    /// </summary>
    [Authored] public float yRotation;

    /// <summary>
    /// Move: degrees a second by which the model spins. SinWave: radians a second of the wave; more = it weaves faster.
    /// </summary>
    [Authored] public float rotationForce;

    /// <summary>FreeFall: units a second upward at the start.</summary>
    [Authored] public float initialSpeedY;

    /// <summary>FreeFall: the projectile does not move on to where no unit can stand.</summary>
    [Authored] public bool validateGroundPos;

    /// <summary>Parabola: the height that shapes the arc, which rises to about three quarters of it.</summary>
    [Authored] public float parabolaMaxHeight;

    /// <summary>GuideMissile: seconds that the projectile flies straight ahead before it steers.</summary>
    [Authored] public float lookWaitTime = 0.5f;

    /// <summary>TargetChainMove: how far from a victim the projectile looks for the next one.</summary>
    [Authored] public float chainTargetRadius = 2;

    /// <summary>Move and Parabola: a circle on the ground warns where the projectile will come down.</summary>
    [Authored] public bool showDestPosCircle;

    /// <summary>
    /// The diameter of the circle that warns where the projectile will come down. Exactly 1 = as wide as its collider.
    /// </summary>
    [Authored] public float destPosCircleSize = 1;

    // ---- what it meets ----

    /// <summary>The projectile's collider and its damage; none = the projectile is harmless.</summary>
    [Authored] public ColliderInfo? colliderInfo;

    /// <summary>The colliders inside the projectile's model hit, in place of the one in colliderInfo.</summary>
    [Authored] public bool modelHasCollider;

    /// <summary>The projectile ends when it touches the ground; FreeFall and Parabola only on their way down.</summary>
    [Authored] public bool groundCollisionDestory;

    /// <summary>The projectile ends at a wall, unless it bounces off.</summary>
    [Authored] public bool wallCollisionDestory = true;

    /// <summary>
    /// Move: how often the projectile bounces off walls. Below 0 = never, not even with a parameter that adds bounces.
    /// </summary>
    [Authored] public int wallReflectionCount = -1;

    /// <summary>The factor by which each bounce changes the projectile's damage.</summary>
    [Authored] public float wallReflectionDamgeRatio = 1;

    /// <summary>The projectile hits nobody until it has landed or locked on to its destination.</summary>
    [Authored] public bool disableCollsionOnMoving;

    /// <summary>The projectile passes shields instead of being stopped by them.</summary>
    [Authored] public bool pierceShield;

    /// <summary>The factor by which each shield that the projectile passes changes its damage.</summary>
    [Authored] public float pierceShieldDamageRatio = 1;

    // ---- its end and its scripts ----

    /// <summary>
    /// The projectile ends as soon as it has landed (FreeFall, Parabola) or locked on to its destination (HomingArrow).
    /// </summary>
    [Authored] public bool destroyMoveEnd;

    /// <summary>The projectile ends when the unit that fired it has left the scene.</summary>
    [Authored] public bool destroyOwnerDie;

    /// <summary>The effect that is played where the projectile ends.</summary>
    [Authored, PlaysOnce] public SceneObject? fxDestroy;

    /// <summary>The factor of the size of the effect that is played where the projectile ends.</summary>
    [Authored] public float destroyFXScale = 1;

    /// <summary>Steps that run while the projectile lives.</summary>
    [Authored] public TimeScriptList? timeScript;

    /// <summary>Steps that run where the projectile has ended.</summary>
    [Authored] public TimeScriptList? onDestoryTimeScript;

    [Authored] public List<EventTimeScript> eventTimeScript = [];

    [Authored, Links("scale", "lifeDistance", "changeScaleTime", "wallReflectionCount")]
    public EntityParameterLinkInfoList parameters = new();

    public bool IsTargetMove => moveType is ProjectileMoveType.TargetMove or ProjectileMoveType.TargetBullet
        or ProjectileMoveType.HomingArrow or ProjectileMoveType.TargetChainMove;

    /// <summary>The projectile turns to its destination while it waits.</summary>
    public bool IsFollowType => IsTargetMove || moveType == ProjectileMoveType.HoverMissile;

    public bool EndsAtWalls => wallCollisionDestory && moveType != ProjectileMoveType.FreeFall;

    /// <summary>The width of the projectile's collider at scale 1.</summary>
    public float Width => colliderInfo?.scaleX ?? 0;

    /// <summary>The radius of the ball with which the projectile meets walls, at scale 1.</summary>
    public float WallRadius => Width / 2 * (colliderInfo is { wallColliderScale: not 0 and var share } ? share : 1);

    /// <summary>The height from the projectile's middle down to its underside, at scale 1.</summary>
    public float HalfHeight => colliderInfo?.shape switch
    {
        ColliderType.BoxCollider => colliderInfo.scaleY / 2,
        ColliderType.CapsuleCollider => Math.Max(colliderInfo.scaleY, Width / 2),
        _ => Width / 2,
    };

    public float GetScale(Entity entity) => scale + parameters.GetNumber(entity, "scale");
    public float GetLifeDistance(Entity entity) => lifeDistance + parameters.GetNumber(entity, "lifeDistance");
    public float GetChangeScaleTime(Entity entity) => changeScaleTime + parameters.GetNumber(entity, "changeScaleTime");

    public int GetWallReflectionCount(Entity entity) =>
        wallReflectionCount < 0 || moveType != ProjectileMoveType.Move
            ? 0
            : wallReflectionCount + (int)parameters.GetNumber(entity, "wallReflectionCount");

    /// <summary>The factor of the speed that makes a Move or SinWave projectile cover its life distance.</summary>
    public float GetSpeedFactor(Entity entity)
    {
        bool isScaled = lifeDistance > 0 && moveType is ProjectileMoveType.Move or ProjectileMoveType.SinWave;
        float plainDistance = initialSpeed * lifeTime;
        return isScaled && plainDistance != 0 ? GetLifeDistance(entity) / plainDistance : 1;
    }

    /// <summary>The farthest that the projectile can fly.</summary>
    public float GetRange(Entity entity)
    {
        const int Samples = 16;
        float stepTime = Math.Max(0, lifeTime - watingTime.min) / Samples, range = 0;
        for (int i = 0; i < Samples; i++) range += Math.Max(0, Speed((i + 0.5f) * stepTime)) * stepTime;
        return range * GetSpeedFactor(entity);
    }

    public float Speed(float accTime)
    {
        if (accelationSpeed == 0) return initialSpeed;
        float speed = initialSpeed + accelationSpeed * accTime;
        return maxSpeed != 0 && speed > maxSpeed ? maxSpeed : Math.Max(speed, minSpeed);
    }
}
