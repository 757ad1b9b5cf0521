namespace Velmora.Battle;

/// <summary>Orders the user's summons to use a skill at his aim.</summary>
public sealed class TargetEffectorAsset_SpawnUnit_Command : TargetEffectorAsset
{
    /// <summary>Their name, or several as "a,b".</summary>
    [Authored] public string alias = "";

    [Authored] public BattleSkillAsset skill = null!;

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        using var named = new Scratch<BattleObject>();
        use.activatorEntity.FindTransformsByAlias(alias, named.List);
        foreach (var spawned in named.List)
            if (spawned is Entity unit)
                unit.skillManager.ExcuteSkill(
                    skill, use.inputData.GetEntity(), use.inputData.GetPosition(), notChangeColor: true);
        return true;
    }
}
