using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires when the owner is hit, before it loses health.</summary>
public class PassiveCheckAsset_OnDamage : HitTrigger
{
    public override EventType Listens => EventType.Damage;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        Counts(data) && Rolls(RandomPercent);
}
