namespace Velmora.Battle;

/// <summary>What clones and summons share: where they appear, whose they are, and how long they stay.</summary>
public abstract class SummoningEffector : TargetEffectorAsset
{
    /// <summary>The effect lies just above the ground.</summary>
    const float EffectHeight = 0.1f;

    /// <summary>Seconds until it dies by itself; 0 = it stays.</summary>
    [Authored] public float lifeTime;

    /// <summary>Where it appears, or on the nearest free ground.</summary>
    [Authored] public RelativeTransform pos = new();

    /// <summary>Its name among the user's objects, and how many of them there may be.</summary>
    [Authored] public AliasInfo? aliasInfo;

    /// <summary>Factor of its size.</summary>
    [Authored] public float scale = 1;

    /// <summary>The effect where it appears.</summary>
    [Authored, PlaysOnce] public SceneObject? spawnFX;

    [Authored] public float fxScale = 1;

    /// <summary>Shows the effect, and tells the place. None when the stage is cleared and nobody may come.</summary>
    protected Vector3? OpenSpawnPoint(Placement generator, SkillUseData use)
    {
        var point = BattleMap.GetNearValidPosition(pos.Calc(generator, use).Position);
        FXHandler.CreateInstance(spawnFX, point + Vector3.UnitY * EffectHeight, fxScale);
        return BattleMap.instance?.stage is { IsStageClear: true } ? null : point;
    }

    /// <summary>Brings a sleeping copy into the battle, on the user's side.</summary>
    protected void Wake(Entity unit, Vector3 point, SkillUseData use)
    {
        var user = use.activatorEntity.OrNone();
        (unit.team, unit.entityOwner, unit.parentUID) = (use.team, user, user?.uid ?? 0);
        unit.Placement.Place(point, Quaternion.Identity);
        if (lifeTime > 0) unit.Object.GetOrAdd<EntityLifetimeComp>().lifetime = lifeTime;

        unit.Object.Active = true;
        user?.AddAlias(aliasInfo, unit);
        unit.Init();
        unit.ChangeScale(scale, immediate: true);
        if (user?.target is { } fought) unit.Look(fought.Position);
    }
}
