namespace Velmora.Battle;

public enum MoveAttackType
{
    /// <summary>The dash covers 60 units a second.</summary>
    None,

    /// <summary>The dash has its Speed, changed by the unit's buffs of walking speed.</summary>
    BySpeed,

    /// <summary>The dash reaches its destination exactly at the end of its lifetime.</summary>
    ByLifeTime,
}

/// <summary>A dash, charge or leap of a unit. It lasts no longer than its skill's animation.</summary>
public sealed class MoveAttackInfo : RuntimeClonedAsset
{
    /// <summary>What decides how fast the dash is.</summary>
    [Authored] public MoveAttackType moveAttackType;

    /// <summary>Seconds until the dash ends.</summary>
    [Authored] public float lifeTime;

    /// <summary>Units a second of a BySpeed dash; the other types don't use it.</summary>
    [Authored] public float Speed;

    /// <summary>The dash slides along walls. If not, it stops at them until its time is up.</summary>
    [Authored] public bool sliding;

    /// <summary>The dash stops at an enemy whom it touches; its time and its script go on.</summary>
    [Authored] public bool IsStopByCollision;

    /// <summary>The unit faces the direction in which it dashes.</summary>
    [Authored] public bool IsLookMovePos = true;

    /// <summary>The dash passes walls and water, and ends on free ground.</summary>
    [Authored] public bool skipWallCheck;

    /// <summary>The unit can't be seen or hit during the dash.</summary>
    [Authored] public bool Invisible;

    /// <summary>StopRangeByEntityTarget does not end the dash, unless it bounces off walls.</summary>
    [Authored] public bool destroyLifeTimeOnly;

    /// <summary>The dash ends when it is this near to what it is aimed at; 0 = it never ends that way.</summary>
    [Authored] public float StopRangeByEntityTarget;

    /// <summary>The dash bounces off walls and water.</summary>
    [Authored] public bool IsCushion;

    /// <summary>The number of bounces with IsCushion, after which the next wall ends the dash; 0 = no limit.</summary>
    [Authored] public int cushionCount;

    /// <summary>A ranged hero who touches the unit during the dash is hurt, as while it walks.</summary>
    [Authored] public bool enableCollisionDamage;

    /// <summary>
    /// The factor of the dash's speed over time, from 0 to 1: over the
    /// first second for BySpeed, over the whole lifetime for ByLifeTime.
    /// </summary>
    [Authored] public Curve accelationSpeed = new(1);

    /// <summary>A circle on the ground shows where the dash will arrive.</summary>
    [Authored] public bool showDestPosCircle;

    /// <summary>Steps that run during the dash. What follows their parent follows the unit until the end.</summary>
    [Authored] public TimeScriptList? timeScript;

    /// <summary>Steps that run where the dash ends, also when it is cut short.</summary>
    [Authored] public TimeScriptList? onDestoryTimeScript;

    public bool PassesWalls(Entity unit) =>
        skipWallCheck || unit.physicsFactor.entityMoveType == EntityMoveType.eAir;

    /// <summary>The width of the dash's danger: its widest volume, or else the unit's body.</summary>
    public float GetWidth(float bodyRadius)
    {
        if (timeScript is not { collider.Count: > 0 }) return 2 * bodyRadius;
        float width = 0;
        foreach (var step in timeScript.collider)
            width = Math.Max(width, step.createTransform.size.X * step.collider.scale);
        return width;
    }

    public float GetAnimGraphFactor(float fTime) => accelationSpeed.At(fTime);

    /// <summary>Units that the dash covers between two moments, if it has this speed before its curve.</summary>
    public float DistanceBetween(float from, float to, float speed)
    {
        const float UntypedSpeed = 60;
        if (moveAttackType == MoveAttackType.None) return UntypedSpeed * (to - from);

        // Simpson's rule is exact for the curve's cubic pieces, so long frames carry as far as short ones.
        float meanFactor = (FactorAt(from) + 4 * FactorAt((from + to) / 2) + FactorAt(to)) / 6;
        return speed * meanFactor * (to - from);
    }

    float FactorAt(float time) =>
        GetAnimGraphFactor(moveAttackType == MoveAttackType.ByLifeTime ? time / lifeTime : Math.Min(time, 1));
}
