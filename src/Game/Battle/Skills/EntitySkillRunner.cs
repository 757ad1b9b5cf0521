namespace Velmora.Battle;

public enum CancelReasion { eNone, eChangeAnim, eChangeState, eEndAction, eDestoryEntity }

/// <summary>
/// Runs one use of a skill. Its holder advances it; a finished use stays until it is cancelled or replaced.
/// </summary>
public sealed class EntitySkillRunner
{
    /// <summary>Called when a use is cancelled.</summary>
    public Action? onEndAction;

    /// <summary>The script that runs; none while the runner is idle.</summary>
    public BattleTimeScriptExcuter? timeScriptExcuter { get; private set; }

    public CancelReasion cancelReasion { get; private set; }

    public SkillUseData? skillUseData => timeScriptExcuter?.skillUseData;

    public bool IsTimeScriptDone() => timeScriptExcuter?.isDone ?? true;

    public string GetSkillAnimName() => skillUseData?.skill?.animationName ?? "";

    public bool IsInSkillAction(ESkillType eSkillType) => skillUseData?.eSkillType == eSkillType;

    public bool IsApplyInputDirSkill() => skillUseData?.skill is { ApplyInputDir: true };

    /// <summary>Whether the user should keep turning toward its aim.</summary>
    public bool IsUpdateLookTarget() => timeScriptExcuter is { updateLookTarget: true };

    /// <summary>How the user turns toward its aim; none = at once.</summary>
    public TargetLookInfo? lookInfo => timeScriptExcuter?.lookTargetInfo;

    public void ExcuteSkill(SkillUseData use)
    {
        if (use.skill is null) return;
        var user = use.activatorEntity;
        Drop();
        timeScriptExcuter = BattleTimeScriptExcuter.Start(user.Placement, use, use.skill.timeScript);
        user.skillManager.OnUseSkill(use);
    }

    public void UpdateTime(float deltaTime) => timeScriptExcuter?.UpdateTime(deltaTime);

    /// <summary>Fires the steps at time 0 at once. Without this call they wait for the next update.</summary>
    public void FireFirstSteps() => timeScriptExcuter?.PlayTo(0);

    /// <summary>Stops the use's effects and warnings; what it has spawned lives on.</summary>
    public void Cancel(CancelReasion reason)
    {
        cancelReasion = reason;
        if (timeScriptExcuter is null) return;
        timeScriptExcuter.ClearScript();
        Drop();
        onEndAction?.Invoke();
    }

    /// <summary>Forgets the use; its effects play on.</summary>
    public void Drop()
    {
        timeScriptExcuter?.Release();
        timeScriptExcuter = null;
    }
}
