namespace Velmora.Battle;

/// <summary>Gives a unit buffs, at the level of the skill.</summary>
public sealed class TargetEffectorAsset_GiveBuff : TargetEffectorAsset
{
    /// <summary>The buffs that are given, in this order.</summary>
    [Authored] public List<BuffAsset> buffAssets = [];

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        foreach (var buff in buffAssets) target.GetEntity()?.AddNewBuff(buff, use);
        return true;
    }
}
