namespace Velmora.Battle;

/// <summary>Knock-back, falling and hit stop.</summary>
public abstract partial class Entity
{
    /// <summary>
    /// Seconds. Forces change in steps of this length only, so that a push carries equally far at any frame rate.
    /// </summary>
    const float ForceStep = 1 / 60f;

    /// <summary>Seconds: a shorter hit stop would not be seen, and is left out.</summary>
    const float ShortestHitStop = 0.01f;

    /// <summary>The running step: its velocity, the height at its end, and the seconds that are left of it.</summary>
    (Vector3 Velocity, float Height, float TimeLeft) forceStep;

    /// <summary>The number of hits that the unit has taken during the running hit stop.</summary>
    int ApplyHitCount;

    /// <summary>Seconds that are left of the hit stop.</summary>
    public float StopSecond { get; private set; }

    /// <summary>The moving platform that carries the unit; none = it stands on solid ground.</summary>
    public BattleMap_Tile? myAnimTile { get; private set; }

    /// <param name="hitForce">The force of the push; negative pulls against the direction.</param>
    /// <param name="AdjustForceFromAngle">A unit that is already sliding takes less than half.</param>
    public void AddForce(Vector3 hitForceDir, float hitForce, float hitForceY, bool AdjustForceFromAngle) =>
        physicsFactor.AddForce(hitForceDir, hitForce, hitForceY, AdjustForceFromAngle);

    void _UpdateForce(float deltaTime)
    {
        if (StopSecond > 0) return;
        LookAtGround();
        while (deltaTime > 0 && (forceStep.TimeLeft > 0 || BeginForceStep()))
        {
            float time = Math.Min(deltaTime, forceStep.TimeLeft);
            Slide(time);
            deltaTime -= time;
        }
    }

    /// <summary>False when the unit rests.</summary>
    bool BeginForceStep()
    {
        if (physicsFactor.ComesToRest(Position.Y)) return false;
        var velocity = physicsFactor.vecForceVelocity;
        forceStep = (velocity, physicsFactor.Step(Position.Y, statManager.moveSpeed, ForceStep), ForceStep);
        return true;
    }

    /// <summary>Carries the unit on through the running step. One that leads into a wall only lifts it.</summary>
    void Slide(float time)
    {
        var (velocity, height, timeLeft) = forceStep;
        var end = (Position + velocity * timeLeft) with { Y = height };
        bool fliesOverWalls = physicsFactor.entityMoveType == EntityMoveType.eAir;
        bool isFree = BattleMap.IsValidPos(end, physicsFactor.vecForceVelocity, radius, fliesOverWalls);
        if (!isFree) velocity = Vector3.Zero;

        Position = (Position + velocity * time) with { Y = float.Lerp(Position.Y, height, time / timeLeft) };
        forceStep = (velocity, height, timeLeft - time);
    }

    void LookAtGround()
    {
        if (!BattleMap.needGroundHeightCheck) return;
        physicsFactor.fGroundPos = BattleMap.GetGroundHeight(Position, out physicsFactor.groundCollider);

        Ride(physicsFactor.IsOnGround ? physicsFactor.groundCollider?.Object.Get<BattleMap_Tile>() : null);
    }

    void Ride(BattleMap_Tile? tile)
    {
        if (tile == myAnimTile) return;
        myAnimTile?.RemoveEntity(this);
        tile?.AddEntity(this);
        myAnimTile = tile;
    }

    // ---- hit stop ----

    /// <summary>Freezes a unit for a moment. Further hits of a series count less, so that nobody hangs.</summary>
    public static void StopFrame(Entity entity, DamageData damageData, bool bAttacker)
    {
        if (!IsActiveEntity(entity) || !entity.animator || entity.IsDead) return;
        float seconds = bAttacker ? damageData.damageInfo.fAttackerHitStopSecond : damageData.damageInfo.fHitStopSecond;
        if (seconds <= 0) return;

        // A blow that lands just as the player steers away must not hold his hero back.
        if (bAttacker && entity.moveBehaviour.moveType == EMoveType.eForceMove) return;

        if (bAttacker) seconds /= ++damageData.ApplyHitCount;
        else seconds = Math.Max(entity.StopSecond, seconds / ++entity.ApplyHitCount);
        if (seconds <= ShortestHitStop) return;
        entity.StopSecond = bAttacker ? entity.StopSecond + seconds : seconds;
        entity.timeScale = 0;
    }

    public void ResetStopFrame()
    {
        StopSecond = 0;
        ApplyHitCount = 0;
        CalcTimeScale();
    }

    void UpdateStopFrame(float deltaTime)
    {
        if (StopSecond <= 0) return;
        StopSecond -= deltaTime;
        if (StopSecond > 0) return;
        currentState.NoteDelay(-StopSecond);
        ResetStopFrame();
    }
}
