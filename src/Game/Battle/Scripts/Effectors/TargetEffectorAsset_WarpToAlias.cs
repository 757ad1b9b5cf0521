namespace Velmora.Battle;

/// <summary>Moves a unit to the user's newest object of a name, or to the nearest free ground.</summary>
public sealed class TargetEffectorAsset_WarpToAlias : TargetEffectorAsset
{
    /// <summary>The name of the object to which the unit is moved, or several names as "a,b".</summary>
    [Authored] public string alias = "";

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        using var named = new Scratch<BattleObject>();
        use.activatorEntity.FindTransformsByAlias(alias, named.List);
        if (named.List is not [.., var marker] || target.GetEntity() is not { } unit) return true;

        bool flies = unit.physicsFactor.entityMoveType == EntityMoveType.eAir;
        var goal = marker.Position;
        unit.Position = BattleMap.MayStandAt(goal, flies) ? goal : Navigation.NearestFree(goal);
        Physics.Jumped(unit.Object);
        BattleCollider.JumpWith(unit.Placement);
        return true;
    }
}
