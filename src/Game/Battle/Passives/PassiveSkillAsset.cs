using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A passive: what happens when its trigger fires. Each kind of effect derives from it.</summary>
public abstract class PassiveSkillAsset : SkillAssetRoot
{
    /// <summary>
    /// The trigger, which tells when the passive applies; none =
    /// at every event that the unit's other passives listen to.
    /// </summary>
    [Authored] public PassiveCheckAsset? passiveCheckAsset;

    /// <summary>Seconds after it has applied in which the passive does not apply again.</summary>
    [Authored] public float cooltime;

    /// <summary>The number of uses after which the passive removes itself; 0 = it stays.</summary>
    [Authored] public int useCount;

    /// <summary>Does the passive's work. False counts as no use and starts no cooldown.</summary>
    public abstract bool Apply(in PassiveSkillEventData data, int level);

    /// <summary>Adds the stats that the passive gives for good, for the screens that show a hero's stats.</summary>
    public virtual void ExtractBuffStat(int level, StatInfo targetStat) { }

    /// <summary>The unit that a team stands for: the owner, its first ally, or the other unit of the event.</summary>
    public static Entity? GetTarget(TargetTeam targetTeam, in PassiveSkillEventData data) => targetTeam switch
    {
        TargetTeam.eSelf => data.me,
        TargetTeam.eAlly => Entity.FindAlly(data.me),
        TargetTeam.eEnemy => data.other.OrNone(),
        _ => null,
    };
}
