using Velmora.Data;
using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires at a death: the owner's own, an ally's or an enemy's.</summary>
public sealed class PassiveCheckAsset_OnDie : PassiveCheckAsset, IChecked
{
    /// <summary>Who must have died, as seen from the owner. Name one of them, not a sum.</summary>
    [Authored] public TargetTeam targetTeam;

    /// <summary>
    /// Who must have caused the death, as seen from the owner;
    /// eNone = anybody. A death that nobody caused always counts.
    /// </summary>
    [Authored] public TargetTeam killer;

    /// <summary>Only deaths for the given reason count.</summary>
    [Authored] public bool CheckDieReason;

    /// <summary>The reason that a death must have if CheckDieReason is on.</summary>
    [Authored] public DestoryReason reason;

    /// <summary>Only deaths by a hit of the given kind of skill count.</summary>
    [Authored] public bool IsCheckSkillType;

    /// <summary>The kind of skill that must have killed if IsCheckSkillType is on.</summary>
    [Authored] public ESkillType eSkillType;

    /// <summary>The farthest that the death may be from the owner, on the ground; 0 = anywhere.</summary>
    [Authored] public float range;

    /// <summary>Only every n-th death that fits sets the passive off; 0 or 1 = each does.</summary>
    [Authored] public int Count;

    /// <summary>The chance that a death that fits sets the passive off, 0 to 1; 0 = always.</summary>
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
