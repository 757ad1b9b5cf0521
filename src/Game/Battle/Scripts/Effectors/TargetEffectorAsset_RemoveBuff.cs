namespace Velmora.Battle;

/// <summary>Takes buffs off a unit.</summary>
public sealed class TargetEffectorAsset_RemoveBuff : TargetEffectorAsset
{
    /// <summary>Buffs of these kinds are removed.</summary>
    [Authored] public BuffProperty removeBuffProperty;

    /// <summary>The most buffs that are removed, the oldest first; 0 = all that fit.</summary>
    [Authored] public int count;

    /// <summary>Buffs with this mark are removed, whatever their kind; empty = only the kind counts.</summary>
    [Authored] public string mark = "";

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        target.GetEntity()?.RemoveBuff(removeBuffProperty, mark, count);
        return true;
    }
}
