using Velmora.Data;
using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires at a death: the owner's own, an ally's or an enemy's.</summary>
public sealed class PassiveCheckAsset_OnDie : PassiveCheckAsset, IChecked
{
    /// <summary>Who must have died, as seen from the owner: one relation, not several.</summary>
    [Authored] public TargetTeam targetTeam;

    /// <summary>Who must have killed it; eNone = anybody. A death without a killer always passes.</summary>
    [Authored] public TargetTeam killer;

    /// <summary>Only deaths for that reason count.</summary>
    [Authored] public bool CheckDieReason;
    [Authored] public DestoryReason reason;

    /// <summary>Only deaths by a hit of that kind of skill count.</summary>
    [Authored] public bool IsCheckSkillType;
    [Authored] public ESkillType eSkillType;

    /// <summary>How far away on the ground it may be; 0 = anywhere.</summary>
    [Authored] public float range;

    /// <summary>Only at every n-th such death.</summary>
    [Authored] public int Count;

    /// <summary>Chance, 0 to 1; 0 = always.</summary>
    [Authored] public float Rate;

    public override EventType Listens => EventType.Die;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        VictimFits(data.me, data.dieEntity) && CauseFits(data) && IsNth(Count, passive, data.me) && Rolls(Rate);

    bool VictimFits(Entity owner, Entity? dead) =>
        owner && dead
        && !dead.listIgnoreEvent.Contains(EventType.Die)
        && owner.WhoIsThis(dead) == targetTeam
        && (range <= 0 || (dead.Position - owner.Position).Flat.LengthSquared() <= range * range);

    bool CauseFits(in PassiveSkillEventData data)
    {
        if (CheckDieReason && data.reason != reason) return false;
        if (killer != TargetTeam.eNone && data.killer && data.me.WhoIsThis(data.killer) != killer) return false;
        if (!IsCheckSkillType) return true;
        return eSkillType != ESkillType.eUnKnown && data.hitResult?.skillUseData?.eSkillType == eSkillType;
    }

    public IEnumerable<string> FindMistakes() => FindMistakesOf(targetTeam);
}
