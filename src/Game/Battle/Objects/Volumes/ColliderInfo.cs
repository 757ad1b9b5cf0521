using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A hit volume, as a step sets it down or a projectile carries it.</summary>
[ContentKind]
public sealed class ColliderInfo
{
    /// <summary>Whom the volume hits, as seen from the skill's user.</summary>
    [Authored] public TargetTeam teamMask = TargetTeam.eEnemy;

    /// <summary>The volume hits nobody but the skill's current target.</summary>
    [Authored] public bool skillTargetOnly;

    /// <summary>The volume may hit units that the object that spawned it has hit already.</summary>
    [Authored] public bool UseOwnDamageList;

    [Authored] public DamageInfo damage = new();

    /// <summary>Seconds that the volume lives, its waiting time included.</summary>
    [Authored] public float lifeTime = 0.3f;

    /// <summary>Seconds that the volume waits before it shows and hits.</summary>
    [Authored] public RandomRangeValue watingTime;

    /// <summary>Seconds after which the volume hits those inside again; 0 = it hits each unit once.</summary>
    [Authored] public float hitResetTime;

    /// <summary>
    /// The shape of the collider on a projectile. A step's volume
    /// takes shape and size from the step's createTransform instead.
    /// </summary>
    [Authored] public ColliderType shape = ColliderType.BoxCollider;

    /// <summary>
    /// The size of the collider on a projectile. For a box these
    /// are its edges; for a sphere or capsule x is the diameter.
    /// </summary>
    [Authored] public float scaleX = 1, scaleY = 1, scaleZ = 1;

    /// <summary>
    /// The size of a second collider for walls, as a factor of this
    /// one, so that wide shots pass corners; 0 = there is none.
    /// </summary>
    [Authored] public float wallColliderScale;

    /// <summary>The volume ends when the user leaves the skill's animation.</summary>
    [Authored] public bool destroyEndAnim;

    /// <summary>The volume follows whatever spawned it, and ends together with it.</summary>
    [Authored] public bool updateTransform;

    /// <summary>The volume drags its victims along, except bosses and units that can't be pushed.</summary>
    [Authored] public bool sticky;

    /// <summary>The name by which later steps count, find or end the volume; none = it has no name.</summary>
    [Authored] public AliasInfo? aliasInfo;

    /// <summary>The effect that shows the volume; none = it can't be seen.</summary>
    [Authored] public FXInfoBase? fxInfo;

    /// <summary>The factor of the volume's size, and of the effect that is attached to it.</summary>
    [Authored] public float scale = 1;

    [Authored, Links("scale")]
    public EntityParameterLinkInfoList parameters = new();

    public float GetScale(Entity entity) => scale + parameters.GetNumber(entity, "scale");
}
