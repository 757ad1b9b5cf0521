namespace Velmora.Battle.Tests;

/// <summary>Emitters, anchors, time fields and commands for tests.</summary>
static class Emitters
{
    /// <summary>It takes the use's targets.</summary>
    public static TimeScript_SpawnEmitter Step(float lifeTime, float period, TimeScriptList? script) => new()
    {
        emitter = new() { lifeTime = lifeTime, resetTime = period, timeScript = script, buildTargetList = false },
    };

    public static TimeScript_SpawnAnchor Anchor(string alias, float lifeTime, int atMost = 0) => new()
    {
        anchor = new() { lifeTime = lifeTime, aliasInfo = new() { alias = alias, aliasMaxCount = atMost } },
        createTransforms = [new() { pivot = RelativeTransform.PivotType.SkillTarget }],
    };

    /// <summary>Slows enemies within 3.5.</summary>
    public static TimeScript_SpawnTimeField Field(float lifeTime, float timeScale) => new()
    {
        timeFieldInfo = new()
        {
            lifeTime = lifeTime, timeScale = timeScale, hitResetTime = 0.2f, objectTypeMask = BattleObjectType.eEntity,
        },
        createTransform = new() { shape = ColliderType.SphereCollider, size = new(7) },
    };

    /// <summary>Applies an effector at once, in a use that is aimed at its target.</summary>
    public static bool Apply(this Entity user, TargetEffectorAsset effector, Entity target, int level = 1)
    {
        using var use = SkillUseData.Borrow(user, ESkillType.eActive, new(), null, level);
        use.inputTargets[0] = use.inputData = new(target);
        return effector.EffectToTarget(user.Placement, use.inputData, use, null);
    }
}
