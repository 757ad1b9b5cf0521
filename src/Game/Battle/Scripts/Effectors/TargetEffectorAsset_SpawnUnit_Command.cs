namespace Velmora.Battle;

/// <summary>Orders units that the user has summoned to use a skill where he aims.</summary>
public sealed class TargetEffectorAsset_SpawnUnit_Command : TargetEffectorAsset
{
    /// <summary>The name of the summoned units that obey, or several names as "a,b".</summary>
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
