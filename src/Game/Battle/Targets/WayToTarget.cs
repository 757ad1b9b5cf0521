namespace Velmora.Battle;

/// <summary>Whether a skill gets to its target, or is stopped by a wall on its way.</summary>
public static class WayToTarget
{
    /// <summary>The room that a way must have on both sides, so that a target who moves a little stays in it.</summary>
    const float Room = 0.1f;

    /// <summary>
    /// Whether the unit has to walk round a wall before it strikes. A
    /// hero stays where his player has put him, and a plant where it grows.
    /// </summary>
    public static bool LeadsRoundWall(SkillInfo skill, Entity user, Entity target) =>
        user is Unit { HasController: false, statManager.IsEnableMove: true }
        && user.QASwitches.IsMoveEnable()
        && IsBlocked(skill, user, target);

    /// <summary>Whether all that the skill sends out ends at a wall. What strikes at once passes over it.</summary>
    static bool IsBlocked(SkillInfo skill, Entity user, Entity target)
    {
        var script = skill.timeScript;
        if (skill.harmless || script.collider.Count > 0 || script.emitter.Count > 0) return false;
        if (script.projectile.Count == 0 && script.moveAttack.Count == 0) return false;

        var way = (target.Position - user.Position).Flat;
        float bodies = user.radius + target.radius + Room;
        if (way.Length() <= bodies) return false;

        var sight = new Ray(user.Position + Vector3.UnitY * user.radius, way.Normalised);
        foreach (var step in script.projectile)
            if (!IsBlocked(step.projectile, user, sight, way.Length())) return false;
        foreach (var step in script.moveAttack)
            if (!IsBlocked(step.moveAttackInfo, user, sight, way.Length() - bodies)) return false;
        return true;
    }

    static bool IsBlocked(ProjectileInfo shot, Entity user, in Ray sight, float length)
    {
        if (!shot.EndsAtWalls || shot.GetWallReflectionCount(user) > 0) return false;
        float radius = shot.WallRadius * shot.GetScale(user) + Room;
        var way = sight with { Origin = sight.At(user.radius) };
        return Physics.Touches(way.Origin, radius, WallProbe.ShotLayers)
            || Physics.BallHit(way, radius, WallProbe.ShotLayers, out _, length - user.radius - radius);
    }

    /// <summary>Feels for walls as the dash does: with its middle, and a radius ahead on both axes.</summary>
    static bool IsBlocked(MoveAttackInfo dash, Entity user, in Ray sight, float length)
    {
        if (dash.IsCushion || dash.PassesWalls(user)) return false;
        var (x, z) = (MathF.Sign(sight.Direction.X), MathF.Sign(sight.Direction.Z));
        return IsWallOn(sight, length)
            || IsWallOn(sight with { Origin = sight.Origin + user.radius * x * Vector3.UnitX }, length)
            || IsWallOn(sight with { Origin = sight.Origin + user.radius * z * Vector3.UnitZ }, length);
    }

    static bool IsWallOn(in Ray way, float length) =>
        Physics.RayHit(way, BattleMap.wall_water_mask, out _, length, startInside: true);
}
