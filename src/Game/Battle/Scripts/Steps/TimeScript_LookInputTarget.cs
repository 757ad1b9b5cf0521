namespace Velmora.Battle;

/// <summary>How a unit turns toward its aim.</summary>
[ContentKind]
public sealed class TargetLookInfo
{
    /// <summary>Seconds that the unit keeps turning; 0 = as long as the step says.</summary>
    [Authored] public float lookTime;

    /// <summary>The unit faces its aim at once. If not, it turns there at the speed in "degrees".</summary>
    [Authored] public bool bImmediate = true;

    /// <summary>Degrees a second by which the unit turns, if bImmediate is off.</summary>
    [Authored] public float degrees = 30;
}

/// <summary>Turns the user toward its aim for a while. In a script that has such steps, only they turn it.</summary>
[ContentKind]
public sealed class TimeScript_LookInputTarget : TimeScriptBase
{
    /// <summary>Seconds that the user keeps turning, unless "info" says how long.</summary>
    [Authored] public float lookTime = 0.2f;

    [Authored] public TargetLookInfo info = new();

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        script.LookAtAim(info, info.lookTime != 0 ? info.lookTime : lookTime);
        return true;
    }
}
