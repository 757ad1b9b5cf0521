using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// Gives an idle unit the nearest enemy within its aggro distance as its target, and drops lost ones.
/// </summary>
public sealed partial class EntityAggroComp : Component
{
    /// <summary>Seconds between two looks while nobody is near.</summary>
    const float SearchGap = 0.1f;

    /// <summary>Height at which a sniper tests whether a wall is in the way.</summary>
    const float SightHeight = 0.5f;

    /// <summary>Whom it fights.</summary>
    [Authored] public TargetTeam aggroTargetTeam = TargetTeam.eEnemy;

    /// <summary>Prefers those who stand on the same ground collider.</summary>
    [Authored] public bool findSameGroundCollider;

    Entity entityOwner = null!;
    float untilSearch;

    /// <summary>How far it notices the edge of a body.</summary>
    public float Radius { get; private set; }

    /// <summary>How far it keeps an eye on one whom it fights: a little further, so that nobody flickers.</summary>
    float HoldRadius => MathF.Sqrt(Radius * (Radius + 1));

    public bool IsExistAggroEntity => Entity.IsActiveEntity(entityOwner.target);

    public bool IsTooFar => entityOwner.target is { } target && DistanceToEdge(target) > HoldRadius;

    /// <summary>It stands on the ground with nobody to fight.</summary>
    public bool IsSearching =>
        !IsExistAggroEntity && entityOwner.physicsFactor.IsOnGround && entityOwner.currentState.IsName("Idle");

    /// <summary>A sniper hero prefers enemies whom no wall hides.</summary>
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

    /// <summary>A pet guards its hero: it takes whoever is nearest to him.</summary>
    Entity? _SelectTarget_ByPet() =>
        NearestTo(Entity.IsActiveEntity(entityOwner.entityOwner) ? entityOwner.entityOwner : entityOwner, false);

    /// <summary>A candidate on other ground, or behind a wall, is taken only when there is no better one.</summary>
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
        return Physics.RayHit(sight, 1 << NameToLayer.Wall, out _, way.Length());
    }
}
