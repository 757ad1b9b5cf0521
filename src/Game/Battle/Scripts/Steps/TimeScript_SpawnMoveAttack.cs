namespace Velmora.Battle;

/// <summary>Starts a dash of the user.</summary>
[ContentKind]
public sealed class TimeScript_SpawnMoveAttack : TimeScriptBase, IWarnedStep, IChecked
{
    [Authored] public MoveAttackInfo moveAttackInfo = null!;

    /// <summary>A BySpeed dash goes where the unit faces, instead of to its destination.</summary>
    [Authored] public bool createDirection;

    /// <summary>The destination of the dash, as seen from the unit.</summary>
    [Authored] public RelativeTransform createTransform = new();

    /// <summary>A warning on the ground shows the dash before it starts.</summary>
    [Authored] public bool ShowIndicator;

    /// <summary>
    /// Seconds into the script at which the warning appears, and at which it goes; -1 = it goes when the step fires.
    /// </summary>
    [Authored] public float indicatorShowTime, indicatorEndTime = -1;

    /// <summary>The shape of the warning on the ground; eNone = a line if ShowIndicator is on, else nothing.</summary>
    [Authored] public EIndicatorType eIndicator = EIndicatorType.eNone;

    public Warning Warning => new(Warning.KindOf(ShowIndicator, eIndicator), indicatorShowTime, indicatorEndTime, time);

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        var use = script.skillUseData;
        if (!Holds(use.targetData, use) || use.activatorEntity is not Unit { IsOn: true } unit) return true;
        BattleMoveAttack.CreateInstance(
            moveAttackInfo, unit, createTransform, createDirection, use, GetDamageChangeRatio(use));
        return true;
    }

    public DangerCircle GetCircle(Placement generator, SkillUseData use)
    {
        var user = use.activatorEntity;
        var (direction, speed) = Plan(use);
        var goal = BattleMoveAttack.CalcValidGoalPos(0, user, moveAttackInfo, direction, speed);
        return new(goal, DangerCircle.RadiusFor(user.radius));
    }

    public DangerLine GetLine(Placement generator, SkillUseData use)
    {
        var user = use.activatorEntity;
        var info = moveAttackInfo;
        var (direction, speed) = Plan(use);
        var way = new Ray(user.Position + Vector3.UnitY * user.radius, direction.Flat.Normalised);
        float length = info.DistanceBetween(0, info.lifeTime, speed);

        // A dash that does not bounce slips past corners, so only a wall before its middle is sure to stop it.
        var walls = new WallProbe(info.IsCushion ? user.radius : 0, BattleMap.wall_water_mask);
        int bounces = !info.IsCushion ? 0 : info.cushionCount == 0 ? int.MaxValue : info.cushionCount;
        bool endsAtWall = info.IsCushion || !info.PassesWalls(user);
        return new(way, length, info.GetWidth(user.radius), walls, bounces, endsAtWall);
    }

    (Vector3 direction, float speed) Plan(SkillUseData use)
    {
        var user = use.activatorEntity;
        var (direction, goal) = BattleMoveAttack.CalcPos(user, use, moveAttackInfo, createTransform, createDirection);
        float distance = BattleMoveAttack.CalcMoveDistance(user, use, goal, direction);
        return (direction, BattleMoveAttack.Speed(user, moveAttackInfo, distance));
    }

    public IEnumerable<string> FindMistakes() => Warning.FindMistakes(createTransform.IsRandom);
}
