namespace Velmora.Battle;

/// <summary>How a dash moves its unit: steering, walls, bounces, and what stops it.</summary>
public sealed partial class BattleMoveAttack
{
    /// <summary>A frame's way is cut into strides of at most this length, so that no wall or enemy is jumped.</summary>
    const float LongestStride = 0.1f;

    /// <summary>Degrees a second by which the stick turns a dash.</summary>
    const float SteeringTurn = 344;

    /// <summary>The gap that a dash keeps to walls: a cast does not see what it touches at its start.</summary>
    const float WallGap = 0.01f;

    /// <summary>How often the dash has bounced so far.</summary>
    int cushionCount;

    /// <summary>An enemy's body holds the dash up.</summary>
    bool StopUpdateMove;

    /// <summary>The direction in which the dash goes at this moment.</summary>
    public Vector3 syncDir { get; private set; }

    /// <summary>The point for which the dash is heading at this moment.</summary>
    public Vector3 arrivalPos { get; private set; }

    float CurrentSpeed => Speed(unitOwner, moveAttackInfo, moveDistance);

    void SetOff(Vector3 direction)
    {
        cushionCount = 0;
        StopUpdateMove = false;
        HeadFor(direction);
        Face();
        FollowUnit();
    }

    void MoveAttackUpdate(float from, float to)
    {
        if (to <= from) return;
        float way = moveAttackInfo.DistanceBetween(from, to, CurrentSpeed);
        int strides = Math.Max(1, (int)MathF.Ceiling(Math.Abs(way) / LongestStride));
        float strideTime = (to - from) / strides;

        for (int i = 0; i < strides && !HasEnded && !StopUpdateMove; i++)
        {
            float start = from + i * strideTime;
            float length = moveAttackInfo.DistanceBetween(start, start + strideTime, CurrentSpeed);
            _UpdateMoveRotation(strideTime);
            if (moveAttackInfo.IsCushion) _CushionMove(length);
            else _NormalMove(length);
            if (moveAttackInfo.IsStopByCollision && !HasEnded) Physics.ReportContactsNow(Object);
        }
    }

    void _UpdateMoveRotation(float deltaTime)
    {
        var wanted = unitOwner.InputDir.Flat.Normalised;
        bool isSteered = skillUseData.skill is { ApplyInputDir: true } && unitOwner.HasController;
        if (!isSteered || wanted == Vector3.Zero) return;

        var heading = syncDir == Vector3.Zero ? unitOwner.Placement.Rotation : Angles.Looking(syncDir, Vector3.UnitY);
        var turned = heading.TurnedToward(Angles.Looking(wanted, Vector3.UnitY), SteeringTurn * deltaTime);
        HeadFor(Vector3.Transform(Vector3.UnitZ, turned));
    }

    void HeadFor(Vector3 direction)
    {
        syncDir = direction;
        arrivalPos = CalcValidGoalPos(accTime, unitOwner, moveAttackInfo, direction, CurrentSpeed);
    }

    // ---- straight on ----

    void _NormalMove(float length)
    {
        var moveDelta = syncDir * length;
        bool passesWalls = moveAttackInfo.PassesWalls(unitOwner);

        // The destination is known to be free, but what lies behind it is not.
        if (Vector3.Dot((arrivalPos - unitOwner.Position - moveDelta).Flat, moveDelta) < 0)
        {
            if (moveAttackInfo.sliding && TurnAlongEdge(moveDelta)) return;
            passesWalls = IsFlying(unitOwner);
        }

        Face();
        if (!Stride(moveDelta, moveAttackInfo.sliding, passesWalls)) return;
        if (!moveAttackInfo.destroyLifeTimeOnly && IsInStopRange()) DestroyProcess(DestoryReason.MoveComplete);
    }

    /// <summary>Turns the dash at the edge of the stage, along an axis that stays inside; false if none does.</summary>
    bool TurnAlongEdge(Vector3 moveDelta)
    {
        Vector3 alongX = new(moveDelta.X, 0, 0), alongZ = new(0, 0, moveDelta.Z);
        bool xLeaves = Probe(alongX) == BattleMap.InValidPosReason.OutOfMap;
        bool zLeaves = Probe(alongZ) == BattleMap.InValidPosReason.OutOfMap;
        if (xLeaves != zLeaves) HeadFor((xLeaves ? alongZ : alongX).Normalised);
        return xLeaves || zLeaves;
    }

    BattleMap.InValidPosReason Probe(Vector3 step) =>
        BattleMap.IsValidPosition(unitOwner.Position + step, step, unitOwner.radius, SkipWallCheck: false);

    bool Stride(Vector3 moveDelta, bool sliding, bool passesWalls)
    {
        var goal = unitOwner.Position + moveDelta;
        if (!unitOwner.MoveTo(goal, sliding, moveDelta.Length(), passesWalls)) return false;
        FollowUnit();
        return true;
    }

    void Face()
    {
        if (moveAttackInfo.IsLookMovePos) unitOwner.Look(unitOwner.Position + syncDir);
    }

    void FollowUnit() => Placement.Place(unitOwner.Position, unitOwner.Placement.Rotation);

    // ---- bouncing ----

    void _CushionMove(float length)
    {
        // The rest of a stride goes on after a bounce; a corner takes two.
        for (int bounces = 0; bounces <= 2 && length > 0 && !HasEnded; bounces++)
        {
            var cast = new Ray(unitOwner.Position + Vector3.UnitY * unitOwner.radius, syncDir.Flat.Normalised);
            bool meetsWall =
                Physics.BallHit(cast, unitOwner.radius, BattleMap.wall_water_mask, out var wall, length + WallGap);
            float free = meetsWall ? Math.Max(0, wall.Distance - WallGap) : length;

            Face();
            if (free > 0 && !Stride(syncDir * free, sliding: false, passesWalls: false))
            {
                Bounce(AwayFromBlockedAxes(syncDir * free));
                continue;
            }

            length -= free;
            if (IsInStopRange()) DestroyProcess(DestoryReason.MoveComplete);
            else if (meetsWall) Bounce(Vector3.Reflect(syncDir, wall.Normal));
        }
    }

    /// <summary>The way off a wall that the unit's body touched before the cast began.</summary>
    Vector3 AwayFromBlockedAxes(Vector3 step)
    {
        bool isXBlocked = Probe(new(step.X, 0, 0)) != BattleMap.InValidPosReason.ValidPos;
        bool isZBlocked = Probe(new(0, 0, step.Z)) != BattleMap.InValidPosReason.ValidPos;
        if (isXBlocked == isZBlocked) return -step;
        return isXBlocked ? step with { X = -step.X } : step with { Z = -step.Z };
    }

    void Bounce(Vector3 direction)
    {
        int allowed = moveAttackInfo.cushionCount;
        if (allowed != 0 && cushionCount++ >= allowed) DestroyProcess(DestoryReason.MoveComplete);
        else HeadFor(direction.Flat.Normalised);
    }

    // ---- stopping ----

    /// <summary>Stops the movement at an enemy's body; an ally's lets it go on.</summary>
    protected override void OnTriggerEntered(Collider other)
    {
        if (BoneTransform.OwnerOf(other) is { } unit && unit != unitOwner) StopUpdateMove = unit.team != unitOwner.team;
    }

    bool IsInStopRange()
    {
        float range = moveAttackInfo.StopRangeByEntityTarget;
        if (range <= 0 || (StopPoint() - unitOwner.Position).Flat.LengthSquared() > range * range) return false;
        return BattleMap.MayStandAt(unitOwner.Position, IsFlying(unitOwner));
    }

    Vector3 StopPoint() => destTransformPivot switch
    {
        RelativeTransform.PivotType.TargetPosition
            or RelativeTransform.PivotType.SkillTarget
            or RelativeTransform.PivotType.WorldPosition => skillUseData.TargetPosition(),
        RelativeTransform.PivotType.InputPosition => skillUseData.inputData.GetPosition(),
        _ => arrivalPos,
    };
}
