namespace Velmora.Battle;

/// <summary>A step that spawns one object for the current target, or one for each target.</summary>
public abstract class TimeScript_SpawnAtTargets : TimeScriptBase
{
    /// <summary>
    /// Spawns one object for each of the skill's targets that
    /// passes the condition, instead of one for the current target.
    /// </summary>
    [Authored] public bool eachTarget;

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        var use = script.skillUseData;
        if (eachTarget) SpawnForEach(script.transform, use);
        else if (Holds(use.targetData, use)) Spawn(script.transform, use);
        return true;
    }

    void SpawnForEach(Placement generator, SkillUseData use)
    {
        foreach (var target in use.targets)
        {
            if (!Holds(target, use)) continue;
            using var narrowed = use.BorrowFor(target);
            Spawn(generator, narrowed);
        }
    }

    protected abstract void Spawn(Placement generator, SkillUseData use);
}
