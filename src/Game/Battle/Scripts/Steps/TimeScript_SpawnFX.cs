namespace Velmora.Battle;

/// <summary>Plays an effect. Its condition may ask for the number of units hit so far.</summary>
[ContentKind]
public sealed class TimeScript_SpawnFX : TimeScriptBase
{
    [Authored] public TimeScriptFXInfo fxInfo = null!;

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        var use = script.skillUseData;
        if (!Holds(use.targetData, use, use.HitCount)) return true;
        if (FXHandler.CreateInstance(fxInfo, script.transform, use) is not { } effect) return true;
        effect.SetShieldOwner(use.activatorEntity);
        if (!fxInfo.IgnoreCancel) script.StopWithScript(effect);
        return true;
    }
}
