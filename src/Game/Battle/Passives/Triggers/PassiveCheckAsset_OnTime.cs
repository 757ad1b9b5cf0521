using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires at regular times while the owner lives.</summary>
public sealed class PassiveCheckAsset_OnTime : PassiveCheckAsset, IChecked
{
    /// <summary>Seconds from one firing to the next.</summary>
    [Authored] public int tickTime;

    /// <summary>Time passes for this trigger only while the owner has a target.</summary>
    [Authored] public bool haveTarget;

    public override EventType Listens => EventType.TIme;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        (!haveTarget || data.me.target) && IsDue(tickTime, passive, data);

    public IEnumerable<string> FindMistakes()
    {
        if (tickTime <= 0) yield return "tickTime must be above 0";
    }
}
