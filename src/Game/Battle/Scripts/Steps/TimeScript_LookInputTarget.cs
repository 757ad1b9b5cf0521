namespace Velmora.Battle;

/// <summary>How a unit turns toward its aim.</summary>
[ContentKind]
public sealed class TargetLookInfo
{
    /// <summary>Seconds that it keeps turning; 0 = the step's own time.</summary>
    [Authored] public float lookTime;

    /// <summary>Faces the aim at once.</summary>
    [Authored] public bool bImmediate = true;

    /// <summary>Else it turns this many degrees a second.</summary>
    [Authored] public float degrees = 30;
}

/// <summary>Turns the user toward its aim for a while. In a script that has such steps, only they turn it.</summary>
[ContentKind]
public sealed class TimeScript_LookInputTarget : TimeScriptBase
{
    /// <summary>Seconds that it keeps turning, unless the info says so.</summary>
    [Authored] public float lookTime = 0.2f;

    [Authored] public TargetLookInfo info = new();

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        script.LookAtAim(info, info.lookTime != 0 ? info.lookTime : lookTime);
        return true;
    }
}
