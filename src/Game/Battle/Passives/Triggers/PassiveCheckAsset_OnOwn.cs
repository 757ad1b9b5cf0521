using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires when the passive is gained, and again at every later change of the unit's passives.</summary>
public sealed class PassiveCheckAsset_OnOwn : PassiveCheckAsset
{
    public override EventType Listens => EventType.Own;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) => true;
}
