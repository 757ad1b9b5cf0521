using Velmora.Data;

namespace Velmora.Battle;

public enum ProjectileMoveType
{
    /// <summary>It stays where it is made.</summary>
    None,

    /// <summary>Straight at its destination, aimed anew all the time; it ends there.</summary>
    TargetMove,

    /// <summary>In the direction that it starts with. The only kind that bounces.</summary>
    Move,

    /// <summary>It reaches its destination after a time that is fixed at the start, wherever that goes.</summary>
    TargetBullet,

    /// <summary>It turns ever faster toward its destination, then flies as TargetMove.</summary>
    HomingArrow,

    /// <summary>As TargetBullet, and on from each victim to the nearest next one.</summary>
    TargetChainMove,

    /// <summary>Thrown, until it lands. Walls never stop it.</summary>
    FreeFall,

    /// <summary>An arc to where its destination was at the start.</summary>
    Parabola,

    /// <summary>It weaves about the direction that it starts with.</summary>
    SinWave,

    /// <summary>Level, steering toward its destination at a limited rate.</summary>
    HoverMissile,

    /// <summary>Level: straight ahead for a while, then straight at its destination.</summary>
    GuideMissile,
}

/// <summary>A projectile: how it looks and flies, what stops it, whom it hits, and which scripts it runs.</summary>
public sealed class ProjectileInfo : RuntimeClonedAsset
{
    /// <summary>The effect that shows it.</summary>
    [Authored] public FXInfoBase? model;

    /// <summary>A soft shadow below it, with a radius of <see cref="shadowScale"/>.</summary>
    [Authored] public bool showShadow;
    [Authored] public float shadowScale = 0.5f;

    [Authored] public AliasInfo? aliasInfo;

    /// <summary>Seconds before it moves and hits.</summary>
    [Authored] public RandomRangeValue watingTime;

    /// <summary>Seconds that it lives, its waiting time included. A chain counts anew at each hop.</summary>
    [Authored] public float lifeTime;

    /// <summary>Move and SinWave: above 0, the speed is scaled so that it flies this far in its lifetime.</summary>
    [Authored] public float lifeDistance;

    /// <summary>Scales its volume and its model.</summary>
    [Authored] public float scale = 1;

    /// <summary>It grows to these factors within <see cref="changeScaleTime"/> seconds of flight; 0 = never.</summary>
    [Authored] public Vector3 changeScaleRatio = Vector3.One;
    [Authored] public float changeScaleTime;

    // ---- its flight ----

    [Authored] public ProjectileMoveType moveType = ProjectileMoveType.Move;

    /// <summary>Units a second.</summary>
    [Authored] public float initialSpeed = 3;

    /// <summary>Speed gained in a second. A Parabola gains this share of its initial speed.</summary>
    [Authored] public float accelationSpeed;

    /// <summary>Bounds of a changing speed; a maximum of 0 = none.</summary>
    [Authored] public float minSpeed, maxSpeed;

    /// <summary>
    /// Move, FreeFall, HoverMissile: degrees that it turns in a second. SinWave: its swing in degrees.
    /// HomingArrow: degrees for each 60th of a second, once it has flown for a second.
    /// </summary>
    [Authored] public float yRotation;

    /// <summary>Move: its model spins this many degrees a second. SinWave: radians of the wave in a second.</summary>
    [Authored] public float rotationForce;

    /// <summary>FreeFall: its upward speed at the start.</summary>
    [Authored] public float initialSpeedY;

    /// <summary>FreeFall: it does not move on to where no unit can stand.</summary>
    [Authored] public bool validateGroundPos;

    /// <summary>Parabola: the arc rises to about three quarters of this height.</summary>
    [Authored] public float parabolaMaxHeight;

    /// <summary>GuideMissile: seconds before it steers.</summary>
    [Authored] public float lookWaitTime = 0.5f;

    /// <summary>TargetChainMove: how far it looks for its next victim.</summary>
    [Authored] public float chainTargetRadius = 2;

    /// <summary>Move and Parabola: a warning circle where it will come down.</summary>
    [Authored] public bool showDestPosCircle;

    /// <summary>That circle's diameter; exactly 1 = the width of its volume.</summary>
    [Authored] public float destPosCircleSize = 1;

    // ---- what it meets ----

    /// <summary>Its volume and its damage; none = harmless.</summary>
    [Authored] public ColliderInfo? colliderInfo;

    /// <summary>The colliders of its model hit, in place of the volume's shape.</summary>
    [Authored] public bool modelHasCollider;

    /// <summary>It ends on the ground; FreeFall and Parabola only on their way down.</summary>
    [Authored] public bool groundCollisionDestory;

    /// <summary>It ends at a wall, unless it bounces.</summary>
    [Authored] public bool wallCollisionDestory = true;

    /// <summary>Move: how often it bounces off walls; below 0 = never, whatever its link adds.</summary>
    [Authored] public int wallReflectionCount = -1;

    /// <summary>Factor of its damage at each bounce.</summary>
    [Authored] public float wallReflectionDamgeRatio = 1;

    /// <summary>It meets nothing until it has landed or locked on.</summary>
    [Authored] public bool disableCollsionOnMoving;

    /// <summary>It passes shields; each multiplies its damage by <see cref="pierceShieldDamageRatio"/>.</summary>
    [Authored] public bool pierceShield;
    [Authored] public float pierceShieldDamageRatio = 1;

    // ---- its end and its scripts ----

    /// <summary>It ends when it has landed (FreeFall, Parabola) or locked on (HomingArrow).</summary>
    [Authored] public bool destroyMoveEnd;

    /// <summary>It ends when its user has left the scene.</summary>
    [Authored] public bool destroyOwnerDie;

    /// <summary>The effect where it ends.</summary>
    [Authored, PlaysOnce] public SceneObject? fxDestroy;
    [Authored] public float destroyFXScale = 1;

    /// <summary>Played while it lives.</summary>
    [Authored] public TimeScriptList? timeScript;

    /// <summary>Played where it has ended.</summary>
    [Authored] public TimeScriptList? onDestoryTimeScript;

    [Authored] public List<EventTimeScript> eventTimeScript = [];

    [Authored, Links("scale", "lifeDistance", "changeScaleTime", "wallReflectionCount")]
    public EntityParameterLinkInfoList parameters = new();

    public bool IsTargetMove => moveType is ProjectileMoveType.TargetMove or ProjectileMoveType.TargetBullet
        or ProjectileMoveType.HomingArrow or ProjectileMoveType.TargetChainMove;

    /// <summary>It turns to its destination while it waits.</summary>
    public bool IsFollowType => IsTargetMove || moveType == ProjectileMoveType.HoverMissile;

    public bool EndsAtWalls => wallCollisionDestory && moveType != ProjectileMoveType.FreeFall;

    /// <summary>Of its volume, at scale 1.</summary>
    public float Width => colliderInfo?.scaleX ?? 0;

    /// <summary>Walls meet it as a ball of this radius, at scale 1.</summary>
    public float WallRadius => Width / 2 * (colliderInfo is { wallColliderScale: not 0 and var share } ? share : 1);

    /// <summary>From its middle down to its underside, at scale 1.</summary>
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

    /// <summary>What makes a Move or SinWave shot cover its life distance.</summary>
    public float GetSpeedFactor(Entity entity)
    {
        bool isScaled = lifeDistance > 0 && moveType is ProjectileMoveType.Move or ProjectileMoveType.SinWave;
        float plainDistance = initialSpeed * lifeTime;
        return isScaled && plainDistance != 0 ? GetLifeDistance(entity) / plainDistance : 1;
    }

    /// <summary>How far it flies at most.</summary>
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
