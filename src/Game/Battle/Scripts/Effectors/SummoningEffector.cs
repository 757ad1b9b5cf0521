namespace Velmora.Battle;

/// <summary>What clones and summons share: where they appear, whose they are, and how long they stay.</summary>
public abstract class SummoningEffector : TargetEffectorAsset
{
    /// <summary>Units above the ground at which the effect is played.</summary>
    const float EffectHeight = 0.1f;

    /// <summary>Seconds until the summoned unit dies by itself; 0 = it stays.</summary>
    [Authored] public float lifeTime;

    /// <summary>Where the unit appears. If no unit can stand there, it appears on the nearest free ground.</summary>
    [Authored] public RelativeTransform pos = new();

    /// <summary>
    /// The name under which the user finds the unit again, and
    /// how many of that name there may be; none = without a name.
    /// </summary>
    [Authored] public AliasInfo? aliasInfo;

    /// <summary>The factor of the unit's size.</summary>
    [Authored] public float scale = 1;

    /// <summary>The effect that is played where the unit appears.</summary>
    [Authored, PlaysOnce] public SceneObject? spawnFX;

    /// <summary>The factor of the size of the effect that is played where the unit appears.</summary>
    [Authored] public float fxScale = 1;

    /// <summary>
    /// Plays the effect and returns where the unit appears; none
    /// when the stage is cleared and nobody may come any more.
    /// </summary>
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
        unit.team = use.team;
        unit.entityOwner = user;
        unit.parentUID = user?.uid ?? 0;
        unit.Placement.Place(point, Quaternion.Identity);
        if (lifeTime > 0) unit.Object.GetOrAdd<EntityLifetimeComp>().lifetime = lifeTime;

        unit.Object.Active = true;
        user?.AddAlias(aliasInfo, unit);
        unit.Init();
        unit.ChangeScale(scale, immediate: true);
        if (user?.target is { } fought) unit.Look(fought.Position);
    }
}
