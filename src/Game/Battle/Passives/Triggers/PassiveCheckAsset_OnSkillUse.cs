using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires as the owner starts a skill.</summary>
public sealed class PassiveCheckAsset_OnSkillUse : PassiveCheckAsset, IChecked
{
    /// <summary>The kinds of skill whose use sets the passive off.</summary>
    [Authored] public List<ESkillType> listSkillType = [];

    /// <summary>The chance that a use sets the passive off, 0 to 1; 0 = always.</summary>
    [Authored] public float RandomPercent;

    /// <summary>Only every n-th use that fits sets the passive off; 0 or 1 = each does.</summary>
    [Authored] public int Count;

    public override EventType Listens => EventType.SkillUse;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        data.skill is { } use
        && listSkillType.Contains(use.eSkillType)
        && IsNth(Count, passive, data.me)
        && Rolls(RandomPercent);

    public IEnumerable<string> FindMistakes()
    {
        if (listSkillType.Count == 0) yield return "listSkillType is empty, so the trigger never fires";
    }
}
