using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires when the owner's health has reached 0, before it dies.</summary>
public sealed class PassiveCheckAsset_Revival : PassiveCheckAsset
{
    public override EventType Listens => EventType.CheckRevival;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) => data.me && data.other;
}
