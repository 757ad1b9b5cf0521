using System.Numerics;

namespace Velmora.Engine;

/// <summary>The shader modes of a vertex: how its colour and the texture are combined.</summary>
public static class Paint
{
    /// <summary>A sprite that is tinted by the colour.</summary>
    public static readonly Vector2 Picture = new(0, 0);

    /// <summary>A tinted sprite that is brighter by that part.</summary>
    public static Vector2 Lit(float light) => new(light, 0);

    /// <summary>The colour alone, without a texture.</summary>
    public static readonly Vector2 Plain = new(0, 1);

    /// <summary>A tinted texture with straight (not premultiplied) alpha.</summary>
    public static readonly Vector2 Photo = new(0, 2);

    /// <summary>The colour alone, premultiplied. With less alpha than brightness it adds light.</summary>
    public static readonly Vector2 Blended = new(0, 3);

    /// <summary>Makes any of the other modes grey, when it is added to them.</summary>
    internal static readonly Vector2 Grey = new(0, 4);

    /// <summary>A letter in the colour.</summary>
    /// <param name="growth">How much the letter is thickened on every side, as a part of the font's size.</param>
    public static Vector2 Glyph(float growth) => new(growth, 0);
}
