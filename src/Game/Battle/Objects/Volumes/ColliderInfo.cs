using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A hit volume, as a step sets it down or a projectile carries it.</summary>
[ContentKind]
public sealed class ColliderInfo
{
    /// <summary>Whom it hits, as seen from the user.</summary>
    [Authored] public TargetTeam teamMask = TargetTeam.eEnemy;

    /// <summary>It hits nobody but the use's current target.</summary>
    [Authored] public bool skillTargetOnly;

    /// <summary>It may hit those whom the object that spawned it has hit already.</summary>
    [Authored] public bool UseOwnDamageList;

    [Authored] public DamageInfo damage = new();

    /// <summary>Seconds that it lives, its waiting time included.</summary>
    [Authored] public float lifeTime = 0.3f;

    /// <summary>Seconds before it shows and hits.</summary>
    [Authored] public RandomRangeValue watingTime;

    /// <summary>It hits those inside again after this many seconds; 0 = each unit once.</summary>
    [Authored] public float hitResetTime;

    /// <summary>Shape and size on a projectile. A step's volume takes those of the step's transform instead.</summary>
    [Authored] public ColliderType shape = ColliderType.BoxCollider;
    [Authored] public float scaleX = 1, scaleY = 1, scaleZ = 1;

    /// <summary>Unless 0, walls meet a second volume of this relative size, so that wide shots pass corners.</summary>
    [Authored] public float wallColliderScale;

    /// <summary>It ends when the user leaves the skill's animation.</summary>
    [Authored] public bool destroyEndAnim;

    /// <summary>It follows whatever spawned it, and ends with that.</summary>
    [Authored] public bool updateTransform;

    /// <summary>It drags its victims along, except bosses and the armoured.</summary>
    [Authored] public bool sticky;

    [Authored] public AliasInfo? aliasInfo;

    /// <summary>The effect that shows it.</summary>
    [Authored] public FXInfoBase? fxInfo;

    /// <summary>Scales the volume, and an attached effect with it.</summary>
    [Authored] public float scale = 1;

    [Authored, Links("scale")]
    public EntityParameterLinkInfoList parameters = new();

    public float GetScale(Entity entity) => scale + parameters.GetNumber(entity, "scale");
}
