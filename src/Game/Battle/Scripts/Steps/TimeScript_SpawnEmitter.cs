namespace Velmora.Battle;

/// <summary>Sets down an emitter: a storm, a totem, a series of blows that goes on without its user.</summary>
[ContentKind]
public sealed class TimeScript_SpawnEmitter : TimeScriptBase
{
    [Authored] public EmitterInfo emitter = null!;

    /// <summary>The place of the emitter.</summary>
    [Authored] public RelativeTransform createTransform = new();

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        var use = script.skillUseData;
        if (Holds(use.targetData, use))
            BattleEmitter.CreateInstance(emitter, script.transform, createTransform, use, GetDamageChangeRatio(use));
        return true;
    }
}
