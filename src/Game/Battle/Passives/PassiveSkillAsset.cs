using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A passive: what happens when its trigger fires. Each kind of effect derives from it.</summary>
public abstract class PassiveSkillAsset : SkillAssetRoot
{
    /// <summary>When it happens. Without one: at every event that the unit's other passives listen to.</summary>
    [Authored] public PassiveCheckAsset? passiveCheckAsset;

    /// <summary>Seconds that it rests after it has applied.</summary>
    [Authored] public float cooltime;

    /// <summary>It removes itself after this many uses; 0 = never.</summary>
    [Authored] public int useCount;

    /// <summary>Does its work. False counts no use and starts no cooldown.</summary>
    public abstract bool Apply(in PassiveSkillEventData data, int level);

    /// <summary>Adds the stats that it gives for good, for the screens that show a hero's stats.</summary>
    public virtual void ExtractBuffStat(int level, StatInfo targetStat) { }

    /// <summary>The owner, its first ally, or the event's other unit.</summary>
    public static Entity? GetTarget(TargetTeam targetTeam, in PassiveSkillEventData data) => targetTeam switch
    {
        TargetTeam.eSelf => data.me,
        TargetTeam.eAlly => Entity.FindAlly(data.me),
        TargetTeam.eEnemy => data.other.OrNone(),
        _ => null,
    };
}
