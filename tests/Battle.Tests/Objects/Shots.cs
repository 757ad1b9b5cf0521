namespace Velmora.Battle.Tests;

/// <summary>Makes shots for tests: 0.4 wide, 100 damage from a plain shooter, fired at a height of 0.7.</summary>
public static class Shots
{
    public static ProjectileInfo Shot(
        ProjectileMoveType kind, float speed, float lifeTime = 3, int hitCount = 1) => new()
        {
            moveType = kind,
            initialSpeed = speed,
            lifeTime = lifeTime,
            colliderInfo = new()
            {
                shape = ColliderType.SphereCollider,
                scaleX = 0.4f,
                damage = new() { hitCount = hitCount, hitForce = 0 },
            },
        };

    /// <summary>A step that fires a shot at the skill's target.</summary>
    public static TimeScript_SpawnProjectile At(ProjectileInfo shot) => new()
    {
        projectile = shot,
        createTransform = new() { up = 0.7f },
        destinationTranform = new() { pivot = RelativeTransform.PivotType.SkillTarget, up = 0.7f },
    };

    /// <summary>A step that fires a level shot, that many degrees clockwise from the stage's z axis.</summary>
    public static TimeScript_SpawnProjectile Toward(float yaw, ProjectileInfo shot) => new()
    {
        projectile = shot,
        createTransform = new() { up = 0.7f, yRotation = yaw, useWorldFoward = true },
        destinationTranform = new() { createDirection = true },
    };

    /// <summary>A step that fires a marked shot at 1 s, which flies 12 units far.</summary>
    public static TimeScript_SpawnProjectile Line(float yaw, float width, int bounces)
    {
        var step = Toward(yaw, Shot(ProjectileMoveType.Move, speed: 12, lifeTime: 1));
        step.time = 1;
        step.eIndicator = EIndicatorType.eLine;
        step.projectile.colliderInfo!.scaleX = width;
        step.projectile.wallReflectionCount = bounces;
        return step;
    }

    /// <summary>
    /// A step with a marked blow at 1 s, at the aim: a harmless shot whose end script holds the sphere.
    /// </summary>
    public static TimeScript_SpawnProjectile Circle(float radius) => new()
    {
        time = 1,
        eIndicator = EIndicatorType.eCircle,
        createTransform = new() { pivot = RelativeTransform.PivotType.InputPosition },
        projectile = new()
        {
            moveType = ProjectileMoveType.None,
            lifeTime = 0.02f,
            colliderInfo = new() { teamMask = TargetTeam.eNone, scaleX = radius },
            onDestoryTimeScript = Blast(radius - 0.4f),
        },
    };

    public static TimeScriptList Blast(float radius) => new()
    {
        collider =
        [
            new()
            {
                collider = new() { lifeTime = 0.1f, damage = new() { hitCount = 0, hitForce = 0 } },
                createTransform = new() { shape = ColliderType.SphereCollider, size = new(2 * radius) },
            },
        ],
    };

    public static Unit Shooter(this Arena arena, float x = 0, float z = 0) => arena.Hero(x: x, z: z).Passive().Plain();

    /// <summary>Plays a script of the user that is aimed at that unit; it fires its steps at time 0 at once.</summary>
    public static void Play(this Entity user, TimeScriptList script, Entity aim, BattleSkillAsset? skill = null)
    {
        skill ??= UnitSetUp.Skill(script);
        using var use = SkillUseData.Borrow(user, ESkillType.eSpecial, skill.skill, skill);
        use.inputTargets[0] = use.inputData = new(aim);
        BattleTimeScriptExcuterBehaviour.CreateInstance(user.Placement, use, script);
    }

    /// <summary>Waits for a shot, and tells where it has ended.</summary>
    public static Vector3 FollowShot(this Arena arena)
    {
        arena.PlayUntil(() => BattleProjectile.activeBP.Count > 0);
        var shot = BattleProjectile.activeBP.Single();
        arena.PlayUntil(() => shot.HasEnded);
        return shot.Position;
    }

    public static void FireAndWait(this Arena arena, Entity user, TimeScript_SpawnProjectile step, Entity aim)
    {
        user.Play(new() { projectile = [step] }, aim);
        arena.PlayUntil(() => BattleObject.activeObject.Count == 0);
    }
}
