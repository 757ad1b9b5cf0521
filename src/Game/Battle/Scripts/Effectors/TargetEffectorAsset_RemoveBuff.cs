namespace Velmora.Battle;

/// <summary>Takes buffs off a unit.</summary>
public sealed class TargetEffectorAsset_RemoveBuff : TargetEffectorAsset
{
    /// <summary>All of this kind.</summary>
    [Authored] public BuffProperty removeBuffProperty;

    /// <summary>How many at most; 0 = all.</summary>
    [Authored] public int count;

    /// <summary>And all with this mark.</summary>
    [Authored] public string mark = "";

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        target.GetEntity()?.RemoveBuff(removeBuffProperty, mark, count);
        return true;
    }
}
