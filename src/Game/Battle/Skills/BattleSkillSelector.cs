namespace Velmora.Battle;

/// <summary>
/// A rule of the AI. While all its conditions hold, it offers those of
/// its skills that have been used least, so that a fight shows them all.
/// </summary>
[ContentKind]
public sealed class BattleSkillSelector
{
    [ContentKind]
    public sealed class SkillUseRatio
    {
        /// <summary>The skill's weight in the draw: one with 2 is drawn twice as often as one with 1.</summary>
        [Authored] public int ratio = 1;

        [Authored] public BattleSkillAsset skillAsset = null!;
    }

    /// <summary>The conditions that must all hold. A rule without conditions never does.</summary>
    [Authored] public List<BattleSkillSelectCondition> listCondition = [];

    [Authored] public List<SkillUseRatio> listSkillAsset = [];

    public bool Check(Entity me, Entity? enemy)
    {
        foreach (var condition in listCondition)
            if (!condition.Check(me, enemy)) return false;
        return listCondition.Count > 0;
    }

    /// <summary>Draws one of the rule's ready skills; none when there is none, or the rule does not hold.</summary>
    public BattleSkillAsset? SelectSkill(Entity me, Entity? enemy)
    {
        if (!Check(me, enemy)) return null;
        BattleSkillAsset? chosen = null;
        int fewest = int.MaxValue;
        int sum = 0;
        foreach (var entry in listSkillAsset)
        {
            if (!me.skillManager.CanChoose(entry.skillAsset.skill, enemy)) continue;
            int uses = me.battleRecord.Find(entry.skillAsset)?.count ?? 0;
            if (uses > fewest) continue;
            if (uses < fewest)
            {
                fewest = uses;
                sum = 0;
            }

            // Drawn in one pass: each skill replaces those before it with its share of all weights so far.
            sum += entry.ratio;
            if (Chance.Between(0, sum) < entry.ratio) chosen = entry.skillAsset;
        }
        return chosen;
    }
}
