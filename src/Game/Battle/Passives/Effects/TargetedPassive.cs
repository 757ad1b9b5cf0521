using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A passive that does something to one unit. Without that unit it does not apply.</summary>
public abstract class TargetedPassive : PassiveSkillAsset
{
    /// <summary>Who is affected. eSelf: the owner; eAlly: its first ally; eEnemy: the event's other unit.</summary>
    [Authored] public TargetTeam targetTeam = TargetTeam.eSelf;

    public sealed override bool Apply(in PassiveSkillEventData data, int level) =>
        GetTarget(targetTeam, data) is { } target && ApplyTo(target, data, level);

    protected abstract bool ApplyTo(Entity target, in PassiveSkillEventData data, int level);
}
