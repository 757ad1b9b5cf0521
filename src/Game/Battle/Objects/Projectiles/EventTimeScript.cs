namespace Velmora.Battle;

/// <summary>A script that a projectile runs all at once as it hits or ends.</summary>
[ContentKind]
public sealed class EventTimeScript
{
    public enum Event { Custom, Destory, Hit }

    /// <summary>The seconds of the script that are run. Later steps never fire.</summary>
    public const float Length = 1;

    [Authored] public Event timing = Event.Destory;

    /// <summary>The script runs only while this holds. It may ask for the number of units hit so far.</summary>
    [Authored] public SkillCondition? condition;

    [Authored] public TimeScriptList timeScript = null!;

    public void Play(Placement anchor, SkillUseData use)
    {
        if (condition?.Check(use.targetData, use, use.HitCount) == false) return;
        var script = BattleTimeScriptExcuter.Start(anchor, use, timeScript);
        script.PlayTo(Length);
        script.Release();
    }
}
