using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A field that changes the speed of time for those inside.</summary>
[ContentKind]
public sealed class TimeFieldInfo
{
    /// <summary>Whose units and objects, as seen from the user.</summary>
    [Authored] public TargetTeam teamMask = TargetTeam.eEnemy;

    /// <summary>Which kinds: eEntity for units and their dashes, eProjectile for shots.</summary>
    [Authored] public BattleObjectType objectTypeMask;

    /// <summary>Seconds that it lives.</summary>
    [Authored] public float lifeTime = 1;

    /// <summary>It takes hold anew after this many seconds, and lingers about as long on those who leave.</summary>
    [Authored] public float hitResetTime;

    /// <summary>The speed of their time; 0 = frozen.</summary>
    [Authored] public float timeScale = 1;

    /// <summary>It ends when the user leaves the skill's animation.</summary>
    [Authored] public bool destroyEndAnim;

    /// <summary>It follows whatever spawned it, and ends with that.</summary>
    [Authored] public bool updateTransform;

    /// <summary>The effect that shows it.</summary>
    [Authored] public FXInfoBase? fxInfo;

    /// <summary>Scales the field, and an attached effect with it.</summary>
    [Authored] public float scale = 1;

    [Authored, Links("scale")]
    public EntityParameterLinkInfoList parameters = new();

    public float GetScale(Entity entity) => scale + parameters.GetNumber(entity, "scale");
}
