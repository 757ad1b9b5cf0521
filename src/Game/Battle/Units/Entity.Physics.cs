namespace Velmora.Battle;

/// <summary>Knock-back, falling and hit stop.</summary>
public abstract partial class Entity
{
    /// <summary>Longer frames are cut into steps, so that a push carries equally far at any frame rate.</summary>
    const float LongestForceStep = 1 / 59f;

    /// <summary>Seconds: a shorter hit stop would not be seen, and is left out.</summary>
    const float ShortestHitStop = 0.01f;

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
        int steps = (int)MathF.Ceiling(deltaTime / LongestForceStep);
        for (int i = 0; i < steps && !physicsFactor.ComesToRest(Position.Y); i++) StepForce(deltaTime / steps);
    }

    void StepForce(float deltaTime)
    {
        var next = physicsFactor.Step(Position, statManager.moveSpeed, deltaTime);
        bool fliesOverWalls = physicsFactor.entityMoveType == EntityMoveType.eAir;
        bool isFree = BattleMap.IsValidPos(next, physicsFactor.vecForceVelocity, radius, fliesOverWalls);
        Position = isFree ? next : Position with { Y = next.Y };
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
