namespace Velmora.Battle;

/// <summary>Summons a unit or a pet.</summary>
public sealed class TargetEffectorAsset_SpawnUnit : SummoningEffector
{
    /// <summary>Its template, whose name is the key of its stats.</summary>
    [Authored] public Entity unitTemplate = null!;

    /// <summary>Passive events that it does not cause in others: with Die, its death pays nobody.</summary>
    [Authored] public List<PassiveSkillEventData.EventType> listIgnoreEvent = [];

    /// <summary>It can't be hit, and has a share of the user's stats in place of its own.</summary>
    [Authored] public bool IsPet;

    /// <summary>That share.</summary>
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
