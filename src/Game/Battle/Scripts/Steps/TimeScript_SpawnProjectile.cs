namespace Velmora.Battle;

/// <summary>Fires a projectile.</summary>
[ContentKind]
public sealed class TimeScript_SpawnProjectile : TimeScript_SpawnAtTargets
{
    [Authored] public ProjectileInfo projectile = null!;

    /// <summary>Where it starts, and which way it faces.</summary>
    [Authored] public ProjectileCreateTransform createTransform = new();

    /// <summary>Where it is bound.</summary>
    [Authored] public ProjectileDestinationTransform destinationTranform = new();

    protected override void Spawn(Placement generator, SkillUseData use) =>
        BattleProjectile.CreateInstance(projectile, Launch.Of(this, generator, use), use, GetDamageChangeRatio(use));
}
