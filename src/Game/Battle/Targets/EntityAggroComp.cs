using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// Gives an idle unit the nearest enemy within its aggro distance as its target, and drops lost ones.
/// </summary>
public sealed partial class EntityAggroComp : Component
{
    /// <summary>Seconds between two searches while nobody is near.</summary>
    const float SearchGap = 0.1f;

    /// <summary>The height above the ground at which a sniper tests whether a wall is in the way.</summary>
    const float SightHeight = 0.5f;

    /// <summary>Which units this one fights, as seen from itself.</summary>
    [Authored] public TargetTeam aggroTargetTeam = TargetTeam.eEnemy;

    /// <summary>The unit prefers enemies who stand on the same ground collider as itself.</summary>
    [Authored] public bool findSameGroundCollider;

    Entity entityOwner = null!;
    float untilSearch;

    /// <summary>The distance at which the unit notices the edge of a body.</summary>
    public float Radius { get; private set; }

    /// <summary>
    /// The distance at which the unit loses its target: a little farther,
    /// so that nobody at the edge is lost and found all the time.
    /// </summary>
    float HoldRadius => MathF.Sqrt(Radius * (Radius + 1));

    public bool IsExistAggroEntity => Entity.IsActiveEntity(entityOwner.target);

    public bool IsTooFar => entityOwner.target is { } target && DistanceToEdge(target) > HoldRadius;

    /// <summary>Whether the unit stands on the ground with nobody to fight.</summary>
    public bool IsSearching =>
        !IsExistAggroEntity && entityOwner.physicsFactor.IsOnGround && entityOwner.currentState.IsName("Idle");

    /// <summary>Whether the unit prefers enemies that no wall hides, as a sniper hero does.</summary>
    bool IsNeedDirectionCheck => entityOwner is { HasController: true, classType: EHeroClassType.eSniper };

    public void Init(Entity owner)
    {
        entityOwner = owner;
        UpdateAggroRadius();
    }

    public void UpdateAggroRadius() => Radius = entityOwner.statManager.aggroDistance;

    protected override void OnFrame()
    {
        UpdateIndicator();
        bool isAfraid = entityOwner.HasProperty(EntityProperty.Fear);
        bool isTargetHidden = entityOwner.target?.HasProperty(EntityProperty.TargetDisable) ?? false;
        if (isAfraid || isTargetHidden || IsTooFar) entityOwner.target = null;

        // A unit that comes to a stand looks at once.
        bool isSearching = !isAfraid && IsSearching;
        untilSearch = isSearching ? untilSearch - Clock.FrameTime : 0;
        if (!isSearching || untilSearch > 0) return;
        untilSearch = SearchGap;
        entityOwner.target = FindTarget();
    }

    Entity? FindTarget() => entityOwner.entityType == EntityType.ePet ? _SelectTarget_ByPet() : _SelectTarget_ByUnit();

    Entity? _SelectTarget_ByUnit() => NearestTo(entityOwner, prefersSight: IsNeedDirectionCheck);

    /// <summary>A pet guards its hero, and fights whoever is nearest to him.</summary>
    Entity? _SelectTarget_ByPet() =>
        NearestTo(Entity.IsActiveEntity(entityOwner.entityOwner) ? entityOwner.entityOwner : entityOwner, false);

    /// <summary>The nearest enemy. One on other ground or behind a wall is taken only if there is no other.</summary>
    Entity? NearestTo(Entity centre, bool prefersSight)
    {
        (Entity? Unit, float Distance) any = (null, float.MaxValue), preferred = any;
        foreach (var other in Entity.activeEntities)
        {
            if (!IsCandidate(other)) continue;
            float distance = Vector3.DistanceSquared(centre.Position, other.Position);
            if (distance < any.Distance) any = (other, distance);
            if (distance >= preferred.Distance || IsOnOtherGround(other)) continue;
            if (!prefersSight || !IsBehindWall(other)) preferred = (other, distance);
        }
        return preferred.Unit ?? any.Unit;
    }

    bool IsCandidate(Entity other) =>
        (entityOwner.WhoIsThis(other) & aggroTargetTeam) != 0
        && other is { entityType: EntityType.eUnit, boneTransform.IsEnableCollision: true }
        && Entity.IsActiveEntity(other)
        && !other.HasProperty(EntityProperty.TargetDisable)
        && DistanceToEdge(other) <= Radius;

    float DistanceToEdge(Entity other) => (other.Position - Position).Flat.Length() - other.radius;

    bool IsOnOtherGround(Entity other) =>
        findSameGroundCollider && other.physicsFactor.groundCollider != entityOwner.physicsFactor.groundCollider;

    bool IsBehindWall(Entity other)
    {
        var way = (other.Position - Position).Flat;
        var sight = new Ray(Position with { Y = SightHeight }, way.Normalised);
        return Physics.RayHit(sight, WallProbe.ShotLayers, out _, way.Length());
    }
}
