using System.Diagnostics.CodeAnalysis;
using Velmora.Data;

namespace Velmora.Battle;

/// <summary>All units of the battle.</summary>
public abstract partial class Entity
{
    /// <summary>Every enabled unit, in the order in which they were enabled.</summary>
    public static readonly List<Entity> activeEntities = [];

    static readonly Dictionary<long, Entity> byUid = [];

    /// <summary>Whether the unit is in the scene and alive.</summary>
    public static bool IsActiveEntity([NotNullWhen(true)] Entity? unit) =>
        unit is { IsOn: true } && (!unit.bInit || unit.statManager.hp > 0);

    public static Entity? FindEntityByUID(long uid) => byUid.GetValueOrDefault(uid);

    /// <summary>The first other unit of the same team.</summary>
    public static Entity? FindAlly(Entity unit)
    {
        foreach (var other in activeEntities)
            if (unit.WhoIsThis(other) == TargetTeam.eAlly) return other;
        return null;
    }

    bool IsFoe => team != PLAYER_TEAM_NUMBER && entityType == EntityType.eUnit;

    /// <summary>Whether an enemy of the player is still in the scene, if only to finish dying.</summary>
    public static bool HasActiveMonsters()
    {
        foreach (var unit in activeEntities)
            if (unit.IsFoe) return true;
        return false;
    }

    /// <summary>Whether an enemy of the player is still alive.</summary>
    public static bool HasLivingMonsters()
    {
        foreach (var unit in activeEntities)
            if (unit.IsFoe && !unit.IsDead) return true;
        return false;
    }

    /// <summary>The squared distance at which two bodies touch; 0 when one is missing.</summary>
    public static float CalcSqrtRange(Entity? a, Entity? b) => a && b ? MathF.Pow(a.radius + b.radius, 2) : 0;

    void Register()
    {
        activeEntities.Add(this);
        byUid[uid] = this;
    }

    void Unregister()
    {
        activeEntities.Remove(this);
        byUid.Remove(uid);
    }

    /// <summary>
    /// Tells all units that this one has entered. It walks a snapshot,
    /// since a passive may answer by summoning another unit.
    /// </summary>
    void AnnounceSpawn()
    {
        using var units = Snapshot.Of(activeEntities);
        foreach (var unit in units.Items) unit.skillManager.OnEntitySpawn(this);
    }
}
