namespace Velmora.Battle;

public enum EIndicatorType { eNone = -1, eCircle, eCone, eArrow, eLine, eCount }

/// <summary>How a skill is aimed.</summary>
[ContentKind]
public sealed class SkillUseInputInfo
{
    /// <summary>What a skill can be aimed at; None aims at the user itself.</summary>
    public enum InputType { None, GroundPosition, Entity }

    [Authored] public InputType inputType;

    /// <summary>How near the user must be to the aim; he walks there first. 0 or less = any distance.</summary>
    [Authored] public float range;

    /// <summary>The shape on the ground that shows the player where he aims the skill.</summary>
    [Authored] public EIndicatorType IndicatorType = EIndicatorType.eCircle;

    [Authored, Links("range")]
    public EntityParameterLinkInfoList parameters = new();

    public float GetFinalRange(Entity entity) => range + parameters.GetNumber(entity, "range");
}
