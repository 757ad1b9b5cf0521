namespace Velmora.Battle;

/// <summary>Starts a dash of the user.</summary>
[ContentKind]
public sealed class TimeScript_SpawnMoveAttack : TimeScriptBase
{
    [Authored] public MoveAttackInfo moveAttackInfo = null!;

    /// <summary>A BySpeed dash goes where the unit faces, not to its destination.</summary>
    [Authored] public bool createDirection;

    /// <summary>Its destination, seen from the unit.</summary>
    [Authored] public RelativeTransform createTransform = new();

    /// <summary>A warning on the ground shows the dash before it starts.</summary>
    [Authored] public bool ShowIndicator;

    /// <summary>Seconds into the script at which the warning appears, and goes; -1 = when the step fires.</summary>
    [Authored] public float indicatorShowTime, indicatorEndTime = -1;

    /// <summary>The warning's shape.</summary>
    [Authored] public EIndicatorType eIndicator = EIndicatorType.eNone;

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        var use = script.skillUseData;
        if (!Holds(use.targetData, use) || use.activatorEntity is not Unit { IsOn: true } unit) return true;
        BattleMoveAttack.CreateInstance(moveAttackInfo, unit, createTransform, createDirection, use, GetDamageChangeRatio(use));
        return true;
    }
}
