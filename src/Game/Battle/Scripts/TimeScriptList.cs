namespace Velmora.Battle;

/// <summary>What a skill, projectile, dash or emitter does over time: a list of steps for each kind.</summary>
[ContentKind]
public sealed class TimeScriptList : IWarmsUp
{
    [Authored] public List<TimeScript_SpawnProjectile> projectile = [];
    [Authored] public List<TimeScript_SpawnCollider> collider = [];
    [Authored] public List<TimeScript_SpawnEmitter> emitter = [];
    [Authored] public List<TimeScript_SpawnMoveAttack> moveAttack = [];
    [Authored] public List<TimeScript_SpawnAnchor> anchor = [];
    [Authored] public List<TimeScript_TargetCommand> command = [];
    [Authored] public List<TimeScript_SpawnFX> fx = [];
    [Authored] public List<TimeScript_SpawnSound> sound = [];
    [Authored] public List<TimeScript_Trail> trail = [];
    [Authored] public List<TimeScript_LookInputTarget> lookTarget = [];
    [Authored] public List<TimeScript_SpawnTimeField> timeField = [];

    /// <summary>Follow-up skills. The unit's state starts them, not the script.</summary>
    [Authored] public List<TimeScript_Combo> combo = [];

    List<TimeScriptBase>? total;

    public bool IsEmpty => GetAllScripts().Count == 0;

    /// <summary>All steps in the order of their times; at equal times in the order of the lists. Merged once.</summary>
    public List<TimeScriptBase> GetAllScripts() => total ??= Merge();

    void IWarmsUp.WarmUp() => GetAllScripts();

    List<TimeScriptBase> Merge()
    {
        IEnumerable<TimeScriptBase> steps =
        [
            .. projectile,
            .. collider,
            .. emitter,
            .. moveAttack,
            .. anchor,
            .. command,
            .. fx,
            .. sound,
            .. trail,
            .. lookTarget,
            .. timeField,
        ];
        return [.. steps.OrderBy(step => step.time)];
    }

    /// <summary>The first follow-up that this input chooses at that time of the skill.</summary>
    public ComboInfo? FindCombo(ComboInfo.EComboInput input, float skillTime = 0)
    {
        foreach (var step in combo)
            if (step.comboInfo.comboInput == input && skillTime <= step.comboInfo.InputEnd) return step.comboInfo;
        return null;
    }
}
