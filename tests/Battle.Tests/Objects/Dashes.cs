/*
 * Builds dashes, wraps them in skills and plays them for the tests. BySpeed and Leap make the two
 * kinds, With adjusts one, and Skill turns it into something a unit can use through UseAt.
 * DashAndWait runs that whole path and returns when no dash is active any more.
 */
namespace Velmora.Battle.Tests;

/// <summary>Dashes for tests.</summary>
static class Dashes
{
    public static MoveAttackInfo BySpeed(float speed, float lifeTime) =>
        new() { moveAttackType = MoveAttackType.BySpeed, Speed = speed, lifeTime = lifeTime };

    public static MoveAttackInfo Leap(float lifeTime) =>
        new() { moveAttackType = MoveAttackType.ByLifeTime, lifeTime = lifeTime, skipWallCheck = true };

    /// <summary>
    /// Changes the given dash itself and returns the same object, so it suits a newly made one.
    /// </summary>
    public static MoveAttackInfo With(this MoveAttackInfo dash, Action<MoveAttackInfo> change)
    {
        change(dash);
        return dash;
    }

    /// <summary>A skill that dashes to its aim at once, in a looping state that outlasts any dash.</summary>
    public static BattleSkillAsset Skill(MoveAttackInfo dash)
    {
        var toAim = new RelativeTransform { pivot = RelativeTransform.PivotType.InputPosition };
        var asset = UnitSetUp.Skill(new() { moveAttack = [new() { moveAttackInfo = dash, createTransform = toAim }] });
        asset.skill.animationName = "Stun";
        asset.skill.coolTime = -2;
        asset.skill.ForceSkipPreAction = true;
        return asset;
    }

    /// <summary>
    /// A refused skill fails the test here, and not later as a puzzling position.
    /// </summary>
    public static void UseAt(this Unit unit, BattleSkillAsset skill, Vector3 aim) =>
        Assert.Equal(SkillExcuteFailReason.Success, unit.skillManager.ExcuteSkill(skill, null, aim));

    /// <summary>
    /// Looks at the dashes of all units, not just one.
    /// </summary>
    public static bool IsRunning => BattleObject.activeObject.OfType<BattleMoveAttack>().Any();

    public static void DashAndWait(this Arena arena, Unit unit, MoveAttackInfo dash, Vector3 aim)
    {
        unit.UseAt(Skill(dash), aim);
        // The dash may not exist yet right after the use, so waiting only for its end could return
        // too early. A dash without a lifetime may never be seen running; the finished time script
        // covers that case.
        arena.PlayUntil(() => IsRunning || unit.currentState.runner.IsTimeScriptDone());
        arena.PlayUntil(() => !IsRunning);
    }

    /// <summary>A ball that hits all whom it meets for the user's attack.</summary>
    public static TimeScriptList Ball(float radius, bool follows = false) => new()
    {
        collider =
        [
            new()
            {
                // The size is a diameter, hence twice the radius.
                createTransform = new() { shape = ColliderType.SphereCollider, size = new(2 * radius), up = 0.7f },
                collider = new()
                {
                    updateTransform = follows,
                    lifeTime = follows ? 100 : 0.05f,
                    damage = new() { hitCount = 0, hitForce = 0 },
                },
            },
        ],
    };
}
