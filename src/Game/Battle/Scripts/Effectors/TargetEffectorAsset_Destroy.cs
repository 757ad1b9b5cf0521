namespace Velmora.Battle;

/// <summary>Ends the object that is targeted. A unit that was found as a unit is left alone.</summary>
public sealed class TargetEffectorAsset_Destroy : TargetEffectorAsset
{
    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        if (target.GetEntity() is null) BattleObject.DestoryBattleObject(target.GetTransform(), DestoryReason.Effector);
        return true;
    }
}
