namespace Velmora.Battle;

/// <summary>Fires at each hit while the owner has taken much damage lately. Give its passive a cooltime.</summary>
public sealed class PassiveCheckAsset_OnDamageByTime : PassiveCheckAsset_OnDamage
{
    readonly record struct DamageAndTime(float fDamage, double fCurrentTime);

    sealed class PassiveCheckAsset_OnDamageByTime_Data : PassiveConditionData
    {
        public readonly Queue<DamageAndTime> listDamage = new();
    }

    /// <summary>Seconds for which damage taken counts as recent.</summary>
    [Authored] public float fTimeGap = float.MinValue;

    /// <summary>The share of its full health that the owner must have lost recently, 0 to 1.</summary>
    [Authored] public float fDamagePercent = float.MaxValue;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data)
    {
        if (!base.Fires(passive, ref data) || data.hitResult is not { } hit) return false;

        var recent = data.me.GetPassiveConditionData<PassiveCheckAsset_OnDamageByTime_Data>(passive).listDamage;
        while (recent.TryPeek(out var oldest) && oldest.fCurrentTime <= hit.fCurrentTime - fTimeGap) recent.Dequeue();
        recent.Enqueue(new(Math.Abs(hit.fDamage), hit.fCurrentTime));

        float sum = 0;
        foreach (var (damage, _) in recent) sum += damage;
        return sum / data.me.statManager.MaxHP >= fDamagePercent;
    }
}
