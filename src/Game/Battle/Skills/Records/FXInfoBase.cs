namespace Velmora.Battle;

[Flags]
public enum FreezeRotaion { eNone = 0, X = 2, Y = 4, Z = 8 }

/// <summary>An effect, and how it is placed.</summary>
[ContentKind]
public class FXInfoBase
{
    /// <summary>The template of the effect.</summary>
    [Authored] public SceneObject objFX = null!;

    /// <summary>The factor of the effect's size. On a unit, 1 is as wide as its body.</summary>
    [Authored] public float scale = 1;

    /// <summary>
    /// The radius of the largest body with which the effect grows, so that a drop of poison does not hide a boss.
    /// </summary>
    [Authored] public float largestBody = float.MaxValue;

    /// <summary>The effect moves along with what it is placed on. If not, it stays where it began.</summary>
    [Authored] public bool AttachToTransform = true;

    /// <summary>The effect faces the same way as what it is placed on.</summary>
    [Authored] public bool ApplyParentFoward = true;

    /// <summary>The effect of a buff begins at the top of its unit's figure, however tall that is.</summary>
    [Authored] public bool aboveHead;

    /// <summary>The axes about which the effect never turns.</summary>
    [Authored] public FreezeRotaion freezeRotaion;

    [Authored] public RelativeTransform createTransform = new();
}

/// <summary>An effect that a script's step plays.</summary>
[ContentKind]
public sealed class TimeScriptFXInfo : FXInfoBase
{
    /// <summary>The effect plays on when the skill ends or is interrupted.</summary>
    [Authored] public bool IgnoreCancel;

    /// <summary>Seconds that the effect lasts, even if it loops; 0 = its own length.</summary>
    [Authored] public float Duration;
}
