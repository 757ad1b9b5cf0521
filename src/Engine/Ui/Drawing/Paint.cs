using System.Numerics;

namespace Velmora.Engine;

/// <summary>What the shader makes of a corner's colour and texture.</summary>
public static class Paint
{
    /// <summary>A sprite, tinted.</summary>
    public static readonly Vector2 Picture = new(0, 0);

    /// <summary>The same, brighter by that part.</summary>
    public static Vector2 Lit(float light) => new(light, 0);

    /// <summary>The colour alone.</summary>
    public static readonly Vector2 Plain = new(0, 1);

    /// <summary>A texture whose colours are not multiplied with their opacity yet, tinted.</summary>
    public static readonly Vector2 Photo = new(0, 2);

    /// <summary>The colour alone, multiplied with its opacity already. With less opacity than brightness it is light, added to what lies behind.</summary>
    public static readonly Vector2 Blended = new(0, 3);

    /// <summary>Added to any of the others: takes the colours away.</summary>
    internal static readonly Vector2 Grey = new(0, 4);

    /// <summary>A letter in the colour.</summary>
    /// <param name="growth">Makes it fatter on every side, in sizes.</param>
    public static Vector2 Glyph(float growth) => new(growth, 0);
}
