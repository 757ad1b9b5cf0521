namespace Velmora.Battle;

/// <summary>Fires at every n-th hit that the owner takes.</summary>
public sealed class PassiveCheckAsset_OnDamageByCount : PassiveCheckAsset_OnDamage
{
    /// <summary>The number of hits from one firing to the next.</summary>
    [Authored] public int Count;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        base.Fires(passive, ref data) && IsNth(Count, passive, data.me);
}
