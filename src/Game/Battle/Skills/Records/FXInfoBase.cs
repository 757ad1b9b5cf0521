namespace Velmora.Battle;

[Flags]
public enum FreezeRotaion { eNone = 0, X = 2, Y = 4, Z = 8 }

/// <summary>An effect, and how it is placed.</summary>
[ContentKind]
public class FXInfoBase
{
    /// <summary>The effect's template.</summary>
    [Authored] public SceneObject objFX = null!;

    /// <summary>On a unit, 1 is as wide as its body.</summary>
    [Authored] public float scale = 1;

    /// <summary>On a unit it grows with the body, up to this radius: a drop of poison must not hide a boss.</summary>
    [Authored] public float largestBody = float.MaxValue;

    /// <summary>It follows what it is placed on.</summary>
    [Authored] public bool AttachToTransform = true;

    /// <summary>It faces the way of its placement.</summary>
    [Authored] public bool ApplyParentFoward = true;

    /// <summary>A buff's effect begins at the top of its unit's figure, however tall that is.</summary>
    [Authored] public bool aboveHead;

    /// <summary>Axes about which it never turns.</summary>
    [Authored] public FreezeRotaion freezeRotaion;

    [Authored] public RelativeTransform createTransform = new();
}

/// <summary>An effect that a script's step plays.</summary>
[ContentKind]
public sealed class TimeScriptFXInfo : FXInfoBase
{
    /// <summary>It plays on when the skill ends or is interrupted.</summary>
    [Authored] public bool IgnoreCancel;

    /// <summary>Seconds that it lasts, also if it loops; 0 = its own length.</summary>
    [Authored] public float Duration;
}
