namespace Velmora.Battle;

public enum EIndicatorType { eNone = -1, eCircle, eCone, eArrow, eLine, eCount }

/// <summary>How a skill is aimed.</summary>
[ContentKind]
public sealed class SkillUseInputInfo
{
    /// <summary>None aims at the user itself.</summary>
    public enum InputType { None, GroundPosition, Entity }

    [Authored] public InputType inputType;

    /// <summary>The user walks until the aim is this near; 0 or less = any distance.</summary>
    [Authored] public float range;

    /// <summary>The guide that shows while the player aims it.</summary>
    [Authored] public EIndicatorType IndicatorType = EIndicatorType.eCircle;

    [Authored, Links("range")]
    public EntityParameterLinkInfoList parameters = new();

    public float GetFinalRange(Entity entity) => range + parameters.GetNumber(entity, "range");
}
