/*
 * Builds flat figures by chaining strokes, rings and fills on the ShapeBuilder passed in, and
 * hands the same builder back. Triangles are kept in the order of the calls, so later calls paint
 * over earlier ones and bright tones come last. Places are mostly given by ShapeBuilder.At as
 * turns and a radius, where a radius of 1 touches the edge of the particle.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>Shapes that show an area. Their outer edge is the unit circle, and they leave the ground visible.</summary>
static partial class Shapes
{
    /// <summary>
    /// The strength rises from 0 at 0.7, so the glow has no inner edge. It runs on to 0.88, under
    /// the band that starts at 0.87, which leaves no gap between them.
    /// </summary>
    static ShapeBuilder Wave(ShapeBuilder to) => to
        .Ring(0.7f, 0.88f, new(0, 0), new(0, 0.25f))
        .Ring(0.87f, 1, colour, colour)
        .Ring(0.895f, 0.98f, light, light)
        .Ring(0.925f, 0.96f, white, white);

    /// <summary>
    /// With 56 parts the sides stray at most about 0.0016 from the circle, against 0.003 with the
    /// usual 40.
    /// </summary>
    static ShapeBuilder Rim(ShapeBuilder to) => to
        .Ring(0.72f, 0.95f, new(0, 0), new(0, 0.25f), 56)
        .Ring(0.945f, 1, colour, colour, 56)
        .Ring(0.96f, 0.985f, light, light, 56);

    static ShapeBuilder Field(ShapeBuilder to)
    {
        to.Ring(0.4f, 0.9f, new(0, 0), new(0, 0.25f)).Ring(0.89f, 1, shaded, colour).Ring(0.92f, 0.97f, light, light);
        for (int i = 0; i < 6; i++)
        {
            // The factor pulls each chord inward: its middle lies at 0.79, times 0.7 gives 0.55.
            // At u = 0 and 1 the factor is 1, so the ends stay on the ring.
            Vector2 from = ShapeBuilder.At(i / 6f, 0.91f), end = ShapeBuilder.At((i + 1) / 6f, 0.91f);
            to.Stroke(light, 8, u => Vector2.Lerp(from, end, u) * (1 - 1.2f * u * (1 - u)), _ => 0.026f);
        }
        return to;
    }

    static ShapeBuilder Dashes(ShapeBuilder to)
    {
        const int Count = 12;
        for (int i = 0; i < Count; i++)
        {
            // A dash fills 0.6 of its twelfth: 18 degrees, then a gap of 12. At its thickest it
            // reaches 0.96 + 0.04 = 1.
            Vector2 Place(float u) => ShapeBuilder.At((i + u * 0.6f) / Count, 0.96f);
            to.Stroke(colour, 4, Place, u => 0.04f * Bulge(u)).Stroke(white, 4, Place, u => 0.02f * Bulge(u));
        }
        return to;
    }

    static ShapeBuilder Swirl(this ShapeBuilder to, float halfWidth, Tone tone)
    {
        const int Arms = 3;
        for (int i = 0; i < Arms; i++)
        {
            // Each arm winds back by 0.55 turns while its radius grows from 0.12 to 0.98.
            Vector2 Place(float u) => ShapeBuilder.At((float)i / Arms - u * 0.55f, 0.12f + 0.86f * u);
            to.Stroke(tone, 18, Place, u => halfWidth * Bulge(u));
        }
        return to;
    }

    static ShapeBuilder Cracks(ShapeBuilder to)
    {
        ReadOnlySpan<float> lengths = [1, 0.6f, 0.85f, 0.55f, 0.95f, 0.7f, 0.58f, 0.9f, 0.65f];
        var crater = new Vector2[lengths.Length];
        for (int i = 0; i < lengths.Length; i++)
        {
            float turns = (float)i / lengths.Length, length = lengths[i], bend = 0.016f * (i % 3 - 1.3f);
            crater[i] = ShapeBuilder.At(turns + bend, 0.42f * length);
            // At the 3 parts of the stroke the cosine is 1, −1, 1, −1, which makes the zigzag;
            // another number of parts changes it. At u = 0 the place equals the crater's corner.
            Vector2 Place(float u) =>
                ShapeBuilder.At(turns + bend * MathF.Cos(u * 3 * MathF.PI), float.Lerp(0.42f, 1, u) * length);
            to.Stroke(shaded, 3, Place, u => 0.05f * (1 - u));
        }
        // Comes last, to cover the broad beginnings of the cracks.
        return to.Fill(default, new(0, 0.15f), new(0, 0.8f, 0.75f), crater);
    }

    static ShapeBuilder Puddle(ShapeBuilder to)
    {
        const int Parts = 42;
        // The number of lobes must be whole, or the shore jumps where it closes.
        Vector2[] Shore(float radius, float waves, int lobes) =>
        [
            .. from i in Enumerable.Range(0, Parts)
               let turns = (float)i / Parts
               select ShapeBuilder.At(turns, radius + waves * MathF.Sin(turns * lobes * MathF.Tau)),
        ];
        var outer = Shore(0.95f, 0.04f, 7);
        var inner = Shore(0.86f, 0.05f, 7);
        // A strip does not close itself, so the first point is repeated; Fill joins the ends on
        // its own.
        to.Strip([.. outer, outer[0]], [.. inner, inner[0]], _ => shaded, _ => shaded);
        to.Fill(default, new(0, 0.9f), new(0, 0.8f), inner);
        to.Stroke(light, 6, u => ShapeBuilder.At(0.78f + u * 0.16f, 0.66f), u => 0.04f * Bulge(u));
        return to.Stroke(light, 6, u => ShapeBuilder.At(0.3f + u * 0.14f, 0.48f), u => 0.03f * Bulge(u));
    }

    /// <summary>How thick a stroke is along its way: 0 at both ends, 1 in the middle.</summary>
    static float Bulge(float u) => 4 * u * (1 - u);
}
