namespace Velmora.Battle;

/// <summary>
/// Ends the targeted object, such as a shot or an anchor. Units
/// are left alone, unless they were targeted by their alias.
/// </summary>
public sealed class TargetEffectorAsset_Destroy : TargetEffectorAsset
{
    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        if (target.GetEntity() is null) BattleObject.DestoryBattleObject(target.GetTransform(), DestoryReason.Effector);
        return true;
    }
}
