namespace Velmora.Battle;

/// <summary>How a skill is readied, and what shows while it is aimed.</summary>
[ContentKind]
public sealed class ChargeSettings
{
    /// <summary>Real seconds that a finger must rest to ready a skill.</summary>
    [Authored] public float CHARGE_TIME = 0.3f;

    /// <summary>Played once on the hero as a skill is readied.</summary>
    [Authored] public FXInfoBase? fxInfoCharge;

    /// <summary>Kept on him while it is aimed.</summary>
    [Authored] public FXInfoBase? fxInfoChargeIng;

    /// <summary>Lies at the hero's feet and points along +z.</summary>
    [Authored] public SceneObject templateArrowGuide = null!;

    /// <summary>Lies around the point that is aimed at.</summary>
    [Authored] public SceneObject templateCircleGuide = null!;
}
