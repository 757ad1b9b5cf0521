namespace Velmora.Battle;

/// <summary>How one kind of number looks and moves.</summary>
[ContentKind]
public sealed class DamageTextLook
{
    [Authored] public Colour colour = Colour.White;
    [Authored] public Colour outline = Colour.Black;

    /// <summary>Stand before and after the digits.</summary>
    [Authored] public string before = "", after = "";

    /// <summary>Factor of the template's letters.</summary>
    [Authored] public float size = 1;

    /// <summary>Degrees by which it leans.</summary>
    [Authored] public float tilt;

    /// <summary>It starts below the unit's feet and sinks, instead of rising from above its health bar.</summary>
    [Authored] public bool sinks;
}
