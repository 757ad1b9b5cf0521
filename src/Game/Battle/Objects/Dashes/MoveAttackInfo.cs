namespace Velmora.Battle;

public enum MoveAttackType
{
    /// <summary>60 units a second.</summary>
    None,

    /// <summary>At its speed, which buffs of the walking speed change.</summary>
    BySpeed,

    /// <summary>Reaches its destination in its lifetime.</summary>
    ByLifeTime,
}

/// <summary>A dash, charge or leap of the unit itself. It lasts no longer than its skill's animation.</summary>
public sealed class MoveAttackInfo : RuntimeClonedAsset
{
    /// <summary>How its speed is set.</summary>
    [Authored] public MoveAttackType moveAttackType;

    /// <summary>Seconds until it ends.</summary>
    [Authored] public float lifeTime;

    /// <summary>Units a second, for BySpeed.</summary>
    [Authored] public float Speed;

    /// <summary>It slides along walls; else they hold it up.</summary>
    [Authored] public bool sliding;

    /// <summary>Touching an enemy stops the movement; clock and script go on.</summary>
    [Authored] public bool IsStopByCollision;

    /// <summary>The unit faces where it goes.</summary>
    [Authored] public bool IsLookMovePos = true;

    /// <summary>It passes walls and water, and ends on free ground.</summary>
    [Authored] public bool skipWallCheck;

    /// <summary>The unit can't be seen or touched on the way.</summary>
    [Authored] public bool Invisible;

    /// <summary>The stop range does not end it, unless it bounces.</summary>
    [Authored] public bool destroyLifeTimeOnly;

    /// <summary>It ends this near to what it is aimed at; 0 = never.</summary>
    [Authored] public float StopRangeByEntityTarget;

    /// <summary>It bounces off walls and water.</summary>
    [Authored] public bool IsCushion;

    /// <summary>Bounces allowed; the next wall ends it. 0 = no limit.</summary>
    [Authored] public int cushionCount;

    /// <summary>The unit's body still hurts a ranged hero who touches it.</summary>
    [Authored] public bool enableCollisionDamage;

    /// <summary>Factor of the speed from 0 to 1: BySpeed's first second, or ByLifeTime's whole lifetime.</summary>
    [Authored] public Curve accelationSpeed = new(1);

    /// <summary>A circle on the ground shows where it will arrive.</summary>
    [Authored] public bool showDestPosCircle;

    /// <summary>Steps on the way. What follows their parent follows the unit, and ends with the dash.</summary>
    [Authored] public TimeScriptList? timeScript;

    /// <summary>Steps where it ends, also when it is cut short.</summary>
    [Authored] public TimeScriptList? onDestoryTimeScript;

    /// <summary>Of its danger: the widest volume in its script, or else the unit's body.</summary>
    public float GetWidth(float bodyRadius)
    {
        if (timeScript is not { collider.Count: > 0 }) return 2 * bodyRadius;
        float width = 0;
        foreach (var step in timeScript.collider)
            width = Math.Max(width, step.createTransform.size.X * step.collider.scale);
        return width;
    }

    public float GetAnimGraphFactor(float fTime) => accelationSpeed.At(fTime);

    /// <summary>The way between two moments of a dash that has this speed before its curve.</summary>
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
