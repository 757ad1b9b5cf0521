using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The kinds of object that can run a script.</summary>
enum ScriptHolder { Skill, Projectile, ProjectileEvent, ProjectileEnd, Emitter, Dash, DashEnd }

/// <summary>A step somewhere inside a skill, with the steps that lead to it.</summary>
/// <param name="Spawner">The step that spawned its holder; none for the skill's own steps.</param>
sealed record PlacedStep(TimeScriptBase Step, ScriptHolder Holder, PlacedStep? Spawner)
{
    public IEnumerable<PlacedStep> Spawners => Spawner is null ? [] : Spawner.Spawners.Prepend(Spawner);

    /// <summary>The step is spawned by something that it has spawned itself.</summary>
    public bool IsCircular => Spawners.Any(above => above.Step == Step);

    /// <summary>The volume with which the step hits enemies, if it has one.</summary>
    public ColliderInfo? Harm => Step switch
    {
        TimeScript_SpawnCollider volume => volume.collider,
        TimeScript_SpawnProjectile shot => shot.projectile.colliderInfo,
        _ => null,
    } is { damage.atk: > 0 } info && info.teamMask.HasFlag(TargetTeam.eEnemy) ? info : null;

    public bool IsMarked => Step is IWarnedStep { Warning.Kind: not EIndicatorType.eNone };
}

/// <summary>For the content check: goes through a skill's script and the scripts of all that it spawns.</summary>
static class ScriptWalk
{
    public static IEnumerable<PlacedStep> Of(SkillInfo skill) => Walk(skill.timeScript, ScriptHolder.Skill, null);

    static IEnumerable<PlacedStep> Walk(TimeScriptList? script, ScriptHolder holder, PlacedStep? spawner) =>
        from step in script?.GetAllScripts() ?? []
        let placed = new PlacedStep(step, holder, spawner)
        from one in placed.IsCircular ? [placed] : Below(placed).Prepend(placed)
        select one;

    static IEnumerable<PlacedStep> Below(PlacedStep placed) => placed.Step switch
    {
        TimeScript_SpawnEmitter { emitter: var emitter } => Walk(emitter.timeScript, ScriptHolder.Emitter, placed),
        TimeScript_SpawnMoveAttack { moveAttackInfo: var dash } =>
        [
            .. Walk(dash.timeScript, ScriptHolder.Dash, placed),
            .. Walk(dash.onDestoryTimeScript, ScriptHolder.DashEnd, placed),
        ],
        TimeScript_SpawnProjectile { projectile: var shot } =>
        [
            .. Walk(shot.timeScript, ScriptHolder.Projectile, placed),
            .. Walk(shot.onDestoryTimeScript, ScriptHolder.ProjectileEnd, placed),
            .. shot.eventTimeScript.SelectMany(on => Walk(on.timeScript, ScriptHolder.ProjectileEvent, placed)),
        ],
        _ => [],
    };
}
