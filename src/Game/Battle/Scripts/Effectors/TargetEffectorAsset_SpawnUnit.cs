namespace Velmora.Battle;

/// <summary>Summons a unit or a pet.</summary>
public sealed class TargetEffectorAsset_SpawnUnit : SummoningEffector
{
    /// <summary>The template of the summoned unit. Its name is the key of the unit's stats.</summary>
    [Authored] public Entity unitTemplate = null!;

    /// <summary>Passive events that the unit does not cause in others. With Die, its death pays nobody.</summary>
    [Authored] public List<PassiveSkillEventData.EventType> listIgnoreEvent = [];

    /// <summary>The unit is a pet: it can't be hit, and has a share of the user's stats in place of its own.</summary>
    [Authored] public bool IsPet;

    /// <summary>The share of the user's stats that a pet has; 1 = all of them.</summary>
    [Authored] public float petStatRatio = 1;

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        if (OpenSpawnPoint(generator, use) is not { } point) return false;
        bool needsOwner = IsPet || !string.IsNullOrWhiteSpace(aliasInfo?.alias);
        if (needsOwner && !use.activatorEntity) return false;

        var unit = unitTemplate.Object.CopyAsleep().Get<Entity>()!;
        unit.entityType = IsPet ? EntityType.ePet : EntityType.eUnit;
        unit.listIgnoreEvent.AddRange(listIgnoreEvent);
        Wake(unit, point, use);
        if (!IsPet) return true;

        UnitFactory.TakeOwnersStats(unit, use.activatorEntity, petStatRatio);
        EntityPlayerIndicator.AttachTo(unit);
        return true;
    }
}
