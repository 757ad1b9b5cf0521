namespace Velmora.Battle;

/// <summary>How one kind of damage number looks and moves.</summary>
[ContentKind]
public sealed class DamageTextLook
{
    [Authored] public Colour colour = Colour.White;
    [Authored] public Colour outline = Colour.Black;

    /// <summary>Texts that stand before and after the digits, such as "+" or "!".</summary>
    [Authored] public string before = "", after = "";

    /// <summary>The factor by which the letters are larger than the template's.</summary>
    [Authored] public float size = 1;

    /// <summary>Degrees by which the number leans.</summary>
    [Authored] public float tilt;

    /// <summary>The number starts below the unit's feet and sinks, instead of rising from above its head.</summary>
    [Authored] public bool sinks;
}
