/*
 * Gives its listed buffs to each target that TargetedPassive hands to ApplyTo, with data.me as the
 * giver. The same list feeds the content check, the stat summary and the tooltip, so a change to
 * it shows in all of them.
 */
using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Gives a unit buffs, at the level of the passive.</summary>
public sealed class PassiveSkillAsset_AddBuff : TargetedPassive, IChecked
{
    /// <summary>The key of a description that the buffs write themselves.</summary>
    const string BuffTooltip = "@BuffTooltip";

    /// <summary>The buffs that are given, in this order.</summary>
    [Authored] public List<BuffAsset> buffs = [];

    protected override bool ApplyTo(Entity target, in PassiveSkillEventData data, int level)
    {
        foreach (var buff in buffs) target.AddNewBuff(buff, level, data.me);
        return true;
    }

    IEnumerable<string> IChecked.FindMistakes()
    {
        // Only an OnOwn passive whose useCount isn't 1 is checked; there, a buff with stack 2 or
        // any mark is reported.
        if (passiveCheckAsset is not PassiveCheckAsset_OnOwn || useCount == 1) yield break;
        foreach (var buff in buffs.Where(buff => buff.stack > 1 || buff.mark != ""))
        {
            yield return $"OnOwn gives \"{buff.guid}\" again with each new passive: "
                + "it must neither stack nor have a mark";
        }
    }

    public override void ExtractBuffStat(int level, StatInfo targetStat)
    {
        // Buffs for anyone but the unit itself add nothing to its stats.
        if (targetTeam != TargetTeam.eSelf) return;
        foreach (var buff in buffs)
        {
            var stats = new StatInfo();
            if (buff.GetStatInfo(level, 1, stats)) targetStat.Add(stats, 1);
        }
    }

    public override LocalizedKeyArgs Tooltip(int level, bool nextLevel)
    {
        // A tooltip key of its own wins; otherwise one buff supplies its text directly, and
        // several are combined in list order.
        if (tooltipStringKey is not ("" or BuffTooltip)) return GetDesc();
        return buffs switch
        {
            [] => new("error!"),
            [var only] => only.Tooltip(level, nextLevel),
            _ => new([.. buffs.Select(buff => buff.Tooltip(level, nextLevel))]),
        };
    }
}
