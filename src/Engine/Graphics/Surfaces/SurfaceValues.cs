using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>
/// The values that change how one thing looks: the block "Surface" of Shaders/surface.glsl.
/// Materials hold them, renderers may override single ones, and both offer them by name.
/// </summary>
[InlineArray(4)]
struct SurfaceValues
{
    Vector4 first;

    public static readonly SurfaceValues Plain =
        new() { Overlay = new(1, 1, 1, 0), Tint = Vector4.One, Numbers = new(1, 0, 0, 1) };

    public Vector4 Overlay { readonly get => this[0]; set => this[0] = value; }
    public Vector4 Tint { readonly get => this[1]; set => this[1] = value; }
    public Vector4 Outline { readonly get => this[2]; set => this[2] = value; }

    /// <summary>
    /// Four numbers: the outline's width, the rim of a hit, the fill of a ground mark, and whether shadows fall on it.
    /// </summary>
    public Vector4 Numbers { readonly get => this[3]; set => this[3] = value; }
}

/// <summary>The place of a named value: which of the four vectors, and which part of it.</summary>
readonly record struct SurfaceProperty(int Row, int Part)
{
    const int Whole = -1;

    /// <summary>Finds a value by its name; none when surfaces of this shading have no such value.</summary>
    public static SurfaceProperty? Find(Shading shading, string name) => (shading, name) switch
    {
        (_, "_Color") => new(1, Whole),
        (Shading.Mark, "_Fill") => new(3, 2),
        (Shading.Character, "_Overlay") => new(0, Whole),
        (Shading.Character, "_Outline") => new(2, Whole),
        (Shading.Character, "_OutlineWidth") => new(3, 0),
        (Shading.Character, "_DamageRim") => new(3, 1),
        _ => null,
    };

    public Vector4 Read(in SurfaceValues from) => Part == Whole ? from[Row] : new(from[Row][Part]);

    public void Write(ref SurfaceValues to, Vector4 value)
    {
        if (Part == Whole) to[Row] = value;
        else to[Row] = to[Row].WithElement(Part, value.X);
    }

    /// <summary>The numbers that the value takes, one bit each.</summary>
    public int Bits => Part == Whole ? 0xF << Row * 4 : 1 << Row * 4 + Part;
}

/// <summary>Single values of a surface that differ from its material's.</summary>
struct SurfaceOverrides
{
    SurfaceValues own;
    int bits;

    public void Set(SurfaceProperty property, Vector4 value)
    {
        property.Write(ref own, value);
        bits |= property.Bits;
    }

    public readonly SurfaceValues Over(in SurfaceValues material)
    {
        var merged = material;
        for (int row = 0, left = bits; left != 0; row++, left >>= 4)
            for (int part = 0; part < 4; part++)
                if ((left & 1 << part) != 0) merged[row] = merged[row].WithElement(part, own[row][part]);
        return merged;
    }
}
