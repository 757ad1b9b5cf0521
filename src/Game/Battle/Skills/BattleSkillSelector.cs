namespace Velmora.Battle;

/// <summary>A rule of the AI: while all its conditions hold, it offers a weighted choice of skills.</summary>
[ContentKind]
public sealed class BattleSkillSelector
{
    [ContentKind]
    public sealed class SkillUseRatio
    {
        /// <summary>Its weight in the choice.</summary>
        [Authored] public int ratio = 1;

        [Authored] public BattleSkillAsset skillAsset = null!;
    }

    /// <summary>A rule without conditions never holds.</summary>
    [Authored] public List<BattleSkillSelectCondition> listCondition = [];

    [Authored] public List<SkillUseRatio> listSkillAsset = [];

    public bool Check(Entity me, Entity? enemy)
    {
        foreach (var condition in listCondition)
            if (!condition.Check(me, enemy)) return false;
        return listCondition.Count > 0;
    }

    /// <summary>One of its skills that are ready; none when there is none, or the rule does not hold.</summary>
    public BattleSkillAsset? SelectSkill(Entity me, Entity? enemy)
    {
        if (!Check(me, enemy)) return null;
        int sum = 0;
        foreach (var entry in listSkillAsset) sum += WeightOf(entry, me);

        int draw = Chance.Between(0, sum);
        foreach (var entry in listSkillAsset)
        {
            draw -= WeightOf(entry, me);
            if (draw < 0) return entry.skillAsset;
        }
        return null;
    }

    static int WeightOf(SkillUseRatio entry, Entity me) =>
        me.skillManager.IsCooling(entry.skillAsset.skill) ? 0 : entry.ratio;
}
