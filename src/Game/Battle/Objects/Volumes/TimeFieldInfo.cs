using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A field that changes the speed of time for those inside.</summary>
[ContentKind]
public sealed class TimeFieldInfo
{
    /// <summary>Whose units and objects the field slows or speeds up, as seen from the skill's user.</summary>
    [Authored] public TargetTeam teamMask = TargetTeam.eEnemy;

    /// <summary>
    /// The kinds of object that the field slows or speeds up:
    /// eEntity for units and their dashes, eProjectile for shots.
    /// </summary>
    [Authored] public BattleObjectType objectTypeMask;

    /// <summary>Seconds that the field lives.</summary>
    [Authored] public float lifeTime = 1;

    /// <summary>
    /// Seconds for which the field takes hold of those inside, before it does so anew; 0 = for a single frame. Who
    /// leaves the field stays in its time until then.
    /// </summary>
    [Authored] public float hitResetTime;

    /// <summary>The speed of time inside the field: 1 = as usual, 0 = frozen.</summary>
    [Authored] public float timeScale = 1;

    /// <summary>The field ends when the user leaves the skill's animation.</summary>
    [Authored] public bool destroyEndAnim;

    /// <summary>The field follows whatever spawned it, and ends together with it.</summary>
    [Authored] public bool updateTransform;

    /// <summary>The effect that shows the field; none = it can't be seen.</summary>
    [Authored] public FXInfoBase? fxInfo;

    /// <summary>The factor of the field's size, and of the effect that is attached to it.</summary>
    [Authored] public float scale = 1;

    [Authored, Links("scale")]
    public EntityParameterLinkInfoList parameters = new();

    public float GetScale(Entity entity) => scale + parameters.GetNumber(entity, "scale");
}
