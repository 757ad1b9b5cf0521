namespace Velmora.Battle;

/// <summary>
/// The shot's way. It feels for walls and ground itself, in each step, and stops exactly where it meets them.
/// </summary>
public sealed partial class BattleProjectile
{
    /// <summary>Units a second: only a faster shot flies on when its target has left the scene.</summary>
    const float OutlivesTargetSpeed = 60;

    const float LowestHeight = -10;

    BattleProjectileMovement? movement;
    TargetData moveTarget;
    WallProbe walls;

    /// <summary>
    /// The point where the present leg of the flight began: at the launch, the last bounce or the last hop of a chain.
    /// </summary>
    Vector3 startPos;

    Vector3 velocity;
    float initialScale, changeScaleTime;
    int wallReflectionRemainCount;
    bool IsWaiting, hasFeltWalls;

    /// <summary>Counts a chain's hops, so that a hit can tell whether it has sent the chain on.</summary>
    int hops;

    /// <summary>The point at which the shot flies. On a unit that is the chest.</summary>
    public Vector3 GetTargetPosition() => moveTarget.GetBonePos(BoneTransform.BoneType.Chest);

    bool IgnoresAll => projectileInfo.disableCollsionOnMoving && movement is { moveEnd: false };

    void BeginFlight(in Launch launch)
    {
        var user = skillUseData.activatorEntity;
        startPos = launch.Position;
        moveTarget = launch.Destination;
        velocity = Vector3.Zero;
        initialScale = projectileInfo.GetScale(user);
        changeScaleTime = projectileInfo.GetChangeScaleTime(user);
        wallReflectionRemainCount = projectileInfo.GetWallReflectionCount(user);
        walls = WallProbe.ForShot(projectileInfo.WallRadius * initialScale);
        IsWaiting = waitingTime > 0;
        hasFeltWalls = false;

        Placement.Place(launch.Position, Angles.Looking(launch.Direction, Vector3.UnitY));
        Placement.LocalScale = new(initialScale);
        movement = BattleProjectileMovement.Start(this);
    }

    /// <summary>A chain goes on to its next target: a flight of its own, for which the clock starts again.</summary>
    void HopTo(TargetData next)
    {
        skillUseData.overrideTarget = moveTarget = next;
        startPos = Position;
        velocity = Vector3.Zero;
        accTime = 0;
        hops++;
        movement?.DestoryProcess();
        movement = BattleProjectileMovement.Start(this);
        _ResetCollider();
    }

    void ProjectileMove(float deltaTime)
    {
        float moveTime = accTime - waitingTime;
        if (moveTime <= 0 && projectileInfo.IsFollowType) FaceDestination();
        if (moveTime <= 0 || deltaTime <= 0) return;
        if (IsWaiting)
        {
            IsWaiting = false;
            SetEnableCollider(true);
        }

        if (changeScaleTime > 0) Grow(Math.Min(1, moveTime / changeScaleTime));
        if (movement is not null) Fly(movement, moveTime, Math.Min(deltaTime, moveTime));

        if (moveTarget.IsLostUnit && velocity.Length() <= OutlivesTargetSpeed) Finish(DestoryReason.LostTarget);
        else if (Position.Y < LowestHeight) DestroyProcess(DestoryReason.Interrupt);
    }

    void FaceDestination()
    {
        var destination = moveTarget.GetPosition();
        if (destination != Position) Placement.LookAt(destination);
    }

    void Grow(float part)
    {
        var scale = Vector3.Lerp(Vector3.One, projectileInfo.changeScaleRatio, part) * initialScale;
        Placement.LocalScale = scale;
        walls.Radius = projectileInfo.WallRadius * scale.X;
    }

    void Fly(BattleProjectileMovement path, float moveTime, float deltaTime)
    {
        var from = Position;
        bool wasIgnoringAll = IgnoresAll;
        var step = path.StepMovement(from, moveTime, deltaTime);
        velocity = step / deltaTime;
        path.Look(step, moveTime);

        if (wasIgnoringAll)
        {
            Placement.Position = from + step;
            if (path.moveEnd) _ResetCollider();
        }
        else if (!Travel(step, moveTime)) return;

        if (HasLanded(path)) Finish(DestoryReason.Collision);
        else if (HasArrived(from, step)) Finish(DestoryReason.MoveComplete);
    }

    /// <summary>Takes a step as far as ground and walls allow. False when one of them has stopped the shot.</summary>
    bool Travel(Vector3 step, float moveTime)
    {
        var way = new Ray(Position, step.Normalised);
        float length = step.Length();
        bool meetsGround = MeetsGround(way, ref length);

        while (MeetsWall(way, length, out float free, out var bounced))
        {
            Placement.Position = way.At(free);
            if (wallReflectionRemainCount <= 0) Finish(DestoryReason.Collision);
            if (wallReflectionRemainCount <= 0 || !HitThoseOnItsWay()) return false;

            Bounce(bounced, moveTime);
            way = new(Position, bounced);
            length -= free;
            meetsGround = false;
        }

        Placement.Position = way.At(length);
        if (meetsGround) Finish(DestoryReason.Collision);
        return !meetsGround;
    }

    bool MeetsWall(in Ray way, float length, out float free, out Vector3 bounced)
    {
        free = 0;
        bounced = way.Direction;
        bool mayBounce = wallReflectionRemainCount > 0;
        if (!mayBounce && !projectileInfo.EndsAtWalls) return false;
        if (!hasFeltWalls)
        {
            hasFeltWalls = true;
            if (walls.StartsInWall(way.Origin) && !mayBounce) return true;
        }
        return length > 0 && walls.Meets(way, length, out free, out bounced);
    }

    void Bounce(Vector3 direction, float moveTime)
    {
        (movement as BattleProjectileMovement_Dir)?.Bounce(direction, moveTime);
        startPos = Position;
        velocity = direction * velocity.Length();
        wallReflectionRemainCount--;
        _MulDamageRatio(projectileInfo.wallReflectionDamgeRatio);
    }

    /// <param name="length">The length of the way, which is cut to where the shot touches the ground.</param>
    bool MeetsGround(in Ray way, ref float length)
    {
        if (!projectileInfo.groundCollisionDestory || movement is not { groundCollisionEnabled: true }) return false;
        float underside = projectileInfo.HalfHeight * Placement.LocalScale.Y;
        float clearance = way.Origin.Y - underside - BattleMap.GetGroundHeight(way.Origin);
        float drop = -way.Direction.Y * length;
        if (clearance > drop) return false;
        length = clearance > 0 ? length * clearance / drop : 0;
        return true;
    }

    /// <summary>
    /// Whether a thrown shot has come down. It lies still a little
    /// above the ground, where a small one would never touch it.
    /// </summary>
    bool HasLanded(BattleProjectileMovement path) =>
        projectileInfo.groundCollisionDestory && path is BattleProjectileMovement_FreeFall { moveEnd: true };

    /// <summary>Whether the shot was heading for its destination, and has reached or passed it in this step.</summary>
    bool HasArrived(Vector3 from, Vector3 step)
    {
        if (!projectileInfo.IsTargetMove || projectileInfo.moveType == ProjectileMoveType.TargetChainMove) return false;
        var way = GetTargetPosition() - from;
        return step == Vector3.Zero || Vector3.Dot(step, way) >= way.LengthSquared() * (1 - Instant);
    }
}
