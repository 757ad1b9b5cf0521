namespace Velmora.Battle;

/// <summary>Fires a projectile.</summary>
[ContentKind]
public sealed class TimeScript_SpawnProjectile : TimeScript_SpawnAtTargets, IWarnedStep, IChecked
{
    [Authored] public ProjectileInfo projectile = null!;

    /// <summary>Where the projectile starts, and which way it faces.</summary>
    [Authored] public ProjectileCreateTransform createTransform = new();

    /// <summary>Where the projectile flies to.</summary>
    [Authored] public ProjectileDestinationTransform destinationTranform = new();

    /// <summary>
    /// The shape of the warning on the ground before the shot; eNone = a line if ShowIndicator is on, else nothing. A
    /// circle has radius 2 for a shot wider than 1, else radius 1.
    /// </summary>
    [Authored] public EIndicatorType eIndicator = EIndicatorType.eNone;

    /// <summary>A warning on the ground shows the shot's way before it is fired.</summary>
    [Authored] public bool ShowIndicator;

    /// <summary>
    /// Seconds into the script at which the warning appears, and at which it goes; -1 = it goes when the shot is fired.
    /// </summary>
    [Authored] public float indicatorShowTime, indicatorEndTime = -1;

    public Warning Warning => new(Warning.KindOf(ShowIndicator, eIndicator), indicatorShowTime, indicatorEndTime, time);

    protected override void Spawn(Placement generator, SkillUseData use) =>
        BattleProjectile.CreateInstance(projectile, Launch.Of(this, generator, use), use, GetDamageChangeRatio(use));

    public DangerCircle GetCircle(Placement generator, SkillUseData use)
    {
        var (start, _, destination) = Launch.Of(this, generator, use);
        bool stays = projectile.moveType == ProjectileMoveType.None;
        return new(stays ? start : destination.GetPosition(), DangerCircle.RadiusFor(projectile.Width));
    }

    public DangerLine GetLine(Placement generator, SkillUseData use)
    {
        var user = use.activatorEntity;
        var (start, direction, destination) = Launch.Of(this, generator, use);
        float length = projectile.GetRange(user), scale = projectile.GetScale(user);
        if (projectile.IsTargetMove || projectile.moveType == ProjectileMoveType.Parabola)
        {
            var way = destination.GetBonePos(BoneTransform.BoneType.Chest) - start;
            direction = way.Normalised;
            length = Math.Min(length, way.Length());
        }

        var walls = WallProbe.ForShot(projectile.WallRadius * scale);
        int bounces = projectile.GetWallReflectionCount(user);
        return new(new(start, direction), length, projectile.Width * scale, walls, bounces, projectile.EndsAtWalls);
    }

    public IEnumerable<string> FindMistakes() =>
        Warning.FindMistakes(createTransform.IsRandom || createTransform.dest.IsRandom || destinationTranform.IsRandom);
}
