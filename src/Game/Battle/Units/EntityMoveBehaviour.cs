namespace Velmora.Battle;

/// <summary>The kinds of move, the weakest first. A running move ignores an order of a weaker kind.</summary>
public enum EMoveType
{
    eNone,

    /// <summary>The AI walks: it chases, flees or follows.</summary>
    eDefaultMove,

    /// <summary>The unit walks into the range of a skill.</summary>
    eSkillMove,

    /// <summary>The player's stick walks the unit straight ahead, without a path.</summary>
    eForceMove,
}

/// <summary>
/// Walks a <see cref="Unit"/> along a path, and uses a reserved skill as soon as its target is in range.
/// </summary>
public sealed class EntityMoveBehaviour(Entity entity)
{
    /// <summary>The squared distance up to which two points count as the same place.</summary>
    const float SamePlace = 0.01f;

    /// <summary>Seconds of failed steps after which a move is given up.</summary>
    const float Patience = 1;

    /// <summary>The unit to be walked; none for kinds that can't walk.</summary>
    readonly Unit? unitOnwer = entity as Unit;

    /// <summary>The corners of the path; none when the unit walks straight to its destination.</summary>
    List<Vector3>? listPath;
    int curWayPoint;

    Vector3? destination;
    BattleSkillAsset? reserveSkill;
    float targetBoundRangeSqrt, reCalcPathWaitTime;

    /// <summary>The player's stick has ordered the running move.</summary>
    public bool joystickType;

    public EMoveType moveType { get; private set; }

    /// <summary>The direction in which the unit is to face at the end of the move.</summary>
    public Vector3 endDirection { get; private set; }

    bool IsUnderGround => entity.physicsFactor.entityMoveType == EntityMoveType.eUnderGround;

    /// <summary>
    /// The squared distance from the destination at which the unit
    /// has arrived. A digger must not stop below an obstacle.
    /// </summary>
    public float moveSqrtDistance =>
        IsUnderGround && !BattleMap.IsValidPos(entity.Position, Vector3.Zero, entity.radius, false)
            ? SamePlace
            : targetBoundRangeSqrt;

    public void SetEndDirection(Vector3 direction) => endDirection = direction;

    // ---- orders ----

    /// <summary>Walks until the unit's body touches the place where its target stands.</summary>
    public void MoveTo(EMoveType kind, Vector3 targetPosition, BattleSkillAsset? skill, Entity? boundTarget) =>
        _MoveTo(kind, targetPosition, skill, Entity.CalcSqrtRange(entity, boundTarget));

    public void MoveTo(EMoveType kind, Vector3 targetPosition, BattleSkillAsset? skill = null, float range = 0) =>
        _MoveTo(kind, targetPosition, skill, range * range);

    void _MoveTo(EMoveType kind, Vector3 goal, BattleSkillAsset? skill, float sqrtRange)
    {
        if (unitOnwer is null || !entity.statManager.IsEnableMove || kind < moveType) return;
        bool isSameGoal = moveType != EMoveType.eNone
            && destination is { } old && Vector3.DistanceSquared(old, goal) <= SamePlace;
        if (isSameGoal && reserveSkill is null && IsMoveComplete())
        {
            Cancel();
            return;
        }

        if (!isSameGoal || kind == EMoveType.eForceMove || listPath is null)
        {
            moveType = kind;
            reserveSkill = skill;
            targetBoundRangeSqrt = sqrtRange;
            RecalculatePath(goal);
        }
    }

    void RecalculatePath(Vector3 goal)
    {
        var seeker = entity.Object.Get<PathSeeker>();
        destination = seeker is null && IsUnderGround ? Navigation.NearestFree(goal) : goal;
        listPath = moveType == EMoveType.eForceMove ? null : seeker?.Find(entity.Position, goal);

        // The walk begins at the second point: a path's first point is its start.
        curWayPoint = 1;
    }

    public void Cancel()
    {
        if (unitOnwer is null) return;
        entity.animator?.SetBool("move", false);
        entity.rvoController?.Velocity = Vector3.Zero;
        moveType = EMoveType.eNone;
        reserveSkill = null;
        listPath = null;
        targetBoundRangeSqrt = 0;
        joystickType = false;
        endDirection = Vector3.Zero;
    }

    // ---- walking ----

    public void StepMove(float deltaTime)
    {
        if (moveType == EMoveType.eNone || unitOnwer is null || !MayWalk()) return;

        bool hasStepped = WalkOn(unitOnwer, deltaTime);
        ShowWalk(!unitOnwer.IsWaiting);
        reCalcPathWaitTime = hasStepped ? 0 : reCalcPathWaitTime + deltaTime;
        if (reCalcPathWaitTime > Patience)
        {
            reCalcPathWaitTime = 0;
            Cancel();
        }
        else if (DueSkill() is { } skill)
        {
            entity.skillManager.ExcuteSkill(skill, entity.target, destination ?? entity.Position);
            Cancel();
        }
        else if (IsMoveComplete()) Cancel();
    }

    /// <summary>Takes a step. On the last leg the unit only has to get into range, not to the very end.</summary>
    bool WalkOn(Unit unit, float deltaTime)
    {
        var next = NextPathPoint();
        float range = MathF.Sqrt(moveSqrtDistance);
        bool isLastLeg = listPath is null || curWayPoint >= listPath.Count - 1;
        return isLastLeg && range > 0 && destination is { } goal
            ? unit.WalkTo(goal, range, deltaTime, sliding: true)
            : unit.WalkTo(next, 0, deltaTime, sliding: true);
    }

    /// <summary>Whether the unit may walk now. A move never interrupts an action before its cancel time.</summary>
    bool MayWalk() => entity.currentState.IsName("Walk") || entity.currentState.MayStartWalking();

    void ShowWalk(bool isWalking)
    {
        entity.animator?.SetBool("move", isWalking);
        if (isWalking && !entity.currentState.IsName("Walk")) entity.ChangeAnimation("Walk");
    }

    Vector3 NextPathPoint()
    {
        if (listPath is not { Count: > 1 } path) return destination ?? entity.Position;
        while (curWayPoint < path.Count - 1 && HasReached(path[curWayPoint])) curWayPoint++;
        return path[curWayPoint];
    }

    BattleSkillAsset? DueSkill()
    {
        if (reserveSkill is null || entity.target is not { } target) return null;
        bool isInRange = EntitySkillManager.IsTargetInsideRange(reserveSkill.skill, entity, target, target.Position)
            && !WayToTarget.LeadsRoundWall(reserveSkill.skill, entity, target);
        return isInRange && (!IsUnderGround || IsMoveComplete()) ? reserveSkill : null;
    }

    public bool IsMoveComplete()
    {
        if (destination is not { } goal) return false;
        if (Vector3.DistanceSquared(entity.Position, goal) <= Math.Max(moveSqrtDistance, SamePlace)) return true;
        return listPath is [.., var last] && HasReached(last);
    }

    bool HasReached(Vector3 corner) => (corner - entity.Position).Flat.Length() <= entity.radius + 0.1f;
}
