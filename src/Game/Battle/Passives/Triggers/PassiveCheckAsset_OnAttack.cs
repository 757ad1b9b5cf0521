using Velmora.Data;
using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires when a hit of the owner lands, before the victim loses health.</summary>
public sealed class PassiveCheckAsset_OnAttack : HitTrigger
{
    const float AnyVictim = -1;

    /// <summary>How the victim's share of its full health must compare with hpRatio.</summary>
    [Authored] public EOperator eOperator;

    /// <summary>
    /// The share of the victim's full health with which eOperator
    /// compares, 0 to 1; -1 = the victim's health does not matter.
    /// </summary>
    [Authored] public float hpRatio = AnyVictim;

    /// <summary>Victims of these grades never set the passive off while hpRatio is in use.</summary>
    [Authored] public List<MonsterGrade> listExceptGrade = [];

    public override EventType Listens => EventType.Attack;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        Counts(data) && (hpRatio == AnyVictim || Fits(data.other)) && Rolls(RandomPercent);

    bool Fits(Entity? victim) =>
        victim
        && !listExceptGrade.Contains(victim.monsterGrade)
        && eOperator.CompareValue(victim.statManager.hpRate, hpRatio);
}
