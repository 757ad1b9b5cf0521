using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// Fights by itself: walks toward the unit's target and uses what is ready. Monsters and pets carry it,
/// and so do heroes, who strike whenever the player lets them stand.
/// </summary>
public sealed class EnityController_SimpleAI : Component
{
    /// <summary>Seconds until the unit may give its next move order, and until a frightened one may.</summary>
    const float MovePause = 2, FearPause = 1;

    /// <summary>Pets and the frightened walk to a spot between these distances, and stop this near to it.</summary>
    const float NearestSpot = 3, FarthestSpot = 6, SpotRange = 1;

    const float FearAngle = 45;

    /// <summary>A pet with nobody to fight starts to follow its hero at this distance, and stops at this one.</summary>
    const float FollowFrom = 3.5f, FollowTo = 1.5f;

    /// <summary>How fast a monster shuffles out of another body, and the overlap that it puts up with.</summary>
    const float ShuffleSpeed = 1.8f, BearableOverlap = 0.03f;

    /// <summary>The gap that standing monsters keep, since their figures are drawn wider than their bodies.</summary>
    const float ElbowRoom = 0.3f;

    /// <summary>Degrees by which a fighting pet may stray as it runs past its hero to its next spot.</summary>
    [Authored] public float randomMoveAngle = 45;

    /// <summary>Seconds that a new monster or pet waits before it acts, drawn anew for each.</summary>
    [Authored] public RandomRangeValue _startIdelTime = new(0.5f, 1.5f);

    /// <summary>
    /// How seldom a monster aims badly: one in 30 times this many
    /// of its ground skills goes blindly to the end of its reach.
    /// </summary>
    [Authored] public int smartFactor = 3;

    Unit owner = null!;
    float idleTime, walkIdleTime;

    public bool IsIdleTime => idleTime > 0 && !owner.HasController;

    bool IsPet => owner.entityType == EntityType.ePet;

    protected override void OnStarted()
    {
        owner = Object.Get<Unit>() ?? throw new InvalidOperationException("This AI needs a Unit on its object");
        idleTime = _startIdelTime.value;
    }

    protected override void OnPhysics()
    {
        if (!Entity.IsActiveEntity(owner) || !owner.animator || BattleScene.IsBossCamTime) return;
        idleTime -= Clock.PhysicsStep;
        walkIdleTime -= Clock.PhysicsStep;
        if (IsIdleTime || owner.HasProperty(EntityProperty.CC)) return;

        var animation = owner.animator.State();
        if (!animation.IsNamed("Walk")) MakeRoom();
        if (animation.IsNamed("Idle")) AI_Move();
        if (animation.IsNamed("Idle") || animation.IsNamed("Walk")) AI_Skill();
    }

    /// <summary>
    /// Moves a monster out of other bodies, since leaps, charges and pushes can
    /// end in the hero or in a friend. Never during a skill: its mark would move.
    /// </summary>
    void MakeRoom()
    {
        if (!owner.IsMonster || owner.monsterGrade == MonsterGrade.eBoss || !owner.statManager.IsEnableMove) return;
        if (owner.currentState.runner.skillUseData is not null || owner.rvoController is not { } agent) return;

        var way = WithinReach(agent.WayOut(ElbowRoom));
        if (way.Length() < BearableOverlap) return;
        float step = Math.Min(way.Length(), ShuffleSpeed * Clock.PhysicsStep * owner.timeScale);
        bool passesWalls = owner.physicsFactor.entityMoveType != EntityMoveType.eGround;
        owner.MoveTo(owner.Position + way.Normalised * step, sliding: true, step, passesWalls);
    }

    /// <summary>
    /// Turns the way sideways where it would lead out of reach of the target: the monster would only have to come back.
    /// </summary>
    Vector3 WithinReach(Vector3 way)
    {
        if (owner.target is not { } target || owner.skillManager.baseAttack?.skill is not { } attack) return way;
        var outward = (owner.Position - target.Position).Flat.Normalised;
        float leaving = Vector3.Dot(way, outward);
        bool isTooFar = !EntitySkillManager.CheckSkillInputRange(attack, owner, target.Position - way);
        return isTooFar && leaving > 0 ? way - leaving * outward : way;
    }

    void AI_Move()
    {
        if (walkIdleTime > 0 || !owner.QASwitches.IsMoveEnable()) return;
        if (owner.target is { } target)
        {
            Approach(target);
            walkIdleTime = MovePause;
        }
        else if (owner.HasProperty(EntityProperty.Fear))
        {
            _FearMove();
            walkIdleTime = FearPause;
        }
        else if (IsPet && owner.entityOwner.OrNone() is { } hero) Follow(hero);
    }

    void Follow(Entity hero)
    {
        if (!owner.statManager.IsEnableMove || Vector3.Distance(owner.Position, hero.Position) < FollowFrom) return;
        owner.AddNewBuff(BattleScene.Instance?.petMoveSpeedUp, 1, owner);
        owner.moveBehaviour.MoveTo(EMoveType.eDefaultMove, hero.Position, null, FollowTo);
    }

    void Approach(Entity target)
    {
        if (owner.skillManager.baseAttack?.skill is not { } attack)
            owner.moveBehaviour.MoveTo(EMoveType.eDefaultMove, target.Position, null, boundTarget: target);
        else if (IsPet) _PetMoveToPlayer(target);
        else WalkIntoRange(target, attack.input.GetFinalRange(owner));
    }

    void WalkIntoRange(Entity target, float range)
    {
        if (Vector3.Distance(owner.Position, target.Position) <= range) return;
        owner.moveBehaviour.MoveTo(EMoveType.eDefaultMove, target.Position, null, range);
    }

    void _FearMove() => WalkToSpot(owner.Position, -owner.Placement.Forward, FearAngle);

    void _PetMoveToPlayer(Entity target)
    {
        var centre = (owner.entityOwner.OrNone() ?? target).Position;
        owner.AddNewBuff(BattleScene.Instance?.petMoveSpeedUp, 1, owner);
        WalkToSpot(centre, centre - owner.Position, randomMoveAngle);
    }

    void WalkToSpot(Vector3 centre, Vector3 heading, float halfAngle)
    {
        float yaw = MathF.Atan2(heading.X, heading.Z) * Angles.ToDegrees;
        var spot = GetRandomMovePosition(centre, yaw, halfAngle);
        owner.moveBehaviour.MoveTo(EMoveType.eDefaultMove, spot, null, SpotRange);
    }

    static Vector3 GetRandomMovePosition(Vector3 center, float eulerY, float halfAngle)
    {
        float distance = Chance.Between(NearestSpot, FarthestSpot);
        var turn = Angles.FromYaw(eulerY + Chance.Between(-halfAngle, halfAngle));
        return BattleMap.GetNearValidPosition(center + Vector3.Transform(Vector3.UnitZ * distance, turn));
    }

    void AI_Skill()
    {
        if (owner.moveBehaviour.moveType == EMoveType.eForceMove || !owner.target) return;
        bool aimsBlindly = !owner.HasController && !IsPet && Chance.Between(0, smartFactor * 30) == 0;
        EntityAIHelper.AutoSkillAttack(owner, aimsBlindly);
    }
}
