/*
 * Judges a skill by its data alone, before any unit is known, and reports along two routes.
 * FindMistakes takes each step that ScriptWalk finds and tells its mistakes at once to
 * ContentCheck, tied to that step; mistakes of the skill as a whole are yielded to the caller. For
 * a step, MistakesOfPlace looks at the script that holds it, and MistakesOfKind picks the rules
 * for its type. What depends on a unit's animator or speed is left to UnitCheck.
 */
using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Finds mistakes in a skill that the battle would pass over in silence, whichever unit uses it.</summary>
static class SkillCheck
{
    /// <summary>What a skill on a button may cost: a fifth to two thirds of a hero's mana.</summary>
    const float LeastMana = StatInfo.BaseMana / 5, MostMana = StatInfo.BaseMana * 2 / 3;

    /// <summary>
    /// Runs lazily: even the step mistakes are told only while the caller enumerates the result,
    /// and a second enumeration runs every check again.
    /// </summary>
    public static IEnumerable<string> FindMistakes(SkillInfo skill)
    {
        foreach (var placed in ScriptWalk.Of(skill))
            foreach (var mistake in MistakesOfPlace(placed, skill).Concat(MistakesOfKind(placed, skill)))
                ContentCheck.TellAt(placed.Step, mistake);

        // Either a team or an alias is enough to look for somebody, so only a skill that lacks
        // both is reported.
        if (skill is { needTarget: true, target: { targetTeam: TargetTeam.eNone, alias: "" } })
            yield return "it needs a target but looks for nobody: set target.targetTeam, or needTarget false";
        // The rules below on aim, cooldown and mana hold for eSpecial skills only.
        if (skill.Kind != ESkillType.eSpecial) yield break;

        if (skill.needTarget && skill.input.inputType != SkillUseInputInfo.InputType.Entity)
            yield return "with needTarget it is refused whenever nobody stands at the aim";
        // Both ends are allowed: 1 s and 4 s pass, while 0.9 s and 4.1 s are reported.
        if (skill.coolTime is < 1 or > 4)
            yield return "a skill that costs mana cools all buttons: keep its coolTime within 1 to 4 s";
        if (skill.mana < LeastMana || skill.mana > MostMana)
            yield return $"mana: of a hero's {StatInfo.BaseMana}, a skill costs {LeastMana} to {MostMana}";
    }

    static IEnumerable<string> MistakesOfPlace(PlacedStep placed, SkillInfo skill)
    {
        if (placed.IsCircular) yield return "this step spawns itself again, without end";
        if (placed.Step is { condition: not null } and (TimeScript_SpawnAnchor or TimeScript_SpawnSound
            or TimeScript_Trail or TimeScript_LookInputTarget))
            yield return "anchors, sounds, trails and looks never ask a condition";

        // The limit comes from the step that spawned the holding script: a step at 1.2 s in a
        // projectile with a lifeTime of 1 s is reported, one at exactly 1 s is not. Steps of the
        // skill's own script get no limit here, since UnitCheck compares them with the animation.
        float holderLength = (placed.Holder, placed.Spawner?.Step) switch
        {
            (ScriptHolder.ProjectileEvent, _) => EventTimeScript.Length,
            (ScriptHolder.Projectile, TimeScript_SpawnProjectile shot) => shot.projectile.lifeTime,
            (ScriptHolder.Emitter, TimeScript_SpawnEmitter emitter) => emitter.emitter.lifeTime,
            (ScriptHolder.Dash, TimeScript_SpawnMoveAttack dash) => dash.moveAttackInfo.lifeTime,
            _ => float.MaxValue,
        };
        if (placed.Step.time > holderLength)
            yield return $"the step at {placed.Step.time} s never fires: its script ends after {holderLength} s";

        // The pace of a skill's own steps is that of its animation, which only its unit knows.
        bool runsInRealTime = placed.Holder != ScriptHolder.Skill || skill.animationName == "";
        // The dashing unit is unknown too, so its radius counts as 0; UnitCheck repeats the test
        // for a foe's own steps with the real radius and pace.
        if (runsInRealTime && WarningCheck.TooShort(placed, pace: 1, dasherRadius: 0) is { } mistake)
            yield return mistake;
    }

    /// <summary>
    /// A step type without an arm here passes with no rules of its own, so a new type needs one to
    /// be checked.
    /// </summary>
    static IEnumerable<string> MistakesOfKind(PlacedStep placed, SkillInfo skill) => placed.Step switch
    {
        TimeScript_SpawnCollider volume => MistakesOf(volume.collider, placed, skill),
        TimeScript_SpawnProjectile shot => MistakesOf(shot.projectile),
        TimeScript_SpawnMoveAttack dash => MistakesOf(dash.moveAttackInfo, skill),
        TimeScript_SpawnTimeField field => MistakesOf(field.timeFieldInfo, skill),
        TimeScript_TargetCommand command => MistakesOf(command, placed),
        TimeScript_SpawnFX effect => MistakesOf(effect.fxInfo, placed, skill),
        _ => [],
    };

    static IEnumerable<string> MistakesOf(ColliderInfo volume, PlacedStep placed, SkillInfo skill)
    {
        if (volume.destroyEndAnim && skill.animationName == "")
            yield return "destroyEndAnim ends the volume at once in a skill without an animation";
        // The remaining rules concern hits, which a harmless volume doesn't make.
        if (placed.Harm is null) yield break;

        // Takes the longest wait that may be drawn: with a max of 0.5 s and a physics step of 0.02
        // s, a lifeTime of 0.52 s is still reported.
        if (volume.lifeTime <= volume.watingTime.max + Clock.PhysicsStep)
            yield return "the volume ends before it can hit: lifeTime must outlast watingTime by more than "
                + $"{Clock.PhysicsStep} s";
        bool followsHits = placed
            is { Holder: ScriptHolder.ProjectileEvent or ScriptHolder.ProjectileEnd, Spawner.Harm: not null };
        if (followsHits && volume is { UseOwnDamageList: false, damage.hitCount: not 0 })
            yield return "the shot's victims count against this volume's hitCount: set UseOwnDamageList or hitCount 0";
    }

    static IEnumerable<string> MistakesOf(ProjectileInfo shot)
    {
        if (shot.lifeTime <= 0) yield return "a projectile without a lifeTime ends at once";
    }

    static IEnumerable<string> MistakesOf(MoveAttackInfo dash, SkillInfo skill)
    {
        if (skill.animationName == "") yield return "a dash ends at once in a skill without an animation";
        if (dash.lifeTime <= 0) yield return "a dash without a lifeTime ends at once";
        if (dash.moveAttackType == MoveAttackType.None) yield return "moveAttackType: say BySpeed or ByLifeTime";
    }

    static IEnumerable<string> MistakesOf(TimeFieldInfo field, SkillInfo skill)
    {
        if (field.destroyEndAnim && skill.animationName == "")
            yield return "destroyEndAnim ends the field at once in a skill without an animation";
        if (field.hitResetTime <= 0 || field.objectTypeMask == 0)
            yield return "a time field slows nothing without a hitResetTime and an objectTypeMask";
    }

    static IEnumerable<string> MistakesOf(TimeScript_TargetCommand command, PlacedStep placed)
    {
        // Looks at all the spawners, not just the nearest, so a command nested deeper below an
        // emitter is caught as well.
        if (command.eTarget == TimeScript_TargetCommand.ETarget.CurrentTarget && placed.Spawners.Any(PicksTargets))
            yield return "eTarget CurrentTarget ignores the pick of an emitter or chain: say None or SkillActivator";
        if (command.effector is TargetEffectorAsset_Destroy_BattleObject { range: <= 0 })
            yield return "range 0 reaches nothing";
        if (command.effector is SummoningEffector summons && !HasLimit(summons.aliasInfo))
            yield return "summons multiply without a limit: give their aliasInfo an alias and an aliasMaxCount";
    }

    static bool PicksTargets(PlacedStep placed) => placed.Step
        is TimeScript_SpawnEmitter { emitter.buildTargetList: true }
        or TimeScript_SpawnProjectile { projectile.moveType: ProjectileMoveType.TargetChainMove };

    /// <summary>
    /// An alias and a count are both needed; the count may be a positive aliasMaxCount or a
    /// parameter of that name, whose value isn't looked at.
    /// </summary>
    static bool HasLimit(AliasInfo? info) =>
        info is { alias: not "" } && (info.aliasMaxCount > 0 || info.parameters.Find("aliasMaxCount") is not null);

    static IEnumerable<string> MistakesOf(TimeScriptFXInfo effect, PlacedStep placed, SkillInfo skill)
    {
        // An effect with a Duration, or one that doesn't loop, ends by itself.
        if (effect.Duration > 0 || !FXHandler.Loops(effect.objFX)) yield break;
        bool isCancelled = placed.Holder == ScriptHolder.Projectile
            || (placed.Holder == ScriptHolder.Skill && skill.animationName != "");
        // Attached to its parent, an effect goes when the projectile, emitter or other holder
        // goes; a skill's own script offers no such end.
        bool endsWithHolder = placed.Holder != ScriptHolder.Skill
            && effect is { AttachToTransform: true }
            && effect.createTransform.pivot
                is RelativeTransform.PivotType.Parent or RelativeTransform.PivotType.ParentGround;
        // IgnoreCancel undoes only the first way to stop. A loop in a projectile's script passes
        // without it, and with it only if attached to the parent.
        if (!endsWithHolder && (effect.IgnoreCancel || !isCancelled))
            yield return $"the effect {effect.objFX.Name} loops and nothing would stop it: give it a Duration";
    }
}
