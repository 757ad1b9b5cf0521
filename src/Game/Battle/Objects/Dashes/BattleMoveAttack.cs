namespace Velmora.Battle;

/// <summary>
/// A running dash. It moves its unit for as long as that stays in the skill's animation, and goes along with it
/// as the parent of its own script. This file has its life cycle.
/// </summary>
public sealed partial class BattleMoveAttack : SpawnedObject
{
    /// <summary>An animator with this trigger may leave the skill's state when the dash has arrived.</summary>
    public const string STOP_MOVE_ATTACK_TRIGGER = "StopMoveAttack";

    /// <summary>
    /// Seconds of the dash's own time. Its script and the volumes that follow it step with this beat and not with the
    /// frames, so they meet the same units at any frame rate.
    /// </summary>
    const float Beat = Clock.PhysicsStep;

    static readonly BattleMoveAttack template = BareTemplate<BattleMoveAttack>("BattleMoveAttack");

    readonly HitVolume body;

    MoveAttackInfo moveAttackInfo = null!;
    Unit unitOwner = null!;
    BattleTimeScriptExcuter? timeScriptExcuter;
    Held<ProjectileCircleIndicator> circleIndicator;
    RelativeTransform.PivotType destTransformPivot;
    float accTime, nextBeat, moveDistance;
    int steppedFrame;

    public BattleMoveAttack() => body = new(this);

    protected override void OnCreated() => body.Prepare();

    public override BattleObjectType battleObjectType => BattleObjectType.eMoveAttack;

    /// <summary>Starts a dash. Its first step comes at once, so that a swipe shows in the frame of its input.</summary>
    public static BattleMoveAttack CreateInstance(
        MoveAttackInfo info, Unit generator, RelativeTransform rel, bool useOwnerFoward,
        SkillUseData use, float damageChangeRatio)
    {
        var dash = Lend(template, use, damageChangeRatio);
        dash.Begin(info, generator, rel, useOwnerFoward);
        dash.Step();
        return dash;
    }

    void Begin(MoveAttackInfo info, Unit unit, RelativeTransform rel, bool useOwnerFoward)
    {
        moveAttackInfo = info;
        unitOwner = unit;
        destTransformPivot = rel.pivot;
        accTime = 0;
        nextBeat = 0;

        var (direction, destination) = CalcPos(unit, skillUseData, info, rel, useOwnerFoward);
        moveDistance = CalcMoveDistance(unit, skillUseData, destination, direction);
        SetOff(direction);

        if (info.IsStopByCollision)
            body.Shape(ColliderType.CapsuleCollider, new(2 * unit.radius, unit.fHeight / 2, 0), Vector3.Zero);
        if (info.timeScript is { } script)
            timeScriptExcuter = BattleTimeScriptExcuter.Start(Placement, skillUseData, script);

        var landing = new DangerCircle(arrivalPos, DangerCircle.RadiusFor(unit.radius));
        circleIndicator = info.showDestPosCircle ? TimeScriptIndicatorManager.ShowCircle(landing, unit) : default;
    }

    protected override void OnFrame()
    {
        if (steppedFrame != Clock.Frame) Step();
    }

    void Step()
    {
        steppedFrame = Clock.Frame;
        unitOwner.NoteDashStep();
        if (EndIfInterrupted()) return;

        // The last frame is cut to what is left, so that the dash is equally long at any frame rate.
        float passed = unitOwner.objectDeltaTime * unitOwner.statManager.animSpeed;
        float until = Math.Min(moveAttackInfo.lifeTime, accTime + passed);
        if (until > accTime) unitOwner.skillManager.OnMove(until - accTime);
        if (EndIfInterrupted()) return;

        // Set in each step: the end of an earlier dash may have undone them.
        unitOwner.physicsFactor.enableCollsionDamage = moveAttackInfo.enableCollisionDamage;
        if (moveAttackInfo.Invisible) unitOwner.SetVisible(false, false);
        while (accTime < until && !HasEnded) GoOn(until);
        if (accTime >= moveAttackInfo.lifeTime) DestroyProcess(DestoryReason.LifeTime);
        else circleIndicator.OrNone()?.SetFill(accTime / moveAttackInfo.lifeTime);
    }

    /// <summary>Moves the dash on, at most to its next beat. Its start and its end are beats too.</summary>
    void GoOn(float until)
    {
        float from = accTime, beat = Math.Min(nextBeat, moveAttackInfo.lifeTime);
        accTime = Math.Min(until, beat);
        MoveAttackUpdate(from, accTime);
        if (accTime == beat && !HasEnded) PlayBeat();
    }

    void PlayBeat()
    {
        BattleCollider.StepWith(Placement, accTime - nextBeat + Beat);
        nextBeat += Beat;
        if (EndIfInterrupted() || timeScriptExcuter is not { } script) return;
        script.PlayTo(accTime);
        if (!EndIfInterrupted()) BattleCollider.CatchUpWith(Placement);
    }

    /// <summary>
    /// Ends the dash if its unit has died or left the skill. Asked
    /// again after scripts and passives, which may cause that.
    /// </summary>
    bool EndIfInterrupted()
    {
        if (!Entity.IsActiveEntity(unitOwner)) DestroyProcess(DestoryReason.Interrupt);
        else if (!IsUserInSkill) DestroyProcess(DestoryReason.ChangeAnim);
        return HasEnded;
    }

    protected override void OnEnding(DestoryReason reason)
    {
        body.Remove();
        circleIndicator.OrNone()?.Remove();
        timeScriptExcuter?.Release();
        timeScriptExcuter = null;
        if (unitOwner) RestoreUnit(reason);
        if (reason != DestoryReason.SceneChanged && Entity.IsActiveEntity(unitOwner)) PlayEnd();
        BattleCollider.EndWith(Placement);
    }

    void PlayEnd()
    {
        BattleCollider.CatchUpWith(Placement);
        BattleTimeScriptExcuterBehaviour.CreateInstance(Placement, skillUseData, moveAttackInfo.onDestoryTimeScript);
    }

    void RestoreUnit(DestoryReason reason)
    {
        if (moveAttackInfo.skipWallCheck && !IsFlying(unitOwner) && BattleMap.instance) StepOutOfWall();
        if (moveAttackInfo.Invisible) Reappear();
        unitOwner.physicsFactor.enableCollsionDamage = !unitOwner.IsDead;
        unitOwner.rvoController?.Velocity = Vector3.Zero;
        if (reason == DestoryReason.MoveComplete) BreakOffAnimation();
    }

    void Reappear()
    {
        unitOwner.SetVisible(true, IsEnableCollider: unitOwner.HasBody && !unitOwner.IsDead);
        Physics.Jumped(unitOwner.Object);
    }

    /// <summary>Moves the unit off an obstacle above which its leap was cut short.</summary>
    void StepOutOfWall()
    {
        unitOwner.Position = BattleMap.GetNearValidPosition(unitOwner.Position) with { Y = unitOwner.Position.Y };
        FollowUnit();
    }

    void BreakOffAnimation()
    {
        if (unitOwner.animator is not { } animator || !animator.HasParameter(STOP_MOVE_ATTACK_TRIGGER)) return;
        animator.SetTrigger(STOP_MOVE_ATTACK_TRIGGER);
        animator.Advance(0.001f);
        animator.ResetTrigger(STOP_MOVE_ATTACK_TRIGGER);
    }
}
