namespace Velmora.Battle;

/// <summary>Ends objects that the user has spawned under a name. It fails when there are none.</summary>
public sealed class TargetEffectorAsset_Destroy_BattleObject : TargetEffectorAsset
{
    /// <summary>The name of the objects that end, or several names as "a,b".</summary>
    [Authored] public string alias = "";

    /// <summary>Only objects this near to the script's parent end; 0 reaches only what stands exactly there.</summary>
    [Authored] public float range;

    /// <summary>Seconds until an object ends, drawn anew for each.</summary>
    [Authored] public RandomRangeValue delayTime;

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        if (!use.activatorEntity || alias == "") return false;
        using var named = new Scratch<BattleObject>();
        use.activatorEntity.FindTransformsByAlias(alias, named.List);

        var centre = generator.Position;
        foreach (var spawned in named.List)
            if (Vector3.Distance(spawned.Position, centre) <= range)
                spawned.DestoryBattleObject(delayTime.value, DestoryReason.Effector);
        return named.List.Count > 0;
    }
}
