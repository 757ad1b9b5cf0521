using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires when the owner's health crosses a line, in either direction, and tells the effect which.</summary>
public sealed class PassiveCheckAsset_OnHPChange : PassiveCheckAsset
{
    sealed class PassiveCheckAsset_OnHPChange_Data : PassiveConditionData
    {
        public bool lastEventResult;
    }

    /// <summary>How the owner's share of its full health is compared with hpRatio.</summary>
    [Authored] public EOperator eOperator;

    /// <summary>The share of the owner's full health that counts as the line, 0 to 1.</summary>
    [Authored] public float hpRatio = 1;

    public override EventType Listens => EventType.HpChange;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data)
    {
        data.onEventResult = eOperator.CompareValue(data.me.statManager.hpRate, hpRatio);
        var last = data.me.GetPassiveConditionData<PassiveCheckAsset_OnHPChange_Data>(passive);
        bool hasCrossed = data.onEventResult != last.lastEventResult;
        last.lastEventResult = data.onEventResult;
        return hasCrossed;
    }
}
