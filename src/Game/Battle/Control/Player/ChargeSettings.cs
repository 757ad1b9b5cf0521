namespace Velmora.Battle;

/// <summary>How a skill is readied, and what shows while it is aimed.</summary>
[ContentKind]
public sealed class ChargeSettings
{
    /// <summary>Real seconds that a finger must rest on the battlefield to ready a skill.</summary>
    [Authored] public float CHARGE_TIME = 0.3f;

    /// <summary>The effect that is played once on the hero as a skill is readied.</summary>
    [Authored] public FXInfoBase? fxInfoCharge;

    /// <summary>The effect that stays on the hero while a skill is aimed. It must loop.</summary>
    [Authored] public FXInfoBase? fxInfoChargeIng;

    /// <summary>The arrow that shows where an aimed skill will go. It lies at the hero's feet, along +z.</summary>
    [Authored] public SceneObject templateArrowGuide = null!;

    /// <summary>The circle that shows where an aimed skill will land.</summary>
    [Authored] public SceneObject templateCircleGuide = null!;
}
